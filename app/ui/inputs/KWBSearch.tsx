import type { ReactNode, Ref } from 'react';
import { StyleSheet, TextInput, View, type StyleProp, type TextInputProps, type ViewStyle } from 'react-native';
import { BackArrow, KWBIcon, KWBText, KWBView, MAX_TEXT_SCALE, useLargeTexts } from '../basics';
import { appStyles, helpers, metrics, useColors, useScheme } from '../theme';
import { ClearButton } from './ClearButton';
import { useFocus, type InputHandle } from './useFocus';

interface SearchProps extends Omit<TextInputProps, 'style'> {
  ref?: Ref<InputHandle>;
  clearable?: boolean;
}

interface SearchRowProps extends SearchProps {
  renderPredicate?: ReactNode;
  look: (hasFocus: boolean) => StyleProp<ViewStyle>;
}

/** So much larger a phone number still fits beside a button. */
const MAX_BESIDE_BUTTON = metrics.isNarrow ? 1 : 1.2;

function SearchRow({ ref, clearable, renderPredicate, look, ...own }: SearchRowProps) {
  const { value = '', onChangeText } = own;
  const scheme = useScheme();
  const { grey3 } = helpers('elements', scheme).colors;
  const { field, hasFocus, own: focus } = useFocus(ref, own);
  const isLarge = useLargeTexts();
  // With a button inside the field the narrowest phones would cut what is typed, and so would enlarged texts.
  const isRoomy = !renderPredicate || !(metrics.isNarrow || isLarge);
  return (
    <View style={[styles.row, look(hasFocus)]}>
      {isRoomy ? <KWBIcon name="search" size={20} color={grey3} style={styles.icon} /> : <View style={styles.edge} />}
      {/* A button brings its own distance along: a whole phone number is seen before it. */}
      <View style={[styles.room, { marginRight: renderPredicate ? 0 : 10 }]}>
        {value === '' && (
          <View aria-hidden pointerEvents="none" style={styles.hint}>
            <KWBText allowFontScaling={false} style={[appStyles.text, styles.words, { color: grey3 }]}>
              {own.placeholder}
            </KWBText>
          </View>
        )}
        <TextInput
          maxFontSizeMultiplier={renderPredicate ? MAX_BESIDE_BUTTON : MAX_TEXT_SCALE}
          aria-label={own.placeholder}
          {...own}
          {...focus}
          ref={field}
          value={value}
          multiline={false}
          autoCapitalize="none"
          autoComplete="off"
          underlineColorAndroid="transparent"
          placeholderTextColor="transparent"
          style={[appStyles.input, styles.field, helpers('input', scheme)]}
        />
      </View>
      {renderPredicate}
      <ClearButton field={field} value={value} clearable={clearable} onChangeText={onChangeText} width={40} />
    </View>
  );
}

/** Stands above a list. */
export function KWBSearchBox({ style, ...rest }: SearchProps & { style?: StyleProp<ViewStyle> }) {
  const { primary, divider } = useColors();
  return (
    <SearchRow {...rest} look={(hasFocus) => [appStyles.case, { borderColor: hasFocus ? primary : divider }, style]} />
  );
}

interface KWBSearchBarProps extends SearchProps {
  onNavigation?: () => void;
  /** Inside the field, after the text. */
  renderPredicate?: ReactNode;
  /** At the right end of the bar. */
  renderAction?: ReactNode;
}

/** Stands in place of a search screen's header. */
export function KWBSearchBar({ onNavigation, renderAction, ...rest }: KWBSearchBarProps) {
  const scheme = useScheme();
  return (
    <KWBView
      style={[
        appStyles.status,
        helpers('status', scheme),
        { backgroundColor: helpers('elements', scheme).colors.background },
      ]}
    >
      <BackArrow onPress={onNavigation} />
      <SearchRow {...rest} look={() => [appStyles.search, styles.round, helpers('search', scheme)]} />
      {renderAction}
    </KWBView>
  );
}

const HEIGHT = 38;

const styles = StyleSheet.create({
  row: { ...appStyles.row, minHeight: 40 },
  icon: { marginHorizontal: 10 },
  edge: { width: 12 },
  room: { flex: 1 },
  field: { minWidth: 0, minHeight: HEIGHT },
  // Words for which there is no room fall out of sight: the system would cut the hint within one.
  hint: { ...StyleSheet.absoluteFill, height: HEIGHT, overflow: 'hidden' },
  words: { lineHeight: HEIGHT },
  round: { flex: 1, marginRight: metrics.isNarrow ? 8 : 15 },
});
