import { strings } from '@/core/texts';
import { colors } from '@/ui/theme';
import { Tag } from '../Tag';

/** Whether somebody works for the company. Its colours are the same in the dark. */
export const WorkingMark = ({ isWorking }: { isWorking: boolean }) =>
  isWorking ? (
    <Tag text={strings('text_is_working')} color={colors.primaryColor} backgroundColor={colors.ocean} />
  ) : (
    <Tag text={strings('text_not_work')} color={colors.secondaryTextColor} backgroundColor={colors.gray} />
  );
