import type { Identity, View } from './View';

export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}
interface Place {
  view: View;
  parent?: Identity;
  /** What it was given to lie in. */
  room: Frame;
  frame: Frame;
}
/** A place that is new, or laid out again. */
export interface Change extends Place {
  former?: Place;
}

const TEXT_HEIGHT = 20;
const WHOLE_SCREEN = /^(RNSScreen|RNSModalScreen|RCTModalHostView|ModalHostView|RNCSafeAreaProvider)$/;
export const TEXT = /^RCT(Selectable)?(Text|VirtualText|RawText)$/;
const SIDES = ['x', 'y', 'width', 'height'] as const;
export const NOWHERE: Frame = { x: 0, y: 0, width: 0, height: 0 };

const numberOr = (value: unknown, otherwise: number) => (typeof value === 'number' ? value : otherwise);

export const isSameFrame = (one: Frame, other: Frame) => SIDES.every((side) => one[side] === other[side]);

/** Where the views lie, roughly: enough for lists to know which rows to draw, and no more. */
export class Layout {
  private readonly places = new Map<Identity, Place>();
  private roots: readonly View[] = [];
  private changes: Change[] = [];

  constructor(private readonly size: { width: number; height: number }) {}

  frameOf = ({ identity }: View): Frame | undefined => this.places.get(identity)?.frame;

  find = (isWanted: (identity: Identity) => boolean): View | undefined =>
    [...this.places.values()].find(({ view }) => isWanted(view.identity))?.view;

  /** What a view stands in, from the inside. */
  *around({ identity }: View): Generator<View> {
    for (let place = this.places.get(identity); place?.parent; ) {
      place = this.places.get(place.parent);
      if (place) yield place.view;
    }
  }

  /** Lays out what has changed since the last time, and answers it: first what stands further out. */
  update(roots: readonly View[]): Change[] {
    this.changes = [];
    for (const view of roots) this.place(view, undefined, { ...NOWHERE, width: this.size.width });
    this.forgetGone(this.roots, roots);
    this.roots = roots;
    return this.changes;
  }

  private forgetGone(former: readonly View[], views: readonly View[]) {
    const left = new Set(views.map(({ identity }) => identity));
    for (const { identity, children } of former) {
      if (left.has(identity)) continue;
      this.places.delete(identity);
      this.forgetGone(children, []);
    }
  }

  private place(view: View, parent: Identity | undefined, room: Frame): Frame {
    const { props, children, identity } = view;
    const former = this.places.get(identity);
    // React never changes a view: what stands in this one lies as it did.
    if (former?.view === view && isSameFrame(former.room, room)) return former.frame;
    const isWhole = WHOLE_SCREEN.test(identity.name);
    const frame = {
      x: isWhole ? 0 : numberOr(props.left, room.x),
      y: isWhole ? 0 : numberOr(props.top, room.y),
      width: isWhole
        ? this.size.width
        : numberOr(props.width, room.width - 2 * numberOr(props.marginHorizontal, 0)),
      height: 0,
    };
    const place = { view, parent, room, frame };
    this.places.set(identity, place);
    this.changes.push({ ...place, former });
    let [end, height] = [0, TEXT.test(identity.name) ? TEXT_HEIGHT : 0];
    for (const child of children) {
      const isRow = props.flexDirection === 'row';
      const inner = this.place(child, identity, {
        ...NOWHERE,
        width: frame.width,
        [isRow ? 'x' : 'y']: end,
      });
      if (child.props.position === 'absolute') continue;
      end += isRow ? inner.width : inner.height;
      height = Math.max(height, isRow ? inner.height : end);
    }
    if (former && former.view !== view) this.forgetGone(former.view.children, children);
    if (isWhole || identity.name.endsWith('ScrollView')) height = Math.min(height, this.size.height);
    frame.height = isWhole
      ? this.size.height
      : numberOr(props.height, Math.max(height, numberOr(props.minHeight, 0)));
    return frame;
  }
}
