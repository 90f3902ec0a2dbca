export { BusLabel } from './BusLabel';
export { CornerMarks, MARKS_BEYOND } from './CornerMarks';
export { DepartureCard } from './DepartureCard';
export { OccupancyBar } from './OccupancyBar';
export { shownNow } from './shownNow';
export { ToneMark } from './ToneMark';
export { toneColors } from './tones';
