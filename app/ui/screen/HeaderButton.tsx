import { StyleSheet } from 'react-native';
import { KWBIcon, type IconSet } from '../basics';
import { colors } from '../theme';

interface HeaderButtonProps {
  type?: IconSet;
  name: string;
  label: string;
  onPress: () => void;
}

/** An icon at the right end of a screen's header. */
export const HeaderButton = ({ type, name, label, onPress }: HeaderButtonProps) => (
  <KWBIcon
    type={type}
    name={name}
    size={20}
    color={colors.tooltipColor}
    accessibilityLabel={label}
    containerStyle={styles.button}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  button: {
    marginRight: 10,
    alignItems: 'center',
    justifyContent: 'center',
    width: 35,
    height: 35,
    borderRadius: 17.5,
    backgroundColor: colors.white,
  },
});
