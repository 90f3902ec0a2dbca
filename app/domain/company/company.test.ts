import { buildSystemConfig, dateWindow, defaultCallingStatuses, readCompanyScript, type SettingsReplies } from '.';

const build = (replies: SettingsReplies) =>
  buildSystemConfig(replies, (list) =>
    (list as { key: number }[]).map(({ key }) => ({ ...defaultCallingStatuses[0]!, id: key })),
  );

test.each([
  ['0 days', '7 days', { minDate: '2024-03-31', maxDate: '2024-04-07' }],
  ['30 days', '2 months', { minDate: '2024-03-01', maxDate: '2024-05-31' }],
  [undefined, '15/08/2024', { minDate: '1900-01-01', maxDate: '2024-08-15' }],
  ['1 year', undefined, { minDate: '2023-03-31', maxDate: '2100-12-31' }],
  ['1/8/2024', undefined, {}],
  ['31/02/2024', undefined, {}],
  ['soon or later', undefined, {}],
  ['15/08/2024', '15/08/2024', {}],
])('dates from %s to %s', (from, to, window) => {
  const { searchRange } = build({
    system: { DATA: { search_range: JSON.stringify({ min_time: from, max_time: to }) } },
  });
  expect(dateWindow(searchRange, '2024-03-31')).toEqual(window);
});

test('without any reply the settings are the defaults', () => {
  expect(build({})).toMatchObject({
    stageMode: false,
    allowChangePriceWhenChangeStage: [],
    bookingConfirmationCountdown: 60,
    defaultPaymentType: 0,
    callingStatuses: defaultCallingStatuses,
    noteConfig: { isDisplay: false, isRequired: false },
    tripSerial: [],
    taxCodeData: [],
    autoCheckInvoice: false,
    paymentRequiredToExport: false,
  });
});

test('switches may come as numbers or as texts', () => {
  const config = build({
    account: { CHECK_DEVICE_LOGIN: '1' },
    system: {
      BOOKING_SHEET: { stage_bks_mode: '2', allow_payment_price_change_on_route_change: 1, auto_map_ticket: '0' },
      INVOICE: { enabled: '1', payment_required: 1, auto_check_invoice_checkbox: '{"is_check_by_none":true}' },
      CALL_CENTER: { call_status_list: '[{"key":7}]' },
      KWB_FEATURE: { data_view_mode: 'SYNCED' },
    },
  });
  expect(config).toMatchObject({
    checkDeviceLogin: true,
    stageMode: true,
    stageModeValue: '2',
    autoMapTicket: false,
    allowChangePriceWhenChangeStage: [2],
    isUseInvoice: true,
    autoCheckInvoice: true,
    paymentRequiredToExport: 1,
    isViewMode: true,
  });
  expect(config.callingStatuses.map(({ id }) => id)).toEqual([7]);
});

test('of the passenger fields the entry that shows counts, of the others the first', () => {
  const config = build({
    form: [
      { name: 'PhoneNumbers', is_display: 0, is_required: 1 },
      null,
      { name: 'Note', is_display: 0, is_required: 1 },
      { name: 'button', note: 'Nút in vé (bắt buộc thanh toán)', is_display: 1 },
      { name: 'SNote', is_display: 1, row: 2, field_name: 'Staff' },
    ],
  });
  expect(config.phoneNumberConfig).toEqual({ isDisplay: false, isRequired: false });
  expect(config.noteConfig).toEqual({ isDisplay: false, isRequired: true });
  expect([config.ePrintConfig.isDisplay, config.ePrintSaveConfig.isDisplay]).toEqual([false, true]);
  expect(config.sNoteConfig).toMatchObject({ isDisplay: true, row: 2, fieldName: 'Staff' });
});

test('e-ticket forms are named after their price, route and signature', () => {
  const { eTicketForm } = build({
    signature: {
      result: [
        { id: 1, fare: '150000', taxRate: -2, tripName: 'A - B' },
        { id: 2, fare: -1, signature: 'C24' },
      ],
    },
  });
  expect(eTicketForm).toMatchObject([
    { fare: 150000, taxRate: 0, displayName: '150.000/A - B/...', modalSignature: '... | ...' },
    { displayName: 'Giá thực tế/.../C24', modalSignature: '... | C24' },
  ]);
});

test('serials in use come newest first, with their ranges read', () => {
  const { tripSerial } = build({
    serials: {
      result: [
        { active: 1, info: '10|20|5', lastModifiedDate: '2024-01-01' },
        { active: 0, info: '10|20|6', lastModifiedDate: '2024-04-01' },
        { active: 1, lastModifiedDate: '2024-04-01' },
        { active: 1, signatureId: '7|', lastModifiedDate: '2024-02-01' },
      ],
    },
  });
  expect(tripSerial).toMatchObject([
    { signatureId: '7|', info: [] },
    { info: [{ from: '10', to: '20', id: '5' }], billInfo: [] },
  ]);
});

test('the company script is searched for its switches', () => {
  const script = `
    window.opts = { _allowGroupByCode: true, _seatHoldTimeout: 90, _editUpdateFormTimeout: soon,
      _copyField: ['Code', 'Note'], _reqFieldUpdateForm: ['FullName'], _qPayOfDriver: true };
    // _qPayOfDriver: false
    show('btn-eprint-save');`;
  expect(readCompanyScript(script)).toMatchObject({
    groupTicketByCode: true,
    payOfDriver: false,
    holdTicketTimeout: 90,
    editTicketTimeout: 0,
    copyTicketFields: ":['Code','Note'",
    copyTicketRequiredFields: '["PhoneNumbers"]',
    printTicketPayment: true,
    requiredFullName: true,
    requiredPhoneNumber: false,
  });
  expect(readCompanyScript('').copyTicketRequiredFields).toBe('["PhoneNumbers"]');
});
