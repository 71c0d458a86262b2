import { CameraView } from 'expo-camera';
import { StyleSheet } from 'react-native';

export interface CodeCameraProps {
  isTorchOn: boolean;
  /** Called with the content of each QR code, repeatedly while the code stays in view. */
  onCode: (text: string) => void;
}

/** Camera view that scans QR codes. Fills its parent. */
export const CodeCamera = ({ isTorchOn, onCode }: CodeCameraProps) => (
  <CameraView
    style={StyleSheet.absoluteFill}
    enableTorch={isTorchOn}
    barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
    onBarcodeScanned={({ data }) => onCode(data)}
  />
);
