import type { Clock } from './Clock';
import { EMPTY_FRAME, type Frame, isSameFrame, Layout, TEXT_VIEW } from './Layout';
import { findMisplacedViews, isRebuilt } from './layers';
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
import { acceptsProperty, hasView } from './viewProperties';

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
/** What a new view of this kind tells by itself. */
const initialEvents: Record<string, string[]> = {
  RNSScreen: ['topWillAppear', 'topAppear'],
  ModalHostView: ['topShow'],
  RCTModalHostView: ['topShow'],
  RNCSafeAreaProvider: ['topInsetsChange'],
  RCTImageView: ['topLoad'],
};
export const INSETS = { top: 24, right: 0, bottom: 0, left: 0 };

const hasOwnHeight = ({ props }: View) => (props.height ?? props.minHeight) !== undefined;

/** It brings into view what gets the focus, such as a web page at its first touch. */
const scrollsToFocus = ({ identity, props }: View) =>
  identity.name === 'RCTScrollView' && props.scrollsChildToFocus !== false;

/** Cameras, and pages of the mall's HTML; a website keeps what people have typed there. */
const findActive: (view: View) => View[] = memoizeByView((view) => {
  const { identity, props, children } = view;
  const isHtml = identity.name === 'RNCWebView' && 'html' in Object(props.newSource);
  const own = isHtml || identity.name === 'ViewManagerAdapter_ExpoCamera' ? [view] : [];
  return [...own, ...children.flatMap(findActive)];
});

/** Whether Android's 32-bit numbers hold a sum of such widths: thirds of a row may exceed it. */
const isExactWidth = (width: unknown) => typeof width !== 'number' || Number.isInteger(width * 128);

/** The phone's screen as React draws on it. It keeps and measures the views, roughly, and shows nothing. */
export class Screen {
  /** What React draws into each window, the oldest first. */
  private readonly windows = new Map<number, View[]>();
  private readonly layout: Layout;
  private isStale = false;
  private priority = 0;
  private dispatch: Dispatch = () => {};
  onDraw: () => void = () => {};
  /** Hears which field gets the focus, or loses it, by the script's will. */
  onFocus: (field: View, isFocused: boolean) => void = () => {};
  /** Hears which text the script sends to a field, and after which event. */
  onText: (field: View, event: number, text: string) => void = () => {};
  /** Hears of each touch before the script does. */
  onTouch: () => void = () => {};

  constructor(
    private readonly clock: Clock,
    private readonly onFault: (fault: string) => void,
    readonly size: ScreenSize,
  ) {
    this.layout = new Layout(size);
  }

  private check(name: string, props: Props, handle: Fiber) {
    const fault = (text: string) => this.onFault(`${text}, in ${getComponentPath(handle)}`);
    if (!hasView(name)) fault(`No native view is called ${name}`);
    for (const prop in props)
      if (!acceptsProperty(name, prop, props[prop]))
        fault(`${name} takes no ${JSON.stringify(props[prop])} as ${prop}`);
  }

  /** React never changes a view: it shows another in its place. */
  private changed({ identity, props }: View, children: View[], change?: Props | null): View {
    if (!change) return { identity, children, props };
    this.check(identity.name, change, identity.handle);
    return { identity, children, props: { ...props, ...change } };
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
      // Several changes share a frame, unless somebody measures meanwhile.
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
    findNodeAtPoint: (_view: View, _x: number, _y: number, response: (found: null) => void) => response(null),
  };

  /** What the elements that a `ref` hands out call. */
  readonly elements = {
    measure: (view: View, response: Measured) => {
      const { x, y, width, height } = this.frameOf(view);
      const page = this.pageOf(view);
      response(x, y, width, height, page.x, page.y);
    },
    measureInWindow: (view: View, response: Measured) => {
      const { x, y, width, height } = this.pageOf(view);
      response(x, y, width, height, x, y);
    },
    measureLayout: (view: View, relative: View, _failed: () => void, response: Measured) => {
      const [own, other] = [this.pageOf(view), this.pageOf(relative)];
      response(own.x - other.x, own.y - other.y, own.width, own.height, own.x, own.y);
    },
    getBoundingClientRect: (view: View) => {
      const { x, y, width, height } = this.pageOf(view);
      return [x, y, width, height];
    },
    getParentNode: (view: View) => this.around(view).next().value?.identity.handle ?? null,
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
  private around = (view: View) => this.laidOut.around(view);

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
    const events: (() => void)[] = [];
    for (const { view, frame, previous } of this.layout.update([...this.windows.values()].flat())) {
      const emit = (event: string, payload: Props) => events.push(() => this.emit(view, event, payload));
      if (view.props.onLayout && !(previous && isSameFrame(previous.frame, frame)))
        emit('topLayout', { layout: frame });
      if (previous && isRebuilt(previous.view, view))
        this.onFault(
          `Android takes apart what is in ${getComponentPath(view.identity.handle)}: collapsable={false} prevents it`,
        );
      if (!previous) this.handleNewView(view, emit);
    }
    for (const views of this.windows.values()) findMisplacedViews(views).forEach(this.onFault);
    // They reach the script together: React draws once for all of them.
    this.clock.after(0, () => {
      for (const emit of events) emit();
    });
  }

  /** What is new is checked for where it stands, and tells what its kind does. */
  private handleNewView(view: View, emit: (event: string, payload: Props) => void) {
    const { name, handle } = view.identity;
    const [parent] = this.layout.around(view);
    if (name === 'RCTRawText' && !TEXT_VIEW.test(parent?.identity.name ?? ''))
      this.onFault(`"${getText(view)}" stands outside of a Text, in ${getComponentPath(handle)}`);
    if (name === 'RCTText' && !getText(view) && !hasOwnHeight(view))
      this.onFault(`An empty Text takes up a line, in ${getComponentPath(handle)}`);
    if (name === 'RNCWebView' && [...this.around(view)].some(scrollsToFocus))
      this.onFault(`The first touch on the page would scroll, in ${getComponentPath(handle)}`);
    if (parent?.props.flexWrap === 'wrap' && !isExactWidth(view.props.width))
      this.onFault(
        `A row may break before its last tile, as tileWidth prevents, in ${getComponentPath(handle)}`,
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

  /** What stands in the newest window. */
  get views(): readonly View[] {
    return [...this.windows.values()].at(-1) ?? [];
  }

  /** The views that can be seen, from back to front. */
  visible(views = this.views, found: View[] = []): View[] {
    for (const view of views) {
      if (isHidden(view)) continue;
      found.push(view);
      // Of a stack's screens the last covers the others.
      const { identity, children } = view;
      this.visible(identity.name === 'RNSScreenStack' ? children.slice(-1) : children, found);
    }
    return found;
  }

  /** All texts that can be seen. */
  text = () =>
    this.visible()
      .filter(({ identity }) => identity.name === 'RCTRawText')
      .map(getText)
      .join('');

  /** What people can type into. */
  fields = () =>
    this.visible().filter(
      ({ identity, props }) => identity.name === 'AndroidTextInput' && props.editable !== false,
    );

  /** What is at work though a screen lies over it: Android stops neither a camera nor a page by itself. */
  getHiddenActiveViews(): View[] {
    const atWork = this.views.flatMap(findActive);
    if (!atWork.length) return [];
    const seen = new Set(this.visible());
    return atWork.filter((view) => !seen.has(view));
  }

  /** What can be tapped, with its text or label. */
  buttons(): { view: View; label: string }[] {
    return this.visible()
      .filter(({ props, identity }) => props.onResponderRelease && !/Scroll|TextInput/.test(identity.name))
      .map((view) => ({ view, label: getLabel(view) }));
  }

  /** Android gives no touch to a view that says it is disabled. */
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
