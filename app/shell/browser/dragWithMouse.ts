import { swallowClick } from 'app/core/swallowClick';

const RECOGNIZED_AT = 5;
/** How far the user has to drag to get to the next page, as a share of the page width. */
const TURN_SHARE = 0.2;
/** How long browsers take to scroll to the next page. Scroll snapping stays off during this time. */
const TURN_MS = 500;

/** The closest element that scrolls horizontally. */
function scrollerAt(target: EventTarget | null): HTMLElement | undefined {
  for (let element = target as HTMLElement | null; element; element = element.parentElement) {
    const isWider = element.scrollWidth > element.clientWidth;
    if (isWider && /auto|scroll/.test(getComputedStyle(element).overflowX)) return element;
  }
  return undefined;
}

/** Scrolls to the next page in the direction of the drag, or back to the current one. */
function turnPage(scroller: HTMLElement, firstLeft: number) {
  const moved = (scroller.scrollLeft - firstLeft) / scroller.clientWidth;
  const turned =
    Math.abs(moved) < TURN_SHARE ? 0 : Math.sign(moved) * Math.max(1, Math.round(Math.abs(moved)));
  const page = Math.round(firstLeft / scroller.clientWidth) + turned;
  // Not `scrollTo`, which React Native replaces on its scroll views.
  scroller.scroll({ left: page * scroller.clientWidth, behavior: 'smooth' });
}

/** Lets users drag rows of cards and image carousels with the mouse. Browsers scroll them only by touch or wheel. */
export function dragWithMouse() {
  let start: { x: number; y: number; left: number; scroller: HTMLElement } | undefined;
  let isDragging = false;

  window.addEventListener('mousedown', ({ button, clientX: x, clientY: y, target }) => {
    const scroller = button === 0 ? scrollerAt(target) : undefined;
    start = scroller && { x, y, left: scroller.scrollLeft, scroller };
  });
  window.addEventListener('mousemove', ({ clientX, clientY }) => {
    if (!start) return;
    const { x, y, left, scroller } = start;
    const travel = clientX - x;
    if (!isDragging) {
      if (Math.abs(clientY - y) > Math.max(RECOGNIZED_AT, Math.abs(travel))) start = undefined;
      if (!start || Math.abs(travel) < RECOGNIZED_AT) return;
      isDragging = true;
      scroller.style.scrollSnapType = 'none';
    }
    scroller.scrollLeft = left - travel;
  });
  window.addEventListener('mouseup', () => {
    if (start && isDragging) {
      const { scroller, left } = start;
      swallowClick();
      const snapWith = (type: string) => {
        scroller.style.scrollSnapType = type;
      };
      snapWith('');
      const hasPages = getComputedStyle(scroller).scrollSnapType !== 'none';
      if (hasPages) {
        snapWith('none');
        turnPage(scroller, left);
        setTimeout(snapWith, TURN_MS, '');
      }
    }
    start = undefined;
    isDragging = false;
  });
  // Keep the browser from dragging the image or selecting text.
  const prevent = (event: Event) => {
    if (start && !(event.target instanceof HTMLInputElement)) event.preventDefault();
  };
  window.addEventListener('dragstart', prevent);
  window.addEventListener('selectstart', prevent);
}
