import { RichText } from '@/ui/richText';
import type { Sample } from './sample';
import { LONG_NAME } from './sample';

const html = `
<h2>Điều kiện tham gia</h2>
<p>Nhà xe có <b>điểm đánh giá</b> từ <i>4,5 sao</i> được tham gia. Xem <a href="https://example.org/">thể lệ đầy đủ</a>.</p>
<ol><li>Đăng ký trước ngày 25</li><li>${LONG_NAME}<ul><li>Giảm tối đa 50.000đ</li></ul></li></ol>
<table>
<tr><th>Hạng vé</th><th>Mức giảm</th></tr>
<tr><td>Giường nằm</td><td>10% cho mỗi vé</td></tr>
</table>
<img src="/pages/banners/1.svg" alt="Không có hình"><img alt="Hình xe" src="https://example.org/bus.png">
<script>alert(1)</script>`;

export const textSamples: Record<string, Sample> = {
  RichText: { document: <RichText html={html} onLink={() => undefined} onPicture={() => undefined} /> },
};
