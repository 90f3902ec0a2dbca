import { text } from '../http/fields';
import type { UserCall } from '../http/service';

export function keepToken({ world, body }: UserCall) {
  const held = {
    ownerId: text(body.owner_id),
    token: text(body.token),
    channel: text(body.channel),
    project: text(body.project),
  };
  world.pushTokens = [...world.pushTokens.filter(({ token }) => token !== held.token), held];
  return { data: held };
}

export function dropToken({ world, path, query }: UserCall) {
  world.pushTokens = world.pushTokens.filter(
    ({ ownerId, token }) => ownerId !== path.owner_id || token !== text(query.token),
  );
  return { data: true };
}
