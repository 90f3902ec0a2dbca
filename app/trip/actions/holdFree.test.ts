import { runInAction } from 'mobx';
import { DialogAlertHolder } from '@/core/dialogs';
import { KWBOpx } from '@/core/services';
import { Clock, Presence } from '@/data/stores';
import { mapOf, sold, trip } from '@/domain/seats/testing';
import { userWith } from '@/domain/tickets/testing';
import { holdFree } from './holdFree';

test('after midnight seats of a bus that has long left are held for who means it, and asks once', async () => {
  const now = Date.parse('2024-05-02T03:45:00+07:00');
  runInAction(() => {
    Clock.now = now;
    Presence.busDay = trip.date;
  });
  const failure = { ok: false, kind: 'refused', status: 400, code: '', message: '' } as const;
  const hold = jest.spyOn(KWBOpx, 'setTicket').mockResolvedValue(failure);
  const alert = jest.spyOn(DialogAlertHolder, 'alert').mockReturnValue();
  const map = mapOf(sold([]), { now, user: userWith(['5003', '5014']) });
  const press = async (answer: 0 | 1) => {
    alert.mockImplementation((_title, _text, buttons) => buttons?.[answer]?.onPress?.());
    const asked = () => alert.mock.calls.filter(([, text]) => text?.includes('07:00 ngày 01/05/2024')).length;
    await holdFree(map, ['A1|1|1|1']);
    return [asked(), hold.mock.calls.length];
  };
  expect([await press(0), await press(1), await press(1)]).toEqual([
    [1, 0],
    [2, 1],
    [2, 2],
  ]);
});
