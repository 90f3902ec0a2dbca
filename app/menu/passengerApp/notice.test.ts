/*
 * Checks which address, headers and body postOf makes of a notice for the two kinds of service,
 * and when it makes nothing. The table's cases each lay a few changes over one plain notice and
 * compare the whole request.
 */
import { postOf, type Notice, type PassengerApp } from './notice';

const plain: Notice = { title: 'Khuyến mãi', message: 'Giảm 10%', url: '', account: '' };
const headers = { authorization: 'Basic x' };
const onesignal = { url: 'https://a.example/push', headers, appId: 'app' };
const firebase = { url: 'https://a.example/cloud', headers };
/**
 * The same text is expected under both languages, since a notice is written only once.
 */
const texts = { headings: { en: 'Khuyến mãi', vi: 'Khuyến mãi' }, contents: { en: 'Giảm 10%', vi: 'Giảm 10%' } };
const everybody = { included_segments: ['Subscribed Users', 'Total Subscriptions'] };

// Each row holds a name, the changes to the plain notice, the app's record and the expected body.
// The first row offers both services and so shows that onesignal goes before firebase.
test.each<[string, Partial<Notice>, PassengerApp, object]>([
  ['for everybody', {}, { onesignal, firebase }, { ...texts, app_id: 'app', ...everybody }],
  [
    'for two accounts, with a link and a picture',
    { url: 'https://a.example/', account: 'lan, minh', picture: 'https://a.example/1.jpg' },
    { onesignal },
    {
      ...texts,
      url: 'https://a.example/',
      big_picture: 'https://a.example/1.jpg',
      ios_attachments: { id1: 'https://a.example/1.jpg' },
      app_id: 'app',
      target_channel: 'push',
      include_aliases: { external_id: ['lan', ' minh'] },
    },
  ],
  [
    'what the record says stands, but for app and audience',
    {},
    { onesignal: { ...onesignal, body: { headings: { en: 'A' }, app_id: 'b', included_segments: [], ttl: 5 } } },
    { ...texts, headings: { en: 'A' }, ttl: 5, app_id: 'app', ...everybody },
  ],
  [
    'as a cloud message, without the link',
    { url: 'https://a.example/', picture: 'https://a.example/1.jpg' },
    { firebase },
    { title: 'Khuyến mãi', body: 'Giảm 10%', image: 'https://a.example/1.jpg' },
  ],
])('a notice %s', (_name, changes, app, json) => {
  // Follows the same precedence as postOf, so rows without onesignal expect the firebase address.
  const { url } = app.onesignal ?? firebase;
  expect(postOf({ ...plain, ...changes }, app)).toEqual({ url, headers, json });
});

// Covers a null record, a record without services, and an account where only firebase is there.
test('nothing carries a notice without a service, nor one for single accounts as a cloud message', () => {
  expect([postOf(plain, null), postOf(plain, {}), postOf({ ...plain, account: 'lan' }, { firebase })]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});
