import type { Clock } from './Clock';
import { isTakenApart, misplaced } from './layers';
import {
  componentsAround,
  type Fiber,
  type Identity,
  isEnabled,
  isHidden,
  labelOf,
  type Props,
  textOf,
  type View,
} from './View';
import { hasView, takesProperty } from './viewProperties';

interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}
interface Place {
  view: View;
  parent?: View;
  frame: Frame;
}
type Dispatch = (handle: Fiber, event: string, payload: Props) => void;
type Measured = (x: number, y: number, width: number, height: number, pageX: number, pageY: number) => void;

/** In the app's units. */
export interface ScreenSize {
  width: number;
  height: number;
  /** How many pixels make a unit. */
  scale: number;
}
const FRAME_MS = 16;
const TEXT_HEIGHT = 20;
const WHOLE_SCREEN = /^(RNSScreen|RNSModalScreen|RCTModalHostView|ModalHostView|RNCSafeAreaProvider)$/;
const TEXT = /^RCT(Selectable)?(Text|VirtualText|RawText)$/;
/** What a new view of this kind tells by itself. */
const BIRTHS: Record<string, string[]> = {
  RNSScreen: ['topWillAppear', 'topAppear'],
  ModalHostView: ['topShow'],
  RCTModalHostView: ['topShow'],
  RNCSafeAreaProvider: ['topInsetsChange'],
  RCTImageView: ['topLoad'],
};
export const INSETS = { top: 24, right: 0, bottom: 0, left: 0 };
const SIDES = ['x', 'y', 'width', 'height'] as const;
const NOWHERE: Frame = { x: 0, y: 0, width: 0, height: 0 };

const hasOwnHeight = ({ props }: View) => (props.height ?? props.minHeight) !== undefined;
const numberOr = (value: unknown, otherwise: number) => (typeof value === 'number' ? value : otherwise);

/** It brings into view what gets the focus, such as a web page at its first touch. */
const scrollsToFocus = ({ identity, props }: View) =>
  identity.name === 'RCTScrollView' && props.scrollsChildToFocus !== false;

/** The phone's screen as React draws on it. It keeps and measures the views, roughly, and shows nothing. */
export class Screen {
  /** What React draws into each window, the oldest first. */
  private readonly windows = new Map<number, View[]>();
  private places = new Map<Identity, Place>();
  private isStale = false;
  private priority = 0;
  private dispatch: Dispatch = () => {};
  onDraw: () => void = () => {};
  /** Hears which field gets the focus, or loses it, by the script's will. */
  onFocus: (field: View, isFocused: boolean) => void = () => {};

  constructor(
    private readonly clock: Clock,
    private readonly onFault: (fault: string) => void,
    readonly size: ScreenSize,
  ) {}

  private checked(name: string, props: Props | null, handle: Fiber): Props {
    const fault = (text: string) => this.onFault(`${text}, in ${componentsAround(handle)}`);
    if (!hasView(name)) fault(`No native view is called ${name}`);
    for (const [prop, value] of Object.entries(props ?? {}))
      if (!takesProperty(name, prop, value)) fault(`${name} takes no ${JSON.stringify(value)} as ${prop}`);
    return { ...props };
  }

  /** React never changes a view: it shows another in its place. */
  private changed({ identity, props }: View, children: View[], change: Props | null = null): View {
    return {
      identity,
      children,
      props: { ...props, ...this.checked(identity.name, change, identity.handle) },
    };
  }

  /** What React's renderer calls. */
  readonly renderer = {
    unstable_DefaultEventPriority: 0,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 2,
    unstable_IdleEventPriority: 3,
    unstable_getCurrentEventPriority: () => this.priority,
    registerEventHandler: (dispatch: Dispatch) => {
      this.dispatch = dispatch;
    },
    createNode: (tag: number, name: string, _root: number, props: Props, handle: Fiber): View => ({
      identity: { tag, name, handle },
      props: this.checked(name, props, handle),
      children: [],
    }),
    cloneNodeWithNewChildren: (view: View) => this.changed(view, []),
    cloneNodeWithNewProps: (view: View, props: Props | null) => this.changed(view, [...view.children], props),
    cloneNodeWithNewChildrenAndProps: (view: View, props: Props | null) => this.changed(view, [], props),
    appendChild: (parent: View, child: View) => {
      parent.children.push(child);
      return parent;
    },
    createChildSet: (): View[] => [],
    appendChildToSet: (set: View[], child: View) => void set.push(child),
    completeRoot: (window: number, views: View[]) => {
      if (views.length) this.windows.set(window, [...views]);
      else this.windows.delete(window);
      this.onDraw();
      // Several changes share a frame, unless somebody measures meanwhile.
      if (!this.isStale) this.clock.after(FRAME_MS, () => this.layOut());
      this.isStale = true;
    },
    findShadowNodeByTag_DEPRECATED: (tag: number) =>
      [...this.places.values()].find(({ view }) => view.identity.tag === tag)?.view,
    setIsJSResponder() {},
    dispatchCommand: (view: View, command: string) => {
      if (command === 'focus' || command === 'blur')
        this.clock.after(0, () => this.onFocus(view, command === 'focus'));
    },
    sendAccessibilityEvent() {},
    configureNextLayoutAnimation() {},
    setNativeProps: (view: View, props: Props) =>
      void this.checked(view.identity.name, props, view.identity.handle),
    findNodeAtPoint: (_view: View, _x: number, _y: number, answer: (found: null) => void) => answer(null),
  };

  /** What the elements that a `ref` hands out call. */
  readonly elements = {
    measure: (view: View, answer: Measured) => {
      const { x, y, width, height } = this.frameOf(view);
      const page = this.pageOf(view);
      answer(x, y, width, height, page.x, page.y);
    },
    measureInWindow: (view: View, answer: Measured) => {
      const { x, y, width, height } = this.pageOf(view);
      answer(x, y, width, height, x, y);
    },
    measureLayout: (view: View, relative: View, _failed: () => void, answer: Measured) => {
      const [own, other] = [this.pageOf(view), this.pageOf(relative)];
      answer(own.x - other.x, own.y - other.y, own.width, own.height, own.x, own.y);
    },
    getBoundingClientRect: (view: View) => {
      const { x, y, width, height } = this.pageOf(view);
      return [x, y, width, height];
    },
    getParentNode: (view: View) => this.placeOf(view)?.parent?.identity.handle ?? null,
    getChildNodes: (view: View) => view.children.map(({ identity }) => identity.handle),
    isConnected: (view: View) => this.placeOf(view) !== undefined,
    getScrollPosition: () => [0, 0],
    getInnerSize: (view: View) => [this.frameOf(view).width, this.frameOf(view).height],
    getTextContent: textOf,
    setNativeProps: this.renderer.setNativeProps,
    linkRootNode: () => null,
  };

  private placeOf(view: View): Place | undefined {
    if (this.isStale) this.layOut();
    return this.places.get(view.identity);
  }
  private frameOf = (view: View) => this.placeOf(view)?.frame ?? NOWHERE;

  /** What it stands in, from the inside. */
  private *around(view: View): Generator<View> {
    for (let up = this.placeOf(view)?.parent; up; up = this.placeOf(up)?.parent) yield up;
  }

  /** The frame in the window. */
  private pageOf(view: View): Frame {
    const frame = { ...this.frameOf(view) };
    for (const up of this.around(view)) {
      frame.x += this.frameOf(up).x;
      frame.y += this.frameOf(up).y;
    }
    return frame;
  }

  private layOut() {
    if (!this.isStale) return;
    this.isStale = false;
    const former = this.places;
    this.places = new Map();
    for (const view of [...this.windows.values()].flat())
      this.place(view, undefined, { ...NOWHERE, width: this.size.width });
    const events: (() => void)[] = [];
    for (const [{ name, handle }, { view, frame }] of this.places) {
      const known = former.get(view.identity);
      const before = known?.frame;
      const isMoved = !before || SIDES.some((key) => before[key] !== frame[key]);
      const tell = (event: string, payload: Props) => events.push(() => this.emit(view, event, payload));
      if (isMoved && view.props.onLayout) tell('topLayout', { layout: frame });
      if (known && isTakenApart(known.view, view))
        this.onFault(
          `Android takes apart what is in ${componentsAround(handle)}: collapsable={false} prevents it`,
        );
      if (before) continue;
      if (name === 'RCTRawText' && !TEXT.test(this.places.get(view.identity)?.parent?.identity.name ?? ''))
        this.onFault(`"${textOf(view)}" stands outside of a Text, in ${componentsAround(handle)}`);
      if (name === 'RCTText' && !textOf(view) && !hasOwnHeight(view))
        this.onFault(`An empty Text takes up a line, in ${componentsAround(handle)}`);
      if (name === 'RNCWebView' && [...this.around(view)].some(scrollsToFocus))
        this.onFault(`The first touch on the page would scroll, in ${componentsAround(handle)}`);
      for (const event of BIRTHS[name] ?? []) tell(event, { insets: INSETS, frame });
      if (name === 'AndroidTextInput' && view.props.autoFocus)
        this.clock.after(0, () => this.onFocus(view, true));
    }
    for (const views of this.windows.values()) misplaced(views).forEach(this.onFault);
    // They reach the script together: React draws once for all of them.
    this.clock.after(0, () => {
      for (const tell of events) tell();
    });
  }

  /** Lays a view out in the room that it is given. Enough for lists to know which rows to draw; no more. */
  private place(view: View, parent: View | undefined, room: Frame): Frame {
    const { props, children, identity } = view;
    const isWhole = WHOLE_SCREEN.test(identity.name);
    const frame = {
      x: isWhole ? 0 : numberOr(props.left, room.x),
      y: isWhole ? 0 : numberOr(props.top, room.y),
      width: isWhole
        ? this.size.width
        : numberOr(props.width, room.width - 2 * numberOr(props.marginHorizontal, 0)),
      height: 0,
    };
    this.places.set(identity, { view, parent, frame });
    let [end, height] = [0, TEXT.test(identity.name) ? TEXT_HEIGHT : 0];
    for (const child of children) {
      const isRow = props.flexDirection === 'row';
      const inner = this.place(child, view, { ...NOWHERE, width: frame.width, [isRow ? 'x' : 'y']: end });
      if (child.props.position === 'absolute') continue;
      end += isRow ? inner.width : inner.height;
      height = Math.max(height, isRow ? inner.height : end);
    }
    if (isWhole || identity.name.endsWith('ScrollView')) height = Math.min(height, this.size.height);
    frame.height = isWhole
      ? this.size.height
      : numberOr(props.height, Math.max(height, numberOr(props.minHeight, 0)));
    return frame;
  }

  emit(view: View, event: string, payload: Props, priority = 0) {
    this.priority = priority;
    try {
      this.dispatch(view.identity.handle, event, { target: view.identity.tag, ...payload });
    } finally {
      this.priority = 0;
    }
  }

  /** What stands in the newest window. */
  get views(): readonly View[] {
    return [...this.windows.values()].at(-1) ?? [];
  }

  /** The views that can be seen, from back to front. */
  *visible(views = this.views): Generator<View> {
    for (const view of views) {
      if (isHidden(view)) continue;
      yield view;
      // Of a stack's screens the last covers the others.
      yield* this.visible(view.identity.name === 'RNSScreenStack' ? view.children.slice(-1) : view.children);
    }
  }

  /** All texts that can be seen. */
  text = () =>
    [...this.visible()]
      .filter(({ identity }) => identity.name === 'RCTRawText')
      .map(textOf)
      .join('');

  /** What can be tapped, with its text or label. */
  buttons(): { view: View; label: string }[] {
    return [...this.visible()]
      .filter(({ props, identity }) => props.onResponderRelease && !/Scroll|TextInput/.test(identity.name))
      .map((view) => ({ view, label: labelOf(view) }));
  }

  /** Android gives no touch to a view that says it is disabled. */
  touch(view: View) {
    if (!isEnabled(view)) return;
    const { x, y, width, height } = this.pageOf(view);
    const touch = {
      identifier: 0,
      target: view.identity.tag,
      timestamp: this.clock.now,
      pageX: x + width / 2,
      pageY: y + height / 2,
      locationX: width / 2,
      locationY: height / 2,
    };
    const changed = { ...touch, changedTouches: [touch] };
    this.emit(view, 'topTouchStart', { ...changed, touches: [touch], targetTouches: [touch] }, 1);
    this.emit(view, 'topTouchEnd', { ...changed, touches: [], targetTouches: [] }, 1);
  }
}
