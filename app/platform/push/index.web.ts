import { recordAsked } from '../asked';
import { identity } from './identity';
import { drawNotice } from './noticeCard';
import type { Push, PushData, PushHandlers, PushMessage } from './types';

export type { Push, PushData, PushHandlers, PushMessage, PushPermission } from './types';

interface StreamedMessage extends PushMessage {
  how: 'message' | 'tap';
}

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

const newToken = () => Array.from(crypto.getRandomValues(new Uint32Array(4)), (part) => part.toString(36)).join('-');

let token: string | undefined;

/** Stands for the device's address at a push service. Who knows it reads along, so nobody must guess it. */
function tokenOfTab() {
  if (token) return token;
  try {
    token = sessionStorage.getItem(TOKEN) ?? newToken();
    sessionStorage.setItem(TOKEN, token);
  } catch {
    // Where nothing can be stored it lasts as long as the page.
    token ??= newToken();
  }
  return token;
}

let handlers: PushHandlers | undefined;
let stream: EventSource | undefined;

function listen() {
  if (stream || typeof EventSource === 'undefined') return;
  stream = new EventSource(`/push/stream?token=${tokenOfTab()}`);
  stream.onmessage = ({ data }) => {
    const { how, ...message } = JSON.parse(String(data)) as StreamedMessage;
    if (how === 'tap') handlers?.onTap(message.data);
    else handlers?.onMessage(message);
  };
}

function hangUp() {
  stream?.close();
  stream = undefined;
}

export const push: Push = {
  ...identity,
  subscribe(given) {
    handlers = given;
    return () => {
      handlers = undefined;
      hangUp();
    };
  },
  async launching() {
    const text = sessionStorage.getItem(LAUNCH);
    sessionStorage.removeItem(LAUNCH);
    return text ? (JSON.parse(text) as PushData) : undefined;
  },
  async show(notice) {
    recordAsked('notice', JSON.stringify(notice));
    drawNotice(notice, () => handlers?.onTap(notice.data));
  },
  setBadge: (count) => recordAsked('badge', String(count)),
  permission: async () => (isRefused() ? 'denied' : 'granted'),
  requestPermission: async () => !isRefused(),
  /** The address is only asked for to hear what comes to it. */
  async token() {
    listen();
    return tokenOfTab();
  },
  async giveUp() {
    hangUp();
    token = undefined;
    sessionStorage.removeItem(TOKEN);
    drawNotice(undefined);
    return true;
  },
  onTokenChange: () => () => undefined,
};
