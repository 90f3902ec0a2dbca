import bold from '@/assets/fonts/GoogleSans-Bold.ttf';
import medium from '@/assets/fonts/GoogleSans-Medium.ttf';
import regular from '@/assets/fonts/GoogleSans-Regular.ttf';
import feather from '@/assets/fonts/Icons-feather.ttf';
import fontAwesome from '@/assets/fonts/Icons-font-awesome.ttf';
import ionicon from '@/assets/fonts/Icons-ionicon.ttf';
import materialCommunity from '@/assets/fonts/Icons-material-community.ttf';
import material from '@/assets/fonts/Icons-material.ttf';
import { fonts } from './fonts';

/** What the first page needs. */
export const startFonts = {
  [fonts.regular]: regular,
  [fonts.light]: regular,
  [fonts.medium]: medium,
  [fonts.bold]: bold,
  [fonts.black]: bold,
  ionicon,
};

export const laterFonts = {
  feather,
  'material-community': materialCommunity,
  material,
  'font-awesome': fontAwesome,
};
