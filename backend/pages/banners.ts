/*
 * Turns one list of banners into HTML: a page with a leave button for each, and a news page with
 * all of them together. Position in the list, counted from 1, gives both the page name and the
 * picture address, so moving an entry changes both.
 */
import { escape, leaveButton, page } from './layout';
import { partsStyle } from './parts';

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

/**
 * Joined from constants while the module loads, so requests for the news page reuse these
 * sections. The first one shows /pages/banners/1.png.
 */
const news = banners.map(
  ({ title, text }, index) =>
    `<section><img src="/pages/banners/${index + 1}.png" alt="${escape(title)}"><p>${escape(text)}</p></section>`,
);

/** The pages behind the three banners of the sign-in page. All are news for operators. */
export const bannerPages: Record<string, () => string> = {
  ...Object.fromEntries(
    banners.map(({ title, text }, index) => [
      `banners/${index + 1}`,
      () => page(title, `<p>${escape(text)}</p>${leaveButton}`),
    ]),
  ),
  news: () => page('Tin tức cho nhà xe', partsStyle + news.join('')),
};
