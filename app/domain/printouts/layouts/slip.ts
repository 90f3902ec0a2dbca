/*
 * Builds the slip for a shuttle driver from the printed values and the transit settings. Each
 * detail first becomes an entry or false, and the helpers then turn entries into lines at the left
 * or right edge, so hiding is decided in one place and layout in another. A label from the
 * settings replaces the default one when it is not empty.
 */
import { atRight, centred, labelled, line, makersLogo, separator, shown, type Line, type Row } from '../rows';
import type { TransitPrintSettings } from '../settings';
import type { PrintedValues } from '../values';

/**
 * False means hidden by a setting. An entry with an empty value is not hidden: its label is still
 * printed.
 */
type Entry = readonly [label: string, value: string] | false;

const atLeft = (entry: Entry): Line[] => (entry ? [line('text', labelled(...entry))] : []);
const atEnd = (entry: Entry): Line[] => (entry ? [atRight('text', labelled(...entry))] : []);

/** Two entries at the edges of one row; what is hidden leaves its edge free. */
const pair = (left: Entry, right: Entry): Row | false =>
  (left || right) && { kind: 'edges', left: atLeft(left), right: atEnd(right) };

/** Tells a shuttle driver whom to pick up, where and when. */
export function transitSlip(values: PrintedValues, settings: TransitPrintSettings): Row[] {
  const { companyLogo: logo, tripNames = {}, labelTime, labelDate } = settings;
  const time: Entry = !settings.disabledTime && [labelTime || 'Giờ chạy: ', values.departure];
  const date: Entry = !settings.disabledDate && [labelDate || 'Ngày: ', values.dates];
  const phone: Entry = !settings.disabledCustomerPhone && [settings.labelCustomerPhone || 'ĐT: ', values.phones];
  // `disabledCode` hides the number of tickets here; the slip prints no codes.
  const count: Entry = !settings.disabledCode && ['Số vé: ', String(values.count)];
  const policy = settings.policy || values.policy;
  // With `disabledRowDateTime` time and date stand below each other at the left, otherwise they
  // share a row. A name listed in `tripNames` under the route's id takes precedence over the
  // trip's own.
  return shown([
    logo && { kind: 'picture', source: logo.uri, width: logo.width, height: logo.height, isColoured: true },
    centred('headline', settings.companyNameOrFullname || values.company),
    centred('text', settings.label || 'PHIẾU TRUNG CHUYỂN'),
    !settings.disabledLine && separator,
    centred('text', tripNames[values.routeId] || values.tripName),
    settings.disabledRowDateTime ? [...atLeft(time), ...atLeft(date)] : pair(time, date),
    !settings.disabledCustomerName && atLeft([settings.labelCustomerName || 'Tên: ', values.names]),
    pair(phone, count),
    !settings.disabledSeat && atLeft([settings.labelSeat || 'Ghế: ', values.seats]),
    !settings.disabledPickUp && atLeft([values.pickUp.isTransit ? 'TC Đón: ' : 'Đón: ', values.pickUp.name]),
    !settings.disabledLicense && atLeft([settings.labelLicense || 'Xe: ', values.license]),
    !settings.disabledNote && atLeft(['Ghi chú: ', values.notes]),
    !settings.disabledPolicy && policy && line('subtext', policy),
    !settings.disabledKWB && makersLogo(),
  ]);
}
