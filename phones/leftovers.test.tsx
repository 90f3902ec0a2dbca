import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { readDocument } from '@/platform/pdf/readDocument';
import { secretStore } from '@/platform/storage';
import PhoneWebView from '@/platform/webview/PhoneWebView';
import { find } from './hands';
import { vault } from './natives/expo';
import { filesLeft } from './natives/files';

let server: Server;
let address = '';
/** What the server has begun to send, by its path. */
const begun = new Map<string, () => void>();

beforeAll(async () => {
  server = createServer((request, response) => {
    const { url = '' } = request;
    response.write('document ');
    begun.set(url, () => response.end(url));
  });
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening));
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => server.close());

test('a document that was left while it came does not take the next one away', async () => {
  const [left, wanted] = ['/left', '/wanted'].map((path) => readDocument({ uri: address + path }));
  await find(() => expect(begun.size).toBe(2));
  begun.get('/left')?.();
  await left;
  begun.get('/wanted')?.();
  expect(Buffer.from((await wanted) ?? '', 'base64').toString()).toBe('document /wanted');
  expect(filesLeft()).toEqual([]);
});

test('a page that the system has ended is loaded anew', () => {
  render(<PhoneWebView source={{ uri: address }} />);
  const page = () => screen.root.find(({ type }) => String(type) === 'RNCWebView');
  const before = page();
  const ended = Platform.OS === 'android' ? 'renderProcessGone' : 'contentProcessDidTerminate';
  fireEvent(before, ended, { nativeEvent: { didCrash: false } });
  expect(page()).not.toBe(before);
});

test('an Android phone that has lost its key begins with new secrets, an iPhone waits until it is unlocked', () => {
  vault.isReadable = false;
  const read = () => secretStore.get('@user_token');
  if (Platform.OS === 'ios') {
    expect(read).toThrow();
    vault.isReadable = true;
  }
  expect(read()).toBeUndefined();
  secretStore.set({ '@user_token': 'new' });
  expect(read()).toBe('new');
});
