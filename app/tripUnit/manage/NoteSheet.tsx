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
      setTrip(asked);
      setNote(tripNow(asked).note);
      sheet.current?.show();
    },
  }));
  return (
    <KWBInputPicker
      ref={sheet}
      title={strings('input_note')}
      value={note}
      onPicked={setNote}
      onDone={() => trip && void writeNote(trip, note)}
    />
  );
}
