import type { Browser, Page } from '@playwright/test';
import type { RouteName } from 'app/pages';
import { urlToScreen } from 'app/shell/browser/screenUrl';
import { AppPage } from '../browser/AppPage';
import { openMall } from '../browser/openMall';
import { acceptAgreements, logIn, phoneAgent } from '../browser/visitor';
import { exampleParams } from '../exampleParams';
import { linkTo } from './linkTo';
import { type Finding, keepPicture, type Tour } from './tour';
import { whatIsSeen } from './whatIsSeen';

const phone = { viewport: { width: 390, height: 844 }, locale: 'zh-CN', hasTouch: true };

/** What the app writes of a refused call, and the pictures that a reload breaks off. */
const saysNothing = /http:\/\/|ERR_ABORTED/;

type Step = (app: AppPage, link: string) => Promise<unknown>;

/** What a visitor does with a page, one after the other. */
const steps: Record<string, Step> = {
  'its link': (app, link) => app.start(link),
  'a reload': (app) => app.reload(),
  'a way back to it': async (app) => {
    await app.open('AboutHome');
    await app.back();
  },
  'the address it shows': (app) => app.start(app.page.url().replace(/#.*/, '')),
};

async function judge(app: AppPage, wanted: RouteName, isGuest: boolean): Promise<string[]> {
  const { crashes, all } = app.problems;
  if (crashes.length) return [...crashes];
  const shown = (await app.routes()).at(-1);
  // A guest may get the login in its place.
  if (shown !== wanted && !isGuest) return [`shows ${shown}`];
  const { spins, isBlank } = await whatIsSeen(app);
  if (spins) return ['spins without an end'];
  if (isBlank) return ['is blank'];
  // The mall is well: what it refuses a member was asked wrongly.
  return isGuest ? [] : all.filter((line) => !saysNothing.test(line));
}

async function tryAddress(page: Page, mall: string, { screen, as }: Pick<Finding, 'screen' | 'as'>) {
  const link = linkTo(screen, exampleParams[screen]);
  const wanted = urlToScreen(link).routeName;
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
    await step(app, mall + link);
    await app.settled();
    return running.length ? [`never settles: ${running.join(', ')}`] : judge(app, wanted, as === 'guest');
  };
  const findings: Finding[] = [];
  for (const [after, step] of Object.entries(steps)) {
    const found = await tryStep(step).catch((failure: Error) => [failure.message]);
    if (found.length === 0) continue;
    findings.push(...found.map((what) => ({ screen, as, after, what })));
    await keepPicture(page, { screen, as, after });
  }
  return findings;
}

/** Opens screens of the web edition by their addresses, as a visitor does. */
export async function tryAddresses(browser: Browser, { as, screens }: Tour): Promise<Finding[]> {
  const mall = await openMall({ edition: 'web' });
  const findings: Finding[] = [];
  for (const screen of screens) {
    const context = await browser.newContext({ ...phone, userAgent: phoneAgent() });
    if (as !== 'guest') await logIn(context, mall, as);
    await acceptAgreements(context, mall);
    findings.push(...(await tryAddress(await context.newPage(), mall.address, { screen, as })));
    await context.close();
  }
  await mall.close();
  return findings;
}
