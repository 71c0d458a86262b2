import { useAtom } from 'app/core/atom';
import { ScreenFocusContext } from 'app/core/navigation/ScreenFocusProvider';
import { useContext, useRef } from 'react';
import { Dimensions, useWindowDimensions, type ViewStyle } from 'react-native';

/** The window width that campaign pages are designed for. */
const DESIGN_WIDTH = 375;

export const getWindowWidth = () => Dimensions.get('window').width;
export const getWindowHeight = () => Dimensions.get('window').height;

/** Returns the factor by which to scale the lengths of a campaign page. */
export const getScale = () => getWindowWidth() / DESIGN_WIDTH;

/**
 * Like `getScale`, but re-renders the component when the window changes, for example when a phone is unfolded. While
 * another screen covers this one, the factor stays the same, because a full-screen video may rotate the window.
 */
export function useScale(): number {
  const { width } = useWindowDimensions();
  const { isCovered, refocusCount } = useContext(ScreenFocusContext);
  const visibleWidth = useRef(width);
  const get = () => {
    if (!isCovered.current) visibleWidth.current = width;
    return visibleWidth.current;
  };
  return useAtom({ subscribe: refocusCount.subscribe, get }) / DESIGN_WIDTH;
}

/**
 * Returns the style for the current window width. The keys are widths: a style applies to windows that are narrower. If
 * several match, the last one in alphabetical order is used.
 */
export function minSelect(styles: Record<number, ViewStyle>): ViewStyle {
  const width = getWindowWidth();
  const match = Object.keys(styles)
    .sort()
    .filter((breakpoint) => width < Number(breakpoint))
    .at(-1);
  return match ? styles[Number(match)] : {};
}
