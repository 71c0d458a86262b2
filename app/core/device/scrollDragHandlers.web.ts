/** A browser tells of touches and of no drags. */
export const scrollDragHandlers = (tell: (isHeld: boolean) => void) => ({
  onTouchStart: () => tell(true),
  onTouchEnd: () => tell(false),
  onTouchCancel: () => tell(false),
});
