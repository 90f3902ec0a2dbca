/*
 * Lays out fixed advice for a company that finds a review wrong: two steps, the second split by
 * whether the customer agrees to change it. Small pieces do the layout, from a line of text up to
 * a mark with paragraphs beside it, and Guide only puts them together. Nothing is loaded; the
 * links open pages named in the settings.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { guidePages } from '@/core/settings';
import { Bold, KWBIcon, KWBImage, KWBText } from '@/ui';
import { Card } from '@/ui/figures';
import { appStyles, useColors } from '@/ui/theme';
import { openPage } from './ways';

/**
 * The one style for running text here. Bold words and links are nested in it as text, so they wrap
 * with the sentence and do not become blocks of their own.
 */
const Line = ({ children }: { children: ReactNode }) => (
  <KWBText as="heading" style={styles.line}>
    {children}
  </KWBText>
);

const Step = ({ name }: { name: string }) => (
  <Line>
    <Bold>{name}</Bold>
  </Line>
);

/**
 * This is text and not a button, because it has to stand in the middle of a sentence. The role
 * tells screen readers that it can be pressed.
 */
const Link = ({ title, page }: { title: string; page: string }) => (
  <KWBText define="active" accessibilityRole="link" onPress={() => openPage(page)}>
    {title}
  </KWBText>
);

/**
 * The texts take the width that the mark leaves. Both kinds of mark are 24 wide, so the paragraphs
 * of all the advice start at the same distance from the edge.
 */
const Advice = ({ mark, children }: { mark: ReactNode; children: ReactNode }) => (
  <View style={styles.advice}>
    {mark}
    <View style={styles.texts}>{children}</View>
  </View>
);

/**
 * The spaces belong to the string because JSX drops the white space around a line break. Some
 * texts below stand in braces for the same reason.
 */
const bullet = ' • ';

/** What to do about a review that is wrong. */
export function Guide() {
  // The box's colour comes from the current theme, so it is set while rendering and not in the
  // style sheet.
  const { hint } = useColors();
  return (
    <Card title="Đánh giá của khách hàng chưa đúng?">
      <View style={[styles.box, { backgroundColor: hint }]}>
        <Line>Tham khảo ngay cách báo cáo những review sai lệch tại đây</Line>
        <Step name="Bước 1:" />
        <Advice mark={<KWBIcon type="material-community" name="phone-in-talk" size={24} />}>
          <Line>Nhà xe liên hệ khách đặt vé, làm rõ nguyên nhân và hướng dẫn khách chỉnh sửa / xoá đánh giá</Line>
        </Advice>
        <Step name="Bước 2:" />
        <Advice mark={<KWBImage source="ic_hand_like" style={styles.picture} />}>
          <Line>
            {'Trường hợp '}
            <Bold>khách đặt vé đồng ý chỉnh sửa / xoá đánh giá:</Bold>
          </Line>
          <Line>
            {`${bullet}Nhà xe hướng dẫn khách chỉnh sửa / xoá đánh giá theo `}
            <Link title="hướng dẫn" page={guidePages.reviewChange} />.
          </Line>
          <Line>
            {bullet}
            Nếu khách hàng không tự chỉnh sửa / xoá được, nhà xe báo Sales đang làm việc trực tiếp xoá giúp đánh giá
            (Nhà xe cung cấp bằng chứng khách đặt vé đã đồng ý xoá). Tolvan chỉ có thể hỗ trợ nhà xe xoá đánh giá khi
            khách đặt vé đã đồng ý, không thể hỗ trợ điều chỉnh đánh giá.
          </Line>
        </Advice>
        <Advice mark={<KWBImage source="ic_hand_dislike" style={styles.picture} />}>
          <Line>
            {'Trường hợp '}
            <Bold>khách đặt vé không đồng ý chỉnh sửa / xoá đánh giá,</Bold>
            {' nhà xe vẫn cảm thấy đây là đánh giá không chính xác: Nhà xe liên hệ Tolvan để tiếp tục tìm giải pháp'}
          </Line>
        </Advice>
        <Line>
          <Bold>
            <Link title="Xem hướng dẫn chi tiết" page={guidePages.reviews} />
          </Bold>
        </Line>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: 8, padding: 12, gap: 8 },
  line: { lineHeight: 22 },
  advice: { ...appStyles.row, alignItems: 'flex-start', gap: 10 },
  texts: { flex: 1, gap: 6 },
  picture: { width: 24, height: 24 },
});
