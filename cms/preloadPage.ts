import { getDesignPage } from 'app/services/design';
import { designStorage } from './designStorage';
import { pageCrashGuard } from './pageCrashGuard';
import type { DesignPageRecord } from './records';

type PageRequest = ReturnType<typeof getDesignPage>;

const preloads = new Map<string, PageRequest>();

/** Fetches a page that is sure to be shown next: it may be there before its screen is. */
export async function preloadPage(path: string) {
  const response = getDesignPage({ path });
  preloads.set(path, response);
  try {
    const cachedPage = await designStorage.getItem(path);
    const page = { ...cachedPage, ...(await response) } as DesignPageRecord;
    if (pageCrashGuard.getCrashCount(path) > 0) return;
    if (page.data && page.data !== cachedPage?.data) void designStorage.setItem(path, page).catch(() => {});
  } catch {
    // Who shows the page asks for the same answer and deals with its failure.
  }
}

/** The answer that is on its way already, once. */
export function takePreloadedPage(path = ''): PageRequest | undefined {
  const response = preloads.get(path);
  preloads.delete(path);
  return response;
}
