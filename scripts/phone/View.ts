export type Props = Record<string, unknown>;
/** Identifies a view across re-renders. `handle` is React's record of its component. */
export interface Identity {
  tag: number;
  name: string;
  handle: Fiber;
}
export interface View {
  identity: Identity;
  props: Props;
  children: View[];
}
/** React's internal record of a component. */
export interface Fiber {
  return: Fiber | null;
  type: { name?: string; displayName?: string } | string | null;
  memoizedProps: Props | null;
}

/**
 * Caches a result on the view itself. React creates a new object whenever a view changes, so the result stays valid. A
 * `WeakMap` would be slower.
 */
export function memoizeByView<Value>(compute: (view: View) => Value) {
  const index = Symbol('cached result');
  return (view: View & { [index]?: { value: Value } }): Value => {
    view[index] ??= { value: compute(view) };
    return view[index].value;
  };
}

export const getText = (view: View): string =>
  view.identity.name === 'RCTRawText' ? String(view.props.text) : view.children.map(getText).join('');

const LABEL_LENGTH = 40;
const ICONS = /[\ue000-\uf8ff]/g;
const CLOCK_TIME = /\d+(:\d+)+/g;

/** Returns the name of a button, without icons and countdowns. */
export function getLabel(view: View): string {
  const label = String(view.props.accessibilityLabel ?? getText(view))
    .replace(ICONS, '')
    .replace(CLOCK_TIME, '');
  return (label || getComponentPath(view.identity.handle)).slice(0, LABEL_LENGTH);
}

export const isHidden = ({ props }: View) =>
  props.display === 'none' || props.importantForAccessibility === 'no-hide-descendants';

export const isEnabled = ({ props }: View) =>
  !(props.accessibilityState as { disabled?: boolean } | undefined)?.disabled;

/** The names of the components that contain a view, innermost first. */
export function getComponentPath(handle: Fiber): string {
  const names: string[] = [];
  for (let fiber: Fiber | null = handle; fiber && names.length < 10; fiber = fiber.return) {
    const { type } = fiber;
    const name = type && typeof type !== 'string' && (type.displayName ?? type.name);
    if (name) names.push(name);
  }
  return names.join(' < ');
}

const CONTEXT_LENGTH = 40;

/** Returns the parts of both texts around their first difference. */
export function findDifference(text: string, other: string): string[] {
  let index = 0;
  while (text[index] === other[index]) index += 1;
  return [text, other].map((whole) =>
    whole.slice(Math.max(index - CONTEXT_LENGTH, 0), index + CONTEXT_LENGTH),
  );
}
