import { useState } from 'react';
import { Presence } from '@/data/stores';
import { movedOn } from '@/domain/dates';

/** The day that a screen shows: today, also tomorrow, until the user chooses another one. To be used in an observer. */
export function useChosenDay(asked?: string): [date: string, choose: (date: string) => void] {
  const chosenNow = (date: string) => ({ date, chosenOn: Presence.day });
  const [chosen, setChosen] = useState(() => chosenNow(asked || Presence.day));
  return [movedOn(chosen.date, chosen.chosenOn, Presence.day), (date) => setChosen(chosenNow(date))];
}
