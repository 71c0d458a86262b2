import { rmSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { chromium } from '@playwright/test';
import type { RouteName } from 'app/pages';
import { findBrowser } from './browser/findBrowser';
import { buildForBrowser } from './build';
import { allScreens } from './crawl/screens';
import { type Finding, PICTURES, type Tour, tryScreens } from './crawl/tryScreens';
import { visitorOf } from './visitorOf';

const FAULTS = ['500', '<html></html>', '[]', '{}', 'null-values', 'null-parts', '""', 'hang'];

const HELP = `npm run crawl -- [Route ...] [options]     opens screens while every call to the mall fails

Lists what crashes, stays blank, spins without an end or doesn't load again once the mall is well. Without a route
every screen is tried.

  --as 13800000001     as this person or 'guest'; may be given several times (a guest and whoever may see the screen)
  --fault '[]'         what the mall answers; may be given several times (${FAULTS.join(', ')})
  --pages 8            so many screens side by side`;

const SCREENS_A_TOUR = 12;

type Visit = Pick<Tour, 'as' | 'screens'>;

/** Each screen as a guest and as somebody who may see it. */
const visitsOf = (screens: RouteName[]): Visit[] => [
  { as: 'guest', screens },
  ...[...new Set(screens.map(visitorOf))].map((as) => ({
    as,
    screens: screens.filter((name) => visitorOf(name) === as),
  })),
];

const toursOf = (visits: Visit[], faults: string[]): Tour[] =>
  faults.flatMap((fault) =>
    visits.flatMap(({ as, screens }) =>
      Array.from({ length: Math.ceil(screens.length / SCREENS_A_TOUR) }, (_, part) => ({
        as,
        fault,
        screens: screens.slice(part * SCREENS_A_TOUR, (part + 1) * SCREENS_A_TOUR),
      })),
    ),
  );

/** One finding has one line, with the answers that led to it and the people who met it. */
function report(findings: Finding[]) {
  const lines = new Map<string, { faults: Set<string>; people: Set<string> }>();
  for (const { screen, what, as, fault } of findings) {
    const line = `✗ ${screen}: ${what}`;
    const { faults, people } = lines.get(line) ?? { faults: new Set(), people: new Set() };
    lines.set(line, { faults: faults.add(fault), people: people.add(as) });
  }
  for (const [line, { faults, people }] of lines) {
    console.log(`${line}\n    after ${[...faults].join('  ')}, as ${[...people].join(', ')}`);
  }
}

async function crawl() {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: {
      as: { type: 'string', multiple: true },
      fault: { type: 'string', multiple: true, default: FAULTS },
      pages: { type: 'string', default: '8' },
      help: { type: 'boolean', short: 'h' },
    },
  });
  if (values.help) return console.log(HELP);
  const screens = positionals.length ? (positionals as RouteName[]) : allScreens;
  const visits = values.as?.map((as) => ({ as, screens })) ?? visitsOf(screens);
  const tours = toursOf(visits, values.fault);
  const openings = tours.reduce((sum, tour) => sum + tour.screens.length, 0);
  rmSync(PICTURES, { recursive: true, force: true });
  await buildForBrowser();
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const findings: Finding[] = [];
  const walk = async () => {
    for (let tour = tours.shift(); tour; tour = tours.shift())
      findings.push(...(await tryScreens(browser, tour)));
  };
  await Promise.all(Array.from({ length: Number(values.pages) }, walk));
  await browser.close();
  report(findings);
  const failed = new Set(findings.map(({ screen, as, fault }) => `${screen} ${as} ${fault}`)).size;
  console.log(`\n${openings} openings, ${failed} with a fault${failed ? `; pictures in ${PICTURES}` : ''}`);
  process.exitCode = failed ? 1 : 0;
}

crawl()
  .catch((failure: Error) => {
    console.error(failure);
    process.exitCode = 1;
  })
  .finally(() => process.exit());
