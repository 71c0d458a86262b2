import type { Clock } from './Clock';
import { EMPTY_FRAME, type Frame, isSameFrame, Layout, TEXT_VIEW } from './Layout';
import {
  type Fiber,
  getComponentPath,
  getLabel,
  getText,
  isEnabled,
  isHidden,
  memoizeByView,
  type Props,
  type View,
} from './View';
import { findMisplacedViews, isRebuilt } from './viewFlattening';
import { acceptsProperty, hasView } from './viewProperties';

type Dispatch = (handle: Fiber, event: string, payload: Props) => void;
type Measured = (x: number, y: number, width: number, height: number, pageX: number, pageY: number) => void;

/** In density-independent units. */
export interface ScreenSize {
  width: number;
  height: number;
  /** Pixels per unit. */
  scale: number;
}
const FRAME_MS = 16;
/** Events that native code sends when it creates such a view. */
const initialEvents: Record<string, string[]> = {
  RNSScreen: ['topWillAppear', 'topAppear'],
  ModalHostView: ['topShow'],
  RCTModalHostView: ['topShow'],
  RNCSafeAreaProvider: ['topInsetsChange'],
  RCTImageView: ['topLoad'],
};
export const INSETS = { top: 24, right: 0, bottom: 0, left: 0 };

const hasOwnHeight = ({ props }: View) => (props.height ?? props.minHeight) !== undefined;

/**
 * Whether this is a scroll view that scrolls to a child when that gets the focus, for example to a web page when the user
 * first touches it.
 */
const scrollsToFocus = ({ identity, props }: View) =>
  identity.name === 'RCTScrollView' && props.scrollsChildToFocus !== false;

/**
 * Finds cameras and WebViews that show HTML. These must be removed while their screen is covered. WebViews that show a
 * website may stay, because the user may have typed something there.
 */
const findActive: (view: View) => View[] = memoizeByView((view) => {
  const { identity, props, children } = view;
  const isHtml = identity.name === 'RNCWebView' && 'html' in Object(props.newSource);
  const own = isHtml || identity.name === 'ViewManagerAdapter_ExpoCamera' ? [view] : [];
  return [...own, ...children.flatMap(findActive)];
});

/**
 * Whether Android can add up such widths without rounding errors. It uses 32-bit floats, in which three thirds may be
 * wider than the row.
 */
const isExactWidth = (width: unknown) => typeof width !== 'number' || Number.isInteger(width * 128);

/**
 * Receives the views that React renders, and simulates their events. It calculates a rough layout but draws nothing.
 */
export class Screen {
  /** The views in each window, oldest window first. */
  private readonly windows = new Map<number, View[]>();
  private readonly layout: Layout;
  private isStale = false;
  private priority = 0;
  private dispatch: Dispatch = () => {};
  onDraw: () => void = () => {};
  /** Called when the app focuses or blurs a field. */
  onFocus: (field: View, isFocused: boolean) => void = () => {};
  /** Called when the app sets a field's text, with the number of the event it responds to. */
  onText: (field: View, event: number, text: string) => void = () => {};
  /** Called before the app gets a touch. */
  onTouch: () => void = () => {};

  constructor(
    private readonly clock: Clock,
    private readonly onProblem: (problem: string) => void,
    readonly size: ScreenSize,
  ) {
    this.layout = new Layout(size);
  }

  private check(name: string, props: Props, handle: Fiber) {
    const problem = (text: string) => this.onProblem(`${text}, in ${getComponentPath(handle)}`);
    if (!hasView(name)) problem(`There is no native view ${name}`);
    for (const prop in props)
      if (!acceptsProperty(name, prop, props[prop]))
        problem(`${name}: native code can't read the value ${JSON.stringify(props[prop])} for ${prop}`);
  }

  /** Returns a new view, because React expects the old one to stay unchanged. */
  private changed({ identity, props }: View, children: View[], change?: Props | null): View {
    if (!change) return { identity, children, props };
    this.check(identity.name, change, identity.handle);
    return { identity, children, props: { ...props, ...change } };
  }

  /** The functions that React's renderer (Fabric) calls. */
  readonly renderer = {
    unstable_DefaultEventPriority: 0,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 2,
    unstable_IdleEventPriority: 3,
    unstable_getCurrentEventPriority: () => this.priority,
    registerEventHandler: (dispatch: Dispatch) => {
      this.dispatch = dispatch;
    },
    createNode: (tag: number, name: string, _root: number, props: Props | null, handle: Fiber): View =>
      this.changed({ identity: { tag, name, handle }, props: {}, children: [] }, [], props),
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
      // Calculate the layout only once per frame, unless a component measures a view before that.
      if (!this.isStale) this.clock.after(FRAME_MS, () => this.layOut());
      this.isStale = true;
    },
    findShadowNodeByTag_DEPRECATED: (tag: number) => this.layout.find((identity) => identity.tag === tag),
    setIsJSResponder() {},
    dispatchCommand: (view: View, command: string, args: unknown[]) => {
      const [event, text] = args;
      if (command === 'setTextAndSelection' && typeof text === 'string')
        this.onText(view, Number(event), text);
      if (command === 'focus' || command === 'blur')
        this.clock.after(0, () => this.onFocus(view, command === 'focus'));
    },
    sendAccessibilityEvent() {},
    configureNextLayoutAnimation() {},
    setNativeProps: (view: View, props: Props) => this.check(view.identity.name, props, view.identity.handle),
    findNodeAtPoint: (_view: View, _x: number, _y: number, callback: (found: null) => void) => callback(null),
  };

  /** The functions behind the methods of a `ref`, such as `measure`. */
  readonly elements = {
    measure: (view: View, callback: Measured) => {
      const { x, y, width, height } = this.frameOf(view);
      const page = this.pageOf(view);
      callback(x, y, width, height, page.x, page.y);
    },
    measureInWindow: (view: View, callback: Measured) => {
      const { x, y, width, height } = this.pageOf(view);
      callback(x, y, width, height, x, y);
    },
    measureLayout: (view: View, relative: View, _failed: () => void, callback: Measured) => {
      const [own, other] = [this.pageOf(view), this.pageOf(relative)];
      callback(own.x - other.x, own.y - other.y, own.width, own.height, own.x, own.y);
    },
    getBoundingClientRect: (view: View) => {
      const { x, y, width, height } = this.pageOf(view);
      return [x, y, width, height];
    },
    getParentNode: (view: View) => this.ancestors(view).next().value?.identity.handle ?? null,
    getChildNodes: (view: View) => view.children.map(({ identity }) => identity.handle),
    isConnected: (view: View) => this.laidOut.frameOf(view) !== undefined,
    getScrollPosition: () => [0, 0],
    getInnerSize: (view: View) => [this.frameOf(view).width, this.frameOf(view).height],
    getTextContent: getText,
    setNativeProps: this.renderer.setNativeProps,
    linkRootNode: () => null,
  };

  private get laidOut(): Layout {
    if (this.isStale) this.layOut();
    return this.layout;
  }
  private frameOf = (view: View) => this.laidOut.frameOf(view) ?? EMPTY_FRAME;
  private ancestors = (view: View) => this.laidOut.ancestors(view);

  /** Returns the view's frame relative to the window. */
  private pageOf(view: View): Frame {
    const frame = { ...this.frameOf(view) };
    for (const up of this.ancestors(view)) {
      frame.x += this.frameOf(up).x;
      frame.y += this.frameOf(up).y;
    }
    return frame;
  }

  private layOut() {
    if (!this.isStale) return;
    this.isStale = false;
    const events: (() => void)[] = [];
    for (const { view, frame, previous } of this.layout.update([...this.windows.values()].flat())) {
      const emit = (event: string, payload: Props) => events.push(() => this.emit(view, event, payload));
      if (view.props.onLayout && !(previous && isSameFrame(previous.frame, frame)))
        emit('topLayout', { layout: frame });
      if (previous && isRebuilt(previous.view, view))
        this.onProblem(
          `View flattening: Android re-attaches all children when the props of this view change. Set collapsable={false}, in ${getComponentPath(view.identity.handle)}`,
        );
      if (!previous) this.handleNewView(view, emit);
    }
    for (const views of this.windows.values()) findMisplacedViews(views).forEach(this.onProblem);
    // Send all events in one task, so that React re-renders only once.
    this.clock.after(0, () => {
      for (const emit of events) emit();
    });
  }

  /** Checks a new view and sends its first events. */
  private handleNewView(view: View, emit: (event: string, payload: Props) => void) {
    const { name, handle } = view.identity;
    const [parent] = this.layout.ancestors(view);
    if (name === 'RCTRawText' && !TEXT_VIEW.test(parent?.identity.name ?? ''))
      this.onProblem(`"${getText(view)}" isn't inside a Text, in ${getComponentPath(handle)}`);
    if (name === 'RCTText' && !getText(view) && !hasOwnHeight(view))
      this.onProblem(
        `An empty Text takes up a line on Android. Don't render it, in ${getComponentPath(handle)}`,
      );
    if (name === 'RNCWebView' && [...this.ancestors(view)].some(scrollsToFocus))
      this.onProblem(
        `The first touch on this web page scrolls the list around it. Set scrollsChildToFocus={false} on the ScrollView, in ${getComponentPath(handle)}`,
      );
    if (parent?.props.flexWrap === 'wrap' && !isExactWidth(view.props.width))
      this.onProblem(
        `The last tile of this row may wrap to the next one. Use getTileWidth(), in ${getComponentPath(handle)}`,
      );
    for (const event of initialEvents[name] ?? []) emit(event, { insets: INSETS, frame: this.frameOf(view) });
    if (name === 'AndroidTextInput' && view.props.autoFocus)
      this.clock.after(0, () => this.onFocus(view, true));
  }

  emit(view: View, event: string, payload: Props, priority = 0) {
    this.priority = priority;
    try {
      this.dispatch(view.identity.handle, event, { target: view.identity.tag, ...payload });
    } finally {
      this.priority = 0;
    }
  }

  /** The views in the newest window. */
  get views(): readonly View[] {
    return [...this.windows.values()].at(-1) ?? [];
  }

  /** All visible views, from back to front. */
  visible(views = this.views, found: View[] = []): View[] {
    for (const view of views) {
      if (isHidden(view)) continue;
      found.push(view);
      // Only the last screen of a stack is visible.
      const { identity, children } = view;
      this.visible(identity.name === 'RNSScreenStack' ? children.slice(-1) : children, found);
    }
    return found;
  }

  /** The text of all visible views. */
  text = () =>
    this.visible()
      .filter(({ identity }) => identity.name === 'RCTRawText')
      .map(getText)
      .join('');

  /** The text fields that the user can edit. */
  fields = () =>
    this.visible().filter(
      ({ identity, props }) => identity.name === 'AndroidTextInput' && props.editable !== false,
    );

  /**
   * Cameras and WebViews that keep running while another screen covers them. Android doesn't stop them automatically.
   */
  getHiddenActiveViews(): View[] {
    const activeViews = this.views.flatMap(findActive);
    if (!activeViews.length) return [];
    const seen = new Set(this.visible());
    return activeViews.filter((view) => !seen.has(view));
  }

  /** The visible buttons, with their text or label. */
  buttons(): { view: View; label: string }[] {
    return this.visible()
      .filter(({ props, identity }) => props.onResponderRelease && !/Scroll|TextInput/.test(identity.name))
      .map((view) => ({ view, label: getLabel(view) }));
  }

  /** Android sends no touches to a disabled view. */
  touch(view: View) {
    if (!isEnabled(view)) return;
    this.onTouch();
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
