import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { Failure } from '@/core/http';
import { strings } from '@/core/texts';
import { trip } from '@/domain/seats/testing';
import { TripFigures, type OfficeSales } from '.';

test('who sold the seats is told to be of before where it could not be read again', async () => {
  const failure: Failure = { ok: false, kind: 'server', status: 500, code: '', message: '' };
  const reload = jest.fn(async () => undefined);
  const data = { sales: [{ id: '7', paid: 12, booked: 9 }], offices: [{ id: 7, name: 'VP Đà Lạt' }] };
  const sales: OfficeSales = { state: 'ready', data, failure, reload, isReloading: false };
  render(<TripFigures trip={trip} sales={sales} />);
  // The ring comes when it is first drawn.
  await act(async () => undefined);
  fireEvent.press(screen.getByText(strings('action_statistic_by_office_and_agency')));
  fireEvent.press(screen.getByText(strings('message_alert_request')));
  expect(reload).toHaveBeenCalled();
});
