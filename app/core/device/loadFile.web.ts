import { wait } from 'app/core/wait';

const RETRY_MS = 1000;

/** After a release, the server may no longer have the files that belong to this page. Loads the new page in that case. */
async function reloadIfOutdated() {
  const response = await fetch('/', { cache: 'no-store' });
  const newPage = await response.text();
  // `defer` leaves out the scripts that are being downloaded for other screens, because the page doesn't contain those.
  const scripts = [...document.querySelectorAll('script[defer][src*="/_expo/"]')];
  const isOutdated =
    response.ok && scripts.some((script) => !newPage.includes(script.getAttribute('src') ?? ''));
  if (isOutdated) location.reload();
}

/** In browsers, such a part is a separate script. If its download fails, tries once more. */
export async function loadFile<File>(load: () => Promise<File>): Promise<File> {
  try {
    return await load();
  } catch {
    await wait(RETRY_MS);
    await reloadIfOutdated();
    return load();
  }
}
