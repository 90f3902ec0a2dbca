import { memo } from 'react';
import { PhoneHints, readCustomers } from '@/trip/customers';
import { useDesk, useTexts } from '../desk';
import { earlierPlaces } from '../drafts/places';
import { isRequired, isShown } from '../drafts/context';
import { type EditorView } from '../drafts/view';
import { stageOf } from '../fetching';
import { TypedText, type Row } from './fields';

const look = {
  title: 'input_phone_number',
  placeholder: 'placeholder_phone_number',
  isShown: (view: EditorView) => isShown(view, 'phoneNumberConfig'),
  isRequired: (view: EditorView) => isRequired(view, 'phoneNumber'),
  keyboardType: 'number-pad',
  autoCapitalize: 'none',
  maxLength: 15,
  next: 'fullName',
  event: 'focus_input_phone_number',
  error: 'phoneNumber',
} as const;

/** The passenger's number, which finds the passenger among those who travelled before. */
export const PhoneRow: Row = memo(function PhoneRow() {
  const desk = useDesk();
  const { phoneNumber } = useTexts(({ first }) => ({ phoneNumber: first.phoneNumber }));
  return (
    <PhoneHints
      field="phoneNumber"
      phone={phoneNumber}
      read={(phone) => readCustomers(phone, desk.view().trip, stageOf(desk.view()))}
      onPicked={(customer) => {
        const { trip, points } = desk.view();
        desk.dispatch({ type: 'customerPicked', customer, places: earlierPlaces(customer, trip, points) });
      }}
    >
      {({ onTyped, onBlur }) => (
        <TypedText
          field="phoneNumber"
          look={look}
          onBlur={onBlur}
          onTyped={() => onTyped(desk.view().first.phoneNumber)}
        />
      )}
    </PhoneHints>
  );
});
