export const INDICATOR_HEIGHT = 60;
/** How far the content has to come down for a release to refresh; the finger travels twice as far. */
const REFRESH_DISTANCE = 80;
/** What a pull can add to that, with ever more resistance. */
const MAX_EXTRA_DISTANCE = 100;

/** How far the content comes down for a finger's travel. */
export function getContentDistance(travel: number): number {
  if (travel <= 2 * REFRESH_DISTANCE) return Math.max(travel / 2, 0);
  const beyond = (travel - 2 * REFRESH_DISTANCE) / (2 * MAX_EXTRA_DISTANCE);
  return REFRESH_DISTANCE + (MAX_EXTRA_DISTANCE * beyond) / (1 + beyond);
}

function getFingerTravel(distance: number): number {
  if (distance <= REFRESH_DISTANCE) return 2 * distance;
  const share = Math.min((distance - REFRESH_DISTANCE) / MAX_EXTRA_DISTANCE, 0.99);
  return 2 * REFRESH_DISTANCE + (2 * MAX_EXTRA_DISTANCE * share) / (1 - share);
}

export type PullState = 'free' | 'pulling' | 'ready' | 'refreshing' | 'finished' | 'failed';

interface PullOptions {
  /** Answers once the reload is over; a rejection is shown as a failure. */
  refresh: () => Promise<unknown>;
  /** Where the content stands, in distance from its place. */
  getDistance: () => number;
  /** Moves the content. */
  show: (distance: number) => void;
  /** Brings the content back to its place. */
  animateBack: (state: PullState, whenBack: () => void) => void;
}

/** The pull at the top of a list: the content follows the finger, and letting go far enough down reloads. */
export function createPull({ refresh, getDistance, show, animateBack }: PullOptions) {
  let state: PullState = 'free';
  let isAtTop = true;
  let startTravel = 0;
  /** Counts pulls: what an earlier one still has under way no longer moves anything. */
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
    /** Downward drags are pulls now; otherwise they scroll. */
    isAtTop: () => isAtTop,
    scrolledTo(offset: number) {
      if (offset <= 0 === isAtTop) return;
      isAtTop = !isAtTop;
      notify();
    },
    /** A finger takes hold of the content where it stands. */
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
