import { vi } from '../app/core/texts/vi';
import type { Journey, Walker } from './journey';
import { touch } from './onMap';

/** Goes from the seat map to the workspace of its trip, by a notice in the open app. */
export async function openUnit({ push }: Journey, walker: Walker, user = 'manager.demo', injection = '') {
  const { page } = walker;
  const buttons = JSON.stringify([{ text: vi.button_ok, refId: 'app_config_unit', injection }]);
  await push({ user, how: 'message', data: { categoryId: 100, heading: 'Chuyến', buttons } });
  await walker.tap(vi.button_ok.toUpperCase());
  await page.getByRole('tab', { name: vi.screen_tab_trip_manage, selected: true }).waitFor();
}

/** On the canvas, which lies above the seat map. */
export const seat = ({ page }: Walker, code: string) =>
  page.getByTestId('seat-grid').getByRole('button', { name: code, exact: true });

export const pickSeats = async (walker: Walker, ...codes: string[]) => {
  for (const code of codes) await touch(walker, seat(walker, code));
};

export const seesPicked = (walker: Walker, ticked: number, picked = ticked) =>
  walker.see(`Đã chọn ${ticked}|${picked} ghế`);

/** A departure of the route, in the strip above the tabs. */
export const departure = ({ page }: Walker, time: string) =>
  page.getByTestId('departures').getByRole('button', { name: new RegExp(`^${time}`) });
