import { getStore, peekStore, setStore } from 'app/core/storage/store';
import { AppState } from 'react-native';

/** How often in a row the app has ended while it drew a page, by the page's key. */
type Endings = Record<string, number>;

/** So long the app runs on after it has drawn a page that doesn't end it. */
const PROOF_MS = 3000;

/** The pages on trial, with what ends that: each counts as an ending until the app has outlived it. */
const trials = new Map<string, ReturnType<typeof setTimeout> | undefined>();

const noted = () => peekStore<Endings>('pageEndings') || {};
/** Nothing speaks against a page that is on trial already. */
const endingsAt = (key: string) => (trials.has(key) ? 0 : (noted()[key] ?? 0));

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
export const pageTrials = {
  /** Ends when the device has told of the starts before. */
  ready: () => getStore('pageEndings'),
  endingsAt,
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

/** Whoever leaves the app may swipe it away: that says nothing about a page. */
AppState.addEventListener('change', (state) => {
  if (state === 'background') for (const key of trials.keys()) end(key, (noted()[key] ?? 1) - 1);
});
