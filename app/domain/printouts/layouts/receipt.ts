/*
 * Builds the common receipt in two widths from one list of rows: heading, code, selling office,
 * route, times and seats, prices, passenger and policy. Settings hide rows or replace their texts,
 * and the printed values fill in where a setting is empty. The seller's block is shared with the
 * bilingual layout.
 */
import { MAKER } from '../maker';
import { atRight, bold, centred, line, makersLogo, separator, shown, type Line, type Row } from '../rows';
import type { TicketPrintSettings } from '../settings';
import { dong, type PrintedValues } from '../values';

/**
 * Last resort for the policy line, used when neither the settings nor the values have a text.
 */
const BE_EARLY = 'Quý khách vui lòng có mặt trước giờ khởi hành 30 phút.';

/** The office that sells, with its address below. */
export function officeBlock(values: PrintedValues, settings: TicketPrintSettings): string {
  const { agentName, agentPhone, agentAddress } = values;
  const phone = settings.agentPhone || agentPhone;
  // `agentInfo` replaces the whole block. Otherwise phone and address can each be replaced alone,
  // while the name comes from the values.
  return settings.agentInfo || `${agentName} - ${phone}\n${settings.agentAddress || agentAddress}`;
}

/**
 * "A - B" gives "A " and " B". The caller uses the first two parts, so a name with more hyphens
 * loses the rest, and one without leaves the end empty.
 */
const places = (name: string) => name.split('-');

function amounts(values: PrintedValues, settings: TicketPrintSettings): Row {
  // Amounts are marked as per ticket unless the values are grouped.
  const unit = values.isGrouped ? '' : '/vé';
  const extras: readonly [string, number][] = [
    ['PT: ', values.surcharge],
    ['PT Đón: ', values.pickUpSurcharge],
    ['PT Trả: ', values.dropOffSurcharge],
    ['Tiền ăn: ', values.meal],
  ];
  const sumLine = (label: string, amount: number) => atRight('text', [{ text: label }, bold(dong(amount))]);
  // The left edge holds the prices and those surcharges that are above zero, so a trip without
  // extras shows no "0" lines.
  const left = shown([
    !settings.disabledFare && line('text', `${settings.labelFare || 'Giá:'} ${dong(values.fare)}${unit}`),
    settings.enabledEachFare && line('text', `${settings.labelEachFare || 'Giá vé:'} ${values.fares}`),
    extras
      .filter(([, amount]) => amount > 0)
      .map(([label, amount]) => line('subtext', `${label}${dong(amount)}${unit}`)),
  ]) as Line[];
  // Discount and coupon need both an open switch and an amount above zero; the total depends on
  // its switch alone.
  const right = shown([
    !settings.disabledTotalFare && sumLine('Tổng tiền: ', values.total),
    !settings.disabledDiscount && values.discount > 0 && sumLine('Giảm giá: ', values.discount),
    !settings.disabledCouponValue && values.coupon > 0 && sumLine('Coupon: ', values.coupon),
    !settings.disabledCouponCode && values.couponCodes && atRight('subtext', `(${values.couponCodes})`),
  ]) as Line[];
  return { kind: 'edges', left, right };
}

/** The common receipt. The narrow paper has its heading in a line of its own, and the maker's logo at the end. */
export function receipt(values: PrintedValues, settings: TicketPrintSettings, isNarrow: boolean): Row[] {
  const company = settings.companyNameOrFullname || values.company;
  const { companyLogo: logo } = settings;
  const [start = '', end = ''] = places(values.tripName);
  const boarding = settings.showOnBoardingTime ? `(${values.boardingTime})` : '';
  const { pickUp, dropOff } = values;
  // The wide paper names company and maker in its first row; the narrow one has the company as a
  // title and the maker's logo at the end, and `disabledKWB` hides either. The code row stays when
  // there is a logo or a code. The row of description and licence goes only when both are hidden;
  // with one hidden, the other keeps its edge.
  return shown([
    !isNarrow && {
      kind: 'edges',
      left: [line('text', company)],
      right: settings.disabledKWB ? [] : [atRight('text', MAKER.site)],
    },
    {
      kind: 'edges',
      left: [line('text', values.printedAt)],
      right: settings.disabledPickUpUser ? [] : [atRight('text', values.seller)],
    },
    isNarrow ? centred('title', company) : { kind: 'gap', height: 5 },
    (logo !== undefined || values.codes !== '') && {
      kind: 'code',
      value: values.codes,
      caption: values.codes,
      logo: logo && { kind: 'picture', source: logo.uri, width: logo.width, height: logo.height, isColoured: true },
    },
    settings.label && centred('text', [bold(settings.label)], 10),
    line('text', officeBlock(values, settings)),
    separator,
    {
      kind: 'edges',
      left: [line('title', values.fromArea), line('text', start)],
      right: [atRight('title', values.toArea), atRight('text', end)],
      hasArrow: true,
    },
    {
      kind: 'edges',
      left: [line('text', `Ngày đi: ${values.dates}`), line('title', values.departure)],
      right: [atRight('text', `Ghế (${values.count}):`), atRight('title', values.seats)],
    },
    !(settings.disabledDescription && settings.disabledLicense) && {
      kind: 'edges',
      left: settings.disabledDescription ? [] : [line('text', values.description)],
      right: settings.disabledLicense ? [] : [atRight('text', `Số xe: ${values.license}`)],
    },
    amounts(values, settings),
    settings.enabledNote && values.notes && line('text', `Ghi chú: ${values.notes}`),
    separator,
    line('title', `${values.names} - ${values.phones}`),
    line('text', `${pickUp.isTransit ? 'TC Đón: ' : 'Đón: '}${pickUp.name} ${boarding}`),
    line('text', `${dropOff.isTransit ? 'TC Trả: ' : 'Trả: '}${dropOff.name}`),
    atRight('text', `In vé: ${values.staff}`),
    line('subtext', settings.policy || values.policy || BE_EARLY),
    isNarrow && !settings.disabledKWB && makersLogo(),
  ]);
}
