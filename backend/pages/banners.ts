import { escape, leaveButton, page } from './layout';

interface Banner {
  title: string;
  line: string;
  colours: [string, string];
  text: string;
}

const banners: Banner[] = [
  {
    title: 'Bán vé Tết sớm',
    line: 'Mở bán chặng dài trước 60 ngày',
    colours: ['#b5281c', '#f08a24'],
    text: 'Nhà xe có thể mở bán vé Tết từ hôm nay. Kiểm tra lịch chạy tăng cường và giá vé trước khi mở bán.',
  },
  {
    title: 'Thanh toán bằng mã QR',
    line: 'Khách chuyển khoản, vé tự cập nhật',
    colours: ['#0b5fa5', '#1ba3a3'],
    text: 'Mỗi vé có một mã QR riêng. Khi khách chuyển khoản thành công, ghế đổi màu trên sơ đồ của mọi quầy vé.',
  },
  {
    title: 'Chăm sóc khách đi xe',
    line: 'Gọi khách, ghi nhận kết quả ngay trên vé',
    colours: ['#2d7a36', '#93b62b'],
    text: 'Nhân viên gọi xác nhận từng khách trước giờ khởi hành và ghi kết quả cuộc gọi để điều hành cùng theo dõi.',
  },
];

const picture = ({
  title,
  line,
  colours: [from, to],
}: Banner) => `<svg xmlns="http://www.w3.org/2000/svg" width="720" height="240" viewBox="0 0 720 240">
<defs><linearGradient id="sky" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>
<rect width="720" height="240" rx="20" fill="url(#sky)"/>
<path d="M0 196c130-38 250-34 380-12s240 10 340-14v50a20 20 0 0 1-20 20H20a20 20 0 0 1-20-20z" fill="#fff" fill-opacity=".18"/>
<g transform="translate(516 112)"><rect width="176" height="74" rx="14" fill="#fff"/><path d="M12 14h34v24H12zM54 14h34v24H54zM96 14h34v24H96zM138 14h28l4 24h-32z" fill="${from}"/><path d="M0 50h176v5H0z" fill="${to}"/><circle cx="40" cy="76" r="15" fill="#27313a"/><circle cx="136" cy="76" r="15" fill="#27313a"/><circle cx="40" cy="76" r="6" fill="#fff"/><circle cx="136" cy="76" r="6" fill="#fff"/></g>
<g fill="#fff" font-family="Google Sans, Noto Sans, sans-serif"><text x="36" y="62" font-size="40" font-weight="700">${escape(title)}</text><text x="36" y="100" font-size="28">${escape(line)}</text></g>
</svg>`;

export const bannerPictures = banners.map(picture);

/** The three banners of the sign-in page: a picture each, and the page behind it. */
export const bannerPages: Record<string, () => string> = Object.fromEntries(
  banners.flatMap((banner, index) => [
    [`banners/${index + 1}`, () => page(banner.title, `<p>${escape(banner.text)}</p>${leaveButton}`)],
    [`banners/${index + 1}.svg`, () => picture(banner)],
  ]),
);
