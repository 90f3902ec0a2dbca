/*
 * Lays out a bar of three parts: left, middle and right. A title given as a string is drawn here
 * with its note and subtitle, while an element fills the middle by itself and gets neither of
 * them.
 */
import { isValidElement, type ReactNode } from 'react';
import { View, type StyleProp, type TextStyle } from 'react-native';
import { BackArrow } from './BackArrow';
import { appStyles, fonts } from '../theme';
import { KWBText } from './KWBText';
import { KWBView } from './KWBView';

interface KWBHeaderProps {
  title?: ReactNode;
  subtitle?: string;
  note?: string;
  style?: StyleProp<TextStyle>;
  /**
   * Null or undefined brings the back arrow; `false` leaves the place empty. `onNavigation` is
   * used by that arrow only, so an element given here has to handle its own press.
   */
  headerLeft?: ReactNode;
  headerRight?: ReactNode;
  onNavigation?: () => void;
}

const oneLine = { allowFontScaling: false, numberOfLines: 1, ellipsizeMode: 'tail' } as const;

/**
 * The note is nested in the text of the title, so both share one line and are cut together when it
 * gets too long.
 */
function Title({
  title,
  note,
  subtitle,
  style,
}: Pick<KWBHeaderProps, 'note' | 'subtitle' | 'style'> & { title: string }) {
  return (
    <View style={{ flex: 1, marginHorizontal: 15 }}>
      <KWBText as="h1" {...oneLine} style={style}>
        {title}
        {Boolean(note) && <KWBText as="subtext" style={{ fontFamily: fonts.regular }}>{` ${note}`}</KWBText>}
      </KWBText>
      {Boolean(subtitle) && (
        <KWBText as="h2" {...oneLine} style={style}>
          {subtitle}
        </KWBText>
      )}
    </View>
  );
}

/**
 * Anything that is neither a string nor an element leaves a stretching gap, which keeps the right
 * part at its edge.
 */
const middle = (title: ReactNode) => (isValidElement(title) ? title : <View style={{ flex: 1 }} />);

export function KWBHeader(props: KWBHeaderProps) {
  const { title, headerLeft, headerRight, onNavigation } = props;
  return (
    <KWBView define="status" style={appStyles.status}>
      {headerLeft ?? <BackArrow onPress={onNavigation} />}
      {typeof title === 'string' ? <Title {...props} title={title} /> : middle(title)}
      {headerRight ?? <View style={{ width: 40, marginRight: 5 }} />}
    </KWBView>
  );
}
