import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { strings } from '@/core/texts';
import { tripNow, writeNote } from '@/data/trips';
import type { TripRecord } from '@/domain/records';
import { KWBInputPicker, type SheetHandle } from '@/ui';

export interface NoteHandle {
  show(trip: TripRecord): void;
}

/** What whoever works on a trip should know. */
export function NoteSheet({ ref }: { ref: Ref<NoteHandle> }) {
  const sheet = useRef<SheetHandle>(null);
  const [trip, setTrip] = useState<TripRecord>();
  const [note, setNote] = useState('');
  useImperativeHandle(ref, () => ({
    show(asked) {
      const now = tripNow(asked);
      setTrip(now);
      setNote(now.note);
      sheet.current?.show();
    },
  }));
  return (
    <KWBInputPicker
      ref={sheet}
      title={strings('input_note')}
      value={note}
      onPicked={setNote}
      // Whoever only read it undoes nothing that a colleague has written meanwhile.
      onDone={() => trip && note !== trip.note && void writeNote(trip, note)}
    />
  );
}
