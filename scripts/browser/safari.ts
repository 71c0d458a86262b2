import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { findFreePort, getVisibleUrl } from '../localServer';
import { findOnPath, installPackages } from './commands';

const PACKAGES = ['webkit2gtk-driver', 'xvfb'];

/** Returns undefined if Safari's engine (WebKit) is installed, otherwise a message that says what to install. */
export const getMissingSafariMessage = () =>
  findOnPath('WebKitWebDriver') && findOnPath('Xvfb')
    ? undefined
    : `Safari's engine isn't installed. On Debian: apt-get install ${PACKAGES.join(' ')}`;

export function installSafari() {
  if (getMissingSafariMessage()) installPackages(...PACKAGES);
}

/**
 * Starts a virtual display, and on it the driver that controls the browser. Both end when their input is closed, even
 * if this process crashes.
 */
const START = `
  Xvfb -displayfd 1 -screen 0 500x950x24 | { read -r display; DISPLAY=:$display WebKitWebDriver --port=$1; } &
  read -r _
  kill 0`;

/** How long to wait for the driver and the page. The limit is high, and only matters if one of them hangs. */
const TIMEOUT_MS = 60_000;
const POLL_MS = 100;

async function retryUntilTimeout<Result>(work: () => Promise<Result>): Promise<Result> {
  for (const end = Date.now() + TIMEOUT_MS; ; await sleep(POLL_MS)) {
    try {
      return await work();
    } catch (failure) {
      if (Date.now() > end) throw failure;
    }
  }
}

/** Sends a command to the driver if there is a body, otherwise a query. */
async function callDriver<Value>(url: string, body?: object): Promise<Value> {
  const method = body ? 'POST' : 'GET';
  const { value } = await (await fetch(url, { method, body: JSON.stringify(body) })).json();
  if (value?.error) throw new Error(`${url}: ${value.message}`);
  return value;
}

/**
 * Runs in the page. Returns the last element with this text or label that isn't covered, or null while it is still
 * moving. Otherwise a tap would hit the place where it was before.
 */
const FIND_SCRIPT = `
  const [name, done] = arguments;
  const isNamed = (element) =>
    element.ariaLabel === name || (!element.firstElementChild && element.textContent === name);
  const found = [...document.body.querySelectorAll('*')].filter(isNamed).findLast((element) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    const hit = document.elementFromPoint(x + width / 2, y + height / 2);
    return hit && (element.contains(hit) || hit.contains(element));
  });
  const getPosition = () => JSON.stringify(found?.getBoundingClientRect());
  const before = getPosition();
  requestAnimationFrame(() => requestAnimationFrame(() => done(found && getPosition() === before ? found : null)));`;

/**
 * Runs in the page. Sets `hasStayed` to false when the browser leaves the page or the history entry, so that `back`
 * knows that the button has worked.
 */
const WATCH_LEAVING_SCRIPT = `
  window.hasStayed = true;
  for (const event of ['popstate', 'pagehide'])
    addEventListener(event, () => { window.hasStayed = false; }, { once: true });`;

/**
 * Controls a window of Safari's engine, in the way a user would. Its back button skips history entries that were added
 * without a touch.
 */
const createSafariWindow = (session: string, downloads: string) => {
  const run = <Value>(script: string, ...args: unknown[]) =>
    callDriver<Value>(`${session}/execute/sync`, { script, args });
  const find = async (text: string) => {
    const element = await callDriver<object | null>(`${session}/execute/async`, {
      script: FIND_SCRIPT,
      args: [text],
    });
    if (!element) throw new Error(`"${text}" isn't on the screen`);
    const [id] = Object.values(element);
    return `${session}/element/${id}`;
  };
  return {
    run,
    go: (url: string) => callDriver(`${session}/url`, { url }),
    url: async () => getVisibleUrl(await callDriver<string>(`${session}/url`)),
    setCookie: (cookie: { name: string; value: string }) =>
      callDriver(`${session}/cookie`, { cookie: { path: '/', ...cookie } }),
    tap: (text: string) => retryUntilTimeout(async () => callDriver(`${await find(text)}/click`, {})),
    sees: (text: string) => retryUntilTimeout(() => find(text)),
    async back() {
      await run(WATCH_LEAVING_SCRIPT);
      await callDriver(`${session}/back`, {});
      await retryUntilTimeout(async () => {
        if (await run('return window.hasStayed')) throw new Error("The back button doesn't do anything");
      });
    },
    forward: () => callDriver(`${session}/forward`, {}),
    screenshot: async () => Buffer.from(await callDriver<string>(`${session}/screenshot`), 'base64'),
    /** Names of the downloaded files. */
    downloads: () => readdirSync(downloads),
  };
};

export type SafariWindow = ReturnType<typeof createSafariWindow>;

/** Opens a window, passes it to `use` and closes it afterwards. */
export async function withSafari(userAgent: string, use: (window: SafariWindow) => Promise<void>) {
  const home = mkdtempSync(join(tmpdir(), 'safari-'));
  const port = await findFreePort();
  const engine = spawn('sh', ['-c', START, 'sh', String(port)], {
    // Run in a separate process group, because `kill 0` ends the whole group.
    detached: true,
    stdio: ['pipe', 'ignore', 'ignore'],
    env: { ...process.env, HOME: home },
  });
  try {
    const driver = `http://127.0.0.1:${port}/session`;
    const options = { args: ['--automation', `--user-agent=${userAgent}`] };
    const capabilities = { alwaysMatch: { 'webkitgtk:browserOptions': options } };
    const { sessionId } = await retryUntilTimeout(() =>
      callDriver<{ sessionId: string }>(driver, { capabilities }),
    );
    const session = `${driver}/${sessionId}`;
    await callDriver(`${session}/window/rect`, { width: 450, height: 900 });
    await use(createSafariWindow(session, home));
  } finally {
    engine.stdin.end();
    await once(engine, 'exit');
    rmSync(home, { recursive: true, force: true, maxRetries: 10 });
  }
}
