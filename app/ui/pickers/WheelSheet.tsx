/*
 * Puts any number of wheels side by side in a sheet and translates between their positions and the
 * owner's texts. `useWheelSheet` makes the sheet state and the handle for `ref`; its result is
 * spread into `WheelSheet`, which draws it. A turn goes out through the column's `onTurn`, and the
 * wheel's position is then taken from the `value` that comes back, so a column whose owner ignores
 * the turn rolls back.
 */
import { Fragment, useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { KWBText } from '../basics';
import { DoneButton, Sheet, useSheet, type SheetOptions, type SheetState } from '../sheets';
import { appStyles, metrics } from '../theme';
import { Wheel, WHEEL_HEIGHT, WheelBand } from './Wheel';

export interface WheelConfig {
  title?: string;
  options?: SheetOptions;
}

export interface WheelSheetHandle {
  show(config?: WheelConfig): void;
  /** The callback waits until the sheet has gone. */
  hide(callback?: () => void): void;
}

/**
 * `label` is also the React key, so it must differ between the columns of a sheet.
 */
interface WheelColumn {
  label: string;
  items: readonly string[];
  /**
   * A text that is missing or not among `items` puts the wheel at its first entry.
   */
  value: string | undefined;
  onTurn: (item: string) => void;
}

interface WheelSheetProps {
  sheet: SheetState;
  config: WheelConfig;
  columns: WheelColumn[];
  separator: string;
  /** Takes what the wheels show, also when none has turned. */
  onDone?: () => void;
  style?: StyleProp<ViewStyle>;
}

const HEIGHT = 266;
const SETTLE = 300;

/**
 * Without a `ref` the sheet can still be opened through the returned `sheet`.
 */
export function useWheelSheet(ref?: Ref<WheelSheetHandle>) {
  const sheet = useSheet({ delay: SETTLE });
  const [config, setConfig] = useState<WheelConfig>({});
  useImperativeHandle(
    ref,
    () => ({
      show(newConfig = {}) {
        // Replaces the whole config: a `show()` without one clears the title and options of the
        // call before.
        setConfig(newConfig);
        sheet.show();
      },
      hide: sheet.hide,
    }),
    [sheet],
  );
  return { sheet, config };
}

/** Two digits each, from one number to another. */
export const digits = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => String(from + index).padStart(2, '0'));

/** Wheels side by side, which report while they are turned. */
export function WheelSheet({ sheet, config, columns, separator, onDone, style }: WheelSheetProps) {
  // The sheet cannot be swiped, because a vertical drag here is meant to turn a wheel. The done
  // button appears only with `onDone`, which is handed to `hide` as its callback.
  return (
    <Sheet
      sheet={sheet}
      title={config.title}
      options={config.options}
      height={HEIGHT}
      isSwipeable={false}
      headerRight={onDone && <DoneButton onPress={() => sheet.hide(onDone)} />}
      style={style}
    >
      <View style={styles.body}>
        <View style={styles.wheels}>
          <WheelBand />
          {columns.map(({ label, items, value, onTurn }, place) => (
            <Fragment key={label}>
              {place > 0 && (
                <KWBText define="text" allowFontScaling={false} style={styles.separator}>
                  {separator}
                </KWBText>
              )}
              <Wheel
                label={label}
                items={items}
                index={Math.max(0, items.indexOf(value ?? ''))}
                onTurn={(index) => onTurn(items[index] ?? '')}
              />
            </Fragment>
          ))}
        </View>
      </View>
    </Sheet>
  );
}

/**
 * The body cuts off what overruns it, so the sheet's height has to leave room for the full 216 of
 * the wheels.
 */
const styles = StyleSheet.create({
  body: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
  wheels: { ...appStyles.row, height: WHEEL_HEIGHT },
  separator: { ...appStyles.text, fontSize: metrics.xLargeText },
});
