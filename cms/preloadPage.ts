import { getDesignPage } from 'app/services/design';
import { designStorage } from './designStorage';
import { pageCrashGuard } from './pageCrashGuard';
import type { DesignPageRecord } from './records';

type PageRequest = ReturnType<typeof getDesignPage>;

const preloads = new Map<string, PageRequest>();

/** Loads a page that is about to be shown, before its screen has mounted. */
export async function preloadPage(path: string) {
  const request = getDesignPage({ path });
  preloads.set(path, request);
  try {
    const cachedPage = await designStorage.getItem(path);
    const page = { ...cachedPage, ...(await request) } as DesignPageRecord;
    if (pageCrashGuard.getCrashCount(path) > 0) return;
    if (page.data && page.data !== cachedPage?.data) void designStorage.setItem(path, page).catch(() => {});
  } catch {
    // The screen gets the same request from `takePreloadedPage`, and handles its error.
  }
}

/** Returns the preloaded request, but only once, so that later loads get new data. */
export function takePreloadedPage(path = ''): PageRequest | undefined {
  const request = preloads.get(path);
  preloads.delete(path);
  return request;
}
