import { DialogAlertHolder } from '@/core/dialogs';
import { createForm } from '@/ui/form';
import { besideColleagues } from './beside';

const readers = { note: ({ note }: { note: string }) => note };

test('what a colleague has written into a changed field is told once, and the next press counts', () => {
  const alert = jest.spyOn(DialogAlertHolder, 'alert').mockImplementation(() => undefined);
  const form = createForm({ values: { note: 'Cũ', time: '07:00' } });
  form.change({ note: 'Của tôi' });
  const press = (note: string) => {
    const now = { note, time: '09:00' };
    const { isSeen, tell } = besideColleagues(form, { ...form.values }, readers);
    const isSent = isSeen(now);
    if (!isSent) tell(now);
    return isSent;
  };
  expect([press('Cũ'), press('Của tôi'), alert.mock.calls.length]).toEqual([true, true, 0]);
  expect(press('Của đồng nghiệp')).toBe(false);
  expect(alert).toHaveBeenCalledWith('', expect.stringContaining('Của đồng nghiệp'));
  expect([press('Của đồng nghiệp'), alert.mock.calls.length, form.values.note]).toEqual([true, 1, 'Của tôi']);
});
