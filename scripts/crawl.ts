import { rmSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { chromium } from '@playwright/test';
import { isLoginScreen } from 'app/core/navigation/pageRegistry';
import type { RouteName } from 'app/pages';
import { findBrowser } from './browser/findBrowser';
import { buildForBrowser } from './build';
import { checkScreens } from './crawl/checkScreens';
import { checkUrls } from './crawl/checkUrls';
import { allScreens } from './crawl/screens';
import { type Finding, SCREENSHOT_FOLDER, type Tour } from './crawl/tour';
import { getTestUser } from './getTestUser';

const FAULTS = ['500', '<html></html>', '[]', '{}', 'null-values', 'null-parts', '""', 'hang'];

const HELP = `npm run crawl -- [Route ...] [options]     opens screens while every call to the mall fails

Lists what crashes, stays blank, spins without an end or doesn't load again once the mall is well. Without a route
every screen is tried.

  --edition web        opens them in the web edition in place of that, by their addresses: by a link, after a reload, by
                       the browser's back button and by the address that the page shows; the mall is well
  --as 13800000001     as this person or 'guest'; may be given several times (a guest and whoever may see the screen)
  --fault '[]'         what the mall answers; may be given several times (${FAULTS.join(', ')})
  --pages 8            so many screens side by side`;

const MAX_TOUR_SCREENS = 12;

/** Each screen as somebody who may see it. */
const createTours = (screens: RouteName[], getUser: (name: RouteName) => string): Tour[] =>
  [...new Set(screens.map(getUser))].map((as) => ({
    as,
    screens: screens.filter((name) => getUser(name) === as),
  }));

/**
 * The online shop is a page of the mall's website, a film that this browser can't play is left at once, and nobody comes
 * back to what was asked of them at a login.
 */
const screensThatClose: RouteName[] = ['OnlineShop', 'ItemVideo', 'OldBindMobile', 'InformationMaintenance'];

const getWebUser = (name: RouteName) => (isLoginScreen(name) ? 'guest' : getTestUser(name));

/** Several people at once get through sooner. */
const splitTour = ({ as, screens }: Tour): Tour[] =>
  Array.from({ length: Math.ceil(screens.length / MAX_TOUR_SCREENS) }, (_, part) => ({
    as,
    screens: screens.slice(part * MAX_TOUR_SCREENS, (part + 1) * MAX_TOUR_SCREENS),
  }));

/** One finding has one line, with what led to it and the people who met it. */
function report(findings: Finding[]) {
  const lines = new Map<string, { causes: Set<string>; people: Set<string> }>();
  for (const { screen, problem, as, cause } of findings) {
    const line = `✗ ${screen}: ${problem}`;
    const { causes, people } = lines.get(line) ?? { causes: new Set(), people: new Set() };
    lines.set(line, { causes: causes.add(cause), people: people.add(as) });
  }
  for (const [line, { causes, people }] of lines) {
    console.log(`${line}\n    after ${[...causes].join('  ')}, as ${[...people].join(', ')}`);
  }
}

async function crawl() {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: {
      edition: { type: 'string' },
      as: { type: 'string', multiple: true },
      fault: { type: 'string', multiple: true, default: FAULTS },
      pages: { type: 'string', default: '8' },
      help: { type: 'boolean', short: 'h' },
    },
  });
  if (values.help) return console.log(HELP);
  const isWebEdition = values.edition === 'web';
  const every = isWebEdition ? allScreens.filter((name) => !screensThatClose.includes(name)) : allScreens;
  const screens = positionals.length ? (positionals as RouteName[]) : every;
  const everybody = isWebEdition
    ? createTours(screens, getWebUser)
    : [{ as: 'guest', screens }, ...createTours(screens, getTestUser)];
  const tours = (values.as?.map((as) => ({ as, screens })) ?? everybody).flatMap(splitTour);
  rmSync(SCREENSHOT_FOLDER, { recursive: true, force: true });
  await buildForBrowser(isWebEdition ? 'web' : 'android');
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const tries = isWebEdition
    ? tours.map((tour) => () => checkUrls(browser, tour))
    : values.fault.flatMap((fault) => tours.map((tour) => () => checkScreens(browser, tour, fault)));
  const findings: Finding[] = [];
  const walk = async () => {
    for (let next = tries.shift(); next; next = tries.shift()) findings.push(...(await next()));
  };
  await Promise.all(Array.from({ length: Number(values.pages) }, walk));
  await browser.close();
  report(findings);
  const failed = new Set(findings.map(({ screen }) => screen)).size;
  console.log(
    `\n${screens.length} screens, ${failed} with a fault${failed ? `; pictures in ${SCREENSHOT_FOLDER}` : ''}`,
  );
  process.exitCode = failed ? 1 : 0;
}

crawl()
  .catch((failure: Error) => {
    console.error(failure);
    process.exitCode = 1;
  })
  .finally(() => process.exit());
