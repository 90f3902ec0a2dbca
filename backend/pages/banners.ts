import { escape, leaveButton, page } from './layout';

interface Banner {
  title: string;
  text: string;
}

const banners: Banner[] = [
  {
    title: 'Bán vé Tết sớm',
    text: 'Nhà xe có thể mở bán vé Tết từ hôm nay. Kiểm tra lịch chạy tăng cường và giá vé trước khi mở bán.',
  },
  {
    title: 'Thanh toán bằng mã QR',
    text: 'Mỗi vé có một mã QR riêng. Khi khách chuyển khoản thành công, ghế đổi màu trên sơ đồ của mọi quầy vé.',
  },
  {
    title: 'Chăm sóc khách đi xe',
    text: 'Nhân viên gọi xác nhận từng khách trước giờ khởi hành và ghi kết quả cuộc gọi để điều hành cùng theo dõi.',
  },
];

/** The pages behind the three banners of the sign-in page. */
export const bannerPages: Record<string, () => string> = Object.fromEntries(
  banners.map(({ title, text }, index) => [
    `banners/${index + 1}`,
    () => page(title, `<p>${escape(text)}</p>${leaveButton}`),
  ]),
);
