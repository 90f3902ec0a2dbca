import { StyleSheet, View } from 'react-native';
import { ScannerView, TorchButton } from './ScannerView';
import { useScanner, type ScanResult } from './useScanner';

/** A reader of codes as a part of a screen. It reads on until its owner removes it. */
export function KWBReadQRCode({ onScanned }: { onScanned?: (result: ScanResult) => unknown }) {
  const scanner = useScanner((result) => onScanned?.(result));
  return (
    <ScannerView scanner={scanner}>
      <View style={styles.torch}>
        <TorchButton scanner={scanner} />
      </View>
    </ScannerView>
  );
}

const styles = StyleSheet.create({
  torch: { position: 'absolute', top: 5, left: 5 },
});
