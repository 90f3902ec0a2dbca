export { PhoneHints, type PhoneTyping } from './PhoneHints';
export { readCustomers } from './readCustomers';
