import { useEffect, useState } from 'react';
import { setNoticeCard, type Notice } from '@/platform/push/noticeCard';
import { KWBShadow, KWBText, KWBTouchableOpacity } from '@/ui';
import { Overlay } from '@/ui/overlay';
import { appStyles, helpers, useScheme } from '@/ui/theme';

const STAYS = 8000;

/** In a browser a notice appears as a small card that can be tapped. */
export function NoticeCards() {
  const content = helpers('content', useScheme());
  const [card, setCard] = useState<{ notice: Notice; onTap: () => void }>();
  useEffect(() => {
    setNoticeCard((notice, onTap) => setCard({ notice, onTap }));
    return () => setNoticeCard(undefined);
  }, []);
  useEffect(() => {
    if (!card) return undefined;
    const timer = setTimeout(() => setCard(undefined), STAYS);
    return () => clearTimeout(timer);
  }, [card]);
  if (!card) return null;
  return (
    <Overlay>
      <KWBShadow style={[{ margin: 12 }, content]}>
        <KWBTouchableOpacity
          accessibilityRole="button"
          testID="notice"
          style={{ padding: 12 }}
          onPress={() => {
            setCard(undefined);
            card.onTap();
          }}
        >
          <KWBText define="title" style={appStyles.label}>
            {card.notice.title}
          </KWBText>
          <KWBText define="text" style={appStyles.heading}>
            {card.notice.body}
          </KWBText>
        </KWBTouchableOpacity>
      </KWBShadow>
    </Overlay>
  );
}
