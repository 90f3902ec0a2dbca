import type { Right } from '@/core/rights';
import type { FormFieldConfig, JsConfig, SystemConfig } from '@/domain/company';
import type { TripRecord, UserInfo } from '@/domain/records';

/** What a remote switch fixes for some users. */
export interface EditorSwitches {
  disabledOriginalAmount?: boolean;
  disabledDepositAmount?: boolean;
  disabledBehalfAmount?: boolean;
  fixedStatus?: boolean;
}

/** What the form stands on. It stays as it was when the form opened, but for the trip. */
export interface EditorContext {
  mode: 'detail' | 'pay';
  /** The seat map found the selected seats wrong or sold twice. */
  isRefused: boolean;
  /** It holds tickets on seats that the bus lacks: their documents cannot be issued. */
  hasWrongSeats: boolean;
  trip: TripRecord;
  user: Partial<UserInfo>;
  config: Partial<SystemConfig>;
  script: Partial<JsConfig>;
  switches: EditorSwitches;
  isGranted: (right: Right) => boolean;
  /** The company has offices to choose from. */
  hasOffices: () => boolean;
}

export const isShown = (
  { config }: Pick<EditorContext, 'config'>,
  ...fields: readonly (FormFieldConfig | 'sNoteConfig')[]
) => fields.some((field) => config[field]?.isDisplay);

/** The company's form or its script asks for them. */
export const isRequired = (
  { config, script }: Pick<EditorContext, 'config' | 'script'>,
  field: 'phoneNumber' | 'fullName',
) => {
  const [display, isForced] =
    field === 'phoneNumber'
      ? [config.phoneNumberConfig, script.requiredPhoneNumber]
      : [config.fullNameConfig, script.requiredFullName];
  return Boolean(display?.isDisplay && (display.isRequired || isForced));
};
