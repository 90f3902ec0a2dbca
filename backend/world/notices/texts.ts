/** How the push of each type of notice reads. */
export const noticeTexts: Readonly<Record<string, { title: string; body: string }>> = {
  pay_at_operator: { title: 'Đặt chỗ mới', body: 'Khách vừa đặt chỗ, thanh toán tại nhà xe' },
  payment_successful: { title: 'Đã thanh toán', body: 'Khách vừa thanh toán vé' },
  virtual_account_matching: { title: 'Nhận chuyển khoản', body: 'Khách chuyển đủ tiền vé' },
  virtual_account_lacking: { title: 'Chuyển thiếu', body: 'Khách chuyển thiếu tiền vé' },
  virtual_account_excessing: { title: 'Chuyển dư', body: 'Khách chuyển dư tiền vé' },
  auto_cancelled_ticket: { title: 'Vé quá hạn', body: 'Vé bị hủy do quá hạn thanh toán' },
  cancelled_ticket: { title: 'Vé đã hủy', body: 'Khách vừa hủy vé' },
  login_request: { title: 'Yêu cầu đăng nhập', body: 'Có thiết bị mới xin đăng nhập' },
  new_feature: { title: 'Tính năng mới', body: 'Thanh toán bằng mã QR' },
  operator_problems_score: { title: 'Điểm sự cố', body: 'Đã có điểm sự cố của kỳ này' },
};
