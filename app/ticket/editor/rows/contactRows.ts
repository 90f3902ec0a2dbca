import { strings } from '@/core/texts';
import { displayArea } from '@/data/stores';
import { isRequired, isShown } from '../drafts/context';
import { type EditorView } from '../drafts/view';
import { BirthdayRow } from './BirthdayRow';
import { choiceRow, sectionLabel, textRow, type Row } from './fields';
import { PhoneRow } from './PhoneRow';
import { placeRow, shuttleAreaRow } from './placeRows';

const staffNoteTitle =
  (text: 'input_note' | 'placeholder_note') =>
  ({ config }: EditorView) =>
    config.sNoteConfig?.fieldName || `${strings(text)} 2`;

/** The company says where the staff's own note stands: among the contacts or at the payment. */
export const staffNote = (place: 2 | 11, isAllowed: (view: EditorView) => boolean = () => true): Row =>
  textRow('sNote', {
    title: staffNoteTitle('input_note'),
    placeholder: staffNoteTitle('placeholder_note'),
    isShown: (view) => isShown(view, 'sNoteConfig') && view.config.sNoteConfig?.row === place && isAllowed(view),
    maxLength: 128,
    event: 'focus_input_snote',
  });

const stopRow = (field: 'fromArea' | 'toArea'): Row =>
  choiceRow(field, {
    title: field === 'fromArea' ? 'input_from_area' : 'input_to_area',
    placeholder: field === 'fromArea' ? 'placeholder_from_area' : 'placeholder_to_area',
    isShown: () => true,
    isRequired: true,
    value: ({ first }) => displayArea(first[field]?.id, first[field]?.name),
    error: field,
  });

/** Who called, who travels, and where the passenger gets on and off. */
export const contactRows: readonly Row[] = [
  sectionLabel('text_caller_information', ['callerPhoneNumberConfig', 'callerFullNameConfig']),
  textRow('callerPhoneNumber', {
    title: 'input_phone_number',
    placeholder: 'placeholder_phone_number',
    isShown: (view) => isShown(view, 'callerPhoneNumberConfig'),
    keyboardType: 'number-pad',
    autoCapitalize: 'none',
    maxLength: 15,
    next: 'callerFullName',
    event: 'focus_input_caller_phone_number',
  }),
  textRow('callerFullName', {
    title: 'input_full_name',
    placeholder: 'placeholder_full_name',
    isShown: (view) => isShown(view, 'callerFullNameConfig'),
    autoCapitalize: 'words',
    maxLength: 30,
    next: 'phoneNumber',
    event: 'focus_input_caller_full_name',
  }),

  sectionLabel('text_customer_information', [
    'phoneNumberConfig',
    'fullNameConfig',
    'emailConfig',
    'birthdayConfig',
    'nationalIdentificationNumberConfig',
  ]),
  PhoneRow,
  textRow('fullName', {
    title: 'input_full_name',
    placeholder: 'placeholder_full_name',
    isShown: (view) => isShown(view, 'fullNameConfig'),
    isRequired: (view) => isRequired(view, 'fullName'),
    autoCapitalize: 'words',
    maxLength: 30,
    next: 'email',
    event: 'focus_input_full_name',
    error: 'fullName',
  }),
  textRow('email', {
    title: 'input_email',
    placeholder: 'placeholder_email',
    isShown: (view) => isShown(view, 'emailConfig'),
    keyboardType: 'email-address',
    autoCapitalize: 'none',
    maxLength: 30,
    next: 'nationalIdentificationNumber',
    event: 'focus_input_email',
  }),
  BirthdayRow,
  textRow('nationalIdentificationNumber', {
    title: 'input_national_identification_number',
    placeholder: 'placeholder_national_identification_number',
    isShown: (view) => isShown(view, 'nationalIdentificationNumberConfig'),
    autoCapitalize: 'none',
    maxLength: 30,
    next: 'pickUp',
    event: 'focus_input_national_identification_number',
  }),

  sectionLabel('text_location_information', [
    'pickUpConfig',
    'transitPickUpConfig',
    'dropOffConfig',
    'transitDropOffConfig',
  ]),
  stopRow('fromArea'),
  stopRow('toArea'),
  staffNote(2),
  placeRow('pickUp'),
  shuttleAreaRow('pickUp'),
  placeRow('dropOff'),
  shuttleAreaRow('dropOff'),
  textRow('note', {
    title: 'input_note',
    placeholder: 'placeholder_note',
    isShown: (view) => isShown(view, 'noteConfig'),
    maxLength: 256,
    event: 'focus_input_note',
    isLong: true,
  }),
];
