export const INDICATOR_HEIGHT = 60;
/** How far the content must be pulled down to reload. The finger moves twice as far. */
const REFRESH_DISTANCE = 80;
/** How much further the content can be pulled, with increasing resistance. */
const MAX_EXTRA_DISTANCE = 100;

/** Returns how far the content is pulled down when the finger has moved by `travel`. */
export function getContentDistance(travel: number): number {
  if (travel <= 2 * REFRESH_DISTANCE) return Math.max(travel / 2, 0);
  const beyond = (travel - 2 * REFRESH_DISTANCE) / (2 * MAX_EXTRA_DISTANCE);
  return REFRESH_DISTANCE + (MAX_EXTRA_DISTANCE * beyond) / (1 + beyond);
}

/** The inverse of `getContentDistance`. */
function getFingerTravel(distance: number): number {
  if (distance <= REFRESH_DISTANCE) return 2 * distance;
  const share = Math.min((distance - REFRESH_DISTANCE) / MAX_EXTRA_DISTANCE, 0.99);
  return 2 * REFRESH_DISTANCE + (2 * MAX_EXTRA_DISTANCE * share) / (1 - share);
}

/** `free`: not pulled. `pulling`: not far enough to reload yet. `ready`: reloads when the user releases it. */
export type PullState = 'free' | 'pulling' | 'ready' | 'refreshing' | 'finished' | 'failed';

interface PullOptions {
  /** Reloads the content. If it rejects, the indicator shows an error. */
  refresh: () => Promise<unknown>;
  /** Returns how far the content is currently pulled down. */
  getDistance: () => number;
  /** Moves the content to this distance. */
  show: (distance: number) => void;
  /** Moves the content back to the top, and then calls `whenBack`. */
  animateBack: (state: PullState, whenBack: () => void) => void;
}

/**
 * The logic of pull-to-refresh. The content follows the finger, and is reloaded if the user releases it far enough
 * down.
 */
export function createPull({ refresh, getDistance, show, animateBack }: PullOptions) {
  let state: PullState = 'free';
  let isAtTop = true;
  let startTravel = 0;
  /**
   * The number of pulls so far. If it has changed when a reload or an animation ends, there is a new pull, which must
   * not be disturbed.
   */
  let pullCount = 0;
  const listeners = new Set<() => void>();

  const notify = () => {
    for (const listener of [...listeners]) listener();
  };
  const setState = (next: PullState) => {
    if (next === state) return;
    state = next;
    notify();
  };
  const goBack = () => {
    const currentPull = pullCount;
    animateBack(state, () => currentPull === pullCount && setState('free'));
  };

  return {
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    getState: () => state,
    /** Whether the content is scrolled to the top. Only then does dragging down pull it; otherwise it scrolls. */
    isAtTop: () => isAtTop,
    scrolledTo(offset: number) {
      if (offset <= 0 === isAtTop) return;
      isAtTop = !isAtTop;
      notify();
    },
    /** Starts a pull. The content may still be pulled down from the last one, and continues from there. */
    begin() {
      pullCount += 1;
      startTravel = getFingerTravel(getDistance());
    },
    move(travel: number) {
      const distance = getContentDistance(startTravel + travel);
      show(distance);
      setState(distance < REFRESH_DISTANCE ? 'pulling' : 'ready');
    },
    end() {
      if (state !== 'ready') {
        goBack();
        return;
      }
      const currentPull = pullCount;
      const finish = (result: PullState) => () => {
        if (currentPull !== pullCount) return;
        setState(result);
        goBack();
      };
      setState('refreshing');
      refresh().then(finish('finished'), finish('failed'));
    },
  };
}

export type Pull = ReturnType<typeof createPull>;
