/** Browsers have touch events, but no drag events for scroll views. */
export const scrollDragHandlers = (onChange: (isDragging: boolean) => void) => ({
  onTouchStart: () => onChange(true),
  onTouchEnd: () => onChange(false),
  onTouchCancel: () => onChange(false),
  onMouseDown() {
    onChange(true);
    window.addEventListener('mouseup', () => onChange(false), { once: true });
  },
});
