import { StyleSheet, View } from 'react-native';
import type { Failure } from '@/core/http';
import { joinEnd } from '@/core/text';
import { strings } from '@/core/texts';
import { KWBButton, KWBImage, KWBText } from '../basics';
import { metrics } from '../theme';

export interface EmptyStateProps {
  /** Why there is nothing, when a load has failed. */
  failure?: Failure;
  text?: string;
  /** A picture of the app. */
  picture?: string;
  onRetry?: () => void;
  isRetrying?: boolean;
}

/** Why a load has failed, in the service's own words where it gave any. */
export function failureText({ kind, message }: Failure): string {
  if (kind === 'network') return strings('message_alert_network_error');
  if (kind === 'timeout') return strings('message_alert_timeout');
  return message || strings('message_alert_request');
}

/** Stands where a screen's data would be: there are none, or they could not be loaded. */
export function EmptyState({ failure, text, picture = 'ic_empty_information', ...rest }: EmptyStateProps) {
  const { onRetry, isRetrying } = rest;
  const shown = failure ? failureText(failure) : (text ?? strings('text_empty_information'));
  return (
    <View role={failure && 'alert'} style={styles.frame}>
      <KWBImage source={picture} style={styles.picture} />
      <KWBText as="subtext" style={styles.text}>
        {joinEnd(shown)}
      </KWBText>
      {onRetry && (
        <KWBButton type="outline" title={strings('button_try_again')} loading={isRetrying} onPress={onRetry} />
      )}
    </View>
  );
}

/** There the way to try again would lie below the edge. */
const isShort = metrics.heightScreen < 600;

const styles = StyleSheet.create({
  frame: { alignItems: 'center', padding: 15, gap: 15 },
  picture: isShort ? { width: 100, height: 80 } : { width: 150, height: 120 },
  text: { textAlign: 'center' },
});
