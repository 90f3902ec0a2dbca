import { readReply, sendOutside, type Reply } from '@/core/http';
import { bannerSheet } from '@/core/settings';

export interface Banner {
  picture: string;
  /** The page behind it; the web screen has one of its own for those without. */
  page: string | undefined;
}

/** Where the picture lies that a link shares; nothing for a link of another kind. */
export function rewriteGoogleDriveImageUrl(link = ''): string {
  const [, file] = /\/file\/d\/(.*)\/view/.exec(link) ?? [];
  return file === undefined ? '' : `${bannerSheet.pictures}/d/${file}`;
}

/** The columns of the picture and of the page */
const PICTURE = 3;
const PAGE = 5;

/** The banners in the maker's spreadsheet. Its first row is never one; whoever refuses to tell has none. */
export async function readBanners(): Promise<Reply<readonly Banner[]>> {
  const { address, document, range, key } = bannerSheet;
  const url = `${address}/v4/spreadsheets/${document}/values/${encodeURIComponent(range)}?key=${encodeURIComponent(key)}`;
  return readReply(await sendOutside({ url, takesRefusals: true }), (text) => {
    const { values = [] } = JSON.parse(text) as { values?: readonly (readonly string[])[] };
    return values
      .slice(1)
      .map((row) => ({ picture: rewriteGoogleDriveImageUrl(row[PICTURE]), page: row[PAGE] || undefined }))
      .filter(({ picture }) => picture !== '');
  });
}
