/** What happens in a company: trips, new bookings, changed bookings. */
export type Topic = 'trip' | 'booking:post' | 'booking:put';

type Listener = (channel: string, message: unknown) => void;

/** What the push service brings to the devices of one person. */
export interface PushMessage {
  how: 'message' | 'tap';
  id: string;
  title?: string;
  body?: string;
  data: object;
}

type Carrier = (personId: number, message: PushMessage) => void;

/** Everything that clients are told without asking. It outlives the world, since connections do. */
export class Channels {
  private readonly listeners = new Set<Listener>();
  private readonly carriers = new Set<Carrier>();

  listen(listener: Listener) {
    this.listeners.add(listener);
  }

  publish(companyId: number, topic: Topic, message: unknown) {
    for (const listener of this.listeners) listener(`company_id:${companyId}:${topic}`, message);
  }

  carry(carrier: Carrier) {
    this.carriers.add(carrier);
  }

  push(personId: number, message: PushMessage) {
    for (const carrier of this.carriers) carrier(personId, message);
  }
}
