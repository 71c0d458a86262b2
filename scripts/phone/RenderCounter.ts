/** React's record of a component, as it stands after a drawing and before it. */
interface RenderedFiber {
  tag: number;
  flags: number;
  child: RenderedFiber | null;
  sibling: RenderedFiber | null;
  alternate: RenderedFiber | null;
}

/** Function and class components, with and without `memo` and `forwardRef`. */
const COMPONENTS = [0, 1, 11, 14, 15];
const HAS_RENDERED = 1;

function countRendered(fiber: RenderedFiber): number {
  const { tag, flags, child, alternate } = fiber;
  let drawn = COMPONENTS.includes(tag) && flags & HAS_RENDERED ? 1 : 0;
  if (alternate && alternate.child === child) return drawn;
  for (let one = child; one; one = one.sibling) if (one !== one.alternate) drawn += countRendered(one);
  return drawn;
}

/** Counts the components that React draws, for the first time and again. */
export class RenderCounter {
  private count = 0;

  /** React tells its tools of each drawing. */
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

  /** How many there were since the last time. */
  take(): number {
    const { count } = this;
    this.count = 0;
    return count;
  }
}
