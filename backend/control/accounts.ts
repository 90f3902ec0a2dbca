import { number, text, texts, type Fields } from '../http/fields';
import { notFound } from '../http/refusal';
import type { World } from '../world';
import { HOANG_LAN } from '../world/company/companies';
import type { Holder } from '../world/people/people';
import { allRights } from '../world/people/rights';
import { holderNamed, rightsOf, setRights, userOf, type User } from '../world/people/users';
import type { Switches } from './switches';

const holderOf = (world: World, { user }: Fields): Holder =>
  holderNamed(world, text(user)) ?? notFound(`No account "${text(user)}"`);

export const userNamed = (world: World, asked: Fields): User => userOf(holderOf(world, asked));

export const accountSwitches: Switches = {
  'POST tokens': {
    does: 'Seconds that new access tokens last; "expire" also ends the present ones, while their refresh tokens stay good.',
    example: { life: 60, expire: true },
    run: ({ world: { sessions } }, { life, expire }) => {
      if (life !== undefined) sessions.life = number(life);
      if (expire === true) sessions.expire();
      return { life: sessions.life };
    },
  },
  'POST end-sessions': {
    does: 'Ends the tokens of one user, the refresh token too.',
    example: { user: 'manager.demo' },
    run: ({ world }, asked) => {
      world.sessions.end(userNamed(world, asked).id);
      return { done: true };
    },
  },
  'POST rights': {
    does: 'Grants and takes permission codes of one user; "set" replaces them all, "all" in it stands for every code.',
    example: { user: 'seller.demo', grant: ['11039'], take: ['70006'] },
    run: ({ world }, asked) => {
      const { account } = holderOf(world, asked);
      const isNew = asked.set !== undefined;
      const rights = new Set(
        isNew ? texts(asked.set).flatMap((code) => (code === 'all' ? allRights : [code])) : rightsOf(account),
      );
      for (const code of texts(asked.grant)) rights.add(code);
      for (const code of texts(asked.take)) rights.delete(code);
      setRights(account, rights);
      return { user: account.username, rights: [...rights] };
    },
  },
  'POST device-check': {
    does: 'Whether the users of a company may sign in from accepted devices only.',
    example: { company: 101, on: true },
    run: ({ world }, { company = HOANG_LAN, on = true }) => {
      const account = world.settings.get(number(company))?.ACCOUNT;
      if (!account) return notFound(`No company ${text(company)}`);
      account.CHECK_DEVICE_LOGIN = on === true ? 1 : 0;
      return account;
    },
  },
  'GET push-tokens': {
    does: 'The push tokens that the notification service holds.',
    run: ({ world }) => world.pushTokens,
  },
};
