import { componentsAround, remembered, type View } from './View';

/** What these properties may say of a view that only groups others. */
const plain: Partial<Record<string, readonly unknown[]>> = {
  accessible: [false],
  accessibilityViewIsModal: [false],
  collapsable: [true],
  display: ['flex', 'contents'],
  elevation: [0],
  filter: [],
  importantForAccessibility: ['auto'],
  isolation: ['auto'],
  mixBlendMode: ['normal'],
  nativeID: [''],
  opacity: [1],
  overflow: ['visible'],
  pointerEvents: ['auto', 'box-none'],
  removeClippedSubviews: [false],
  shadowColor: [],
  transform: [],
  zIndex: [],
};
const HEARS_TOUCHES = /^on(.*Responder|Pointer|Touch|Click)/;

/**
 * Whether Android keeps a view and its children together. A plain one that only groups others it leaves out: their
 * `zIndex` then counts among the views around it.
 */
const isKept = remembered(
  ({ identity, props }): boolean =>
    identity.name !== 'RCTView' ||
    Object.entries(props).some(([name, value]) =>
      HEARS_TOUCHES.test(name)
        ? value
        : value !== null && value !== undefined && plain[name]?.includes(value) === false,
    ),
);

const LARGE = /ScrollView$|^RNCWebView$/;
const holdsLarge = ({ children }: View): boolean =>
  children.some((child) => LARGE.test(child.identity.name) || holdsLarge(child));

/**
 * Whether Android takes out one by one what a view holds, and puts it in again: the view has begun or ceased to be kept.
 * With lists and pages in it that takes a phone its time.
 */
export const isTakenApart = (before: View, after: View): boolean =>
  before !== after && isKept(before) !== isKept(after) && holdsLarge(after);

const heightOf = ({ props }: View) => (typeof props.zIndex === 'number' ? props.zIndex : 0);
const fromBackToFront = (views: readonly View[]) =>
  [...views].sort((one, other) => heightOf(one) - heightOf(other));

const spread: (view: View) => View[] = remembered((view) =>
  isKept(view) ? [view] : [view, ...view.children.flatMap(spread)],
);

/** As a browser lays them, from back to front: a view's children never part. */
const spreadInPlace: (view: View) => View[] = remembered((view) =>
  isKept(view) ? [view] : [view, ...fromBackToFront(view.children).flatMap(spreadInPlace)],
);

const misplacedIn = remembered(({ children }) => misplaced(children));

/** Names what Android lays over each other in another order than a browser, where the screen was looked at. */
export function misplaced(views: readonly View[]): string[] {
  const shown = fromBackToFront(views.flatMap(spread));
  const meant = fromBackToFront(views).flatMap(spreadInPlace);
  const faults = shown.filter(isKept).flatMap(misplacedIn);
  const place = shown.findIndex((view, index) => view !== meant[index]);
  if (place < 0) return faults;
  const [over, under] = [meant, shown].map((order) => componentsAround(order[place].identity.handle));
  return [
    ...faults,
    `On Android ${over} lies over ${under}: collapsable={false} on the view around keeps it down`,
  ];
}
