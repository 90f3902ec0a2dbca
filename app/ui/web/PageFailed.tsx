import type { PageFailure } from '@/platform/webview';
import { strings } from '@/core/texts';
import { KWBButton, KWBImage, KWBText, KWBView } from '../basics';

/** In place of a page that did not load. */
export function PageFailed({ code, reason, onRetry }: PageFailure & { onRetry?: () => void }) {
  return (
    <KWBView define="content" style={place}>
      <KWBImage source="ic_not_found" style={{ width: 200, height: 200 }} />
      <KWBText as="text">{code}</KWBText>
      <KWBText as="subtext" style={[below, { textAlign: 'center' }]}>
        {reason}
      </KWBText>
      {onRetry && <KWBButton containerStyle={below} title={strings('button_try_again')} onPress={onRetry} />}
    </KWBView>
  );
}

const below = { marginTop: 15 };
const place = { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 15 } as const;
