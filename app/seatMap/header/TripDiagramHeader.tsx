import { observer } from 'mobx-react-lite';
import { Platform, StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { SessionStore, TicketStore } from '@/data/stores';
import { KWBIcon, KWBText } from '@/ui';
import { HeaderButton } from '@/ui/screen';
import { appStyles, colors, fonts, metrics } from '@/ui/theme';

interface BackButtonProps {
  tintColor?: string;
  onPress: () => void;
}

/** The seat map is a tab and has no way back, but for leaving a return trip. */
export const TripDiagramBackButton = observer(function TripDiagramBackButton({ tintColor, onPress }: BackButtonProps) {
  if (!TicketStore.rounding) return null;
  return (
    <KWBIcon
      name="chevron-back-outline"
      size={25}
      color={tintColor}
      accessibilityLabel={strings('button_back')}
      containerStyle={[appStyles.action, { marginLeft: Platform.OS === 'ios' ? 5 : 0 }]}
      onPress={onPress}
    />
  );
});

interface TitleProps {
  title: string;
  onMenu: () => void;
}

export const TripDiagramTitle = observer(function TripDiagramTitle({ title, onMenu }: TitleProps) {
  const { rounding } = TicketStore;
  return (
    <View style={appStyles.row}>
      <KWBText
        allowFontScaling={false}
        numberOfLines={1}
        ellipsizeMode="tail"
        style={[styles.title, { marginLeft: rounding ? 0 : 12 }]}
      >
        {rounding ? strings('screen_trip_diagram_2') : title}
      </KWBText>
      {!rounding && SessionStore.trip && (
        <HeaderButton name="ellipsis-horizontal" label={strings('text_select_action')} onPress={onMenu} />
      )}
    </View>
  );
});

interface HeaderRightProps {
  onScanQRCode: () => void;
  onSearch: () => void;
}

export const TripDiagramHeaderRight = observer(function TripDiagramHeaderRight({
  onScanQRCode,
  onSearch,
}: HeaderRightProps) {
  if (TicketStore.rounding) return null;
  return (
    <View style={appStyles.row}>
      <HeaderButton name="qr-code-outline" label={strings('action_scan_ticket')} onPress={onScanQRCode} />
      <HeaderButton name="search" label={strings('button_search')} onPress={onSearch} />
    </View>
  );
});

const styles = StyleSheet.create({
  title: { flexShrink: 1, marginRight: 10, fontSize: metrics.largeText, fontFamily: fonts.bold, color: colors.white },
});
