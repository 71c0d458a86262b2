import type { Browser } from '@playwright/test';
import type { RouteName } from 'app/pages';
import { exampleParams } from '../exampleParams';
import { FaultyPhone } from './FaultyPhone';
import { type Finding, keepPicture, type Tour } from './tour';
import { whatIsSeen } from './whatIsSeen';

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

/** Opens screens while every call is answered by the fault. */
export async function tryScreens(browser: Browser, { as, screens }: Tour, fault: string): Promise<Finding[]> {
  const phone = await FaultyPhone.start(browser, { as, fault });
  const findings: Finding[] = [];
  for (const screen of screens) {
    const found = await openAndJudge(phone, screen, as === 'guest');
    if (found.length === 0) continue;
    const where = { screen, as, after: fault };
    findings.push(...found.map((what) => ({ ...where, what })));
    await keepPicture(phone.page, where);
  }
  await phone.close();
  return findings;
}
