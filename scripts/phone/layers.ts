import { getComponentPath, memoizeByView, type View } from './View';

/** What these properties may say of a view that only groups others. */
const groupingProps: Partial<Record<string, readonly unknown[]>> = {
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
const TOUCH_HANDLER = /^on(.*Responder|Pointer|Touch|Click)/;

/**
 * Whether Android keeps a view and its children together. A plain one that only groups others it leaves out: their
 * `zIndex` then counts among the views around it.
 */
const isNativeView = memoizeByView(
  ({ identity, props }): boolean =>
    identity.name !== 'RCTView' ||
    Object.entries(props).some(([name, value]) =>
      TOUCH_HANDLER.test(name)
        ? value
        : value !== null && value !== undefined && groupingProps[name]?.includes(value) === false,
    ),
);

const LARGE_VIEW = /ScrollView$|^RNCWebView$/;
const containsLargeView = ({ children }: View): boolean =>
  children.some((child) => LARGE_VIEW.test(child.identity.name) || containsLargeView(child));

/**
 * Whether Android takes out one by one what a view holds, and puts it in again: the view has begun or ceased to be kept.
 * With lists and pages in it that takes a phone its time.
 */
export const isRebuilt = (before: View, after: View): boolean =>
  before !== after && isNativeView(before) !== isNativeView(after) && containsLargeView(after);

const getZIndex = ({ props }: View) => (typeof props.zIndex === 'number' ? props.zIndex : 0);
const sortByZIndex = (views: readonly View[]) =>
  [...views].sort((one, other) => getZIndex(one) - getZIndex(other));

const flatten: (view: View) => View[] = memoizeByView((view) =>
  isNativeView(view) ? [view] : [view, ...view.children.flatMap(flatten)],
);

/** As a browser lays them, from back to front: a view's children never part. */
const flattenInOrder: (view: View) => View[] = memoizeByView((view) =>
  isNativeView(view) ? [view] : [view, ...sortByZIndex(view.children).flatMap(flattenInOrder)],
);

const findMisplacedChildren = memoizeByView(({ children }) => findMisplacedViews(children));

/** Names what Android lays over each other in another order than a browser, where the screen was looked at. */
export function findMisplacedViews(views: readonly View[]): string[] {
  const shown = sortByZIndex(views.flatMap(flatten));
  const expected = sortByZIndex(views).flatMap(flattenInOrder);
  const faults = shown.filter(isNativeView).flatMap(findMisplacedChildren);
  const place = shown.findIndex((view, index) => view !== expected[index]);
  if (place < 0) return faults;
  const [over, under] = [expected, shown].map((order) => getComponentPath(order[place].identity.handle));
  return [
    ...faults,
    `On Android ${over} lies over ${under}: collapsable={false} on the view around keeps it down`,
  ];
}
