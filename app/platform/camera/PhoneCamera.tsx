import { CameraView, type BarcodeSettings } from 'expo-camera';
import { StyleSheet } from 'react-native';
import type { CameraViewProps } from './types';

const codes: BarcodeSettings = {
  barcodeTypes: [
    'qr',
    'code128',
    'code39',
    'code93',
    'codabar',
    'ean13',
    'ean8',
    'upc_a',
    'upc_e',
    'itf14',
    'pdf417',
    'aztec',
    'datamatrix',
  ],
};

export default function PhoneCamera({ torch, onCode, onMissing }: CameraViewProps) {
  return (
    <CameraView
      style={StyleSheet.absoluteFill}
      facing="back"
      enableTorch={torch}
      barcodeScannerSettings={codes}
      onBarcodeScanned={({ data }) => onCode(data)}
      onMountError={onMissing}
    />
  );
}
