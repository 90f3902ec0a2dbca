import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { setNoticeCard, type Notice } from '@/platform/push/noticeCard';
import { strings } from '@/core/texts';
import { KWBIcon, KWBShadow, KWBText, KWBTouchableOpacity } from '@/ui';
import { Overlay } from '@/ui/overlay';
import { appStyles, helpers, useScheme } from '@/ui/theme';

const STAYS = 8000;

/** In a browser a notice appears as a small card that can be tapped or closed. */
export function NoticeCards() {
  const outline = helpers('outline', useScheme());
  const [card, setCard] = useState<{ notice: Notice; onTap?: () => void }>();
  useEffect(() => {
    setNoticeCard((notice, onTap) => setCard(notice && { notice, onTap }));
    return () => setNoticeCard(undefined);
  }, []);
  useEffect(() => {
    if (!card) return undefined;
    const timer = setTimeout(() => setCard(undefined), STAYS);
    return () => clearTimeout(timer);
  }, [card]);
  if (!card) return null;
  const close = () => setCard(undefined);
  return (
    <Overlay>
      <KWBShadow style={[appStyles.row, appStyles.outline, styles.card, outline]}>
        <KWBTouchableOpacity
          accessibilityRole="button"
          testID="notice"
          style={styles.notice}
          onPress={() => {
            close();
            card.onTap?.();
          }}
        >
          <KWBText define="title" style={appStyles.label}>
            {card.notice.title}
          </KWBText>
          <KWBText define="text" style={appStyles.heading}>
            {card.notice.body}
          </KWBText>
        </KWBTouchableOpacity>
        <KWBIcon
          name="close-outline"
          accessibilityLabel={strings('button_close')}
          containerStyle={appStyles.action}
          onPress={close}
        />
      </KWBShadow>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  card: { margin: 12 },
  notice: { flex: 1, padding: 12, paddingRight: 0 },
});
