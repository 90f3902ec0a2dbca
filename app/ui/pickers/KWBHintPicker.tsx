/*
 * Wraps a field and unfolds a panel of matching items below it while the sheet handle says it is
 * visible. The owner opens it through `ref` and passes what is typed as `value`; the panel filters
 * `source` by that text at each render. A press hides the panel and hands the item to `onPicked`;
 * filling the field with it is left to the owner.
 */
import { memo, useEffect, useImperativeHandle, useMemo, useRef, useState, type ReactNode, type Ref } from 'react';
import { Animated, Platform, ScrollView, type View } from 'react-native';
import { fold } from '@/core/text';
import { KWBText, KWBTouchableOpacity } from '../basics';
import { useSheet, type SheetHandle } from '../sheets';
import { appStyles, metrics, useColors } from '../theme';
import { textIn } from './ItemList';
import { reveal } from './reveal';

interface KWBHintPickerProps<Item extends object> {
  ref?: Ref<SheetHandle>;
  source?: readonly Item[];
  map?: { text?: keyof Item & string };
  /** What has been typed. */
  value?: string;
  renderText?: (item: Item) => ReactNode;
  onPicked?: (item: Item) => void;
  /** The field that the hints belong to. */
  children?: ReactNode;
}

const HEIGHT = Platform.OS === 'android' ? 130 : 120;

function HintPicker<Item extends object>(props: KWBHintPickerProps<Item>) {
  const { ref, source = [], map, value = '', renderText, onPicked, children } = props;
  const hints = useSheet({ keepsKeyboard: true });
  useImperativeHandle(ref, () => hints, [hints]);
  return (
    <>
      {children}
      {hints.isVisible && source.length > 0 && (
        <Hints
          source={source}
          field={map?.text}
          value={value}
          renderText={renderText}
          onPress={(item) => hints.hide(() => onPicked?.(item))}
        />
      )}
    </>
  );
}

/** Suggestions that unfold under a field while one types in it, as long as any of them fits. */
export const KWBHintPicker = memo(HintPicker) as typeof HintPicker;

interface HintsProps<Item extends object> {
  source: readonly Item[];
  field?: keyof Item & string;
  value: string;
  renderText?: (item: Item) => ReactNode;
  onPress: (item: Item) => void;
}

function Hints<Item extends object>({ source, field, value, renderText, onPress }: HintsProps<Item>) {
  const { hide } = useColors();
  const panel = useRef<View>(null);
  // Lives as long as the panel is mounted, so it unfolds from 0 once for each opening, not at
  // every letter.
  const [height] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The native driver cannot animate a height, which is layout. `reveal` waits for the end, as
    // the panel has its full size only then.
    Animated.timing(height, { toValue: HEIGHT, duration: 150, useNativeDriver: false }).start(() =>
      reveal(panel.current),
    );
  }, [height]);
  // Folding every text is kept apart from the filter, so a typed letter folds just `value` again.
  // The places match those in `source`, which the filter relies on.
  const folded = useMemo(() => source.map((item) => fold(textIn(item, field))), [source, field]);
  // Without a field there is no text to compare: the empty string is part of any text, so all
  // items stay.
  const typed = field ? fold(value) : '';
  const fitting = source.filter((_item, index) => folded[index]?.includes(typed));
  // Must stay below the hooks, which have to run at every render. The component remains mounted,
  // so hints that fit again later appear at the height already reached.
  if (fitting.length === 0) return null;
  return (
    <Animated.View
      ref={panel}
      style={{ height, width: metrics.widthScreen, alignSelf: 'center', backgroundColor: hide }}
    >
      <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
        {fitting.map((item, index) => {
          // A custom text of null or undefined falls back to the field's. Strings are wrapped
          // below because React Native draws them only inside a text component.
          const text = renderText?.(item) ?? textIn(item, field);
          return (
            <KWBTouchableOpacity
              key={index}
              accessibilityRole="button"
              style={[appStyles.item, appStyles.pack]}
              onPress={() => onPress(item)}
            >
              {typeof text === 'string' ? <KWBText as="text">{text}</KWBText> : text}
            </KWBTouchableOpacity>
          );
        })}
      </ScrollView>
    </Animated.View>
  );
}
