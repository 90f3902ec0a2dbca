import { act, screen } from '@testing-library/react-native';
import { KWBOpx } from '@/core/services';
import { AppSession, endSession } from '@/core/session';
import { vi } from '@/core/texts/vi';
import { boardFilter } from '@/data/stores';
import { enterCompany } from '@/data/sync';
import { afterFrame } from '@/ui/afterFrame';
import { openScreen } from '@/ui/screen/openScreen';
import Operator from './Operator';

const names: Readonly<Record<string, string>> = { 1: 'Sài Gòn - Đà Lạt', 2: 'Cần Thơ - Cà Mau' };

/** Each company has one route, with a trip that a dispatcher made. */
jest.spyOn(KWBOpx, 'getRouteAndTrip').mockImplementation(async (query) => {
  const { comp_id: id, date } = query as { comp_id: string; date: string };
  const [day, month, year] = date.split('-');
  const route = { id, type: 1, name: names[id], status: 1 };
  const trip = { ...route, id: `${id}0`, type: 2, base_id: id, date: `${year}-${month}-${day}`, time: '07:00' };
  return { ok: true, status: 200, data: { data: [route, { ...trip, is_customer_trip: 1, status_info: 1 }] } };
});

afterAll(() => act(async () => endSession()));

test('an open board goes on with the routes of another company, and its filter forgets those of the former', async () => {
  Object.assign(AppSession, { userToken: 'token', userInfo: { companyId: '1' } });
  boardFilter.save({ groupBy: ['route'], categories: [0], routes: [{ id: '1', name: 'Chỉ Đà Lạt' }] });
  await openScreen(Operator, {}, 'Operator');
  screen.getByText('Sài Gòn - Đà Lạt');
  screen.getByText('Chỉ Đà Lạt');

  await act(async () => enterCompany({ companyId: '2' }));
  await act(() => new Promise<void>(afterFrame));
  screen.getByText('Cần Thơ - Cà Mau');
  screen.getByText(vi.text_route_trip);
  expect(screen.queryByText(/Đà Lạt/)).toBeNull();
  expect(boardFilter.read()).toEqual({ groupBy: ['route'], categories: [0] });
});
