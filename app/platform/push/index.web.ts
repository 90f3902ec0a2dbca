import { recordAsked } from '../asked';
import { identity } from './identity';
import { drawNotice } from './noticeCard';
import type { Push, PushData, PushHandlers, PushMessage } from './types';

export type { Push, PushData, PushHandlers, PushMessage, PushPermission } from './types';

interface StreamedMessage extends PushMessage {
  how: 'message' | 'tap';
}

let tapped: PushHandlers['onTap'] | undefined;

const LAUNCH = 'push-launch';
const TOKEN = 'push-token';
/** The page draws its notices itself and needs no leave. With this mark in its storage it is like a phone that refuses. */
const REFUSED = 'push-refused';

function isRefused() {
  try {
    return localStorage.getItem(REFUSED) !== null;
  } catch {
    return false;
  }
}

let token: string | undefined;

const newToken = () => Array.from(crypto.getRandomValues(new Uint32Array(4)), (part) => part.toString(36)).join('-');

/** Stands for the device's address at a push service. Who knows it reads along, so nobody must guess it. */
function browserToken() {
  if (token) return token;
  try {
    token = localStorage.getItem(TOKEN) ?? newToken();
    localStorage.setItem(TOKEN, token);
  } catch {
    // Where nothing can be stored it lasts as long as the page.
    token ??= newToken();
  }
  return token;
}

export const push: Push = {
  ...identity,
  subscribe({ onMessage, onTap }) {
    tapped = onTap;
    if (typeof EventSource === 'undefined') return () => undefined;
    const stream = new EventSource(`/push/stream?token=${browserToken()}`);
    stream.onmessage = ({ data }) => {
      const { how, ...message } = JSON.parse(String(data)) as StreamedMessage;
      if (how === 'tap') onTap(message.data);
      else onMessage(message);
    };
    return () => stream.close();
  },
  async launching() {
    const text = sessionStorage.getItem(LAUNCH);
    sessionStorage.removeItem(LAUNCH);
    return text ? (JSON.parse(text) as PushData) : undefined;
  },
  async show(notice) {
    recordAsked('notice', JSON.stringify(notice));
    drawNotice(notice, () => tapped?.(notice.data));
  },
  setBadge: (count) => recordAsked('badge', String(count)),
  permission: async () => (isRefused() ? 'denied' : 'granted'),
  requestPermission: async () => !isRefused(),
  token: async () => browserToken(),
  onTokenChange: () => () => undefined,
};
