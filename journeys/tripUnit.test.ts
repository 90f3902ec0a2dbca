import { vi } from '../app/core/texts/vi';
import { journey } from './journey';

const open = vi.button_ok;

journey('the tabs of a trip turn by touch, by swipe and from outside', async ({ walker, control }) => {
  const { page } = walker;
  const sees = (title: string) => page.getByRole('tab', { name: title, selected: true }).waitFor();
  /** A notice in the open app, whose button leads to the trip unit and tells it something. */
  async function follow(injection: string) {
    const buttons = JSON.stringify([{ text: open, refId: 'app_config_unit', injection }]);
    const send = () => control('push', { how: 'message', data: { categoryId: 100, heading: 'Chuyến', buttons } });
    while (((await send()) as { reached: number }).reached === 0) await page.waitForTimeout(100);
    await walker.tap(open.toUpperCase());
  }

  await walker.signIn('manager.demo');
  await walker.button(/^\d\d:\d\d$/).waitFor();
  await follow('');
  await sees(vi.screen_tab_trip_manage);
  // Over the seats it would move these.
  await walker.drag([350, 245], [-300, 0]);
  await sees(vi.screen_tab_trip_part);
  await page.getByRole('tab', { name: vi.screen_tab_trip_measure }).click();
  await sees(vi.screen_tab_trip_measure);
  await follow('TAB_TRIP_UNIT|5');
  await sees(vi.screen_tab_trip_history);
});
