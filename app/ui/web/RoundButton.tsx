import { StyleSheet, View } from 'react-native';
import { KWBIcon, type KWBIconProps } from '../basics';

/** A button of the header that stands out from any page. */
export function RoundButton({ type, name, size }: Pick<KWBIconProps, 'type' | 'name' | 'size'>) {
  return (
    <View style={styles.circle}>
      <KWBIcon type={type} name={name} size={size} color="#4E4E4E" />
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: 35,
    height: 35,
    borderRadius: 22.5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
  },
});
