import type { Page, Response } from '@playwright/test';

const REPEATED_BY_THE_BROWSER = 'Failed to load resource';

const PLACES_SHOWN = 5;

const pathOf = (url: string) => (url.startsWith('data:') ? 'data:' : new URL(url).pathname);

/** The message and the innermost functions: places in a built file say nothing. */
export function shortened(text: string) {
  const [message, ...places] = text.split(/\n\s+at /);
  const functions = places.map((place) => place.split(' (')[0]).slice(0, PLACES_SHOWN);
  return functions.length ? `${message}\n    in ${functions.join(' < ')}` : message;
}

async function describe(response: Response) {
  const text = await response.text().catch(() => '');
  const message = text.match(/"message":"([^"]*)"/)?.[1] ?? text.slice(0, 100);
  return `${response.request().method()} ${pathOf(response.url())} → ${response.status()} ${message}`;
}

/** Collects the console's errors, failed requests and refused calls of a page, each once. */
export function watchProblems(page: Page): string[] {
  const problems: string[] = [];
  const add = (line: string) => {
    if (!problems.includes(line)) problems.push(line);
  };
  page.on('console', (message) => {
    if (message.type() === 'error' && !message.text().startsWith(REPEATED_BY_THE_BROWSER))
      add(shortened(message.text()));
  });
  page.on('pageerror', (error) => add(shortened(error.stack ?? error.message)));
  page.on('requestfailed', (request) =>
    add(`${request.method()} ${pathOf(request.url())} → ${request.failure()?.errorText}`),
  );
  page.on('response', async (response) => {
    if (response.status() >= 400) add(await describe(response));
  });
  return problems;
}
