/*
 * Renders one grid card inside a Profiler to count how often new routes in the store redraw it.
 */
import { act, render, screen } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { Profiler } from 'react';
import { SessionStore } from '@/data/stores';
import type { TripRecord } from '@/domain/records';
import { TripGridItem } from './TripCards';

test('a card says what its route does once the routes have come, and no reading of the same redraws it', () => {
  const onRender = jest.fn();
  const trip = { baseId: '12', time: '07:00' } as TripRecord;
  const presses = { pick: jest.fn(), offer: jest.fn(), add: jest.fn() };
  render(
    <Profiler id="card" onRender={onRender}>
      <TripGridItem trip={trip} presses={presses} />
    </Profiler>,
  );
  // Each call stores a new array with a new but equal route, as another reading of the same day
  // would.
  const read = () => act(() => runInAction(() => SessionStore.setRoutes([{ id: '12', code: 'SG-DL' } as TripRecord])));
  read();
  screen.getByText('SG-DL');
  read();
  // One render is the mounting, the second brings the code; the equal routes of the second reading
  // add none.
  expect(onRender).toHaveBeenCalledTimes(2);
});
