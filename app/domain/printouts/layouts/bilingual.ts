/*
 * Builds a ticket as a list of rows, from the logo and company down to the maker's logo. The body
 * is a table of two-language labels with values, from which the settings strike single rows.
 * Around it stand optional parts, each dropped when its switch or text is missing. The seller's
 * block comes from the common receipt, so a change there shows here too.
 */
import { bold, centred, halves, line, makersLogo, separator, shown, type Row } from '../rows';
import type { TicketPrintSettings } from '../settings';
import { money, type PrintedValues } from '../values';
import { officeBlock } from './receipt';

/**
 * An undefined switch counts as not hidden, so a row is printed unless its setting is turned on.
 */
type Entry = [label: string, value: string, hidden: boolean | undefined];

const block = (heading: string, text: string): Row[] => [
  separator,
  line('subtext', [bold(heading)]),
  line('subtext', text),
];

/** Vietnamese and English side by side, each row with a switch of its own. */
export function bilingual(
  values: PrintedValues,
  settings: TicketPrintSettings,
  { logo, isLogoColoured }: { logo: string | undefined; isLogoColoured?: boolean },
): Row[] {
  const entries: Entry[] = [
    ['Họ Tên | Name:', values.names, settings.disabledCustomerName],
    ['Điện Thoại | Phone:', values.phones, settings.disabledCustomerPhone],
    ['Trạng Thái | Status:', values.isPaid ? 'Thanh toán' : 'Chưa thanh toán', settings.disabledStatus],
    ['Tuyến Đường | Trip:', values.tripName, settings.disabledName],
    ['Giá Vé | Price:', `${money(values.fare)} VNĐ`, settings.disabledTotalFare],
    ['Ngày Đi | Dep. Date:', values.dates, settings.disabledDate],
    ['Giờ | Time:', values.departure, settings.disabledTime],
    ['Dòng Xe | Bus Model:', values.busModel, settings.disabledTemplate],
    ['Số Xe | Bus Num.:', values.license, settings.disabledLicense],
    ['Ghế | Seat:', values.seats, settings.disabledSeat],
    ['Đón | Pickup:', values.pickUp.name, settings.disabledPickUp],
    ['Trả | Dropoff:', values.dropOff.name, settings.disabledDropOff],
  ];
  // An empty policy in the settings falls back to the one in the values; if both are empty, the
  // whole block is left out.
  const policy = settings.policy || values.policy;
  // `disabledStaff` and `enabledStaff` are independent: the first removes the signature block, the
  // second adds two rows, so both can be printed. Likewise `enabledName` puts the trip in the
  // heading while `disabledName` only strikes its table row. `isLogoColoured` reaches the maker's
  // logo alone; the company's logo is always coloured.
  return shown([
    settings.enabledLogo && logo && { kind: 'picture', source: logo, width: 120, height: 120, isColoured: true },
    centred('headline', settings.companyNameOrFullname || values.company),
    line('text', officeBlock(values, settings), 15),
    settings.isSeparator && separator,
    settings.label && { kind: 'box', rows: [centred('text', [bold(settings.label)])] },
    !settings.disabledCode && centred('h1', `Số | Num.: ${values.codes}`),
    settings.enabledName && centred('h1', values.tripName),
    entries.filter(([, , isHidden]) => !isHidden).map(([label, value]) => halves(label, value)),
    !settings.disabledStaff && {
      kind: 'halves',
      left: line('text', values.printedAt),
      right: centred('text', `Nhân viên cấp phiếu\n${values.staff}`),
    },
    settings.enabledStaff && [
      separator,
      halves('Nhân viên in vé:', values.staff),
      halves('Ngày in vé:', values.printedAt),
    ],
    policy && block('Quy định đặt vé/Chính sách hủy vé:', policy),
    settings.note && block('Lưu ý:', settings.note),
    settings.info && [separator, { kind: 'html', html: settings.info }],
    makersLogo(isLogoColoured),
  ]);
}
