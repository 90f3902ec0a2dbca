import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { announcementAge, type Announcement } from '@/domain/notices';
import { KWBText, KWBTouchableOpacity } from '@/ui';
import { appStyles, fonts, metrics, readableOn, useColors } from '@/ui/theme';
import type { RowProps } from './NoticeRow';
import { Sent } from './Sent';

/** Something new in the app, in the maker's words. */
export const AnnouncementRow = memo(function AnnouncementRow({ notice, onPress }: RowProps<Announcement>) {
  const { title, content, call, isUnread, record } = notice;
  const { hint, background, link, grey0, divider } = useColors();
  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      testID="notice-row"
      style={[appStyles.pack, isUnread && { backgroundColor: hint }]}
      onPress={() => onPress(record)}
    >
      <KWBText style={[styles.title, { color: isUnread ? readableOn(hint, link) : grey0 }]}>{title}</KWBText>
      {content !== '' && (
        <KWBText as="blockquote" style={styles.content}>
          {content}
        </KWBText>
      )}
      <KWBText
        define="none"
        style={[appStyles.text, styles.call, { color: readableOn(isUnread ? hint : background, link) }]}
      >
        {call || strings('button_view_information')}
      </KWBText>
      <Sent notice={notice} inWords={announcementAge} style={{ color: grey0 }} />
      <View style={[styles.line, { backgroundColor: divider }]} />
    </KWBTouchableOpacity>
  );
});

const styles = StyleSheet.create({
  title: { fontSize: metrics.normalText, fontFamily: fonts.medium },
  content: { marginTop: 10 },
  call: { marginTop: 5, marginBottom: 10 },
  line: { position: 'absolute', left: 15, right: 15, bottom: 0, height: 1 },
});
