export { Card } from './Card';
export { FigureTable, type FigureRow } from './FigureTable';
export { Help } from './Help';
export { Kept } from './Kept';
export { Lines } from './Lines';
export { Tile, Tiles } from './Tile';
export { Tip } from './Tip';
export { Unread } from './Unread';
export { ReloadContext, useFigures, useHeaderReload, type Figures } from './useFigures';
