import { observer } from 'mobx-react-lite';
import { useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PlannedFloor } from '@/domain/seats';
import { SeatStore } from '@/trip/store';
import { KWBIcon, KWBText, KWBTouchableOpacity } from '@/ui';
import { useFrame } from '@/ui/overlay';
import { colors, fonts, metrics, readableOn, useColors } from '@/ui/theme';
import { ZoomArea, type ZoomHandle } from '@/ui/zoom';
import { PAGE_EDGE } from '../manage/measures';
import { UnitStore } from '../store';
import { SeatCell } from './SeatCell';

/** Beside the seats of a floor, and around each of them. */
const FLOOR_EDGE = 15;
const SEAT_EDGE = 10;
/** How large a name stays on the screen, however small its seat. */
const READABLE = 13;

/** From this scale on a finger hits a single line of a seat. */
const LARGE = 0.6;

interface FloorProps {
  floor: PlannedFloor;
  width: number;
  hasName: boolean;
  scale: number;
}

/** Seats fill the width row by row; aisles take no room. */
const Floor = observer(function Floor({ floor, width, hasName, scale }: FloorProps) {
  const { grey0 } = useColors();
  return (
    <View style={{ width }}>
      {hasName && (
        <KWBText
          allowFontScaling={false}
          style={[styles.name, { color: grey0, fontSize: metrics.mediumText / scale, lineHeight: 22 / scale }]}
        >
          {floor.name}
        </KWBText>
      )}
      {floor.rows.map((seats, index) => (
        <View key={index} style={styles.row}>
          {seats.map((seat) => (
            <SeatCell
              key={seat.key}
              seat={seat}
              width={(width - 2 * FLOOR_EDGE) / seats.length - SEAT_EDGE}
              codeSize={READABLE / scale}
            />
          ))}
        </View>
      ))}
    </View>
  );
});

const Floors = observer(function Floors({ width, scale }: { width: number; scale: number }) {
  const { floors } = SeatStore.plan;
  return (
    <View style={styles.floors}>
      {floors.map((floor, index) => (
        <Floor key={index} floor={floor} width={width} hasName={floors.length > 1} scale={scale} />
      ))}
    </View>
  );
});

interface Mode {
  icon: string;
  label: string;
  scale: number;
}

/** The whole bus on one canvas, from afar or close by. */
export const SeatGrid = observer(function SeatGrid() {
  const zoom = useRef<ZoomHandle>(null);
  const { width } = useFrame();
  const { primary, background, gray } = useColors();
  const [passed, setPassed] = useState(1);
  const [chosen, setChosen] = useState(1);
  const { range, steps, modes, floorWidth } = useMemo(() => {
    const floor = 1.5 * width + 30;
    // Two floors beside each other are as wide as the page.
    const fit = (width - 2 * PAGE_EDGE) / (2 * floor);
    const small = 0.8 * fit;
    const all: readonly Mode[] = [
      { icon: 'grid', label: 'Thu nhỏ', scale: small },
      { icon: 'grid-large', label: 'Vừa màn hình', scale: fit },
      { icon: 'card-outline', label: 'Phóng to', scale: 1 },
    ];
    return {
      modes: all,
      range: { least: 0.6 * fit, most: 1 },
      steps: [small + 0.001, LARGE, 0.999],
      floorWidth: floor,
    };
  }, [width]);
  const fit = modes[1]?.scale ?? 1;
  const step = (now: number) => {
    setPassed(Math.ceil(now / 2));
    UnitStore.assign({ isCompact: now === 0, isLarge: now >= 2 });
  };
  return (
    <View testID="seat-grid" style={[styles.area, { backgroundColor: gray }]}>
      <View style={styles.modes}>
        {modes.map(({ icon, label, scale }, index) => {
          const ground = index === passed ? colors.blueHint : background;
          const ink = readableOn(ground, index === chosen ? primary : colors.smoke, true);
          return (
            <KWBTouchableOpacity
              key={icon}
              accessibilityRole="button"
              accessibilityLabel={label}
              aria-selected={index === passed}
              style={[styles.mode, { backgroundColor: ground }]}
              onPress={() => {
                setChosen(index);
                zoom.current?.zoomTo(scale);
              }}
            >
              <KWBIcon type="material-community" name={icon} size={20} color={ink} />
            </KWBTouchableOpacity>
          );
        })}
      </View>
      <ZoomArea ref={zoom} start={fit} range={range} steps={steps} onStep={step} style={styles.canvas}>
        <Floors width={floorWidth} scale={fit} />
      </ZoomArea>
    </View>
  );
});

const styles = StyleSheet.create({
  area: { flex: 1, borderRadius: 8, overflow: 'hidden' },
  canvas: { flex: 1 },
  floors: { flexDirection: 'row' },
  name: { textAlign: 'center', fontFamily: fonts.medium },
  row: { flexDirection: 'row', paddingHorizontal: FLOOR_EDGE },
  modes: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8, padding: 5 },
  mode: { paddingVertical: 6, paddingHorizontal: 12, borderRadius: 8 },
});
