import type { Fields } from '../http/fields';
import type { Traffic } from '../http/traffic';
import type { PushService } from '../live/push';
import type { LiveSocket } from '../live/socket';
import type { Printers } from '../printers';
import type { World, WorldOptions } from '../world';

export interface Steering {
  world: World;
  traffic: Traffic;
  socket: LiveSocket;
  push: PushService;
  printers: Printers;
  startAfresh(options: WorldOptions): void;
  /** How the caller reaches this server. */
  origin: string;
}

/** One thing that can be steered or read: what it does, and an example to send as it stands. */
export interface Switch {
  does: string;
  example?: Fields;
  run(steering: Steering, asked: Fields): unknown;
}

/** Switches by "VERB name". */
export type Switches = Record<string, Switch>;
