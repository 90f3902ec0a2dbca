import { StackActions, type NavigationProp, type ParamListBase, type RouteProp } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useMemo, useRef } from 'react';
import { DialogAlertHolder, DropdownAlertHolder } from '@/core/dialogs';
import { JsonUtil } from '@/core/json';
import { RootNavigation, type Navigator, type ParamOf, type RouteName } from '@/core/navigation';

export type Navigation = NavigationProp<ParamListBase>;

export interface ScreenProps {
  navigation: Navigation;
  route: RouteProp<ParamListBase, string>;
}

interface ScreenOptions extends ScreenProps {
  /** Sets the header's options, once when the screen opens. */
  setOptions?: () => void;
  onFocus?: () => void;
  /** Another screen came on top. A screen that closes only cleans up its effects. */
  onBlur?: () => void;
}

export interface Screen<Name extends RouteName> {
  /** The record that the opener passed as text; empty when there is none or it cannot be read. */
  defaultParam: ParamOf<Name>;
  /** A plain value that may also stand beside that record, or the fallback when there is none. */
  getParam<Value>(key: string, fallback: Value): Value;
  /** Header and tab options of this screen. */
  setParams: Navigation['setOptions'];
  alert: typeof DialogAlertHolder.alert;
  dismiss: typeof DialogAlertHolder.dismiss;
  alertWithType: typeof DropdownAlertHolder.alertWithType;
}

/** A tab's navigator knows no stack operations; as actions they reach the stack around it. */
const navigatorOf = (navigation: Navigation): Navigator => ({
  navigate: (name, params) => navigation.dispatch({ type: 'NAVIGATE', payload: { name, params, pop: true } }),
  push: (name, params) => navigation.dispatch(StackActions.push(name, params)),
  popTo: (name, params) => navigation.dispatch(StackActions.popTo(name, params)),
  replace: (name, params) => navigation.dispatch(StackActions.replace(name, params)),
  pop: (count) => navigation.dispatch(StackActions.pop(count)),
  goBack: () => {
    if (navigation.canGoBack()) navigation.goBack();
  },
});

/**
 * What every screen has in common: it is the one that the app navigates from, and it reads its parameters. Its name gives
 * them their types.
 */
export function useScreen<Name extends RouteName = 'Home'>(options: ScreenOptions): Screen<Name> {
  const { navigation, route } = options;
  const hasFocus = useRef(false);
  const register = useEffectEvent(() => {
    RootNavigation.setNavigation(navigatorOf(navigation));
    RootNavigation.setRoute(route);
  });
  const open = useEffectEvent(() => {
    if (navigation.isFocused()) register();
    options.setOptions?.();
  });
  const focus = useEffectEvent(() => {
    register();
    if (!hasFocus.current) options.onFocus?.();
    hasFocus.current = true;
  });
  const blur = useEffectEvent(() => {
    hasFocus.current = false;
    options.onBlur?.();
  });

  // Before the effects of the navigators: a screen inside another hears of the focus after the one around it.
  useLayoutEffect(() => {
    const ends = [navigation.addListener('focus', focus), navigation.addListener('blur', blur)];
    open();
    return () => ends.forEach((end) => end());
  }, [navigation]);

  // A screen that was still loading when it got the focus has missed the event. The others hear of it before this.
  useEffect(() => {
    let isOpen = true;
    queueMicrotask(() => {
      if (isOpen && !hasFocus.current && navigation.isFocused()) focus();
    });
    return () => {
      isOpen = false;
    };
  }, [navigation]);

  useEffect(() => () => RootNavigation.forget(route.key), [route.key]);

  const params = route.params as Record<string, unknown> | undefined;
  const text = params?.defaultParam;
  const defaultParam = useMemo(() => JsonUtil.recordIn(text) as ParamOf<Name>, [text]);
  return {
    defaultParam,
    getParam: <Value>(key: string, fallback: Value) => {
      const value = params?.[key] ?? (defaultParam as Record<string, unknown>)[key];
      // Headers stand outside of what catches a screen's errors: a record as their title would end the app.
      return value === undefined || typeof value === 'object' ? fallback : (value as Value);
    },
    setParams: (shown) => navigation.setOptions(shown),
    alert: DialogAlertHolder.alert,
    dismiss: DialogAlertHolder.dismiss,
    alertWithType: DropdownAlertHolder.alertWithType,
  };
}
