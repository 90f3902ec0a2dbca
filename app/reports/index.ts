export { Card } from './parts/Card';
export { FigureTable, UNKNOWN, type FigureRow } from './parts/FigureTable';
export { Help } from './parts/Help';
export { scoreColors } from './parts/scoreColors';
export { Tip } from './parts/Tip';
export { ReloadContext, useFigures, useHeaderReload, type Figures } from './parts/useFigures';
export { RatingPage } from './overview/RatingPage';
