export { allowedStaffActions, type StaffAction } from './actions';
export {
  deleteBody,
  editBody,
  isNewcomer,
  isWrittenOn,
  lockBody,
  newPersonBody,
  suffixOf,
  type Body,
  type Writer,
} from './bodies';
export { DeviceState, deviceText, isWaiting, mayAllow, mayBlock, requestedAt } from './devices';
export { licenceText, readLicence } from './licence';
export { hasAccount, inOrder, isLocked, staffSearch, StaffType } from './people';
export {
  callProviders,
  driverTypes,
  genders,
  noStaffValues,
  optionsOf,
  positions,
  valuesOf,
  type Option,
  type StaffLists,
  type StaffValues,
} from './values';
