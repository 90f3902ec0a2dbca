/*
 * Renders the chip for a ticket whose status id is not yet in the settings, then adds the settings
 * and expects the status name to replace the placeholder without a second render call.
 */
import { act, render, screen } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { AppSession } from '@/core/session';
import type { CallingStatus as Status } from '@/domain/records';
import { ticketWith } from '@/domain/tickets/testing';
import { CallingStatus } from './CallingStatus';

test('what a call came to is told once the company’s settings have come', () => {
  render(<CallingStatus ticket={ticketWith({ callingStatus: 9001 })} onPress={() => undefined} />);
  screen.getByText('…Chưa gọi');
  const callingStatuses = [{ id: 9001, name: 'Khách đã lên xe' } as Status];
  // The assignment runs in a MobX action, and `act` flushes the redraw it causes before the next
  // query.
  act(() => runInAction(() => Object.assign(AppSession, { systemConfig: { callingStatuses } })));
  screen.getByText('Khách đã lên xe');
});
