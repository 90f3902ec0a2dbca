/*
 * Puts together the marketing card: the promotions on offer, the benefits of joining, and the
 * tools for selling more. The campaigns load themselves; the rest is fixed text. The card's
 * action, the benefits and the tools all open one sheet that points to the web version, while the
 * guide button opens an action sheet with a page for each tool. Both sheets sit at the end of the
 * card and are opened through refs.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { guidePages } from '@/core/settings';
import {
  Bold,
  KWBAction,
  KWBActionSheet,
  KWBIcon,
  KWBImage,
  KWBText,
  KWBTouchableOpacity,
  type ActionSheetHandle,
} from '@/ui';
import { Card } from '@/ui/figures';
import { appStyles, useColors } from '@/ui/theme';
import { openPage } from '../ways';
import { Campaigns } from './Campaigns';
import { WebOnlyFeatureSheet, type WebOnlyFeatureHandle } from './WebOnlyFeatureSheet';

/**
 * Shown in the sheet as the place to look for in the web version.
 */
const direction = 'Marketing / Công cụ marketing';
/**
 * Serves both as the title of the button and as the heading of the action sheet it opens.
 */
const guide = 'Hướng dẫn sử dụng';

/**
 * The icon is also the React key, so it must not occur twice. The texts end in a space because the
 * bold part follows directly.
 */
const promises = [
  { icon: 'trending-up', text: 'Lưu lượng truy cập ', bold: 'tăng đến 500%' },
  { icon: 'bar-chart-outline', text: 'Hiệu quả bán vé tăng ', bold: 'gấp 5 lần' },
  { icon: 'person-add-outline', text: 'Khách hàng mới ', bold: 'tăng 2,5 lần' },
];

/**
 * The position matters: it selects the picture and the guide page. 'Mã giảm giá' at index 2 gets
 * ic_deal_2 and guidePages.deals[2], so a tool that is moved or inserted needs its picture and
 * page moved as well. The title is the key and has to be unique.
 */
const tools = [
  { title: 'Giảm trực tiếp', description: 'Tăng doanh số bằng cách tạo chương trình giảm giá' },
  { title: 'Đặt cận giờ', description: 'Tối ưu tỉ lệ lấp đầy bằng cách ưu đãi cho khách đặt cận giờ' },
  { title: 'Mã giảm giá', description: 'Tăng đặt vé bằng cách tạo mã giảm giá tặng cho người mua' },
  { title: 'Đặt sớm', description: 'Tăng doanh số bằng cách ưu đãi cho khách đặt vé sớm' },
];

/** What taking part brings. */
function Promises({ onPress }: { onPress: () => void }) {
  const { hint, link } = useColors();
  return (
    <View style={[styles.promises, { backgroundColor: hint }]}>
      <Bold as="heading">Tham gia ngay TolvanCamp cùng nhiều quyền lợi hấp dẫn</Bold>
      {promises.map(({ icon, text, bold }) => (
        <View key={icon} style={styles.promise}>
          <KWBIcon name={icon} size={20} color={link} />
          <KWBText as="heading" style={styles.text}>
            {text}
            <Bold>{bold}</Bold>
          </KWBText>
        </View>
      ))}
      <KWBAction title="Tìm hiểu ngay!" style={styles.end} onPress={onPress} />
    </View>
  );
}

/**
 * The tiles share one handler, since no tool opens differently from another here.
 */
function Tools({ onPress }: { onPress: () => void }) {
  return (
    <View style={styles.tools}>
      {tools.map(({ title, description }, index) => (
        <KWBTouchableOpacity
          key={title}
          accessibilityRole="button"
          define="outline"
          style={styles.tool}
          onPress={onPress}
        >
          <KWBImage source="ic_tag_new" containerStyle={styles.corner} style={styles.tag} />
          <KWBImage source={`ic_deal_${index}`} style={styles.icon} />
          <Bold as="heading">{title}</Bold>
          <KWBText as="blockquote">{description}</KWBText>
        </KWBTouchableOpacity>
      ))}
    </View>
  );
}

/** The maker's promotions, and other ways to sell more. */
export function Marketing() {
  // Until the sheets are mounted these are null, and the optional calls below then do nothing.
  const feature = useRef<WebOnlyFeatureHandle>(null);
  const sheet = useRef<ActionSheetHandle>(null);
  const { link } = useColors();
  // Passes no options, so the sheet can be swiped away and has its close button.
  const showFeature = () => feature.current?.show({ direction });
  // The entries are built on each press from the same list as the tiles, which keeps both in the
  // same order.
  const showGuides = () =>
    sheet.current?.show(
      guide,
      '',
      tools.map(({ title }, index) => ({ title, onPress: () => openPage(guidePages.deals[index]) })),
    );
  return (
    <Card title="Kênh Marketing" action={{ title: 'Chi tiết', onPress: showFeature }}>
      <View style={styles.camp}>
        <Bold as="text">Tham gia TolvanCamp</Bold>
        <KWBImage source="ic_badge_new" style={styles.badge} />
      </View>
      <KWBText as="subtext">
        Các chương trình ưu đãi hỗ trợ tăng doanh thu, quảng bá thương hiệu nhà xe do Tolvan thực hiện
      </KWBText>
      <Campaigns />
      <Promises onPress={showFeature} />
      <Bold as="text">Công cụ tăng doanh thu</Bold>
      <Tools onPress={showFeature} />
      <KWBAction
        title={guide}
        iconLeft={<KWBIcon name="videocam-outline" size={20} color={link} />}
        style={styles.guide}
        onPress={showGuides}
      />
      <WebOnlyFeatureSheet ref={feature} />
      <KWBActionSheet ref={sheet} />
    </Card>
  );
}

/**
 * A tool starts at 45% of the width and grows, which puts two in a row: a third would need 135%.
 * The gap of 10 has to fit into the remaining 10%.
 */
const styles = StyleSheet.create({
  text: { flex: 1 },
  camp: { ...appStyles.row, gap: 8 },
  badge: { width: 40, height: 20 },
  promises: { borderRadius: 8, padding: 12, gap: 8 },
  promise: { ...appStyles.row, gap: 8 },
  end: { alignSelf: 'flex-end' },
  tools: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  tool: { ...appStyles.outline, flexBasis: '45%', flexGrow: 1, padding: 10, gap: 4 },
  icon: { width: 32, height: 32 },
  corner: { position: 'absolute', top: 0, right: 0 },
  tag: { width: 36, height: 36 },
  guide: { alignSelf: 'center', gap: 6 },
});
