import { StyleSheet, View } from 'react-native';
import Svg, { Text } from 'react-native-svg';
import { AppEnvironment, wholeAddress } from '@/core/settings';
import { amountOrShare, DEAL_TYPE_STYLE, type DealTemplate } from '@/domain/deals';
import { KWBIcon, KWBImage, KWBText } from '@/ui';
import { colors, fonts, metrics } from '@/ui/theme';

const SIDE = 96;
/** Counts up when the maker changes a picture. */
const VERSION = 4;

const addressOf = (file: string) => ({
  uri: `${wholeAddress(AppEnvironment.STATIC_FILES_URL)}/production/slx/${file}?v=${VERSION}`,
});

const outlined = {
  x: SIDE / 2,
  y: 34,
  textAnchor: 'middle',
  fontFamily: fonts.bold,
  fontSize: 30,
  strokeLinejoin: 'round',
} as const;

/** The coupon of a deal: the pictures of its type, and how much it takes off. */
export function DealPicture({ deal }: { deal: DealTemplate }) {
  const look = DEAL_TYPE_STYLE[deal.deal_type ?? 0];
  const value = amountOrShare(deal.template_info?.coupon_value);
  return (
    <View style={styles.frame}>
      {look &&
        [look.background, look.tag].map((file) => (
          <KWBImage key={file} source={addressOf(file)} resizeMode="cover" style={styles.picture} />
        ))}
      <KWBText allowFontScaling={false} style={styles.word}>
        Giảm
      </KWBText>
      {/* A browser draws a bare drawing below the pictures. */}
      <View accessible accessibilityLabel={value}>
        <Svg width={SIDE} height={44}>
          <Text {...outlined} fill="none" stroke={colors.primaryTextColor} strokeWidth={5}>
            {value}
          </Text>
          <Text {...outlined} fill={colors.white}>
            {value}
          </Text>
        </Svg>
      </View>
      <View style={styles.corner}>
        <KWBIcon name="bus" size={14} color={colors.primaryColor} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: SIDE,
    height: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 6,
    // Where the pictures do not come, the texts can be read all the same.
    backgroundColor: colors.smoke,
  },
  picture: { position: 'absolute', top: 0, left: 0, width: SIDE, height: SIDE },
  word: { fontSize: metrics.normalText, fontFamily: fonts.bold, color: colors.white },
  corner: {
    position: 'absolute',
    top: 4,
    left: 4,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: colors.white,
  },
});
