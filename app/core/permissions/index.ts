export { abilitiesOf, appAbility, PERMISSION_ABILITIES, type AbilityRule } from './abilities';
export { isGranted } from './granted';
