import { getComponentPath, memoizeByView, type View } from './View';

/**
 * Props and values with which Android omits a view (view flattening). With any other value, it creates a native view.
 */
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
 * Whether Android creates a native view. It omits views that only group others (view flattening). The `zIndex` of their
 * children then applies among the views further out.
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
 * Whether Android removes and re-attaches all children of a view, because the view is no longer flattened or newly
 * flattened. This is slow if it contains lists or web pages.
 */
export const isRebuilt = (before: View, after: View): boolean =>
  before !== after && isNativeView(before) !== isNativeView(after) && containsLargeView(after);

const getZIndex = ({ props }: View) => (typeof props.zIndex === 'number' ? props.zIndex : 0);
const sortByZIndex = (views: readonly View[]) =>
  [...views].sort((one, other) => getZIndex(one) - getZIndex(other));

const flatten: (view: View) => View[] = memoizeByView((view) =>
  isNativeView(view) ? [view] : [view, ...view.children.flatMap(flatten)],
);

/** The order in which browsers draw the views, from back to front. The children of a view always stay together. */
const flattenInOrder: (view: View) => View[] = memoizeByView((view) =>
  isNativeView(view) ? [view] : [view, ...sortByZIndex(view.children).flatMap(flattenInOrder)],
);

const findMisplacedChildren = memoizeByView(({ children }) => findMisplacedViews(children));

/** Finds views that Android draws in another order than browsers, which is where the screens are usually tested. */
export function findMisplacedViews(views: readonly View[]): string[] {
  const shown = sortByZIndex(views.flatMap(flatten));
  const expected = sortByZIndex(views).flatMap(flattenInOrder);
  const problems = shown.filter(isNativeView).flatMap(findMisplacedChildren);
  const firstWrong = shown.findIndex((view, index) => view !== expected[index]);
  if (firstWrong < 0) return problems;
  const [over, under] = [expected, shown].map((order) => getComponentPath(order[firstWrong].identity.handle));
  return [
    ...problems,
    `Wrong zIndex order on Android: ${over} covers ${under}. Set collapsable={false} on the parent`,
  ];
}
