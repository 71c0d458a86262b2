import { createStyles } from 'app/components/style/createStyles';
import { swallowClick } from 'app/core/swallowClick';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { Pull } from './createPull';
import type { PullGestureProps } from './PullGesture';

const ACTIVATION_DISTANCE = 5;

interface Point {
  x: number;
  y: number;
}

const getPoint = (event: TouchEvent | MouseEvent): Point => {
  const { clientX, clientY } = 'touches' in event ? event.touches[0] : event;
  return { x: clientX, y: clientY };
};

/**
 * Detects pulls. Browsers decide at the first move whether a touch scrolls, and this can't be changed later. So
 * scrolling is prevented from the first move on.
 */
function watchPulls(area: HTMLElement, pull: Pull) {
  let start: Point | undefined;
  let isPulling = false;

  const begin = (event: TouchEvent | MouseEvent) => {
    start = pull.isAtTop() ? getPoint(event) : undefined;
  };
  const move = (event: TouchEvent | MouseEvent) => {
    if (!start) return;
    const { x, y } = getPoint(event);
    const [sideways, travel] = [Math.abs(x - start.x), y - start.y];
    if (!isPulling) {
      if (travel <= 0 || sideways > travel) start = undefined;
      if (travel < ACTIVATION_DISTANCE || !start) return;
      isPulling = true;
      pull.begin();
      // Make react-native-web cancel the press on the row under the finger.
      area.dispatchEvent(new Event('scroll'));
    }
    event.preventDefault();
    pull.move(travel);
  };
  const end = () => {
    start = undefined;
    if (!isPulling) return;
    isPulling = false;
    pull.end();
  };
  const endWithMouse = () => {
    if (isPulling) swallowClick();
    end();
  };

  const listeners = new AbortController();
  const { signal } = listeners;
  area.addEventListener('touchstart', begin, { signal, passive: true });
  area.addEventListener('touchmove', move, { signal, passive: false });
  area.addEventListener('touchend', end, { signal });
  area.addEventListener('touchcancel', end, { signal });
  area.addEventListener('mousedown', begin, { signal });
  area.addEventListener('selectstart', (event) => start && event.preventDefault(), { signal });
  window.addEventListener('mousemove', move, { signal });
  window.addEventListener('mouseup', endWithMouse, { signal });
  return () => listeners.abort();
}

export function PullGesture({ pull, style, children }: PullGestureProps) {
  const area = useRef<View>(null);
  useEffect(() => watchPulls(area.current as unknown as HTMLElement, pull), [pull]);
  return (
    <View ref={area} style={[styles.area, style]}>
      {children}
    </View>
  );
}

const styles = createStyles({ area: { flex: 1, overflow: 'hidden' } });
