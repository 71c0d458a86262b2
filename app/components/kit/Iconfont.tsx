import type { StyleProp, TextStyle } from 'react-native';

export interface IconfontProps {
  type: string;
  size?: number;
  color?: string;
  style?: StyleProp<TextStyle>;
}

export const Iconfont = (_: IconfontProps) => null;
