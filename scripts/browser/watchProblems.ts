import type { Page, Response } from '@playwright/test';

const REPEATED_BY_THE_BROWSER = 'Failed to load resource';

const MAX_STACK_LINES = 5;

const pathOf = (url: string) => (url.startsWith('data:') ? 'data:' : new URL(url).pathname);

/** Keeps the message and the innermost function names, because line numbers of a bundle are useless. */
export function shortenStack(text: string) {
  const [message, ...stackLines] = text.split(/\n\s+at /);
  const functions = stackLines
    .map((place) => place.split(' (')[0])
    .filter((name) => !/^(http|eval$|UtilityScript)/.test(name));
  return functions.length ? `${message}\n    in ${functions.slice(0, MAX_STACK_LINES).join(' < ')}` : message;
}

async function describe(response: Response) {
  const text = await response.text().catch(() => '');
  const message = text.match(/"message":"([^"]*)"/)?.[1] ?? text.slice(0, 100);
  return `${response.request().method()} ${pathOf(response.url())} → ${response.status()} ${message}`;
}

export interface Problems {
  /** Console errors, failed requests and error responses, without duplicates. */
  all: string[];
  /** Uncaught errors of the app, and screens that failed to render. These are bugs even if the server fails. */
  crashes: string[];
}

export function watchProblems(page: Page): Problems {
  const all: string[] = [];
  const crashes: string[] = [];
  const add = (line: string) => {
    if (!all.includes(line)) all.push(line);
  };
  const addCrash = (line: string) => {
    add(line);
    crashes.push(line);
  };
  page.on('console', (message) => {
    const text = shortenStack(message.text());
    if (message.type() !== 'error' || text.startsWith(REPEATED_BY_THE_BROWSER)) return;
    if (text.includes('failed to render')) addCrash(text);
    else add(text);
  });
  page.on('pageerror', (error) => {
    // The browser can't play a video. This isn't a crash, because the player also reports it to the app.
    if (error.name === 'NotSupportedError') add(error.message);
    else addCrash(shortenStack(error.stack || error.message));
  });
  page.on('requestfailed', (request) =>
    add(`${request.method()} ${pathOf(request.url())} → ${request.failure()?.errorText}`),
  );
  page.on('response', async (response) => {
    if (response.status() >= 400) add(await describe(response));
  });
  return { all, crashes };
}
