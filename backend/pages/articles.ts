/*
 * Holds the texts of the explanatory pages and turns them into HTML once, when the module is
 * loaded. Each article becomes a triple of name, title and section. The title is passed on as
 * plain text, the content as finished markup that must not be escaped again.
 */
import { escape } from './layout';

/** What the maker explains on pages of its own: a title, and paragraphs or lists. */
type Article = readonly [title: string, ...content: (string | readonly string[])[]];

/**
 * The key is the page's name and reaches articlePages unchanged, in the order written here. After
 * the title, a string makes a paragraph and an inner array makes one list, so home gives a
 * paragraph, a list of three items and another paragraph. Lists cannot be nested.
 */
const articles: Readonly<Record<string, Article>> = {
  home: [
    'Tolvan cho nhà xe',
    'Bán vé, điều hành và chăm sóc khách trên một ứng dụng, tại quầy cũng như trên đường.',
    [
      'Sơ đồ ghế cập nhật tức thì giữa các quầy vé và đại lý',
      'Khách đặt online được xác nhận ngay trên điện thoại',
      'Báo cáo doanh thu theo chuyến, tuyến và nơi bán',
    ],
    'Tổng đài hỗ trợ nhà xe 19001234, từ 6:00 đến 23:00 mỗi ngày.',
  ],
  sales: [
    'Quản trị bán vé',
    'Những thiết lập dành cho màn hình lớn nằm ở phiên bản web này:',
    ['Giá vé theo chặng và ngày lễ', 'Sơ đồ ghế của từng loại xe', 'Lịch chạy và tăng cường', 'Chương trình ưu đãi'],
  ],
  'incident-score': [
    'Cách tính điểm sự cố',
    'Điểm sự cố là tổng điểm phạt của các sự cố trong nửa tháng, chia cho số đơn đặt online trong cùng thời gian.',
    [
      'Dưới 10%: chất lượng tốt',
      'Từ 10% đến dưới 20%: cần chú ý',
      'Từ 20%: chuyển sang bán offline 2 tuần',
      'Từ 40%: ngừng bán trong 2 tuần',
    ],
    'Kỳ đầu tính từ ngày 1 đến ngày 15, kỳ sau từ ngày 16 đến hết tháng.',
  ],
  'review-change': [
    'Sửa hoặc xoá đánh giá',
    'Hành khách có thể tự sửa đánh giá của mình sau khi nhà xe đã xử lý sự việc.',
    [
      'Gọi cho khách, xin lỗi và thống nhất cách giải quyết',
      'Nhờ khách mở “Vé của tôi”, chọn chuyến đã đi rồi chọn “Sửa đánh giá”',
      'Đánh giá có lời lẽ xúc phạm: báo cho Tolvan để được xem xét xoá',
    ],
  ],
  'review-guide': [
    'Xử lý đánh giá của khách hàng',
    'Phản hồi trong 24 giờ giúp khách tin tưởng và quay lại.',
    [
      'Cảm ơn khách và nhắc đúng điều họ đã góp ý',
      'Nói rõ nhà xe đã làm gì để sự việc không lặp lại',
      'Không tranh luận và không nêu thông tin riêng của khách',
    ],
  ],
  'deal-guide': [
    'Hướng dẫn tạo chương trình giảm giá',
    'Chương trình bắt đầu hiển thị cho khách ngay khi được lưu.',
    [
      'Chọn tuyến và những ngày khởi hành được giảm giá',
      'Nhập mức giảm theo phần trăm hoặc số tiền',
      'Đặt số vé tối đa, kiểm tra lại giá sau giảm rồi lưu',
    ],
  ],
};

/**
 * Each text is escaped by itself before the tags go round it; escaping the joined result would
 * show the tags to the reader. The items are joined with an empty string because an array put
 * straight into the template would leave commas between them.
 */
const paragraph = (part: string | readonly string[]) =>
  typeof part === 'string'
    ? `<p>${escape(part)}</p>`
    : `<ul>${part.map((line) => `<li>${escape(line)}</li>`).join('')}</ul>`;

/** Titles and contents by the names of the pages. */
export const articlePages = Object.entries(articles).map(
  ([name, [title, ...content]]) => [name, title, `<section>${content.map(paragraph).join('')}</section>`] as const,
);
