import type { Identity, View } from './View';

export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}
interface PlacedView {
  view: View;
  parent?: Identity;
  /** The space that the parent offers. */
  availableSpace: Frame;
  frame: Frame;
}
/** A view that is new or has been laid out again. */
export interface LayoutChange extends PlacedView {
  previous?: PlacedView;
}

const TEXT_HEIGHT = 20;
const WHOLE_SCREEN = /^(RNSScreen|RNSModalScreen|RCTModalHostView|ModalHostView|RNCSafeAreaProvider)$/;
export const TEXT_VIEW = /^RCT(Selectable)?(Text|VirtualText|RawText)$/;
const SIDES = ['x', 'y', 'width', 'height'] as const;
export const EMPTY_FRAME: Frame = { x: 0, y: 0, width: 0, height: 0 };

const numberOr = (value: unknown, otherwise: number) => (typeof value === 'number' ? value : otherwise);

export const isSameFrame = (one: Frame, other: Frame) => SIDES.every((side) => one[side] === other[side]);

/** Calculates a rough layout of the views. It is just exact enough for lists to know which rows to render. */
export class Layout {
  private readonly placedViews = new Map<Identity, PlacedView>();
  private roots: readonly View[] = [];
  private changes: LayoutChange[] = [];

  constructor(private readonly size: { width: number; height: number }) {}

  frameOf = ({ identity }: View): Frame | undefined => this.placedViews.get(identity)?.frame;

  find = (isWanted: (identity: Identity) => boolean): View | undefined =>
    [...this.placedViews.values()].find(({ view }) => isWanted(view.identity))?.view;

  /** Returns the views that contain a view, innermost first. */
  *ancestors({ identity }: View): Generator<View> {
    for (let placedView = this.placedViews.get(identity); placedView?.parent; ) {
      placedView = this.placedViews.get(placedView.parent);
      if (placedView) yield placedView.view;
    }
  }

  /** Lays out the views that have changed, and returns them, parents first. */
  update(roots: readonly View[]): LayoutChange[] {
    this.changes = [];
    for (const view of roots) this.place(view, undefined, { ...EMPTY_FRAME, width: this.size.width });
    this.removeMissing(this.roots, roots);
    this.roots = roots;
    return this.changes;
  }

  private removeMissing(previous: readonly View[], views: readonly View[]) {
    const left = new Set(views.map(({ identity }) => identity));
    for (const { identity, children } of previous) {
      if (left.has(identity)) continue;
      this.placedViews.delete(identity);
      this.removeMissing(children, []);
    }
  }

  private place(view: View, parent: Identity | undefined, availableSpace: Frame): Frame {
    const { props, children, identity } = view;
    const previous = this.placedViews.get(identity);
    // React creates a new object whenever a view changes, so the same object in the same space keeps its layout.
    if (previous?.view === view && isSameFrame(previous.availableSpace, availableSpace))
      return previous.frame;
    const isWhole = WHOLE_SCREEN.test(identity.name);
    const frame = {
      x: isWhole ? 0 : numberOr(props.left, availableSpace.x),
      y: isWhole ? 0 : numberOr(props.top, availableSpace.y),
      width: isWhole
        ? this.size.width
        : numberOr(props.width, availableSpace.width - 2 * numberOr(props.marginHorizontal, 0)),
      height: 0,
    };
    const placedView = { view, parent, availableSpace, frame };
    this.placedViews.set(identity, placedView);
    this.changes.push({ ...placedView, previous });
    let [end, height] = [0, TEXT_VIEW.test(identity.name) ? TEXT_HEIGHT : 0];
    for (const child of children) {
      const isRow = props.flexDirection === 'row';
      const inner = this.place(child, identity, {
        ...EMPTY_FRAME,
        width: frame.width,
        [isRow ? 'x' : 'y']: end,
      });
      if (child.props.position === 'absolute') continue;
      end += isRow ? inner.width : inner.height;
      height = Math.max(height, isRow ? inner.height : end);
    }
    if (previous && previous.view !== view) this.removeMissing(previous.view.children, children);
    if (isWhole || identity.name.endsWith('ScrollView')) height = Math.min(height, this.size.height);
    frame.height = isWhole
      ? this.size.height
      : numberOr(props.height, Math.max(height, numberOr(props.minHeight, 0)));
    return frame;
  }
}
