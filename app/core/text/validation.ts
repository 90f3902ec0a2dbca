type Text = string | null | undefined;

const hasLength = (text: Text, length: number) => (text ?? '').trim().length >= length;
const matches = (pattern: RegExp) => (text: Text) => pattern.test(text ?? '');
const isNumeric = (text: Text) => !!text && !Number.isNaN(Number(text));
const isFilled = (text: Text) => hasLength(text, 1);

const hasPasswordSigns = matches(/^(?=.*[a-z])(?=.*[A-Z])(?=.*\d).{7,}$/);
const isPassword = (text: Text) => hasLength(text, 8) && hasPasswordSigns(text);

/** The rules of the input forms. */
export const ValidateUtil = {
  validateUsername: (text: Text) => hasLength(text, 3),
  validateFirstCharacterUsername: matches(/^[A-Za-z]/),
  validateRequireUsername: matches(/^[A-Za-z0-9_]+$/),
  validatePassword: isPassword,
  validateNewPassword: isPassword,
  validateConfirmNewPassword: isPassword,
  matchNewPassword: (a: Text, b: Text) => !!a && !!b && a.trim() === b.trim(),
  validateLengthNewPassword: (text: Text) => hasLength(text, 8),
  validateUppercaseNewPassword: matches(/[A-Z]/),
  validateLowercaseNewPassword: matches(/[a-z]/),
  validateDigitNewPassword: matches(/\d/),
  /** Lenient on purpose: numbers with a country code come in many forms. */
  validatePhoneNumber: (text: Text) => hasLength(text, 10) && isNumeric(text),
  validateTitle: isFilled,
  validateMessage: isFilled,
  validateDescription: isFilled,
  validateEmail: matches(/^(?!\.)[A-Za-z0-9._%+-]+@[A-Za-z0-9.-]+\.[A-Za-z]{2,}$/),
  validateVehicleManagement: isNumeric,
};
