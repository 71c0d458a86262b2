import { onBackground } from 'app/core/device/onBackground';
import { getStore, peekStore, setStore } from 'app/core/storage/deviceStore';
import { wait } from 'app/core/wait';
import { AppState } from 'react-native';

/** How often in a row the app has ended while it drew a page, by the page's key. */
type Endings = Record<string, number>;

/** So long the app runs on after it has drawn a page that doesn't end it. */
const PROOF_MS = 2000;
const LOOK_MS = 100;

/** The pages on trial, with what ends that: each counts as an ending until the app has outlived it. */
const trials = new Map<string, ReturnType<typeof setTimeout> | undefined>();

const noted = () => peekStore<Endings>('pageEndings') || {};
/** Nothing speaks against a page that is on trial already. */
const endingsAt = (key: string) => (trials.has(key) ? 0 : (noted()[key] ?? 0));

/** It is on trial, and the app has ended at it before. */
const isSuspect = (key: string) => noted()[key] > 1;

/** Nobody looks: Android draws nothing then, and ends the app when it likes, which is no page's fault. */
const isAway = () => AppState.currentState === 'background';

/** Other pages have just been drawn, and one of them or this one is a suspect. */
function mustWait(key: string): boolean {
  const drawn = [...trials].flatMap(([other, timer]) => (timer && other !== key ? other : []));
  return drawn.length > 0 && (endingsAt(key) > 0 || drawn.some(isSuspect));
}

async function note(key: string, endings: number) {
  const { [key]: before = 0, ...others } = noted();
  if (endings !== before) await setStore('pageEndings', endings ? { ...others, [key]: endings } : others);
}

function end(key: string, endings: number) {
  clearTimeout(trials.get(key));
  trials.delete(key);
  void note(key, endings);
}

/**
 * A page may end the app in native code, where no guard of ours sees it. So the device is told of each before it is drawn,
 * and the next start knows which one it was.
 */
export const pageCrashGuard = {
  /** Ends when the device has told of the starts before. */
  ready: () => getStore('pageEndings'),
  endingsAt,
  /** Beside a suspect no other page is drawn: should the app end again, it is clear at which. */
  async turn(key: string) {
    while (isAway() || mustWait(key)) await wait(LOOK_MS);
  },
  /** The page is about to be drawn. Ends when the device knows. */
  async begin(key: string) {
    if (trials.has(key)) return;
    const endings = endingsAt(key) + 1;
    trials.set(key, undefined);
    await note(key, endings);
  },
  /** The page is drawn. */
  watch(key: string) {
    if (!trials.has(key)) return;
    clearTimeout(trials.get(key));
    trials.set(
      key,
      setTimeout(() => end(key, 0), PROOF_MS),
    );
  },
  /** The page is to be drawn again, whatever comes of it. */
  forgive: (key: string) => end(key, 0),
};

/** Whoever leaves the app may swipe it away: that is no page's fault. One that was in doubt stays so. */
onBackground(() => {
  for (const key of trials.keys()) end(key, isSuspect(key) ? 1 : 0);
});
