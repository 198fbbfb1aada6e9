import {type BarcodeSettings, CameraView} from 'expo-camera';
import {StyleSheet} from 'react-native';

import type {QrScannerProps} from './types';

const SETTINGS: BarcodeSettings = {barcodeTypes: ['qr']};

/** Fills its parent with the camera's preview. Unmounting is the one way to release the camera on both systems. */
export const QrScanner = ({isPaused, onScan, onError}: QrScannerProps) =>
  isPaused ? null : (
    <CameraView
      barcodeScannerSettings={SETTINGS}
      mute
      onBarcodeScanned={({data}) => onScan(data)}
      onMountError={onError}
      style={StyleSheet.absoluteFill}
    />
  );
