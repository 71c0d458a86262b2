import type { Browser, Page } from '@playwright/test';
import type { RouteName } from 'app/pages/index';
import { urlToScreen } from 'app/shell/browser/screenUrl';
import { AppPage } from '../browser/AppPage';
import { acceptAgreements, getAndroidUserAgent, logIn } from '../browser/browserSetup';
import { startBackend } from '../browser/startBackend';
import { exampleParams } from '../exampleParams';
import { createLink } from './createLink';
import { inspectScreen } from './inspectScreen';
import { type Finding, saveScreenshot, type Tour } from './tour';

const phone = { viewport: { width: 390, height: 844 }, locale: 'zh-CN', hasTouch: true };

/**
 * Problems that aren't bugs: errors that the app logs for rejected requests, and images that stop loading because of a
 * reload.
 */
const ignoredErrors = /http:\/\/|ERR_ABORTED/;

type Step = (app: AppPage, link: string) => Promise<unknown>;

/** The ways to open a screen, in this order. */
const steps: Record<string, Step> = {
  'a link': (app, link) => app.start(link),
  'a reload': (app) => app.reload(),
  'the back button': async (app) => {
    await app.open('AboutHome');
    await app.back();
  },
  'the URL that the page shows': (app) => app.start(app.page.url().replace(/#.*/, '')),
};

async function findProblems(app: AppPage, expectedScreen: RouteName, isGuest: boolean): Promise<string[]> {
  const { crashes, all } = app.problems;
  if (crashes.length) return [...crashes];
  const shown = (await app.routes()).at(-1);
  // A guest may get the login form instead.
  if (shown !== expectedScreen && !isGuest) return [`opens ${shown} instead`];
  const { spins, isBlank } = await inspectScreen(app);
  if (spins) return ['shows a loading indicator forever'];
  if (isBlank) return ['is blank'];
  // For a logged-in user no request should fail here.
  return isGuest ? [] : all.filter((line) => !ignoredErrors.test(line));
}

async function checkUrl(page: Page, backend: string, { screen, as }: Pick<Finding, 'screen' | 'as'>) {
  const link = createLink(screen, exampleParams[screen]);
  const expectedScreen = urlToScreen(link).routeName;
  let running: string[] = [];
  const app = new AppPage(page, {
    onUnsettled: (effects) => {
      running = effects;
    },
  });
  const tryStep = async (step: Step): Promise<string[]> => {
    running = [];
    app.problems.all.length = 0;
    app.problems.crashes.length = 0;
    await step(app, backend + link);
    await app.settled();
    return running.length
      ? [`never becomes idle; still running: ${running.join(', ')}`]
      : findProblems(app, expectedScreen, as === 'guest');
  };
  const findings: Finding[] = [];
  for (const [cause, step] of Object.entries(steps)) {
    const found = await tryStep(step).catch((failure: Error) => [failure.message]);
    if (found.length === 0) continue;
    findings.push(...found.map((problem) => ({ screen, as, cause, problem })));
    await saveScreenshot(page, { screen, as, cause });
  }
  return findings;
}

/** Opens each screen of the web edition by its URL, in several ways, and returns the problems. */
export async function checkUrls(browser: Browser, { as, screens }: Tour): Promise<Finding[]> {
  const backend = await startBackend({ edition: 'web' });
  const findings: Finding[] = [];
  for (const screen of screens) {
    const context = await browser.newContext({ ...phone, userAgent: getAndroidUserAgent() });
    if (as !== 'guest') await logIn(context, backend, as);
    await acceptAgreements(context, backend);
    findings.push(...(await checkUrl(await context.newPage(), backend.url, { screen, as })));
    await context.close();
  }
  await backend.close();
  return findings;
}
