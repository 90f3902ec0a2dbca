import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { TripStore } from '@/data/stores';
import type { TripRecord } from '@/domain/records';
import { findAgain, tripKey } from '@/domain/trips';
import { DepartureCard, MARKS_BEYOND, shownNow } from '@/trip/departure';
import { KWBRollView, type RollHandle } from '@/ui';
import { afterFrame } from '@/ui/afterFrame';
import { useFrame } from '@/ui/overlay';
import { useReturn } from '@/ui/screen';
import { touchTrip } from './selection';
import { UnitStore } from './store';

const GAP = 10;

interface CardProps {
  trip: TripRecord;
  isChosen: boolean;
  width: number;
}

const Card = observer(function Card({ trip, isChosen, width }: CardProps) {
  const shown = shownNow(trip);
  // The rules of the company may sell a trip online whatever its record says.
  const isOnline = isChosen && UnitStore.isOnline && shown.tone === 'plain';
  return (
    <DepartureCard
      trip={isOnline ? { ...shown, tone: 'online' } : shown}
      caption={shown.plateNumber}
      isChosen={isChosen}
      style={{ width }}
      onPress={() => touchTrip(trip)}
    />
  );
});

/** The other departures of the route on the same day: a touch takes the whole workspace along. */
export const TripTimeStrip = observer(function TripTimeStrip() {
  const roll = useRef<RollHandle>(null);
  const { trips } = TripStore;
  const target = UnitStore.next ?? TripStore.target;
  const width = Math.floor((useFrame().width - 70) / 3);
  const onRoute = target ? trips.filter(({ baseId }) => baseId === target.baseId) : [];
  const chosen = target && findAgain(onRoute, target);
  const place = chosen ? onRoute.indexOf(chosen) : 0;
  const scroll = () => roll.current?.scrollToOffset(place * (width + GAP));
  useEffect(scroll, [place, width]);
  // Behind the picker, where the other trip was chosen, nothing scrolls.
  useReturn(() => afterFrame(scroll));
  if (onRoute.length === 0) return null;
  return (
    <KWBRollView ref={roll} testID="departures" style={styles.strip} contentContainerStyle={styles.cards}>
      {onRoute.map((trip) => (
        <Card key={tripKey(trip)} trip={trip} isChosen={trip === chosen} width={width} />
      ))}
    </KWBRollView>
  );
});

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  cards: { gap: GAP, paddingHorizontal: 15, paddingTop: MARKS_BEYOND + 2, paddingBottom: 8 },
});
