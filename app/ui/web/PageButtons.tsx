import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { KWBTouchableOpacity } from '../basics';
import { PageMenu, type PageMenuProps } from './PageMenu';
import { RoundButton } from './RoundButton';

interface PageButtonsProps extends PageMenuProps {
  /** Which way the screen stands, and what turns it; without it the screen cannot be turned. */
  rotation?: { isUpright: boolean; turn: () => void };
}

/** What the header offers beside a web page. */
export const PageButtons = ({ rotation, ...menu }: PageButtonsProps) => (
  <View style={styles.buttons}>
    {rotation && (
      <KWBTouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={strings(rotation.isUpright ? 'action_rotate_landscape' : 'action_rotate_portrait')}
        onPress={rotation.turn}
      >
        <RoundButton
          type="material-community"
          name={rotation.isUpright ? 'phone-rotate-landscape' : 'phone-rotate-portrait'}
          size={18}
        />
      </KWBTouchableOpacity>
    )}
    <PageMenu {...menu} />
  </View>
);

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center', gap: 10, marginRight: 10 },
});
