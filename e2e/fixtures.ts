import { writeFile } from 'node:fs/promises';
import { test as base, expect, type Page } from '@playwright/test';
import { acceptedAgreements } from 'app/testing/acceptedAgreements';
import { AppPage } from '../scripts/browser/AppPage';
import {
  acceptAgreements,
  createSessionCookie,
  getIphoneUserAgent,
  logIn,
} from '../scripts/browser/browserSetup';
import { getMissingSafariMessage, type SafariWindow, withSafari } from '../scripts/browser/safari';
import { type RunningBackend, startBackend } from '../scripts/browser/startBackend';
import type { Edition } from '../scripts/build';

interface Fixtures {
  /** The mobile number of who uses the app, a guest without it: `test.use({ as: '13800000001' })`. */
  as: string;
  /** `test.use({ edition: 'web', link: '/item?itemId=10102' })` arrives at the web edition by a link. */
  edition: Edition;
  link: string;
  /** This journey's own mall. */
  backend: RunningBackend;
  /** The app, just started. */
  app: AppPage;
  /** The same mall on somebody else's phone. */
  openOtherPhone: (mobile: string) => Promise<AppPage>;
  /** The web edition in Safari's engine: `test.use({ edition: 'web' })`. */
  safari: SafariWindow;
}

async function startInSafari(safari: SafariWindow, backend: RunningBackend, mobile: string, link: string) {
  // What a browser remembers belongs to a page of the mall.
  await safari.go(`${backend.address}/favicon.ico`);
  if (mobile) await safari.setCookie(await createSessionCookie(backend, mobile));
  const remember =
    'for (const [key, value] of Object.entries(arguments[0])) localStorage.setItem(key, JSON.stringify(value))';
  await safari.run(remember, await acceptedAgreements(backend.server));
  await safari.go(backend.address + link);
}

async function startApp(page: Page, backend: RunningBackend, mobile: string, link = '') {
  const context = page.context();
  if (mobile) await logIn(context, backend, mobile);
  await acceptAgreements(context, backend);
  const app = new AppPage(page);
  await app.start(backend.address + link);
  return app;
}

/**
 * A journey through the app in a real browser:
 *
 *   journey('the back key leaves an item', async ({ app, backend }) => {
 *     await app.open('Item', { itemId: 1 });
 *     await app.back();
 *     await app.sees('首页');
 *     await app.advanceTime(3 * DAY); // for the mall and the phone
 *   });
 *
 * It fails too when the app threw an error or a screen failed to draw.
 */
export const test = base.extend<Fixtures>({
  as: ['', { option: true }],
  edition: ['android', { option: true }],
  link: ['', { option: true }],
  backend: async ({ edition }, use) => {
    const backend = await startBackend({ edition });
    await use(backend);
    await backend.close();
  },
  app: async ({ page, backend, as, link }, use) => {
    const app = await startApp(page, backend, as, link);
    await use(app);
    expect(app.problems.crashes).toEqual([]);
  },
  openOtherPhone: async ({ browser, backend }, use) => {
    const phones: AppPage[] = [];
    await use(async (mobile) => {
      const phone = await startApp(await browser.newPage(), backend, mobile);
      phones.push(phone);
      return phone;
    });
    for (const { page, problems } of phones) {
      expect(problems.crashes).toEqual([]);
      await page.close();
    }
  },
  safari: async ({ backend, as, link, userAgent }, use, info) => {
    const lack = getMissingSafariMessage();
    info.skip(lack !== undefined, lack);
    await withSafari(userAgent ?? getIphoneUserAgent(), async (safari) => {
      await startInSafari(safari, backend, as, link);
      await use(safari);
      if (info.status === info.expectedStatus) return;
      await writeFile(info.outputPath('safari.png'), await safari.picture());
      info.attachments.push({
        name: 'safari',
        contentType: 'image/png',
        path: info.outputPath('safari.png'),
      });
    });
  },
});

export { expect };
