/*
 * Writes one end of a journey as a label and the place name, with the label chosen by the end and
 * by the kind of place.
 */
import { observer } from 'mobx-react-lite';
import { strings, type TextKey } from '@/core/texts';
import { displayTransit } from '@/data/stores';
import type { JourneyEnd, Place } from '@/domain/customers';
import { KWBText } from '@/ui';

const labels: Readonly<Record<JourneyEnd, { shuttle: TextKey; bus: TextKey; stop: TextKey }>> = {
  pickUp: { shuttle: 'text_short_transit_pick_up', bus: 'text_short_pick_up', stop: 'text_from_area' },
  dropOff: { shuttle: 'text_short_transit_drop_off', bus: 'text_short_drop_off', stop: 'text_to_area' },
};

/** Where a passenger gets on or off, and whether a shuttle serves the place. */
export const PlaceText = observer(function PlaceText({ end, place }: { end: JourneyEnd; place: Place }) {
  const { shuttle, bus, stop } = labels[end];
  // `isStop` is asked first and wins over `isTransit`: a pick-up place with both set reads
  // `text_from_area`, not the shuttle label.
  const label = place.isStop ? stop : place.isTransit ? shuttle : bus;
  return <KWBText as="heading">{`${strings(label)}: ${displayTransit(place.name)}`}</KWBText>;
});
