import type { JsConfig } from './types';

/**
 * What follows a key in the company's script, up to the terminator. The script is only searched, never run.
 * A key that is commented out anywhere counts as absent.
 */
export function getKeyValueInString(script: string, key: string, terminator: string): string {
  if (script.includes(`//${key}`) || script.includes(`// ${key}`)) return '';
  const found = script.indexOf(key);
  if (found < 0) return '';
  const start = found + key.length;
  const end = script.indexOf(terminator, start + 1);
  return script.slice(start, end < 0 ? undefined : end);
}

/** What the company's own script switches on; without a script, the defaults. */
export function readCompanyScript(text: string): JsConfig {
  const script = text.replace(/\s/g, '');
  const value = (key: string) => getKeyValueInString(script, key, ',');
  const listed = (key: string) => getKeyValueInString(script, key, ']');
  const isOn = (key: string) => value(key) === 'true';
  const seconds = (key: string) => Number(value(key)) || 0;
  const required = `${listed('_reqFieldUpdateForm')}]${listed('_noExceptionField')}`;
  return {
    payOfDriver: isOn('_qPayOfDriver:'),
    groupTicketByCode: isOn('_allowGroupByCode:'),
    bookTicketContract: isOn('_bookTicketContract:'),
    editTicketTimeout: seconds('_editUpdateFormTimeout:'),
    holdTicketTimeout: seconds('_seatHoldTimeout:'),
    copyTicketFields: listed('_copyField'),
    copyTicketRequiredFields: listed('_copyFieldRequired') || '["PhoneNumbers"]',
    printTicketOnlyOnce: isOn('_printETicketOnlyOne:'),
    printTicketPayment: script.includes('btn-eprint-save'),
    exportInvoice: isOn('_isShowInvoice:'),
    isToggleTransit: isOn('_isTransferToggle:'),
    requiredPhoneNumber: required.includes('PhoneNumbers'),
    requiredFullName: required.includes('FullName'),
  };
}
