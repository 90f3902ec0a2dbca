interface Story {
  type: string;
  path: string;
  story: string;
  level?: string;
  /** So many tickets; one unless told otherwise. */
  tickets?: number;
  name?: string;
}

const pickUp = { type: '16515', path: 'Liên quan đón trả' };
const price = { type: '16512', path: 'Giá tiền thay đổi' };
const noTicket = { type: '16513', path: 'Không có vé' };
const time = { type: '16514', path: 'Sai giờ' };
const quality = { type: '16517', path: 'Chất lượng nhà xe' };
const journey = { type: '16516', path: 'Quá trình di chuyển' };

/** What happens again and again, in this order. */
export const stories: readonly Story[] = [
  { ...time, story: 'Xe đón trễ 75 phút so với giờ trên vé, khách gọi nhà xe không nghe máy.' },
  { ...pickUp, story: 'Khách đặt đón tại nhà nhưng tài xế yêu cầu ra trạm chính, khách phải tự đi taxi.' },
  { ...price, story: 'Phụ xe thu thêm 50.000 đ tiền hành lý, không có trong mô tả khi đặt vé.', tickets: 2 },
  { ...quality, story: 'Máy lạnh hỏng suốt chuyến đi, nhân viên không hỗ trợ.' },
  { ...noTicket, story: 'Đến giờ đi nhà xe báo hết chỗ dù vé đã thanh toán.', tickets: 6 },
  { ...journey, story: 'Tài xế chạy nhanh, lạng lách, khách đi cùng trẻ nhỏ không an tâm.' },
  { ...time, story: 'Xe chạy sớm 40 phút, khách lỡ chuyến.', level: '3' },
  { type: '16520', path: 'Khách đổi ý', story: 'Khách muốn dời vé sang ngày khác vì bận việc gia đình.' },
  { ...pickUp, story: 'Trả khách cách điểm hẹn 3 km lúc nửa đêm.', tickets: 3 },
  { ...quality, story: 'Nhân viên lớn tiếng với khách khi được hỏi về giờ đến.', tickets: 0 },
  { type: '16521', path: 'Lỗi thanh toán', story: 'Ngân hàng trừ tiền hai lần, đã hoàn cho khách.' },
  { ...time, path: '', story: 'Khách báo xe trễ nhưng không cho biết chuyến nào.' },
  {
    ...journey,
    story:
      'Xe đổi loại ghế ngồi thay cho giường nằm như đã đặt, dừng nghỉ ba lần dọc đường và đến nơi trễ hơn hai giờ.',
    name: 'Công Tằng Tôn Nữ Hoàng Thị Phương Nguyên Ngọc Bảo Khánh',
  },
];
