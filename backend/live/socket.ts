import type { Server } from 'node:http';
import { attach } from 'socketcluster-server';
import { callerOf } from '../http/service';
import type { World } from '../world';

/** Who a connection speaks for. */
interface Listener {
  companyId: number;
  isStaff: boolean;
}

/** The session token takes the place of a token of the socket's own. */
const accountService = (world: World) => ({
  async verifyToken(token: string | null): Promise<Listener> {
    const { user, companyId } = callerOf(world, token ?? '');
    return { companyId, isStaff: user.isStaff };
  },
  async signToken(): Promise<string> {
    throw new Error('Tokens come from the account service');
  },
});

const mayHear = (listener: Listener | null, channel: string) =>
  listener !== null && (listener.isStaff || channel.startsWith(`company_id:${listener.companyId}:`));

export interface LiveSocket {
  /** Breaks every connection, as a lost network does; clients connect again by themselves. */
  drop(): void;
  close(): Promise<void>;
}

/** The real-time socket: clients hear what happens in their own company and say nothing. */
export function openSocket(httpServer: Server, world: World, isCut: () => boolean): LiveSocket {
  const server = attach(httpServer, {
    path: '/socketcluster/',
    authEngine: accountService(world),
    allowClientPublish: false,
  });

  server.setMiddleware(server.MIDDLEWARE_HANDSHAKE, async (actions) => {
    for await (const action of actions) {
      if (isCut()) action.block(new Error('Out of reach'));
      else action.allow();
    }
  });
  server.setMiddleware(server.MIDDLEWARE_INBOUND, async (actions) => {
    for await (const action of actions) {
      const listener = action.socket.authToken as Listener | null;
      if (action.type !== action.SUBSCRIBE || mayHear(listener, action.channel ?? '')) action.allow();
      else action.block(new Error('Not a channel of this company'));
    }
  });

  world.channels.listen((channel, message) => void server.exchange.transmitPublish(channel, message));
  return {
    drop: () => Object.values(server.clients).forEach((socket) => socket.disconnect(4500, 'Dropped')),
    close: () => server.close(),
  };
}
