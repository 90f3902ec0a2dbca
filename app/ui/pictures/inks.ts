import { colors, type Scheme } from '../theme';
import type { Ink } from './drawing';

/** The colours of the drawings in both schemes. */
export const inks: Record<Scheme, Record<Ink, string>> = {
  light: {
    ink: colors.primaryTextColor,
    accent: colors.primaryColor,
    soft: '#E4EEF8',
    ground: '#EEF4FB',
    paper: '#FFFFFF',
    edge: '#9DB4CC',
    white: '#FFFFFF',
    sun: '#FFC94D',
    green: '#27AE60',
    blue: '#2F80ED',
    amber: '#F2B63C',
    orange: '#F2853C',
    red: '#EB5757',
    violet: '#9F4BDA',
    slate: '#7C8798',
  },
  dark: {
    ink: colors.primaryTextDarkColor,
    accent: '#5B9DFF',
    soft: '#3B4563',
    ground: '#343650',
    paper: '#4A4D6A',
    edge: '#8C93B3',
    white: '#FFFFFF',
    sun: '#FFC94D',
    green: '#3CC47A',
    blue: '#5B9DFF',
    amber: '#F2C14C',
    orange: '#F2995C',
    red: '#F07070',
    violet: '#B57BE4',
    slate: '#98A2B5',
  },
};
