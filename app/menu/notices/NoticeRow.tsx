import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { noticeAge, type Line, type Notice } from '@/domain/notices';
import type { NotificationRecord } from '@/domain/records';
import { KWBIcon, KWBText, KWBTouchableOpacity } from '@/ui';
import { appStyles, colors, helpers, readableOn, useColors, useScheme } from '@/ui/theme';
import { Sent } from './Sent';

export interface RowProps<Ready> {
  notice: Ready;
  onPress: (record: NotificationRecord) => void;
}

/** Icon and edge in one colour, on a light ground of it. */
const bands = {
  good: { color: colors.grass, backgroundColor: '#F6FFED' },
  warning: { color: colors.orange, backgroundColor: '#FFFEE6' },
  danger: { color: colors.cherry, backgroundColor: '#FFF1F0' },
};

function Tile({ icon, band }: Pick<Notice, 'icon' | 'band'>) {
  const { primary } = useColors();
  const { color = colors.white, backgroundColor = primary } = band ? bands[band] : {};
  return (
    <View style={[appStyles.round, styles.tile, { backgroundColor }, band && { borderWidth: 1, borderColor: color }]}>
      {icon && <KWBIcon {...icon} size={20} color={color} />}
    </View>
  );
}

/** Passengers type their names themselves, so they are texts and never markup. */
function Sentence({ lines }: { lines: readonly Line[] }) {
  const { p, b } = helpers('html', useScheme());
  return (
    <KWBText style={p}>
      {lines.map((line, row) => [
        row > 0 && '\n',
        ...line.map((part, index) =>
          index % 2 ? (
            <KWBText key={`${row}.${index}`} style={b}>
              {part}
            </KWBText>
          ) : (
            part
          ),
        ),
      ])}
    </KWBText>
  );
}

/** A notice of the company: what has happened, and when. */
export const NoticeRow = memo(function NoticeRow({ notice, onPress }: RowProps<Notice>) {
  const { icon, band, lines, isUnread, record } = notice;
  const { hint, link, grey0 } = useColors();
  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      testID="notice-row"
      style={[appStyles.pack, styles.row, isUnread && { backgroundColor: hint }]}
      onPress={() => onPress(record)}
    >
      <Tile icon={icon} band={band} />
      <View style={styles.texts}>
        {lines.length > 0 && <Sentence lines={lines} />}
        <Sent notice={notice} inWords={noticeAge} style={{ color: isUnread ? readableOn(hint, link) : grey0 }} />
      </View>
    </KWBTouchableOpacity>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 15 },
  tile: { borderRadius: 8 },
  texts: { flex: 1, gap: 10 },
});
