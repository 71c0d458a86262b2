import type { AppPage } from '../browser/AppPage';

/** Below the header and above the bars at the bottom: they stand there whatever happens. */
const MIDDLE_RANGE = [64, 700] as const;

/** Runs in the page. */
function inspectPage([top, bottom]: readonly [number, number]) {
  const isSeen = (element: Element) => {
    const box = element.getBoundingClientRect();
    const middle = box.top + box.height / 2;
    return (
      box.width > 0 &&
      middle > top &&
      middle < bottom &&
      element.checkVisibility({ opacityProperty: true, visibilityProperty: true }) &&
      // A message that goes by itself leaves the screen as it is.
      !element.closest('[aria-live]')
    );
  };
  const sees = (selector: string, counts = (_: Element) => true) =>
    Array.from(document.querySelectorAll(selector)).some((element) => counts(element) && isSeen(element));
  // The letters of the icon font aren't words.
  const hasWords = ({ childNodes }: Element) =>
    Array.from(childNodes).some(
      ({ nodeType, nodeValue }) => nodeType === Node.TEXT_NODE && /[^\s\uE000-\uF8FF]/.test(nodeValue ?? ''),
    );
  const texts = Array.from(document.querySelectorAll('body *')).filter((element) => hasWords(element));
  const retry = texts.find(
    (element) => /重新加载|点击重试/.test(element.textContent ?? '') && isSeen(element),
  );
  // A search that begins with nothing says in its field what it is for.
  const hasField = Array.from(document.querySelectorAll('input')).some((field) => field.checkVisibility());
  return {
    spins: sees('[role=progressbar]'),
    isBlank: !hasField && !sees('img, video, iframe, textarea') && !texts.some(isSeen),
    retry: retry?.textContent ?? undefined,
  };
}

/**
 * Whether something spins in the middle of the screen, whether there is neither a word nor a picture, and what loads
 * again that which failed.
 */
export const inspectScreen = ({ frame }: AppPage) => frame.evaluate(inspectPage, MIDDLE_RANGE);
