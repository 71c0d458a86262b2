import type { Phone } from '../phone/Phone';
import { getLabel, isHidden, type View } from '../phone/View';

export interface Reachable {
  view: View;
  label: string;
  isField: boolean;
}

interface ReachResult {
  targets: Reachable[];
  /** Whether the view covers everything behind it, so that nothing there can be touched. */
  blocks: boolean;
}

const UNREACHABLE: ReachResult = { targets: [], blocks: false };
const SIDES = ['top', 'right', 'bottom', 'left'];

const fillsParent = ({ props, identity }: View) =>
  /Modal|RNSScreen$/.test(identity.name) ||
  (props.position === 'absolute' && SIDES.every((side) => props[side] === 0));

function toReachable(view: View): Reachable[] {
  const { props, identity } = view;
  if (/TextInput/.test(identity.name))
    return [{ view, isField: true, label: String(props.accessibilityLabel ?? props.placeholder ?? '') }];
  const isButton = props.onResponderRelease && !/Scroll/.test(identity.name);
  return isButton ? [{ view, isField: false, label: getLabel(view) }] : [];
}

/**
 * Finds the buttons and fields that a user can touch. The simulated phone has no exact layout, so this only considers
 * views that cover their whole parent.
 */
function findReachableIn(view: View): ReachResult {
  const { props, identity } = view;
  const own = toReachable(view);
  // Payment passwords are typed into an invisible field.
  if ((isHidden(view) && !own[0]?.isField) || props.pointerEvents === 'none') return UNREACHABLE;
  if (props.pointerEvents === 'box-only') return { targets: own, blocks: fillsParent(view) };
  let inside: Reachable[] = [];
  let isCovered = false;
  for (const child of identity.name === 'RNSScreenStack' ? view.children.slice(-1) : view.children) {
    const { targets, blocks } = findReachableIn(child);
    inside = blocks ? targets : [...inside, ...targets];
    isCovered ||= blocks;
  }
  const isThere = props.pointerEvents !== 'box-none' || isCovered;
  return { targets: [...own, ...inside], blocks: fillsParent(view) && isThere };
}

export const findReachable = (phone: Phone): Reachable[] =>
  phone.screen.views.flatMap((view) => findReachableIn(view).targets);
