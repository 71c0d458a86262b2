import type { AppPage } from '../browser/AppPage';

/** Where the header ends and, on tabs, where their bar begins. */
const BETWEEN = [64, 790] as const;

/** Runs in the page: whether something spins, and whether there is a word or a picture between header and tabs. */
function whatIsSeen([top, bottom]: readonly [number, number]) {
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
  const hasSeen = (selector: string, holds = (_: Element) => true) =>
    Array.from(document.querySelectorAll(selector)).some((element) => holds(element) && isSeen(element));
  // The letters of the icon font aren't words.
  const hasWords = ({ childNodes }: Element) =>
    Array.from(childNodes).some(
      (node) => node.nodeType === 3 && /[^\s\uE000-\uF8FF]/.test(node.nodeValue ?? ''),
    );
  return {
    spins: hasSeen('[role=progressbar]'),
    isBlank: !hasSeen('img, video, iframe, input, textarea') && !hasSeen('body *', hasWords),
  };
}

/** What nobody should ever see, in a word; nothing when the screen is fine. */
export async function whatIsWrong({ frame }: AppPage): Promise<string | undefined> {
  const { spins, isBlank } = await frame.evaluate(whatIsSeen, BETWEEN);
  if (spins) return 'spins without an end';
  return isBlank ? 'is blank' : undefined;
}
