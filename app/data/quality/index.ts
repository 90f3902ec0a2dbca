export { readContact, type Contact } from './readContact';
export { readIncidents, readPeriod } from './readPeriod';
export { readScores, readStanding, type Scores, type Standing } from './readStanding';
