import { strings } from '@/core/texts';
import { appStyles } from '../theme';
import { KWBIcon } from './KWBIcon';

/** Leads back from the left end of a bar that takes the place of the screen's own header. */
export const BackArrow = ({ onPress }: { onPress?: () => void }) => (
  <KWBIcon
    name="chevron-back-outline"
    size={25}
    accessibilityLabel={strings('button_back')}
    containerStyle={[appStyles.action, { marginLeft: 5 }]}
    onPress={() => onPress?.()}
  />
);
