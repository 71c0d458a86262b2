import { getDesignPage } from 'app/services/design';
import { designStorage } from './designStorage';
import { pageCrashGuard } from './pageCrashGuard';
import type { DesignPageRecord } from './records';

type Answer = ReturnType<typeof getDesignPage>;

const early = new Map<string, Answer>();

/** Fetches a page that is sure to be shown next: it may be there before its screen is. */
export async function preloadPage(path: string) {
  const answer = getDesignPage({ path });
  early.set(path, answer);
  try {
    const seen = await designStorage.getItem(path);
    const page = { ...seen, ...(await answer) } as DesignPageRecord;
    if (pageCrashGuard.endingsAt(path) > 0) return;
    if (page.data && page.data !== seen?.data) void designStorage.setItem(path, page).catch(() => {});
  } catch {
    // Who shows the page asks for the same answer and deals with its failure.
  }
}

/** The answer that is on its way already, once. */
export function takePreloaded(path = ''): Answer | undefined {
  const answer = early.get(path);
  early.delete(path);
  return answer;
}
