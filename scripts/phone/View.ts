export type Props = Record<string, unknown>;
/** One view through all its changes. `handle` is React's own record of it. */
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
/** What React keeps of a component. */
export interface Fiber {
  return: Fiber | null;
  type: { name?: string; displayName?: string } | string | null;
  memoizedProps: Props | null;
}

/**
 * React never changes a view, it shows another in its place: what was found out of one stays true. It is kept on the view,
 * as maps of things that soon go are dear.
 */
export function memoizeByView<Value>(compute: (view: View) => Value) {
  const index = Symbol('found out');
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

/** A button's name, without what changes by itself. */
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

/** The components around a view, from the inside. */
export function getComponentPath(handle: Fiber): string {
  const names: string[] = [];
  for (let fiber: Fiber | null = handle; fiber && names.length < 10; fiber = fiber.return) {
    const { type } = fiber;
    const name = type && typeof type !== 'string' && (type.displayName ?? type.name);
    if (name) names.push(name);
  }
  return names.join(' < ');
}

const AROUND = 40;

/** Where two texts part. */
export function describeDifference(text: string, other: string): string {
  let index = 0;
  while (text[index] === other[index]) index += 1;
  const [one, two] = [text, other].map((text) => text.slice(Math.max(index - AROUND, 0), index + AROUND));
  return `It reads "${one}", but "${two}"`;
}
