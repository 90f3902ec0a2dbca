import { StyleSheet } from 'react-native';
import { strings } from '@/core/texts';
import { KWBText } from '@/ui';
import { colors, fonts, metrics } from '@/ui/theme';

/** Whether somebody works for the company. Its colours are the same in the dark. */
export const WorkingMark = ({ isWorking }: { isWorking: boolean }) => (
  <KWBText
    style={[
      styles.mark,
      isWorking
        ? { backgroundColor: colors.ocean, color: colors.primaryColor }
        : { backgroundColor: colors.gray, color: colors.secondaryTextColor },
    ]}
  >
    {strings(isWorking ? 'text_is_working' : 'text_not_work')}
  </KWBText>
);

const styles = StyleSheet.create({
  mark: {
    alignSelf: 'flex-start',
    overflow: 'hidden',
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 4,
    fontSize: metrics.smallText,
    fontFamily: fonts.regular,
  },
});
