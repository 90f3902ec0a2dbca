/*
 * Checks when a history entry counts as news against the older one, and how a packed payment is
 * labelled. Values are compared by content but not across types, and a fare of 0 counts as gone.
 */
import { isNews, paymentLabel } from '.';

test.each([
  ['a changed value', { Fare: 2 }, { Fare: 1 }, true],
  ['the same value', { Fare: 1 }, { Fare: 1 }, false],
  ['the first entry', { Fare: 1 }, undefined, true],
  ['a value that is gone', { Fare: 0 }, { Fare: 1 }, false],
  ['the same number as text', { Fare: '1' }, { Fare: 1 }, true],
  ['equal records', { Fare: { a: [1] } }, { Fare: { a: [1] } }, false],
  ['another field of the row', { Fare: 1, Unit: 'đ' }, { Fare: 1 }, true],
])('%s', (_name, entry, older, expected) => {
  expect(isNews(entry, older, 'Fare', 'Unit')).toBe(expected);
});

// When the second part is empty, the third one serves as the label.
test.each([
  ['1:Tại văn phòng:7|1|VP1|Bến xe||0281', 'Tại văn phòng - Bến xe'],
  ['7:ToLvAn:5:Online:1|virtual_account_qr|VIETINBANK|FT123|||350000|2024-05-01T08:30:00Z', 'ToLvAn - FT123'],
  ['4::Tài xế', 'Tài xế'],
  ['', ''],
])('the payment %s', (packed, label) => {
  expect(paymentLabel(packed)).toBe(label);
});
