import { componentsAround, type View } from './View';

const HEARS_TOUCHES = /^on(.*Responder|Pointer|Touch|Click)/;

/**
 * Whether Android keeps a view and its children together. A plain one that only groups others it leaves out: their
 * `zIndex` then counts among the views around it.
 */
export function isKept({ identity, props }: View): boolean {
  if (identity.name !== 'RCTView') return true;
  const { opacity, transform, overflow, importantForAccessibility: importance, zIndex } = props;
  return (
    props.collapsable === false ||
    /^(none|box-only)$/.test(String(props.pointerEvents)) ||
    (typeof opacity === 'number' && opacity !== 1) ||
    (Array.isArray(transform) && transform.length > 0) ||
    (typeof zIndex === 'number' && props.position !== 'static') ||
    props.display === 'none' ||
    (!!overflow && overflow !== 'visible') ||
    (!!importance && importance !== 'auto') ||
    !!(props.nativeID || props.accessible || props.accessibilityViewIsModal || props.removeClippedSubviews) ||
    !!(props.elevation || props.shadowColor || props.filter || props.mixBlendMode || props.isolation) ||
    Object.entries(props).some(([name, value]) => value && HEARS_TOUCHES.test(name))
  );
}

const heightOf = ({ props }: View) => (typeof props.zIndex === 'number' ? props.zIndex : 0);
const fromBackToFront = (views: readonly View[]) =>
  [...views].sort((one, other) => heightOf(one) - heightOf(other));

const spread = (views: readonly View[]): View[] =>
  views.flatMap((view) => (isKept(view) ? [view] : [view, ...spread(view.children)]));

/** As a browser lays them, from back to front: a view's children never part. */
const spreadInPlace = (views: readonly View[]): View[] =>
  fromBackToFront(views).flatMap((view) => (isKept(view) ? [view] : [view, ...spreadInPlace(view.children)]));

/** Names what Android lays over each other in another order than a browser, where the screen was looked at. */
export function misplaced(views: readonly View[]): string[] {
  const shown = fromBackToFront(spread(views));
  const meant = spreadInPlace(views);
  const place = shown.findIndex((view, index) => view !== meant[index]);
  const [under, over] = [shown[place], meant[place]].map(
    (view) => view && componentsAround(view.identity.handle),
  );
  return [
    ...(under
      ? [
          `On Android ${over} lies over ${under}: its zIndex counts outside of the view around it, which collapsable={false} keeps`,
        ]
      : []),
    ...shown.filter(isKept).flatMap(({ children }) => misplaced(children)),
  ];
}
