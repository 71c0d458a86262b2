import { mkdirSync } from 'node:fs';
import type { Browser } from '@playwright/test';
import type { RouteName } from 'app/pages';
import { exampleParams } from '../exampleParams';
import { FaultyPhone, type Visitor } from './FaultyPhone';
import { whatIsSeen } from './whatIsSeen';

export const PICTURES = 'dist/crawl';

/** Some screens, tried one after the other on one phone. */
export interface Tour extends Visitor {
  screens: RouteName[];
}

export interface Finding extends Visitor {
  screen: string;
  /** What nobody should ever see. */
  what: string;
}

async function openAndJudge(phone: FaultyPhone, screen: RouteName, isGuest: boolean): Promise<string[]> {
  const stands = await phone.open(screen, exampleParams[screen]);
  const { crashes } = phone.app.problems;
  if (crashes.length) return [...crashes];
  // A guest may get the login in its place.
  if (!stands) return isGuest ? [] : ['does not open'];
  const { spins, isBlank } = await whatIsSeen(phone.app);
  if (spins) return ['spins without an end'];
  if (isBlank) return ['is blank'];
  if (phone.unsettled.length) return [`never settles: ${phone.unsettled.join(', ')}`];
  // A well mall refuses a guest what is a member's.
  return isGuest || (await phone.recovers()) ? [] : ['does not load again'];
}

export async function tryScreens(browser: Browser, { as, fault, screens }: Tour): Promise<Finding[]> {
  const phone = await FaultyPhone.start(browser, { as, fault });
  const findings: Finding[] = [];
  for (const screen of screens) {
    const found = await openAndJudge(phone, screen, as === 'guest');
    if (found.length === 0) continue;
    findings.push(...found.map((what) => ({ as, fault, screen, what })));
    mkdirSync(PICTURES, { recursive: true });
    await phone.page.screenshot({ path: `${PICTURES}/${screen} ${as} ${fault.replace(/\W/g, '_')}.png` });
  }
  await phone.close();
  return findings;
}
