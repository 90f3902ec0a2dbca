import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { OverlayHost } from './OverlayHost';

const phone = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, bottom: 34, left: 0, right: 0 },
};

/** For tests: draws a component together with what it lays over the screen. */
export const renderLayers = (element: ReactElement) =>
  render(
    <SafeAreaProvider initialMetrics={phone}>
      {element}
      <OverlayHost />
    </SafeAreaProvider>,
  );
