/*
 * Draws the sign of one criterion in the asked size, in the link colour when marked and in grey
 * otherwise.
 */
import type { Criterion } from '@/domain/quality';
import { KWBIcon, KWBImage } from '@/ui';
import { useColors } from '@/ui/theme';
import { marks } from './criteria';

interface CriterionMarkProps {
  name: Criterion;
  size: number;
  isMarked?: boolean;
}

/** The sign of what passengers give points for. */
export function CriterionMark({ name, size, isMarked = false }: CriterionMarkProps) {
  const { link, grey1 } = useColors();
  const color = isMarked ? link : grey1;
  const { icon, picture = '' } = marks[name];
  // An icon wins over a picture. The picture is tinted with the same colour, so both kinds look
  // alike when marked.
  if (icon) return <KWBIcon {...icon} size={size} color={color} />;
  return <KWBImage source={picture} tintColor={color} style={{ width: size, height: size }} />;
}
