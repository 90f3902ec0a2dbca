import { ActivityIndicator, View } from 'react-native';
import { appStyles, useColors } from '../theme';

/** Fills the place of what is still to come. */
export const Loading = () => (
  <View role="progressbar" style={appStyles.center}>
    <ActivityIndicator color={useColors().link} />
  </View>
);
