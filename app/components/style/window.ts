import { Dimensions, type ViewStyle } from 'react-native';

/** Designed pages are drawn for a window this wide. */
const DESIGN_WIDTH = 375;

export const getWindowWidth = () => Dimensions.get('window').width;
export const getWindowHeight = () => Dimensions.get('window').height;

/** What a length of a designed page is multiplied by. */
export const getScale = () => getWindowWidth() / DESIGN_WIDTH;

/** The style for windows narrower than its key; the last that matches, by the keys in the order of their texts. */
export function minSelect(styles: Record<number, ViewStyle>): ViewStyle {
  const width = getWindowWidth();
  const match = Object.keys(styles)
    .sort()
    .filter((breakpoint) => width < Number(breakpoint))
    .at(-1);
  return match ? styles[Number(match)] : {};
}
