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
  // A guest may get the login form instead.
  if (!isOpen) return isGuest ? [] : ["doesn't open"];
  const { spins, isBlank } = await inspectScreen(phone.app);
  if (spins) return ['shows a loading indicator forever'];
  if (isBlank) return ['is blank'];
  if (phone.unsettled.length) return [`never becomes idle; still running: ${phone.unsettled.join(', ')}`];
  // For guests, some data fails to load even if the backend works.
  return isGuest || (await phone.canRecover()) ? [] : ["doesn't recover when the backend works again"];
}

/** Opens each screen while every request gets the response `fault`, and returns the problems. */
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
