/*
 * Checks that a loopback host goes unencrypted only with http or no scheme, that a missing port
 * becomes 443, and that an empty url gives no address.
 */
import { socketAddress } from './address';

test.each([
  ['live.example', { hostname: 'live.example', port: 443, secure: true }],
  ['http://live.example:8000', { hostname: 'live.example', port: 8000, secure: true }],
  ['http://127.0.0.1:4000', { hostname: '127.0.0.1', port: 4000, secure: false }],
  ['localhost:4000', { hostname: 'localhost', port: 4000, secure: false }],
  ['https://localhost', { hostname: 'localhost', port: 443, secure: true }],
  ['', undefined],
])('"%s" is spoken to in the clear only on this machine', (url, address) => {
  expect(socketAddress(url)).toEqual(address);
});
