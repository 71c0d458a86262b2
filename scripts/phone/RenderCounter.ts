/** React's internal record of a component. `alternate` is its state before the last render. */
interface RenderedFiber {
  tag: number;
  flags: number;
  child: RenderedFiber | null;
  sibling: RenderedFiber | null;
  alternate: RenderedFiber | null;
}

/** Fiber tags of function and class components, including those in `memo` and `forwardRef`. */
const COMPONENTS = [0, 1, 11, 14, 15];
const HAS_RENDERED = 1;

function countRendered(fiber: RenderedFiber): number {
  const { tag, flags, child, alternate } = fiber;
  let rendered = COMPONENTS.includes(tag) && flags & HAS_RENDERED ? 1 : 0;
  if (alternate && alternate.child === child) return rendered;
  for (let one = child; one; one = one.sibling) if (one !== one.alternate) rendered += countRendered(one);
  return rendered;
}

/** Counts how many components React renders, including re-renders. */
export class RenderCounter {
  private count = 0;

  /** The interface of React DevTools, which React calls after each commit. */
  readonly hook = {
    supportsFiber: true,
    checkDCE() {},
    inject: () => 1,
    onCommitFiberRoot: (_renderer: number, { current }: { current: RenderedFiber }) => {
      this.count += countRendered(current);
    },
    onPostCommitFiberRoot() {},
    onCommitFiberUnmount() {},
  };

  /** Returns the count since the last call. */
  take(): number {
    const { count } = this;
    this.count = 0;
    return count;
  }
}
