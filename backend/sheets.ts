import type { FastifyInstance } from 'fastify';
import { fields, text } from './http/fields';
import { originOf } from './http/service';
import { sendPicture } from './pictures';

const shared = (picture: string) => `https://files.example/file/d/${picture}/view?usp=sharing`;

/** The first row is a heading that somebody has typed below the real one. A banner without a page is one of the maker's slips, as is one without a picture. */
const rowsFor = (origin: string) => [
  ['STT', 'Tên', 'Trạng thái', 'Hình', 'Ghi chú', 'Liên kết'],
  ['1', 'Thanh toán bằng mã QR', 'Hiển thị', shared('banner-2'), '', `${origin}/pages/banners/2`],
  ['2', 'Chưa có hình', 'Hiển thị', '', '', `${origin}/pages/banners/1`],
  ['3', 'Chưa có trang', 'Hiển thị', shared('banner-3')],
];

/** The maker's spreadsheet with the banners of the overview, and the place where their pictures are shared. */
export function mountSheets(app: FastifyInstance) {
  app.get('/sheets/v4/spreadsheets/:document/values/:range', (request) => ({
    range: text(fields(request.params).range),
    majorDimension: 'ROWS',
    values: rowsFor(originOf(request)),
  }));
  app.get('/sheets/d/:picture', ({ params }, reply) =>
    sendPicture(reply, `${text(fields(params).picture).replace('-', 's/')}.png`),
  );
}
