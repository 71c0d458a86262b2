import { mkdirSync } from 'node:fs';
import type { Browser, Page } from '@playwright/test';
import type { RouteName } from 'app/pages';
import { faultOf } from 'mall/faultOf';
import { AppPage } from '../browser/AppPage';
import { openMall } from '../browser/openMall';
import { acceptAgreements, logIn } from '../browser/visitor';
import { exampleParams } from '../exampleParams';
import { whatIsWrong } from './whatIsWrong';

export const PICTURES = 'dist/crawl';

/** Some screens, tried one after the other on one phone. */
export interface Tour {
  /** A mobile number, or nothing for a guest. */
  as: string;
  /** What every call answers, as in `faultOf`. */
  fault: string;
  screens: RouteName[];
}

export interface Finding extends Omit<Tour, 'screens'> {
  screen: RouteName;
  what: string;
}

const LOOKS = 100;
/** Longer than the app waits for an answer. */
const NO_ANSWER_MS = 31_000;
/** Time for what the app does next, where no answer will come. */
const LOOKS_IN_VAIN = 5;
/** What asks again, or asks for more, after the first answer that didn't come. */
const ROUNDS = 4;

/** Lets the time pass that the app waits for answers that never come. */
async function waitInVain(page: Page, app: AppPage) {
  for (let round = 0; round < ROUNDS; round += 1) {
    await page.clock.fastForward(NO_ANSWER_MS);
    await app.settled();
  }
}

async function openFaultyMall(fault: string) {
  const mall = await openMall();
  return {
    mall,
    spoil: () =>
      mall.server.state.faults.push(
        // Whoever is logged in stays so, or the screens behind the login couldn't be tried.
        { path: '/api/user/hasLogin' },
        { ...faultOf(`GET * ${fault}`), method: undefined },
      ),
  };
}

export async function tryScreens(browser: Browser, { as, fault, screens }: Tour): Promise<Finding[]> {
  const { mall, spoil } = await openFaultyMall(fault);
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    locale: 'zh-CN',
    hasTouch: true,
  });
  if (as) await logIn(context, mall, as);
  await acceptAgreements(context, mall);
  spoil();
  const hangs = fault === 'hang';
  const page = await context.newPage();
  if (hangs) await page.clock.install();
  let running: string[] = [];
  const app = new AppPage(page, {
    looks: hangs ? LOOKS_IN_VAIN : LOOKS,
    onUnsettled: (effects) => {
      running = effects;
    },
  });
  const findings: Finding[] = [];
  const look = async (screen: RouteName) => {
    const crashes = app.problems.crashes.splice(0);
    const wrong = await whatIsWrong(app);
    const all = [
      ...crashes,
      wrong ?? (running.length && !hangs ? `never settles: ${running.join(', ')}` : ''),
    ].filter(Boolean);
    if (all.length === 0) return;
    mkdirSync(PICTURES, { recursive: true });
    await page.screenshot({
      path: `${PICTURES}/${screen} ${as || 'guest'} ${fault.replace(/\W/g, '_')}.png`,
    });
    findings.push(...all.map((what) => ({ as, fault, screen, what })));
  };

  await app.start(mall.address);
  for (const screen of screens) {
    await app.open('Home');
    // The tab's own change of screen is over.
    if (hangs) await page.clock.fastForward(1000);
    running = [];
    const stands = await app.open(screen, exampleParams[screen]);
    if (hangs) await waitInVain(page, app);
    // A guest may get the login in its place.
    if (stands || as) await look(screen);
  }
  await context.close();
  await mall.close();
  return findings;
}
