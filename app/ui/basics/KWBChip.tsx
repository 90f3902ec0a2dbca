import type { StyleProp, ViewStyle } from 'react-native';
import { strings } from '@/core/texts';
import { appStyles, helpers, useScheme } from '../theme';
import { KWBIcon } from './KWBIcon';
import { KWBText } from './KWBText';
import { KWBTouchableOpacity } from './KWBTouchable';

interface KWBChipProps {
  title?: string;
  selected?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  onRemove?: () => void;
  testID?: string;
}

export function KWBChip({ title, selected, disabled, style, onPress, onRemove, testID }: KWBChipProps) {
  const background = helpers('background', useScheme());
  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      accessibilityState={{ selected: Boolean(selected), disabled: Boolean(disabled) }}
      testID={testID}
      disabled={disabled}
      style={[
        appStyles.chip,
        { paddingRight: onRemove ? 0 : 15 },
        selected ? appStyles.active : { backgroundColor: background },
        style,
      ]}
      onPress={onPress}
    >
      <KWBText
        define={selected ? 'highlight' : 'text'}
        numberOfLines={1}
        ellipsizeMode="tail"
        style={[appStyles.text, { flexShrink: 1 }]}
      >
        {title}
      </KWBText>
      {onRemove && (
        <KWBIcon
          name="close-circle"
          size={20}
          accessibilityLabel={`${strings('button_remove')} ${title ?? ''}`}
          containerStyle={appStyles.action}
          onPress={disabled ? undefined : onRemove}
        />
      )}
    </KWBTouchableOpacity>
  );
}
