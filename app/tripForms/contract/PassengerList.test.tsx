import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { vi } from '@/core/texts/vi';
import type { TripRecord } from '@/domain/records';
import type { PhoneTyping } from '@/trip/customers';
import { FormBody } from '@/ui/form';
import { openContract } from './openContract';
import { PassengerList } from './PassengerList';

const mockDrawn: string[] = [];
jest.mock('@/trip/customers', () => ({
  PhoneHints({ field, children }: { field: string; children: (typing: PhoneTyping) => ReactNode }) {
    mockDrawn.push(field);
    return children({ onTyped: () => undefined, onBlur: () => undefined });
  },
}));

const seats = Array.from({ length: 45 }, (_, index) => `1|${index}|1|C${index}|C${index}|1|${index + 1}|1`);
const templateInfo = ['8', '1|1|45|1|X|X', '1|45|1|45|1|1||Tầng 1', 'd', 'd', ...seats].join('~');

test('a letter typed for one seat draws no other one again', () => {
  const contract = openContract({ baseId: '12', date: '2099-01-01', time: '07:00', templateInfo } as TripRecord);
  render(
    <FormBody form={contract.form}>
      <PassengerList contract={contract} isLocked={false} isReadOnly={false} />
    </FormBody>,
  );
  expect(mockDrawn).toHaveLength(45);
  mockDrawn.length = 0;
  const type = (title: string, text: string) =>
    act(() => fireEvent.changeText(screen.getAllByLabelText(title)[7] ?? screen.root, text));
  type(vi.input_full_name, 'L');
  type(vi.input_phone_number, '0');
  expect(mockDrawn).toEqual(['phone C7|1|8|1']);
  expect(contract.form.values['name C7|1|8|1']).toBe('L');
});
