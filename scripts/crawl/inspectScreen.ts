import type { AppPage } from '../browser/AppPage';

/** The part of the screen between the header and the bar at the bottom, which are always visible. */
const MIDDLE_RANGE = [64, 700] as const;

/** Runs in the page, so it can't use anything from outside the function. */
function inspectPage([top, bottom]: readonly [number, number]) {
  const isSeen = (element: Element) => {
    const box = element.getBoundingClientRect();
    const middle = box.top + box.height / 2;
    return (
      box.width > 0 &&
      middle > top &&
      middle < bottom &&
      element.checkVisibility({ opacityProperty: true, visibilityProperty: true }) &&
      // Ignore toasts, because they disappear and the screen stays as it is.
      !element.closest('[aria-live]')
    );
  };
  const shows = (selector: string, isCounted = (_: Element) => true) =>
    Array.from(document.querySelectorAll(selector)).some((element) => isCounted(element) && isSeen(element));
  // Ignore icons, which are characters of the icon font.
  const hasWords = ({ childNodes }: Element) =>
    Array.from(childNodes).some(
      ({ nodeType, nodeValue }) => nodeType === Node.TEXT_NODE && /[^\s\uE000-\uF8FF]/.test(nodeValue ?? ''),
    );
  const texts = Array.from(document.querySelectorAll('body *')).filter((element) => hasWords(element));
  const retry = texts.find(
    (element) => /重新加载|点击重试/.test(element.textContent ?? '') && isSeen(element),
  );
  // A search screen is empty at first, except for its text field.
  const hasField = Array.from(document.querySelectorAll('input')).some((field) => field.checkVisibility());
  return {
    spins: shows('[role=progressbar]'),
    isBlank: !hasField && !shows('img, video, iframe, textarea') && !texts.some(isSeen),
    retry: retry?.textContent ?? undefined,
  };
}

/**
 * Checks the middle of the screen. `spins`: there is a loading indicator. `isBlank`: there is neither text nor an
 * image. `retry`: the text of the retry button, if there is one.
 */
export const inspectScreen = ({ frame }: AppPage) => frame.evaluate(inspectPage, MIDDLE_RANGE);
