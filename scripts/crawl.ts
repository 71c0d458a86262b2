import { rmSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { isLoginScreen } from 'app/core/navigation/pageRegistry';
import type { RouteName } from 'app/pages';
import { findBrowser } from './browser/findBrowser';
import { buildForBrowser } from './build';
import { readArguments } from './commandLine';
import { checkScreens } from './crawl/checkScreens';
import { checkUrls } from './crawl/checkUrls';
import { allScreens, readRouteName } from './crawl/screens';
import { type Finding, SCREENSHOT_FOLDER, type Tour } from './crawl/tour';
import { getTestUser } from './getTestUser';

const FAULTS = ['500', '<html></html>', '[]', '{}', 'null-values', 'null-parts', '""', 'hang'];

const HELP = `npm run crawl -- [Screen ...] [options]     opens screens while every API request fails

Reports screens that crash, stay blank, load forever, or don't recover when the API works again. Opens all screens if
you name none.

  --edition web        opens the screens of the web edition instead, with a working API: from a link, after a reload,
                       with the back button, and by the URL that the page shows
  --as 13800000001     user who opens the screens, or 'guest'; repeat it for several (default: a guest, and a user who
                       has data on the screen)
  --fault '[]'         response to every request; repeat it for several (default: ${FAULTS.join(', ')})
  --pages 8            number of browser pages that run in parallel`;

const MAX_TOUR_SCREENS = 12;

/** Groups the screens by the user who opens them. */
const createTours = (screens: RouteName[], getUser: (name: RouteName) => string): Tour[] =>
  [...new Set(screens.map(getUser))].map((as) => ({
    as,
    screens: screens.filter((name) => getUser(name) === as),
  }));

/**
 * Screens that don't stay open: OnlineShop is a separate part of the website, ItemVideo closes because Chromium can't
 * play the video, and the others are part of a login, to which users can't go back.
 */
const screensThatClose: RouteName[] = ['OnlineShop', 'ItemVideo', 'OldBindMobile', 'InformationMaintenance'];

const getWebUser = (name: RouteName) => (isLoginScreen(name) ? 'guest' : getTestUser(name));

/** Splits a long tour, so that its parts can run in parallel. */
const splitTour = ({ as, screens }: Tour): Tour[] =>
  Array.from({ length: Math.ceil(screens.length / MAX_TOUR_SCREENS) }, (_, part) => ({
    as,
    screens: screens.slice(part * MAX_TOUR_SCREENS, (part + 1) * MAX_TOUR_SCREENS),
  }));

/** Prints each problem once, with all its causes and users. */
function report(findings: Finding[]) {
  const lines = new Map<string, { causes: Set<string>; people: Set<string> }>();
  for (const { screen, problem, as, cause } of findings) {
    const line = `✗ ${screen}: ${problem}`;
    const { causes, people } = lines.get(line) ?? { causes: new Set(), people: new Set() };
    lines.set(line, { causes: causes.add(cause), people: people.add(as) });
  }
  for (const [line, { causes, people }] of lines) {
    console.log(`${line}\n    with ${[...causes].join('  ')}, as ${[...people].join(', ')}`);
  }
}

async function crawl() {
  const { values, positionals } = readArguments(HELP, {
    allowPositionals: true,
    options: {
      edition: { type: 'string' },
      as: { type: 'string', multiple: true },
      fault: { type: 'string', multiple: true, default: FAULTS },
      pages: { type: 'string', default: '8' },
    },
  });
  const isWebEdition = values.edition === 'web';
  const every = isWebEdition ? allScreens.filter((name) => !screensThatClose.includes(name)) : allScreens;
  const screens = positionals.length ? positionals.map(readRouteName) : every;
  const allTours = isWebEdition
    ? createTours(screens, getWebUser)
    : [{ as: 'guest', screens }, ...createTours(screens, getTestUser)];
  const tours = (values.as?.map((as) => ({ as, screens })) ?? allTours).flatMap(splitTour);
  rmSync(SCREENSHOT_FOLDER, { recursive: true, force: true });
  await buildForBrowser(isWebEdition ? 'web' : 'android');
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const tasks = isWebEdition
    ? tours.map((tour) => () => checkUrls(browser, tour))
    : values.fault.flatMap((fault) => tours.map((tour) => () => checkScreens(browser, tour, fault)));
  const findings: Finding[] = [];
  const runTasks = async () => {
    for (let next = tasks.shift(); next; next = tasks.shift()) findings.push(...(await next()));
  };
  await Promise.all(Array.from({ length: Number(values.pages) }, runTasks));
  await browser.close();
  report(findings);
  const failed = new Set(findings.map(({ screen }) => screen)).size;
  console.log(
    `\n${screens.length} screens, ${failed} with problems${failed ? ` (screenshots in ${SCREENSHOT_FOLDER})` : ''}`,
  );
  process.exitCode = failed ? 1 : 0;
}

crawl()
  .catch((failure: Error) => {
    console.error(failure);
    process.exitCode = 1;
  })
  .finally(() => process.exit());
