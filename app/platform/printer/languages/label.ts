import { joined, letters, type Language } from './language';

const DOTS_IN_MILLIMETRE = 8;
const millimetres = (dots: number) => Math.ceil(dots / DOTS_IN_MILLIMETRE);

/** One picture on one label. Without a label's size the paper is a roll, cut to the length of the picture. */
export const labelLanguage: Language = {
  commands({ breadth, height, data }, { w, h, width }) {
    const size = `SIZE ${w ?? millimetres(width)} mm,${h ?? millimetres(height)} mm\r\n`;
    const roll = h === undefined ? 'GAP 0 mm,0 mm\r\n' : '';
    return joined([
      letters(`${size}${roll}CLS\r\nBITMAP 0,0,${breadth},${height},0,`),
      // Here black is 0.
      data.map((byte) => ~byte),
      letters('\r\nPRINT 1,1\r\n'),
    ]);
  },
  question: letters('\x1b!?'),
};
