import { useRef } from 'react';
import { RootNavigation } from '@/core/navigation';
import { openLink } from '@/data/control';
import { goBackFrom, type Navigation } from '../screen';
import { readMessage } from './messages';

interface HostOptions {
  navigation: Navigation;
  /** The page says that it can take its data. */
  onReady?: () => void;
  /** The page says how high it is. */
  onHeight?: (height: number) => void;
}

/** What a web page may do to the screen that shows it: leave it, and ask for other screens. */
export function usePageHost({ navigation, onReady, onHeight }: HostOptions) {
  const hasEnded = useRef(false);
  const hasLeft = useRef(false);

  /** A page that ends while another screen lies above it must not close that one. */
  function leave() {
    hasEnded.current = true;
    hasLeft.current ||= goBackFrom(navigation);
  }

  function hear(text: string) {
    const message = readMessage(text);
    if (message.kind === 'leave') leave();
    else if (message.kind === 'home') {
      if (navigation.isFocused()) RootNavigation.goHome();
    } else if (RootNavigation.callback('handleDataSourceChange', text)) return;
    else if (message.kind === 'ready') onReady?.();
    else if (message.kind === 'height') onHeight?.(message.height);
    else if (navigation.isFocused()) openLink(message.link);
  }

  return {
    leave,
    hear,
    /** Whether the page has ended itself: nobody needs to see it again. */
    hasEnded: () => hasEnded.current,
    /** Another page stands in its place. */
    begin() {
      hasEnded.current = false;
      hasLeft.current = false;
    },
  };
}
