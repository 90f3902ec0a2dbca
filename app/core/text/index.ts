export { capitalizeFirstLetter, indexesOf, isAlias, isSecure, joinEnd, shorten } from './display';
export { cutText } from './cut';
export { fold, removeAlias } from './folding';
export { readKeyword, type Keyword } from './keyword';
export { sortByName } from './order';
export { phoneDigits } from './phone';
export { listSearch } from './search';
export { ValidateUtil } from './validation';
