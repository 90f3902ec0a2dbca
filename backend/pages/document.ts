interface PdfLink {
  /** Left, bottom, right and top, in points from the lower left corner. */
  place: readonly [number, number, number, number];
  target: string;
}

interface PdfPage {
  width: number;
  height: number;
  /** From top to bottom, in plain Latin letters. */
  lines: readonly { text: string; size: number }[];
  link?: PdfLink;
}

const MARGIN = 0.12;
const GAP = 1.6;

const escaped = (text: string) => text.replace(/[\\()]/g, (sign) => `\\${sign}`);

function contentOf({ width, height, lines }: PdfPage): string {
  const texts = lines.map(({ text, size }) => `/F1 ${size} Tf 0 -${size * GAP} Td (${escaped(text)}) Tj`);
  return `BT ${width * MARGIN} ${height - width * MARGIN} Td ${texts.join(' ')} ET`;
}

const linkOf = ({ place, target }: PdfLink) =>
  `/Annots [<< /Type /Annot /Subtype /Link /Rect [${place.join(' ')}] /Border [0 0 0] /A << /S /URI /URI (${escaped(target)}) >> >>]`;

/** A document of some pages, written by hand: each is an object, followed by one with its content. */
export function pdfOf(pages: readonly PdfPage[]): string {
  const FIRST = 4;
  const numberOf = (index: number) => FIRST + index * 2;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${pages.map((_page, index) => `${numberOf(index)} 0 R`).join(' ')}] /Count ${pages.length} >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
    ...pages.flatMap((page, index) => {
      const content = contentOf(page);
      const frame = `/MediaBox [0 0 ${page.width} ${page.height}] /Contents ${numberOf(index) + 1} 0 R`;
      return [
        `<< /Type /Page /Parent 2 0 R ${frame} ${page.link ? linkOf(page.link) : ''} /Resources << /Font << /F1 3 0 R >> >> >>`,
        `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
      ];
    }),
  ];
  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const table = file.length;
  return `${file}xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF\n`;
}

/** A guide of one page with a link that names a screen of the app. */
export const guidePdf = () =>
  pdfOf([
    {
      width: 595,
      height: 842,
      lines: [
        { text: 'Huong dan ban ve', size: 24 },
        { text: 'Mo lien ket ben duoi de tim ve.', size: 14 },
      ],
      link: { place: [72, 620, 400, 690], target: 'app_config_search' },
    },
  ]);
