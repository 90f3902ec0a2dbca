import { AppSession } from '@/core/session';
import { featureLink } from './featureLink';
import { readNotice } from './notice';
import { readPopup } from './popup';

const ADMIN = 'https://sales.example/admin';

jest.mock('@/core/settings', () => {
  const settings = jest.requireActual<{ AppEnvironment: object }>('@/core/settings');
  const address = 'https://sales.example/admin';
  return {
    ...settings,
    AppEnvironment: { ...settings.AppEnvironment, SLX_ADMIN_URL: address },
    tokenAddresses: [address],
  };
});

const trip = {
  trip_id: 12,
  trip_date: '2024-05-01',
  trip_time: '21:30',
  tickets: [{ Code: 'AB12CD', SeatCode: 'A01|1|1|1' }],
};

describe('where a tapped notice leads', () => {
  test.each([
    [
      'a payment',
      { type: 'payment_successful', data: JSON.stringify({ content: trip }) },
      { to: 'trip', about: 'payment' },
    ],
    [
      'the subject without "content"',
      { type: 'cancelled_ticket', data: JSON.stringify(trip) },
      { about: 'cancellation' },
    ],
    [
      'a named route wins over the type',
      { type: 'cancelled_ticket', extras: '{"refId":"Support","defaultParam":"{}"}' },
      { to: 'route', name: 'Support', defaultParam: '{}' },
    ],
    ['a new feature', { type: 'new_feature', data: '{"link":"https://a.example"}' }, { to: 'link' }],
    ['the score of a day', { type: 'operator_problems_score', data: '{"from":"2024-05-01"}' }, { date: '2024-05-01' }],
  ])('%s', (_title, data, target) => expect(readNotice(data)).toMatchObject(target));

  test.each([
    ['without its link', { type: 'new_feature', data: '{}' }],
    ['of an unknown type', { type: 'constructor' }],
    ['for the notification centre only', { type: 'customer_review' }],
  ])('nowhere: %s', (_title, data) => expect(readNotice(data)).toBeUndefined());

  test('ids come as numbers or as texts; broken records count as absent', () => {
    expect(readNotice({ type: 'payment_successful', data: { content: trip } })).toMatchObject({ routeId: '12' });
    expect(readNotice({ type: 'payment_successful', data: '{broken', extras: '{' })).toMatchObject({ routeId: '' });
  });

  test('entries that are no tickets are passed over', () => {
    const tickets = [null, 5, [], { SeatCode: 'A01|1|1|1' }, { Code: 'AB12CD', SeatCode: 'A01|1|1|1' }];
    expect(readNotice({ type: 'payment_successful', data: { content: { ...trip, tickets } } })).toMatchObject({
      tickets: [{ code: 'AB12CD', bookingCode: '' }],
    });
  });
});

test('a popup takes only what it can show: nothing that it would call or draw as a part of the app', () => {
  const buttons = JSON.stringify([null, { text: 'Xem', refId: 'Search', onPress: 'x' }]);
  const options = JSON.stringify({ onDismiss: 'x', children: {}, cancelable: false });
  expect(readPopup({ buttons, options })).toEqual({
    buttons: [{ text: 'Xem', refId: 'Search' }],
    options: { cancelable: false },
  });
  expect(readPopup({ buttons: '[{', options: '5' })).toEqual({ buttons: [], options: {} });
});

describe('the page of a new feature', () => {
  beforeAll(() => {
    Object.assign(AppSession, { userToken: 'secret', userRefresh: 'more', userUsername: 'ann' });
  });

  test.each([
    ['the sales web admin learns who comes', `${ADMIN}/deals?id=7`, true],
    ['another host does not', 'https://sales.example.evil/admin/deals', false],
    ['nor one that only looks like it', 'https://sales.example@evil.example/admin', false],
    ['nor the same name without https', 'http://sales.example/admin/deals', false],
  ])('%s', (_title, link, isTrusted) => {
    const page = featureLink(link);
    expect(page.includes('secret')).toBe(isTrusted);
    expect(page).toContain('user_name=ann');
  });

  test('the admin opens at its own address and is told the way', () => {
    const page = new URL(featureLink(`${ADMIN}/deals?id=7&id=8`));
    expect(page.origin + page.pathname).toBe(ADMIN);
    expect([page.searchParams.getAll('id'), page.searchParams.get('redirect_url')]).toEqual([['7', '8'], '/deals']);
  });
});
