import { useAtom } from 'app/core/atom';
import { ScreenFocusContext } from 'app/core/navigation/ScreenFocusProvider';
import { useContext, useRef } from 'react';
import { Dimensions, useWindowDimensions, type ViewStyle } from 'react-native';

/** Designed pages are drawn for a window this wide. */
const DESIGN_WIDTH = 375;

export const getWindowWidth = () => Dimensions.get('window').width;
export const getWindowHeight = () => Dimensions.get('window').height;

/** What a length of a designed page is multiplied by. */
export const getScale = () => getWindowWidth() / DESIGN_WIDTH;

/**
 * The same for what is to follow a phone that is turned or unfolded. A film that turns the phone changes nothing under
 * it.
 */
export function useScale(): number {
  const { width } = useWindowDimensions();
  const { isCovered, returns } = useContext(ScreenFocusContext);
  const visibleWidth = useRef(width);
  const get = () => {
    if (!isCovered.current) visibleWidth.current = width;
    return visibleWidth.current;
  };
  return useAtom({ subscribe: returns.subscribe, get }) / DESIGN_WIDTH;
}

/** The style for windows narrower than its key; the last that matches, by the keys in the order of their texts. */
export function minSelect(styles: Record<number, ViewStyle>): ViewStyle {
  const width = getWindowWidth();
  const match = Object.keys(styles)
    .sort()
    .filter((breakpoint) => width < Number(breakpoint))
    .at(-1);
  return match ? styles[Number(match)] : {};
}
