export const INDICATOR_HEIGHT = 60;
/** How far the content has to come down for a release to refresh; the finger travels twice as far. */
const READY = 80;
/** What a pull can add to that, with ever more resistance. */
const BOUNCE = 100;

/** How far the content comes down for a finger's travel. */
export function distanceOf(travel: number): number {
  if (travel <= 2 * READY) return Math.max(travel / 2, 0);
  const beyond = (travel - 2 * READY) / (2 * BOUNCE);
  return READY + (BOUNCE * beyond) / (1 + beyond);
}

function travelOf(distance: number): number {
  if (distance <= READY) return 2 * distance;
  const share = Math.min((distance - READY) / BOUNCE, 0.99);
  return 2 * READY + (2 * BOUNCE * share) / (1 - share);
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
  springBack: (state: PullState, whenBack: () => void) => void;
}

/** The pull at the top of a list: the content follows the finger, and letting go far enough down reloads. */
export function createPull({ refresh, getDistance, show, springBack }: PullOptions) {
  let state: PullState = 'free';
  let isAtTop = true;
  let startTravel = 0;
  /** Counts pulls: what an earlier one still has under way no longer moves anything. */
  let round = 0;
  const listeners = new Set<() => void>();

  const notify = () => {
    for (const listener of [...listeners]) listener();
  };
  const enter = (next: PullState) => {
    if (next === state) return;
    state = next;
    notify();
  };
  const goBack = () => {
    const own = round;
    springBack(state, () => own === round && enter('free'));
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
      round += 1;
      startTravel = travelOf(getDistance());
    },
    move(travel: number) {
      const distance = distanceOf(startTravel + travel);
      show(distance);
      enter(distance < READY ? 'pulling' : 'ready');
    },
    end() {
      if (state !== 'ready') {
        goBack();
        return;
      }
      const own = round;
      const finish = (result: PullState) => () => {
        if (own !== round) return;
        enter(result);
        goBack();
      };
      enter('refreshing');
      refresh().then(finish('finished'), finish('failed'));
    },
  };
}

export type Pull = ReturnType<typeof createPull>;
