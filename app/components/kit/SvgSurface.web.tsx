import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface SvgSurfaceProps {
  width: number | string;
  height: number | string;
  viewBox: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Browsers render SVG themselves, so icons don't need react-native-svg. */
export const SvgSurface = ({ width, height, viewBox, style, children }: SvgSurfaceProps) => (
  <View style={[{ width: Number(width), height: Number(height) }, style]}>
    {/* biome-ignore lint/a11y/noSvgWithoutTitle: the button or text around the icon says what it means */}
    <svg width="100%" height="100%" viewBox={viewBox} display="block">
      {children}
    </svg>
  </View>
);

export const Path = (props: { d: string; fill: string }) => <path {...props} />;
