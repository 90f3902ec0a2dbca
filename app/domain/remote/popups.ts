import { DateUtil } from '@/core/dates';
import { holds } from './conditions';

export interface PopupButton {
  refId?: string;
  defaultParam?: string;
  injection?: string | Record<string, unknown>;
}

/** An entry of the remotely configured pictures. */
export interface PopupSource {
  /** Under this key the device keeps from when on the picture may show again */
  key?: string;
  uri?: string;
  buttons?: PopupButton[];
  screen?: string;
  formula?: string;
  begin?: string;
  end?: string;
  format?: string;
  /** Seconds; without them a picture shows once */
  delta?: number | string;
}

interface PopupAsk {
  screen: string;
  companyId: string;
  now: number;
  storedUnder: (key: string) => string | undefined;
}

export interface Popup {
  uri: string;
  buttons: PopupButton[];
  key: string;
  /** To be stored under the key as soon as the picture shows */
  until: string;
}

/** The first picture that a screen may show now. */
export function popupToShow(config: unknown, { screen, companyId, now, storedUnder }: PopupAsk): Popup | undefined {
  const { type, source } = (config ?? {}) as { type?: string; source?: unknown };
  if (type !== 'image' || !Array.isArray(source)) return undefined;
  const seconds = Math.floor(now / 1000);
  for (const entry of source as (PopupSource | null)[]) {
    const { key, uri, buttons, formula, begin = '', end = '', format = 'YYYY-MM-DD', delta } = entry ?? {};
    if (!key || !uri || !buttons || entry?.screen !== screen) continue;
    const isDue = Number(storedUnder(key) ?? 0) <= seconds;
    const isInTime = DateUtil.unix(begin, format) <= seconds && seconds <= DateUtil.unix(end, format);
    if (isDue && isInTime && (!formula || holds(formula, { companyId }))) {
      return { uri, buttons, key, until: String(seconds + Number(delta)) };
    }
  }
  return undefined;
}
