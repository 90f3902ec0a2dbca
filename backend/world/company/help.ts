/** Addresses outside the company need what the client was told to send along, and nothing else. */
const headers = { 'content-type': 'application/json', authorization: 'Basic ZGVtbw==' };
const imgbb = { url: '/sinks/pictures', headers: {} };

/** Articles of the user guide, for the app of managers. */
export const guide = [
  {
    id: 1,
    type: 'ionicon',
    name: 'ticket-outline',
    color: '#0b72c4',
    size: 25,
    text: 'Bán vé trên sơ đồ ghế',
    title: 'Bán vé trên sơ đồ ghế',
    uri: 'https://youtu.be/aqz-KE-bpKQ',
    thumbnail: '/pages/photos/bus.png',
    content: `
      <p>Chọn tuyến, ngày và giờ ở thanh trên cùng, rồi chạm vào ghế trống.</p>
      <ol>
        <li><b>Giữ ghế:</b> chọn một hoặc nhiều ghế, chạm “Giữ chỗ”.</li>
        <li><b>Nhập khách:</b> chạm mũi tên ở thanh dưới, điền số điện thoại, tên và điểm đón trả.</li>
        <li><b>Thu tiền:</b> chọn hình thức thanh toán rồi in vé.</li>
      </ol>
      <img src="/pages/photos/seats.png" alt="Sơ đồ ghế">
      <p>Cần tìm một vé đã bán? <a href="app_config_search~{}~">Mở tìm vé</a>.</p>`,
  },
  {
    id: 2,
    type: 'ionicon',
    name: 'people-outline',
    color: '#2d7a36',
    size: 25,
    text: 'Hướng dẫn nhân viên mới làm quen với ứng dụng trong ngày đầu tiên đi làm tại văn phòng',
    title: 'Ngày đầu tiên tại văn phòng',
    content: `
      <h2>Trước khi bán vé</h2>
      <ul><li>Đăng nhập và chọn đúng văn phòng.</li><li>Kiểm tra giờ chạy của các chuyến trong ngày.</li></ul>
      <h2>Mức phí hủy vé</h2>
      <table>
        <tr><th>Thời điểm hủy</th><th>Phí</th></tr>
        <tr><td>Trước giờ chạy 24 tiếng</td><td>Miễn phí</td></tr>
        <tr><td>Trong vòng 24 tiếng</td><td>30% giá vé</td></tr>
      </table>
      <p>Xem thêm <a href="/pages/home">trang chủ của Tolvan</a> hoặc <a href="Setting">cài đặt của thiết bị</a>.</p>`,
  },
  {
    ...{ id: 3, type: 'ionicon', name: 'chatbubbles-outline', color: '#b35900', size: 25 },
    text: 'Câu hỏi thường gặp',
    title: 'Câu hỏi thường gặp',
    content: `
      <p><b>Khách muốn đổi ghế thì làm sao?</b><br>Chọn vé trên sơ đồ, chạm “Chuyển vé”, rồi chạm vào ghế trống.</p>
      <p><b>Mất mạng có bán vé được không?</b><br>Không. Ứng dụng vẫn hiện những gì đã tải trước đó.</p>
      <p><b>Quên mật khẩu thì hỏi ai?</b><br>Quản lý của nhà xe đặt lại mật khẩu trong mục “Quản lý nhân viên”.</p>`,
  },
];

/** Where a user's opinion of the app goes. */
export const survey = { url: '/sinks/ratings', headers: {} };

/** Where calls for help go, with a picture of the screen. */
export const support = { imgbb, slack: { url: '/sinks/support', headers } };

/** What companies have for passenger apps of their own brand, by their users. */
export const passengerApps = {
  'manager.demo': {
    dashboard: '/pages/report',
    onesignal: { url: '/sinks/push-notices', headers, appId: 'hoang-lan-demo', body: { priority: 10 } },
    imgbb,
  },
  '.kwb': { firebase: { url: '/sinks/cloud-messages', headers } },
};
