import { strings } from '@/core/texts';
import { KWBIcon } from '../basics';
import { appStyles } from '../theme';

/** Stands at the right of a sheet's title. */
export const DoneButton = ({ onPress }: { onPress: () => void }) => (
  <KWBIcon
    name="checkmark-done-outline"
    size={25}
    define="link"
    accessibilityLabel={strings('button_done')}
    containerStyle={appStyles.action}
    onPress={onPress}
  />
);
