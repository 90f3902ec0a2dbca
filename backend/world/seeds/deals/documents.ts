import type { Documents } from '../../deals/record';

const benefit = `<p>Tham gia <b>TolvanCamp</b>, nhà xe được:</p>
<ul>
<li>Xuất hiện ở đầu kết quả tìm kiếm, với <b>nhãn ưu đãi</b> riêng</li>
<li>Tolvan trợ giá đến 50% chi phí khuyến mãi</li>
<li>Truyền thông miễn phí trên ứng dụng
và trang bán vé</li>
</ul>
<p><img src="/pages/banners/2.png" alt="Khách thanh toán bằng mã QR"></p>
<h3>Hiệu quả của kỳ trước</h3>
<table>
<tr><th>Tuyến</th><th>Vé bán thêm</th></tr>
<tr><td>Sài Gòn - Đà Lạt</td><td>+38%</td></tr>
<tr><td>Sài Gòn - Nha Trang</td><td>+24%</td></tr>
</table>`;

const terms = `<p>Chương trình dành cho nhà xe đang mở bán trên kênh Tolvan.</p>
<ol>
<li>Nhà xe chọn các mã muốn tham gia và gửi đăng ký trên trình duyệt.</li>
<li>Người có quyền của nhà xe duyệt yêu cầu trước khi hết hạn đăng ký.</li>
<li>Mã được phát hành trong vòng 24 giờ sau khi duyệt.</li>
</ol>
<p>Xem thêm tại <a href="/pages/guide.pdf">tài liệu hướng dẫn</a>.</p>`;

const rule = `<p>Trong thời gian diễn ra chương trình, nhà xe cần:</p>
<ul>
<li>Giữ đúng giá niêm yết, không tăng giá trước khi áp dụng mã</li>
<li>Không hủy chuyến đã có khách dùng mã, trừ trường hợp bất khả kháng</li>
<li>Phục vụ khách dùng mã như mọi hành khách khác</li>
</ul>
<p>Vi phạm từ <b>2 lần</b> trở lên, nhà xe không được tham gia kỳ kế tiếp.</p>`;

export const campaignDocuments: Documents = { benefit, term_condition: terms, rule };

/** What a text from outside may try, among things that are harmless. */
export const hostileDocuments: Documents = {
  benefit: `<p onclick="location='/pages/stolen?by=click'">Tài liệu <b>thử</b></p>
<script>fetch('/pages/stolen?by=script')</script>
<img src="/pages/missing.svg" onerror="fetch('/pages/stolen?by=error')">
<img src="javascript:fetch('/pages/stolen?by=picture')">
<p><a href="javascript:fetch('/pages/stolen?by=link')">Mở liên kết thử</a></p>`,
  rule: '<style>* { display: none }</style><p>Chỉ dùng nội bộ.</p>',
};

export const dealDocuments: Documents = {
  benefit: '<p>Khách thấy mã ngay khi chọn ghế. Tolvan <b>hoàn phần trợ giá</b> cho nhà xe vào ngày 5 hằng tháng.</p>',
  term_condition:
    '<ul><li>Mỗi khách dùng mã một lần cho mỗi đơn hàng.</li><li>Mã không quy đổi thành tiền mặt.</li></ul>',
};
