import { memo, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { KWBRollView } from '@/ui';
import { Lines, Unread } from '@/ui/figures';
import { useLoad } from '@/ui/load';
import { useFrame } from '@/ui/overlay';
import { readTrips } from './readSeats';
import { TripHeader, TripRows } from './TripRows';

/** Beside the table: the edges of the page and of its card. */
const EDGES = 54;
/** Below that it rolls sideways. */
const LEAST = 260;

interface TripTableProps {
  date: string;
  routeId: string;
  isOpen: boolean;
}

/** The trips of a route. They are read each time that the table is unfolded. */
export const TripTable = memo(function TripTable({ date, routeId, isOpen }: TripTableProps) {
  const trips = useLoad(`${date} ${routeId}`, () => readTrips(date, routeId));
  const { width } = useFrame();
  const wasOpen = useRef(isOpen);
  const { reload } = trips;
  useEffect(() => {
    if (isOpen && !wasOpen.current) void reload();
    wasOpen.current = isOpen;
  }, [isOpen, reload]);

  if (!isOpen) return null;
  if (trips.state === 'loading' || trips.isReloading) return <Lines count={3} />;
  return (
    <>
      {trips.state === 'ready' && (
        <KWBRollView>
          <View style={{ width: Math.max(LEAST, width - EDGES) }}>
            <TripHeader />
            <TripRows trips={trips.data.data} date={date} />
          </View>
        </KWBRollView>
      )}
      {trips.failure && <Unread failure={trips.failure} onRetry={() => void reload()} />}
    </>
  );
});
