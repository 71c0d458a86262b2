import { CameraView } from 'expo-camera';
import { StyleSheet } from 'react-native';

export interface CodeCameraProps {
  isTorchOn: boolean;
  /** Called with the text of each code that the camera sees, again and again. */
  onCode: (text: string) => void;
}

/** What the phone's camera sees, in the whole of the view around. */
export const CodeCamera = ({ isTorchOn, onCode }: CodeCameraProps) => (
  <CameraView
    style={StyleSheet.absoluteFill}
    enableTorch={isTorchOn}
    barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
    onBarcodeScanned={({ data }) => onCode(data)}
  />
);
