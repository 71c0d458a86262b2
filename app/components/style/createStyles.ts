import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';

type NamedStyles = Record<string, ViewStyle | TextStyle | ImageStyle>;

/** Every style sheet passes through here. A design unit is one layout unit of the device. */
export const createStyles = <const Styles extends NamedStyles>(styles: Styles): Styles => styles;
