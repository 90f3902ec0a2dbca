import type { AlertButton, AlertOptions } from '@/core/dialogs';
import { JsonUtil } from '@/core/json';

type Fields = Readonly<Record<string, unknown>>;

const buttonTexts = ['text', 'refId', 'defaultParam', 'injection', 'name', 'tracking'] as const;
const optionTexts = ['uri', 'html'] as const;
const optionFlags = ['cancelable', 'hideButtons'] as const;

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

/** The named fields of a record, as far as they are of the kind that the dialog expects. */
const take = (record: Fields, names: readonly string[], kind: 'string' | 'boolean') =>
  Object.fromEntries(names.filter((name) => typeof record[name] === kind).map((name) => [name, record[name]]));

/** The buttons and options of a popup as a message describes them. It cannot name functions or elements of the app. */
export function readPopup(data: Fields): { buttons: AlertButton[]; options: AlertOptions } {
  const buttons = JsonUtil.parseJsonString(String(data.buttons ?? ''));
  const options = JsonUtil.recordIn(data.options);
  return {
    buttons: (Array.isArray(buttons) ? buttons : []).filter(isRecord).map((button) => ({
      ...take(button, buttonTexts, 'string'),
      ...(isRecord(button.buttonTextStyle) && { buttonTextStyle: button.buttonTextStyle }),
    })),
    options: { ...take(options, optionTexts, 'string'), ...take(options, optionFlags, 'boolean') },
  };
}
