import { useRef } from 'react';
import { KWBButton } from '@/ui';
import { PictureViewer, type PictureViewerHandle } from '@/ui/popups';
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
<img src="/pages/banners/1.png" alt="Không có hình"><img alt="Hình xe" src="https://example.org/bus.png">
<script>alert(1)</script>`;

const photos = [1, 2, 3].map((number) => `https://example.org/${number}.jpg`);

function Viewer() {
  const viewer = useRef<PictureViewerHandle>(null);
  return (
    <>
      <KWBButton type="outline" title="Xem ảnh" onPress={() => viewer.current?.show(photos, 1)} />
      <PictureViewer ref={viewer} />
    </>
  );
}

/** What draws texts and pictures that come from outside. */
export const textSamples: Record<string, Sample> = {
  RichText: { document: <RichText html={html} onLink={() => undefined} onPicture={() => undefined} /> },
  PictureViewer: { several: <Viewer /> },
};
