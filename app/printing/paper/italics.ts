import boldItalic from '@/assets/fonts/GoogleSans-BoldItalic.ttf';
import italic from '@/assets/fonts/GoogleSans-Italic.ttf';
import { loadFonts } from '@/platform/fonts';
import { fonts } from '@/ui/theme';

let loading: Promise<void> | undefined;

/** Few papers have italics: their files are fetched with the first one. */
export const loadItalics = () => (loading ??= loadFonts({ [fonts.italic]: italic, [fonts.boldItalic]: boldItalic }));
