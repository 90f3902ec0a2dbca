import { DarkTheme, DefaultTheme } from '@react-navigation/native';
import { Platform, StyleSheet } from 'react-native';
import { colors } from './colors';
import { fonts } from './fonts';
import { metrics } from './metrics';
import { shadow } from './shadow';

export type Scheme = 'light' | 'dark';

type Role =
  | 'statusBar'
  | 'primary'
  | 'secondary'
  | 'tertiary'
  | 'shadow'
  | 'background'
  | 'content'
  | 'line'
  | 'hide'
  | 'badge'
  | 'hint'
  | 'gray'
  | 'primaryText'
  | 'secondaryText'
  | 'tertiaryText'
  | 'errorText'
  | 'metricText';

/** A record of `color`, for the many roles that only colour a text; likewise for the others. */
const text = (color: string) => ({ color });
const ground = (backgroundColor: string) => ({ backgroundColor });
const edge = (borderColor: string) => ({ borderColor });

/**
 * Links, chosen tabs and whatever else is written or drawn in the app's own colour. In the dark that one can only fill:
 * as a text it could not be read.
 */
const linkOf = (scheme: Scheme) => (scheme === 'dark' ? colors.sky : colors.primaryColor);

/** What is wrong, cancels, or is still due, as a text: the red of badges can only fill. */
const dangerOf = (scheme: Scheme) => (scheme === 'dark' ? colors.cherryHint : colors.errorTextColor);

/** What a button says that cannot be pressed now, on the page or on the ground of such a button. */
const idleOf = (scheme: Scheme) => (scheme === 'dark' ? colors.tabColor : colors.smoke);

/** A browser knows a shadow only as a whole: a colour alone would take the shape away. */
const shadowShape = Platform.OS === 'web' ? shadow : undefined;

/** What components lay over the shared styles. Registered, so that a browser draws a row's colour by a class. */
const fragments = (of: (role: Role) => string, { link, danger, idle }: Record<'link' | 'danger' | 'idle', string>) => {
  const primaryText = of('primaryText');
  const line = of('line');
  const content = of('content');
  return StyleSheet.create({
    none: {},
    status: ground(of('statusBar')),
    shadow: { ...shadowShape, shadowColor: of('shadow') },
    container: ground(content),
    content: ground(content),
    overlay: ground(content),
    sheet: ground(content),
    popup: ground(content),
    border: { borderColor: line, borderLeftColor: line },
    h1: text(primaryText),
    h2: text(primaryText),
    title: text(primaryText),
    heading: text(primaryText),
    text: text(primaryText),
    negative: text(primaryText),
    input: text(primaryText),
    label: text(link),
    active: text(link),
    positive: text(link),
    highlight: text(link),
    subtext: text(of('secondaryText')),
    blockquote: text(of('secondaryText')),
    letter: text(of('secondaryText')),
    error: text(danger),
    amount: text(of('metricText')),
    code: { color: primaryText, borderColor: line },
    inactive: text(idle),
    knob: ground(line),
    separator: ground(line),
    stroke: ground(line),
    enabled: ground(of('primary')),
    disabled: ground(of('hide')),
    space: ground(of('hide')),
    divider: edge(line),
    box: edge(line),
    outline: { backgroundColor: content, borderColor: line },
    footer: { backgroundColor: content, borderColor: line },
    search: ground(of('background')),
    tag: ground(of('background')),
    dropdown: ground(of('background')),
    tab: { backgroundColor: content, borderColor: of('hide') },
    seat: edge(primaryText),
  });
};

function build(scheme: Scheme) {
  const of = (role: Role): string => (scheme === 'dark' ? colors[`${role}DarkColor`] : colors[`${role}Color`]);
  const isDark = scheme === 'dark';
  const primaryText = of('primaryText');
  const line = of('line');
  const content = of('content');
  const link = linkOf(scheme);
  const danger = dangerOf(scheme);
  const idle = idleOf(scheme);
  const base = isDark ? DarkTheme : DefaultTheme;
  const tag = { fontSize: metrics.mediumText, color: primaryText, fontFamily: fonts.regular };
  const plain = { fontWeight: 'normal', fontFamily: fonts.regular } as const;

  return {
    ...fragments(of, { link, danger, idle }),

    primary: of('primary'),
    link,
    background: of('background'),
    skeleton: of('hide'),
    icon: primaryText,

    navigation: {
      ...base,
      colors: {
        ...base.colors,
        primary: link,
        background: content,
        card: content,
        text: primaryText,
        border: line,
        notification: of('badge'),
      },
      fonts: {
        regular: { fontFamily: fonts.regular, fontWeight: 'normal' },
        medium: { fontFamily: fonts.medium, fontWeight: 'normal' },
        bold: { fontFamily: fonts.bold, fontWeight: 'normal' },
        heavy: { fontFamily: fonts.black, fontWeight: 'normal' },
      },
    } as typeof DefaultTheme,
    elements: {
      colors: {
        scheme,
        background: content,
        primary: of('primary'),
        link,
        secondary: of('secondary'),
        tertiary: of('tertiary'),
        grey0: primaryText,
        grey1: of('secondaryText'),
        grey2: of('secondaryText'),
        grey3: of('secondaryText'),
        grey4: of('tertiaryText'),
        grey5: of('tertiaryText'),
        divider: line,
        hide: of('hide'),
        badge: of('badge'),
        danger,
        hint: of('hint'),
        gray: of('gray'),
      },
      badge: { borderWidth: 0 },
      button: {
        title: { fontFamily: fonts.regular },
        disabledTitle: { color: idle, fontFamily: fonts.regular },
      },
      buttonGroup: {
        container: { height: 30, marginVertical: 7.5, borderWidth: 0 },
        button: ground(of('hide')),
        selectedButton: ground(primaryText),
        text: { ...plain, fontSize: metrics.normalText, color: primaryText },
        selectedText: { ...plain, fontSize: metrics.normalText, color: isDark ? colors.black : colors.white },
      },
      checkBox: {
        container: {
          backgroundColor: 'transparent',
          margin: 0,
          marginHorizontal: 0,
          padding: 0,
          borderRadius: 0,
          borderWidth: 0,
        },
        checkedColor: link,
        uncheckedColor: primaryText,
        text: { ...plain, flex: 1, fontSize: metrics.mediumText, color: primaryText, marginLeft: 10, marginRight: 0 },
      },
      divider: ground(line),
      image: { placeholder: ground(of('hide')) },
    },
    html: {
      p: tag,
      b: { ...tag, fontFamily: fonts.bold },
      a: { ...tag, color: link, textDecorationLine: 'underline' as const },
    },
    calendar: {
      backgroundColor: content,
      calendarBackground: content,
      selectedDayBackgroundColor: of('primary'),
      selectedDayTextColor: colors.white,
      todayTextColor: danger,
      dayTextColor: primaryText,
      textDisabledColor: of('hide'),
      dotColor: link,
      selectedDotColor: colors.white,
      arrowColor: link,
      monthTextColor: primaryText,
      textSectionTitleColor: primaryText,
      textDayFontWeight: 'bold' as const,
    },
  };
}

export type Theme = ReturnType<typeof build>;
export type ThemeKey = keyof Theme;

export const lightTheme = build('light');
export const darkTheme = build('dark');

/** A theme's entry: a fragment of style, a colour or a record, which the caller must not change. */
export function helpers<Key extends ThemeKey>(key: Key, scheme?: string): Theme[Key] {
  return (scheme === 'dark' ? darkTheme : lightTheme)[key];
}

type Entries<Value> = { [Key in ThemeKey]: Theme[Key] extends Value ? Key : never }[ThemeKey];

/** Entries that are colours themselves. */
export type ColorKey = Entries<string>;
/** Entries that are fragments of style. */
export type FragmentKey = Exclude<ThemeKey, ColorKey | 'navigation' | 'elements' | 'html' | 'calendar'>;
