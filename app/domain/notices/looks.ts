/*
 * Turns the type and content of a notification into the lines, icon and score band that a notice
 * shows. `lookOf` finds the entry of `types`, lets its `hides` rule decide whether the passenger
 * is masked, and hands the phone and name from `passengerOf` to `says`. The operator's score goes
 * through `scoreLook` instead, as it has several lines, names no passenger and takes its icon from
 * the band. A part is bold only because of its odd index, so builders keep a part's place even
 * when its text is empty.
 */
import { DateUtil } from '@/core/dates';
import { FormatUtil, toPercent } from '@/core/numbers';
import { bandOf, type ScoreBand } from '../quality';
import { hiding, passengerOf, textIn, ticketsIn, type Content, type Reader } from './reader';

/** The parts of a line, by turns plain and bold. */
export type Line = readonly string[];

interface Icon {
  type: 'material-community' | 'material' | 'antdesign' | 'ionicon';
  name: string;
}

/** What a notice looks like and says. */
export interface Look {
  /**
   * Absent for an unknown type and for a score that is not a number.
   */
  icon?: Icon;
  /** A score colours the icon and its tile. */
  band?: ScoreBand;
  lines: readonly Line[];
}

interface Type {
  icon: Icon;
  /**
   * Left out, it counts as `nobody`: the passenger is shown to every reader.
   */
  hides?: keyof typeof hiding;
  says: (content: Content, passenger: readonly [phone: string, name: string]) => Line;
}

/**
 * Gives day, month and year, as in 11/03/2026; `scoreLook` cuts its period out of that form by
 * position.
 */
const dateIn = (value: unknown) => DateUtil.convertLocal(textIn(value));
/**
 * The number alone, as in 50.000; the sentences add the currency sign themselves.
 */
const money = (value: unknown) => FormatUtil.formatNumberShortCurrency(Number(value));

/** The end of a sentence: the trip. */
const trip = ({ trip_time, trip_name, trip_date }: Content) => [
  textIn(trip_time),
  ' | ',
  textIn(trip_name),
  ' | ',
  dateIn(trip_date),
];
/**
 * Without tickets the count is an empty text, not 0, and still fills its bold place.
 */
const ticketCount = (content: Content) => String(ticketsIn(content).length || '');

/**
 * `trip` begins and ends with a bold part, so an odd number of parts must stand before it, here
 * seven, and whatever follows it is plain again.
 */
const bought =
  (deed: string): Type['says'] =>
  (content, [phone, name]) => [
    'Hành khách ',
    phone,
    ' - ',
    name,
    ` vừa ${deed} thành công `,
    ticketCount(content),
    ' vé chuyến ',
    ...trip(content),
  ];

const transferred =
  (outcome: string, sign: number, deed: string): Type['says'] =>
  (content, [phone, name]) => {
    // `sign` makes the difference positive: 200.000 paid of 250.000 gives -50.000, and -1 turns it
    // into 50.000.
    const difference = sign * (Number(content.amount) - Number(content.total_amount));
    // The empty first part takes the plain place, so that the outcome can open the sentence in
    // bold.
    const beginning = ['', outcome, ` ${money(difference)} đ. Hành khách `, phone, ' - ', name, ` vừa ${deed} `];
    const paid = [`${money(content.amount)} đ`, ' thanh toán ', ticketCount(content), ' vé chuyến '];
    return [...beginning, ...paid, ...trip(content)];
  };

/**
 * A reason brings its own leading space, because it is joined directly to the last word.
 */
const cancelled =
  (reason = ''): Type['says'] =>
  (content, [phone, name]) => [
    'Vé của hành khách ',
    phone,
    ' - ',
    name,
    ' đặt chuyến ',
    ...trip(content),
    ` vừa bị hủy${reason}`,
  ];

const due =
  (deadline: string): Type['says'] =>
  ({ plate, date }) => ['Xe ', textIn(plate), ' sẽ đến ', deadline, ' vào ngày ', dateIn(date)];

const ticket = { type: 'material-community', name: 'ticket-account' } as const;
const transfer = { type: 'material-community', name: 'bank-transfer-in' } as const;
const wheel = { type: 'material-community', name: 'steering' } as const;

const types: Readonly<Record<string, Type>> = {
  pay_at_operator: { icon: ticket, hides: 'others', says: bought('đặt chỗ') },
  payment_successful: { icon: ticket, hides: 'others', says: bought('thanh toán') },
  virtual_account_matching: { icon: transfer, hides: 'others', says: bought('chuyển khoản thanh toán') },
  virtual_account_lacking: {
    icon: transfer,
    hides: 'others',
    says: transferred('Chuyển thiếu', -1, 'chuyển khoản'),
  },
  virtual_account_excessing: {
    icon: transfer,
    hides: 'others',
    says: transferred('Chuyển dư', 1, 'chuyển khoản thanh toán thành công'),
  },
  auto_cancelled_ticket: { icon: ticket, hides: 'restricted', says: cancelled(' do quá hạn thanh toán') },
  cancelled_ticket: { icon: ticket, hides: 'restricted', says: cancelled() },
  vehicle_maintenance: { icon: wheel, says: due('hạn bảo trì') },
  vehicle_register: { icon: wheel, says: due('hạn đăng kiểm') },
  customer_review: {
    icon: { type: 'material-community', name: 'star' },
    // This content carries `phone` and `name`, which `passengerOf` falls back to when there are no
    // `customer_` fields.
    says: (content, [phone, name]) => [
      'Hành khách ',
      phone,
      ' - ',
      name,
      ' vừa đánh giá ',
      textIn(content.rating),
      ' sao về chuyến đi ',
      ...trip(content),
    ],
  },
  login_request: {
    icon: { type: 'material', name: 'person' },
    says: ({ username, product }) => [
      'Tài khoản ',
      textIn(username),
      ' vừa yêu cầu đăng nhập vào ',
      textIn(product),
      '. Bấm để kiểm tra yêu cầu đăng nhập',
    ],
  },
};

const verdicts: Readonly<Record<ScoreBand, Icon>> = {
  good: { type: 'antdesign', name: 'like1' },
  warning: { type: 'antdesign', name: 'dislike1' },
  danger: { type: 'ionicon', name: 'warning' },
};

/** The incident score of half a month. Without a number it has no verdict. */
function scoreLook({ from, to, score, content }: Content): Look {
  const [first, last] = [dateIn(from), dateIn(to)];
  // The first day alone decides the half: 16/02/2026 gives "2 - 02/2026", while the 15th would
  // still give 1.
  const period = `${Number(first.slice(0, 2)) > 15 ? 2 : 1} - ${first.slice(3)}`;
  // `Number('')` is 0, so a missing score would pass for a real one without this check.
  const percent = textIn(score) === '' ? NaN : Number(score);
  // Only the second line is used: "Điểm\nTốt lắm" leaves "Tốt lắm".
  const [, advice] = textIn(content).split('\n');
  const lines = [['Hiệu quả vận hành của nhà xe kỳ ', period, ` (${first} - ${last})`]];
  if (Number.isFinite(percent)) lines.push(['Tổng điểm sự cố: ', toPercent(percent / 100).toFixed(2), '%.']);
  if (advice) lines.push(['', advice]);
  // The band is judged before rounding: 9.999 is shown as 10.00 and is still `good`.
  const band = Number.isFinite(percent) ? bandOf(percent) : undefined;
  return { lines, ...(band && { band, icon: verdicts[band] }) };
}

/** What a notice says to its reader. One of a type that nobody knows says nothing. */
export function lookOf(type: string, content: Content, reader: Reader): Look {
  if (type === 'operator_problems_score') return scoreLook(content);
  // A plain lookup of "constructor" would find what every object inherits, and `says` would then
  // be missing.
  const known = Object.hasOwn(types, type) ? types[type] : undefined;
  if (!known) return { lines: [] };
  const { icon, hides = 'nobody', says } = known;
  return { icon, lines: [says(content, passengerOf(content, hiding[hides](content, reader)))] };
}
