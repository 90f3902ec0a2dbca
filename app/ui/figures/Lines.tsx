import { View } from 'react-native';
import { KWBSkeleton } from '@/ui';

const line = { height: 16, borderRadius: 8, marginBottom: 12 };

/** Stands for texts that are on their way. */
export const Lines = ({ count }: { count: number }) => (
  <KWBSkeleton>
    {Array.from({ length: count }, (_, index) => (
      <View key={index} style={line} />
    ))}
  </KWBSkeleton>
);
