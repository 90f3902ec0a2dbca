import { colors, isFaint, type Scheme } from '@/ui/theme';
import type { CardLook } from '@/domain/tickets';
import { inkOf } from './ink';

const grounds = Object.keys(colors).filter((name) => /^seat.*(Paid|Booked|Deposited)Color$/.test(name));
const looks = [undefined, 'white', ...grounds].flatMap((ground) =>
  [undefined, 'title', 'body'].map((white) => ({ ground, white }) as CardLook),
);

test.each<Scheme>(['light', 'dark'])('phone numbers and links of a booking can be read on every card: %s', (scheme) => {
  const faint = looks.filter((look) => {
    const { ground, title, body } = inkOf(look, scheme);
    return isFaint(title, ground) || isFaint(body, ground);
  });
  expect(faint).toEqual([]);
});
