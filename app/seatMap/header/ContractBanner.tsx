import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { SessionStore } from '@/data/stores';
import { KWBIcon, KWBText, KWBTouchableOpacity } from '@/ui';
import { appStyles, colors, fonts, useColors } from '@/ui/theme';
import { openContract } from '../actions/changeSession';

/** Tells that the vehicle is chartered, and leads to the contract. */
export const ContractBanner = observer(function ContractBanner() {
  const { primary } = useColors();
  if (!SessionStore.trip?.isContract) return null;
  return (
    <View style={[styles.banner, { borderLeftColor: primary }]}>
      <KWBText style={[appStyles.subtext, styles.title]}>{strings('text_trip_is_contract').toUpperCase()}</KWBText>
      <KWBTouchableOpacity accessibilityRole="button" hitSlop={8} style={appStyles.row} onPress={openContract}>
        <KWBText style={[appStyles.subtext, { color: colors.primaryColor }]}>{strings('action_view_trip')}</KWBText>
        <KWBIcon name="chevron-forward-outline" size={18} color={colors.primaryColor} />
      </KWBTouchableOpacity>
    </View>
  );
});

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 10,
    marginHorizontal: 15,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderLeftWidth: 4,
    borderRadius: 4,
    backgroundColor: colors.ocean,
  },
  title: { color: colors.badgeColor, fontFamily: fonts.medium },
});
