import type { Browser } from '@playwright/test';
import type { RouteName } from 'app/pages/index';
import { exampleParams } from '../exampleParams';
import { FailingApp } from './FailingApp';
import { inspectScreen } from './inspectScreen';
import { type Finding, saveScreenshot, type Tour } from './tour';

async function openAndCheck(phone: FailingApp, screen: RouteName, isGuest: boolean): Promise<string[]> {
  const isOpen = await phone.open(screen, exampleParams[screen]);
  const { crashes } = phone.app.problems;
  if (crashes.length) return [...crashes];
  // A guest may get the login in its place.
  if (!isOpen) return isGuest ? [] : ['does not open'];
  const { spins, isBlank } = await inspectScreen(phone.app);
  if (spins) return ['spins without an end'];
  if (isBlank) return ['is blank'];
  if (phone.unsettled.length) return [`never settles: ${phone.unsettled.join(', ')}`];
  // A well mall refuses a guest what is a member's.
  return isGuest || (await phone.canRecover()) ? [] : ['does not load again'];
}

/** Opens screens while every call is answered by the fault. */
export async function checkScreens(
  browser: Browser,
  { as, screens }: Tour,
  fault: string,
): Promise<Finding[]> {
  const phone = await FailingApp.start(browser, { as, fault });
  const findings: Finding[] = [];
  for (const screen of screens) {
    const found = await openAndCheck(phone, screen, as === 'guest');
    if (found.length === 0) continue;
    const where = { screen, as, cause: fault };
    findings.push(...found.map((problem) => ({ ...where, problem })));
    await saveScreenshot(phone.page, where);
  }
  await phone.close();
  return findings;
}
