import { View } from 'react-native';
import { DeviceSkeleton } from './DeviceItem';

/** Stand in the place of devices that are still being read. */
export const skeletons = (
  <View style={{ flex: 1, overflow: 'hidden' }}>
    {Array.from({ length: 12 }, (_, index) => (
      <DeviceSkeleton key={index} />
    ))}
  </View>
);
