import { unasked } from '@/core/latest';
import { Right } from '@/core/rights';
import { push, type PushData, type PushMessage } from '@/platform/push';
import { DialogAlertHolder } from '@/core/dialogs';
import { RootNavigation } from '@/core/navigation';
import { isGranted } from '@/core/permissions';
import { AppStore, KWBCache } from '@/core/runtime';
import { AppSession } from '@/core/session';
import { NotificationCategory } from '@/core/settings';
import { openNoticed } from '@/data/control';
import { TicketStore } from '@/data/stores';
import { KWBSync } from '@/data/sync';
import { featureLink } from './featureLink';
import { contentOf, readNotice, type NoticeTarget } from './notice';
import { readPopup } from './popup';
import { openTripNotice } from './tripNotice';

/** A message without an id is always new. */
function isNew(id: string): boolean {
  if (id !== '' && id === KWBCache.messageId) return false;
  KWBCache.messageId = id;
  return true;
}

const isPopup = ({ categoryId }: PushData) => Number(categoryId) === NotificationCategory.POPUP_NOTIFICATION;

function showPopup({ title, body, data }: PushMessage) {
  const { buttons, options } = readPopup(data);
  DialogAlertHolder.alert(String(data.heading || title || ''), String(data.content || body || ''), buttons, options);
}

function open(target: NoticeTarget) {
  switch (target.to) {
    case 'trip':
      void openTripNotice(target);
      return;
    case 'route':
      openNoticed(target.name, target.defaultParam);
      return;
    case 'login_requests':
      if (isGranted(Right.ANSWER_LOGIN_REQUESTS) || isGranted(Right.ANSWER_LOGIN_REQUESTS_AS_MANAGER))
        // With parameters of its own, an open list reads what is new.
        RootNavigation.navigate('RequestLogin', {});
      return;
    case 'link':
      RootNavigation.navigate('Web', {
        title: target.title,
        uri: featureLink(target.link),
      });
      return;
    case 'score':
      RootNavigation.navigate('Efficiency', { date: target.date });
  }
}

/** Nobody here waits for it: as after a live message, the seats take touches meanwhile. */
async function followPayment() {
  await unasked(TicketStore.fetchTicket);
  await unasked(TicketStore.fetchFare);
}

const isSignedIn = () => AppSession.appInitialize && AppSession.userToken !== '';

/** Push messages: what arrives while the app is open, and what the user taps. */
export const KWBNotificationHandler = {
  onReceived(message: PushMessage) {
    if (!isSignedIn()) return;
    const { id, title, body, data } = message;
    const isFresh = isNew(id);
    if (isFresh && isPopup(data)) {
      showPopup(message);
      return;
    }
    void unasked(KWBSync.syncUnSeenNotificationOpx);
    void KWBSync.syncNotificationOpx();
    if (isFresh && title && body) void push.show({ title, body, data });
    if (Number(contentOf(data).amount) > 0) void followPayment();
  },

  /** A tap that cannot be followed yet is parked; a newer one takes its place. With nobody signed in it is for nobody. */
  onClick(data: PushData) {
    if (AppStore.mode === 'Auth') return;
    if (!isSignedIn() || !RootNavigation.isAvailable()) {
      AppSession.appNotification = { ...data };
      return;
    }
    const target = readNotice(data);
    if (!target) return;
    DialogAlertHolder.leave();
    open(target);
  },
};
