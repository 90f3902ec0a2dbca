import { memo, type ReactNode } from 'react';
import { KWBIcon, KWBText, KWBTooltip } from '@/ui';
import { appStyles, colors, useColors } from '@/ui/theme';

interface HelpProps {
  text: string;
  /** What is explained by a touch; a question mark unless given. */
  children?: ReactNode;
}

/** A few words that explain a figure, in a bubble. */
export const Help = memo(function Help({ text, children }: HelpProps) {
  const { grey1 } = useColors();
  return (
    <KWBTooltip
      width={230}
      backgroundColor={colors.tooltipColor}
      accessibilityLabel={children ? undefined : text}
      popover={<KWBText style={[appStyles.heading, { color: colors.white }]}>{text}</KWBText>}
    >
      {children ?? <KWBIcon name="help-circle-outline" size={18} color={grey1} />}
    </KWBTooltip>
  );
});
