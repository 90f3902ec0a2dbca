export { decideDevices } from './devices';
export { setPassword } from './password';
export { createHiring, writePerson, type PersonOutcome } from './writePerson';
