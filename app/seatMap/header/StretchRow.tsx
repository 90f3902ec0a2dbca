import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { displayArea } from '@/data/stores';
import type { Area } from '@/domain/packed';
import { KWBIcon, KWBText, KWBTouchableOpacity } from '@/ui';
import { appStyles, fonts, LOCKED, useColors } from '@/ui/theme';
import type { SessionValue } from './types';

interface StretchRowProps {
  value: SessionValue;
  onOpen: () => void;
  onChangeFullRoute: () => void;
}

/** The two stops that seats are sold between, and whether the map shows the tickets of the whole way. */
export const StretchRow = observer(function StretchRow({ value, onOpen, onChangeFullRoute }: StretchRowProps) {
  const { fromArea, toArea, isFromArea, isToArea, disabled } = value;
  const { grey0 } = useColors();
  const isFullRoute = !isFromArea && !isToArea;
  return (
    <View style={styles.row}>
      <KWBTouchableOpacity accessibilityRole="button" style={styles.stops} onPress={onOpen}>
        <Stop label={strings('text_from')} area={fromArea} isLocked={disabled} />
        <Stop label={strings('text_to')} area={toArea} isLocked={disabled} />
      </KWBTouchableOpacity>
      <KWBTouchableOpacity
        accessibilityRole="switch"
        aria-checked={isFullRoute}
        accessibilityLabel={strings('text_full_route')}
        hitSlop={8}
        style={styles.switch}
        onPress={onChangeFullRoute}
      >
        <KWBIcon
          type="font-awesome"
          name={isFullRoute ? 'toggle-on' : 'toggle-off'}
          size={22}
          define="link"
          color={isFullRoute ? undefined : grey0}
        />
        <KWBText define="blockquote" style={styles.caption}>
          {strings('text_full_route')}
        </KWBText>
      </KWBTouchableOpacity>
    </View>
  );
});

interface StopProps {
  label: string;
  area?: Partial<Area>;
  isLocked?: boolean;
}

/** Grey as it is, it could not be read any more if it faded. */
const Stop = observer(function Stop({ label, area, isLocked }: StopProps) {
  return (
    <KWBText
      define={isLocked ? 'text' : 'subtext'}
      numberOfLines={2}
      ellipsizeMode="tail"
      style={[styles.stop, isLocked && styles.locked]}
    >
      {`${label}: ${displayArea(area?.id, area?.name) || strings('text_select_area')}`}
    </KWBText>
  );
});

const styles = StyleSheet.create({
  row: { ...appStyles.row, paddingVertical: 5, paddingHorizontal: 15 },
  stops: { flex: 1 },
  stop: { ...appStyles.subtext, fontFamily: fonts.medium },
  switch: { ...appStyles.row, marginLeft: 10 },
  caption: { ...appStyles.blockquote, marginLeft: 10 },
  locked: { opacity: LOCKED },
});
