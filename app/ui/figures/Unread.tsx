import { View } from 'react-native';
import type { Failure } from '@/core/http';
import { strings } from '@/core/texts';
import { failureText, KWBAction, KWBText } from '@/ui';
import { appStyles } from '@/ui/theme';

interface UnreadProps {
  failure: Failure;
  onRetry: () => void;
}

/** Stands for a list that could not be read: it is no empty one. */
export const Unread = ({ failure, onRetry }: UnreadProps) => (
  <View style={[appStyles.row, { gap: 10 }]}>
    <KWBText as="heading" style={{ flex: 1 }}>
      {failureText(failure)}
    </KWBText>
    <KWBAction title={strings('button_try_again')} onPress={onRetry} />
  </View>
);
