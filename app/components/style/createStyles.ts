import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';

type NamedStyles = Record<string, ViewStyle | TextStyle | ImageStyle>;

/** Use this for all style sheets. Lengths are React Native's density-independent pixels, without scaling. */
export const createStyles = <const Styles extends NamedStyles>(styles: Styles): Styles => styles;
