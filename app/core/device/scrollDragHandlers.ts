/** Props for a scroll view that report whether the user is dragging it. */
export const scrollDragHandlers = (onChange: (isDragging: boolean) => void) => ({
  onScrollBeginDrag: () => onChange(true),
  onScrollEndDrag: () => onChange(false),
});
