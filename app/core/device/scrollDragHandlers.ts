/** Hears whether a finger moves a scroll view, to which the answer's properties are given. */
export const scrollDragHandlers = (tell: (isHeld: boolean) => void) => ({
  onScrollBeginDrag: () => tell(true),
  onScrollEndDrag: () => tell(false),
});
