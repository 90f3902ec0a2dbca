/*
 * Gives each grade of a rating its wording, face and colours, and each number of stars its colour
 * in charts and tables.
 */
import type { Grade } from '@/domain/reports';
import { colors } from '@/ui/theme';

interface GradeLook {
  /**
   * In lower case, as it ends a sentence on the rating box.
   */
  name: string;
  picture: string;
  line: string;
  ground: string;
}

/**
 * The record is keyed by the grade type, so a grade without a look does not compile.
 */
export const grades: Readonly<Record<Grade, GradeLook>> = {
  excellent: { name: 'xuất sắc', picture: 'ic_face_grin', line: colors.grass, ground: colors.greenHint },
  good: { name: 'tốt', picture: 'ic_face_smile', line: colors.blue, ground: colors.blueHint },
  fair: { name: 'khá', picture: 'ic_face_meh', line: colors.reminderColor, ground: colors.yellowHint },
  average: { name: 'trung bình', picture: 'ic_face_frown', line: colors.tertiaryDarkColor, ground: colors.orangeHint },
  poor: { name: 'kém', picture: 'ic_face_frown_open', line: colors.cherry, ground: colors.redHint },
};

/** Of the stars from 5 to 1 */
export const starColors = ['#B7EB8F', '#91D5FF', '#FFD829', '#FBA442', '#FFA39E'];
