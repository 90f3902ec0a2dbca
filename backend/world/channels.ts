/** What happens in a company: trips, new bookings, changed bookings. */
export type Topic = 'trip' | 'booking:post' | 'booking:put';

type Listener = (channel: string, message: unknown) => void;

/** Everything that is published to the clients of a company. It outlives the world, since connections do. */
export class Channels {
  private readonly listeners = new Set<Listener>();

  listen(listener: Listener) {
    this.listeners.add(listener);
  }

  publish(companyId: number, topic: Topic, message: unknown) {
    for (const listener of this.listeners) listener(`company_id:${companyId}:${topic}`, message);
  }
}
