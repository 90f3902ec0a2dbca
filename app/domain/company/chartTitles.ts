/** The report charts on sales and trips, as a dashboard names them when a user adds one. */
const titles: ReadonlyMap<number, string> = new Map([
  [3, 'Tổng số đơn hàng'],
  [13, 'Tổng doanh thu'],
  [14, 'Tổng số vé bán'],
  [15, 'Doanh thu trung bình chuyến'],
  [16, 'Lượt chạy trung bình mỗi xe'],
  [17, 'Tổng số chuyến'],
  [19, 'Số lượng khách hàng mới'],
  [21, 'Tỷ lệ lấp đầy theo loại xe'],
  [22, 'Tỷ lệ doanh thu theo loại xe'],
  [23, 'Tỷ lệ lấp đầy trung bình'],
  [25, 'Xếp hạng Tổng doanh thu vé theo văn phòng, đại lý'],
  [26, 'Mức độ hài lòng khách hàng'],
  [28, 'Doanh thu vé'],
  [29, 'Doanh thu hàng'],
  [30, 'Tổng doanh thu'],
  [31, 'Xếp hạng Tổng doanh thu hàng và vé theo tuyến'],
  [32, 'Doanh thu trung bình chuyến'],
  [33, 'Doanh thu vé'],
]);

export const parseTypeOfChart = (id: number): string => titles.get(id) ?? '';
