import { View } from 'react-native';
import {
  KWBAction,
  KWBAvatar,
  KWBBadge,
  KWBButton,
  KWBButtonGroup,
  KWBButtonRound,
  KWBCan,
  KWBCheckBox,
  KWBChip,
  KWBContainer,
  KWBFloating,
  KWBHeader,
  KWBIcon,
  KWBImage,
  KWBPieChart,
  KWBRadio,
  KWBRating,
  KWBRefreshing,
  KWBRollView,
  KWBScaleImage,
  KWBScrollView,
  KWBShadow,
  KWBSkeleton,
  KWBText,
  KWBTextMore,
  KWBTooltip,
  KWBTouchableOpacity,
  KWBTouchableWithoutFeedback,
  KWBView,
  KWBYoutubePlayer,
} from '@/ui';
import { appStyles, colors } from '@/ui/theme';
import { Held } from './Held';
import { LONG_NAME } from './sample';

const bars = [100, 80, 60].map((width) => (
  <View key={width} style={{ width: `${width}%`, height: 10, borderRadius: 5, marginBottom: 10 }} />
));

const words = (text: string) => <KWBText as="text">{text}</KWBText>;

export const basicSamples = {
  KWBAction: { plain: <KWBAction title="Chi tiết" />, disabled: <KWBAction disabled title="Chi tiết" /> },
  KWBAvatar: {
    icon: (
      <KWBAvatar rounded icon={{ name: 'person' }} overlayContainerStyle={{ backgroundColor: colors.primaryColor }} />
    ),
    letters: <KWBAvatar rounded size={36} title="QA" />,
  },
  KWBBadge: {
    number: <KWBBadge value={7} />,
    error: <KWBBadge status="error" value="99+" />,
    dot: <KWBBadge status="error" />,
  },
  KWBButton: {
    filled: <KWBButton title="Đăng nhập" />,
    outline: <KWBButton type="outline" title="Hủy" />,
    clear: <KWBButton type="clear" title="Bỏ qua" />,
    disabled: <KWBButton disabled title="Đăng nhập" />,
    loading: <KWBButton loading title="Đăng nhập" />,
    long: <KWBButton title={LONG_NAME} />,
  },
  KWBButtonGroup: {
    three: (
      <Held initial={0}>
        {(index, set) => (
          <KWBButtonGroup buttons={['Tất cả', 'Đã đặt', 'Đã thanh toán']} selectedIndex={index} onPress={set} />
        )}
      </Held>
    ),
  },
  KWBButtonRound: {
    icon: <KWBButtonRound name="call-outline" color={colors.white} title="Gọi" />,
    picture: <KWBButtonRound image="ic_print_ticket" title="In vé" buttonStyle={{ backgroundColor: 'transparent' }} />,
    disabled: <KWBButtonRound disabled name="call-outline" color={colors.white} title="Gọi" />,
  },
  KWBCan: {
    allowed: (
      <KWBCan I="update" a="Ticket">
        {words('Được cập nhật vé')}
      </KWBCan>
    ),
    refused: (
      <KWBCan I="sell" a="Moon">
        {words('?')}
      </KWBCan>
    ),
  },
  KWBCheckBox: {
    held: (
      <Held initial={true as boolean}>
        {(checked, set) => <KWBCheckBox title="Xuất chứng từ" checked={checked} onPress={() => set(!checked)} />}
      </Held>
    ),
    disabled: <KWBCheckBox disabled title="Xuất chứng từ" />,
    long: <KWBCheckBox checked title={LONG_NAME} />,
  },
  KWBChip: {
    plain: <KWBChip title="A01" />,
    selected: <KWBChip selected title="A02" />,
    removable: <KWBChip title="A03" onRemove={() => undefined} />,
    disabled: <KWBChip disabled title="A04" />,
    waiting: <KWBChip hasBadge title="A05" />,
    pictured: <KWBChip picture="ic_priority_high" title="A06" />,
    long: <KWBChip selected title={LONG_NAME} onRemove={() => undefined} />,
  },
  KWBContainer: {
    empty: (
      <View style={{ height: 60 }}>
        <KWBContainer />
      </View>
    ),
  },
  KWBFloating: {
    shown: (
      <View style={{ height: 70 }}>
        <KWBFloating position={10}>
          <KWBButtonRound name="add" color={colors.white} />
        </KWBFloating>
      </View>
    ),
  },
  KWBHeader: {
    title: <KWBHeader title="Sài Gòn – Đà Lạt" subtitle="07:00, 22/12/2026" note="(34/40)" />,
    long: <KWBHeader title={LONG_NAME} subtitle={LONG_NAME} />,
  },
  KWBIcon: {
    ionicon: <KWBIcon name="bus-outline" />,
    feather: <KWBIcon type="feather" name="check" />,
    community: <KWBIcon type="material-community" name="ticket-confirmation-outline" />,
    unknown: <KWBIcon name="no-such-icon" />,
  },
  KWBImage: {
    picture: <KWBImage source="ic_bus" style={{ width: 45, height: 45 }} />,
    scene: <KWBImage source="ic_empty_history" style={{ width: 150, height: 120 }} />,
    unknown: <KWBImage source="nothing" style={{ width: 45, height: 45 }} />,
  },
  KWBPieChart: {
    parts: (
      <KWBPieChart
        widthAndHeight={120}
        series={[12, 7, 3]}
        sliceColor={colors.pieColor.slice(0, 3)}
        coverRadius={0.6}
      />
    ),
    whole: (
      <KWBPieChart widthAndHeight={120} series={[40]} sliceColor={colors.pieColor.slice(0, 1)} coverRadius={0.6} />
    ),
    empty: <KWBPieChart widthAndHeight={120} series={[0]} sliceColor={colors.pieColor.slice(0, 1)} />,
  },
  KWBRadio: {
    chosen: <KWBRadio checked title="Khổ 80 mm" />,
    other: <KWBRadio title="Khổ 58 mm" />,
    disabled: <KWBRadio disabled title="Khổ 58 mm" />,
  },
  KWBRating: {
    held: <KWBRating showRating={false} size={30} defaultRating={4} />,
    part: <KWBRating isReadOnly size={20} value={4.3} />,
  },
  KWBRefreshing: {
    shown: (
      <View style={{ height: 60 }}>
        <KWBRefreshing refreshing />
      </View>
    ),
  },
  KWBRollView: {
    row: (
      <KWBRollView horizontal showsHorizontalScrollIndicator={false}>
        {['A01', 'A02', 'A03', 'A04', 'A05', 'A06', 'A07'].map((seat) => (
          <KWBChip key={seat} title={seat} style={{ marginRight: 8 }} />
        ))}
      </KWBRollView>
    ),
  },
  KWBScaleImage: { picture: <KWBScaleImage source="ic_not_found_2" width={160} /> },
  KWBScrollView: { short: <KWBScrollView style={{ height: 50 }}>{words(LONG_NAME)}</KWBScrollView> },
  KWBShadow: {
    box: <KWBShadow style={{ padding: 15, backgroundColor: colors.white }}>{<KWBText>Bóng</KWBText>}</KWBShadow>,
  },
  KWBSkeleton: { bars: <KWBSkeleton>{bars}</KWBSkeleton> },
  KWBTextMore: { long: <KWBTextMore max={60} text={LONG_NAME} /> },
  KWBText: {
    title: <KWBText as="title">{LONG_NAME}</KWBText>,
    text: words(LONG_NAME),
    subtext: <KWBText as="subtext">{LONG_NAME}</KWBText>,
    error: <KWBText as="error">Vui lòng nhập mật khẩu</KWBText>,
  },
  KWBTooltip: {
    help: (
      <View style={appStyles.row}>
        <KWBTooltip
          width={220}
          height={60}
          backgroundColor={colors.tooltipColor}
          popover={<KWBText style={[appStyles.subtext, { color: colors.white }]}>Số vé đã đặt trong ngày</KWBText>}
        >
          <KWBIcon name="help-circle-outline" />
        </KWBTooltip>
      </View>
    ),
  },
  KWBTouchableOpacity: { words: <KWBTouchableOpacity>{words('Nhấn vào đây')}</KWBTouchableOpacity> },
  KWBTouchableWithoutFeedback: {
    words: <KWBTouchableWithoutFeedback>{words('Nhấn vào đây')}</KWBTouchableWithoutFeedback>,
  },
  KWBView: {
    outline: (
      <KWBView define="outline" style={[appStyles.outline, { padding: 15 }]}>
        {words('Khung')}
      </KWBView>
    ),
  },
  KWBYoutubePlayer: { video: <KWBYoutubePlayer width={160} height={90} videoId="guide" /> },
};
