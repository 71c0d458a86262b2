import { Keyboard } from 'react-native';

export const keyboardDismiss = () => Keyboard.dismiss();
