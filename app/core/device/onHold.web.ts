/** A browser tells of touches and of no drags. */
export const onHold = (tell: (isHeld: boolean) => void) => ({
  onTouchStart: () => tell(true),
  onTouchEnd: () => tell(false),
  onTouchCancel: () => tell(false),
});
