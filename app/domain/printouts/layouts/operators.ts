/*
 * Builds the tickets of operators that have a layout of their own, each from the printed values
 * and the operator's fixed details. The legal and app layouts take a logo and no ticket settings,
 * so the switches of the common receipt have no effect on them. The invoice takes no logo and
 * reads a single setting, the one that hides the maker's line. Labels, notes and conditions are
 * written into the layouts, so changing a wording means changing it here.
 */
import { MAKER } from '../maker';
import type { OperatorLayout } from '../operators';
import {
  atRight,
  bold,
  centred,
  halves,
  italic,
  labelled,
  line,
  makersLogo,
  separator,
  shown,
  type PaperPicture,
  type Row,
} from '../rows';
import type { TicketPrintSettings } from '../settings';
import { dong, money, type PrintedValues } from '../values';

/**
 * Narrows the union to the operator with this `layout`, so that each function can read the fields
 * which only its own kind has.
 */
type Of<Layout extends OperatorLayout['layout']> = Extract<OperatorLayout, { layout: Layout }>;

/**
 * Both layouts with a logo print it at the same size; they differ only in colour.
 */
const ownLogo = (source: string, isColoured: boolean): PaperPicture => ({
  kind: 'picture',
  source,
  width: 120,
  height: 120,
  isColoured,
});

/**
 * Numbers follow the order of the arguments, starting at 1, so inserting a note renumbers those
 * after it.
 */
const notes = (...texts: readonly string[]): Row[] => [
  line('text', [{ text: 'Lưu ý:', isBold: true, isUnderlined: true }]),
  ...texts.map((text, index) => line('subtext', `${index + 1}/ ${text}`)),
];

/** Headed by the operator's legal identity. */
export const legal = (values: PrintedValues, operator: Of<'legal'>, logo: string): Row[] =>
  shown([
    ownLogo(logo, true),
    centred('subtext', [bold(operator.name)]),
    centred('blockquote', operator.address),
    centred('subtext', [bold(`HOTLINE: ${operator.hotline}`)]),
    centred('subtext', `MST: ${operator.taxCode}`),
    centred('text', 'VÉ XE KHÁCH CHẤT LƯỢNG CAO'),
    centred('title', values.tripName),
    halves('Giá vé:', dong(values.fare)),
    halves('Số xe:', values.license),
    halves('Ghế:', values.seats),
    halves('Mã vé:', values.codes),
    halves('Xuất bến:', values.fromArea),
    halves('Giờ đi:', values.departure),
    halves('Ngày đi:', values.dates),
    halves('Phòng vé:', values.agentName),
    centred('text', [bold(values.agentName)]),
    values.notes && centred('text', `(${values.notes})`),
    notes('Vé mua rồi miễn đổi trả (vé đã bao gồm thuê VAT)', 'Vui lòng có mặt trước giờ xe chạy 30 phút'),
    makersLogo(true),
  ]);

/** Leads passengers to the operator's booking app. */
export const app = (values: PrintedValues, operator: Of<'app'>, logo: string): Row[] =>
  shown([
    ownLogo(logo, false),
    centred('headline', operator.brand),
    centred('subtext', [italic(operator.slogan)]),
    { kind: 'code', value: operator.link },
    centred('text', 'Quét mã QR Code để tải App đặt vé'),
    centred('title', values.tripName),
    halves('Ngày, giờ đi:', `${values.departure}, ${values.dates}`),
    halves('BSX - SĐT theo xe:', `${values.license} ${values.crewPhones}`),
    halves('Tên khách hàng:', values.names),
    halves('Số điện thoại:', values.phones),
    halves('Ghế:', values.seats),
    halves('Mã vé:', values.codes),
    halves('Giá tiền:', dong(values.fare)),
    halves('Điểm đón:', values.fromArea),
    halves('Điểm trả:', values.toArea),
    halves('NV thanh toán:', values.collector),
    halves('Ngày in vé:', values.printedAt),
    line('text', labelled('Tổng đài hỗ trợ hành khách: ', operator.hotline.replaceAll(' ', '\u00a0'))),
    notes(
      'Vui lòng có mặt trước giờ khởi hành 20 phút.',
      'Giá trên là giá chưa bao gồm phụ thu lễ - tết.',
      'Theo quy định của công ty, quý khách không được hủy vé vào ngày lễ, Tết, hoặc trong vòng 12 tiếng so với giờ khởi hành. Từ 13 tiếng trở đi trước giờ khởi hành hủy vé mất 5% phí.',
      'Sau khi xe đã xuất bến, vé không được hoàn trả.',
      'Vé Lễ Tết vui lòng không đổi, hủy trả vé.',
    ),
    makersLogo(),
  ]);

/** "25/12/2026" as a date in words, its numbers in bold where the law wants them filled in. Of several dates the first. */
function dateInWords(dates: string, numberOf: typeof bold) {
  // "25/12/2026,26/12/2026" gives 25, 12 and 2026: the text is cut at the first comma, then at the
  // slashes. Missing parts become empty, which leaves the words with gaps instead of printing
  // "undefined". A date without slashes would land in the day as a whole.
  const [day = '', month = '', year = ''] = (dates.split(',')[0] ?? '').split('/');
  // `numberOf` styles the three numbers alone; the words between them stay plain.
  const words = [{ text: 'Ngày ' }, numberOf(day), { text: ' tháng ' }, numberOf(month), { text: ' năm ' }];
  return [...words, numberOf(year)];
}

/** Laid out like an e-invoice. */
export function invoice(values: PrintedValues, operator: Of<'invoice'>, { disabledKWB }: TicketPrintSettings): Row[] {
  const { provider } = operator;
  const entry = (label: string, value: string) => line('text', labelled(label, value));
  // These rows go into the marked box further down, and the signing date is the day of printing,
  // not of travel.
  const signature: Row[] = [
    line('subtext', [bold('Chữ ký có hiệu lực '), italic('(Valid signature)')]),
    line('subtext', `Ký bởi: ${operator.name}`),
    line('subtext', `Ký ngày: ${values.today}`),
  ];
  // Two dates in words follow each other: first the day of travel with bold numbers, then today in
  // plain text. The tax rate is fixed text and is not worked out from the fare, which is printed
  // as it is. `disabledKWB` removes only the line with the maker's site; the invoice provider's
  // name, tax code and look-up address are printed regardless, since the ticket codes below serve
  // as the look-up code.
  return shown([
    centred('headline', operator.heading),
    line('subtext', `Địa chỉ: ${operator.address}`),
    line('subtext', `Mã số thuế: ${operator.taxCode}`),
    separator,
    atRight('subtext', labelled('Ký hiệu: ', operator.symbol)),
    centred('headline', 'VÉ XE KHÁCH'),
    entry('Tuyến: ', values.tripName),
    entry('BX nơi đi: ', values.fromArea),
    entry('BX nơi đến: ', values.toArea),
    entry('Giá vé: ', `${money(values.fare)} đồng`),
    line('text', [
      italic('(giá trên đã bao gồm thuế GTGT: '),
      { text: '10%', isBold: true, isItalic: true },
      italic(' và bảo hiểm hành khách)'),
    ]),
    entry('Số ghế: ', values.seats),
    entry('Số xe: ', values.license),
    entry('Giờ xuất bến: ', values.departure),
    line('text', dateInWords(values.dates, bold)),
    centred(
      'text',
      dateInWords(values.today, (text) => ({ text })),
    ),
    centred('text', [bold('Người thu tiền')]),
    { kind: 'box', rows: signature, mark: 'ic_check_invoice' },
    centred('subtext', [
      { text: '(Cần kiểm tra, đối chiếu khi lập, giao, nhận hóa đơn)', isBold: true, isItalic: true },
    ]),
    !disabledKWB && centred('subtext', `Powered by ${MAKER.site}`),
    centred('subtext', [bold(`Giải pháp hóa đơn điện tử an toàn được cung cấp bởi ${provider.name} ${provider.site}`)]),
    centred('subtext', `${provider.company} ${provider.taxCode}`),
    centred('subtext', `Tra cứu tại: ${provider.lookUp}`),
    centred('subtext', labelled('Mã tra cứu: ', values.codes)),
  ]);
}
