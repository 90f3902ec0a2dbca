import type { GestureResponderEvent, ViewProps } from 'react-native';
import { Presence } from '@/data/stores';
import { isMeantForFormer } from './secondTap';

/** For the view around all screens: it keeps from them what was not meant for them. */
const props: ViewProps = {
  onStartShouldSetResponderCapture: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    Presence.touch();
    return isMeantForFormer(pageX, pageY);
  },
};

export const useSecondTaps = (): ViewProps => props;
