import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useMemo } from 'react';
import { KWBText } from '@/ui';
import { HeaderBack } from '@/ui/screen';
import { colors, fonts, metrics, useScheme } from '@/ui/theme';

export interface HeaderLook {
  tint: string;
  /** Left out, the navigation theme's own background applies. */
  background?: string;
}

/** The native header cannot keep its title from growing with the system's text size; a text of ours can. */
function HeaderTitle({ children, tintColor }: { children?: string; tintColor?: string }) {
  return (
    <KWBText define="none" numberOfLines={1} allowFontScaling={false} style={[titleStyle, { color: tintColor }]}>
      {children}
    </KWBText>
  );
}

const titleStyle = {
  fontSize: metrics.isNarrow ? metrics.mediumText : metrics.largeText,
  fontFamily: fonts.bold,
  flexShrink: 1,
};

/** The one look of every header, in stacks as in tabs. */
export const headerOptions = ({ tint, background }: HeaderLook) => ({
  headerTintColor: tint,
  headerTitleAlign: 'left' as const,
  headerTitle: HeaderTitle,
  headerShadowVisible: false,
  ...(background && { headerStyle: { backgroundColor: background } }),
});

export const stackOptions = (look: HeaderLook): NativeStackNavigationOptions => ({
  ...headerOptions(look),
  headerLeft: ({ canGoBack, tintColor }) => (canGoBack ? <HeaderBack tintColor={tintColor} /> : undefined),
  headerBackVisible: false,
  gestureEnabled: false,
  animation: 'slide_from_right',
});

export const modalOptions: NativeStackNavigationOptions = {
  presentation: 'fullScreenModal',
  animation: 'slide_from_bottom',
};

/** White on the status bar's colour. */
export function useColouredHeader(): HeaderLook {
  const scheme = useScheme();
  return useMemo(
    () => ({
      tint: colors.white,
      background: scheme === 'dark' ? colors.statusBarDarkColor : colors.statusBarColor,
    }),
    [scheme],
  );
}
