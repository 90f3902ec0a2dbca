export { capitalizeFirstLetter, indexesOf, isAlias, isSecure } from './display';
export { fold, removeAlias } from './folding';
export { sortByName } from './order';
export { listSearch } from './search';
export { ValidateUtil } from './validation';
