import { strings } from '@/core/texts';
import { KWBIcon } from '../basics';
import { appStyles } from '../theme';

interface ChevronProps {
  width?: number;
  direction: 'back' | 'forward';
  /** Where it leads, where that has a name. */
  label?: string;
  /** There is nothing further that way. */
  disabled?: boolean;
  onPress: () => void;
}

/** They stand side by side: each keeps to its own half. */
const reach = { top: 10, bottom: 10 };

export const Chevron = ({ direction, label, width = 40, disabled = false, onPress }: ChevronProps) => (
  <KWBIcon
    name={`chevron-${direction}-outline`}
    size={25}
    define="link"
    accessibilityLabel={label ?? strings(direction === 'back' ? 'button_back' : 'button_next')}
    containerStyle={[appStyles.action, { width, opacity: disabled ? 0.3 : 1 }]}
    hitSlop={reach}
    onPress={disabled ? undefined : onPress}
  />
);
