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
  /**
   * The mobile number of the logged-in user, for example `test.use({ as: '13800000001' })`. By default the user is a
   * guest.
   */
  as: string;
  /** 'web' opens the web edition instead of the Android app: `test.use({ edition: 'web' })`. */
  edition: Edition;
  /** The path that the app opens instead of its home page: `test.use({ link: '/item?itemId=10102' })`. */
  link: string;
  /** The local backend. Each test has its own. */
  backend: RunningBackend;
  /** The app, after its start. */
  app: AppPage;
  /** Opens the app with the same backend for another user. */
  openOtherPhone: (mobile: string) => Promise<AppPage>;
  /** The web edition in WebKit, Safari's browser engine. Use it with `test.use({ edition: 'web' })`. */
  safari: SafariWindow;
}

async function startInSafari(safari: SafariWindow, backend: RunningBackend, mobile: string, link: string) {
  // Local storage belongs to an origin, so open a file of the backend before writing to it.
  await safari.go(`${backend.url}/favicon.ico`);
  if (mobile) await safari.setCookie(await createSessionCookie(backend, mobile));
  const storeValues =
    'for (const [key, value] of Object.entries(arguments[0])) localStorage.setItem(key, JSON.stringify(value))';
  await safari.run(storeValues, await acceptedAgreements(backend.server));
  await safari.go(backend.url + link);
}

async function startApp(page: Page, backend: RunningBackend, mobile: string, link = '') {
  const context = page.context();
  if (mobile) await logIn(context, backend, mobile);
  await acceptAgreements(context, backend);
  const app = new AppPage(page);
  await app.start(backend.url + link);
  return app;
}

/**
 * Runs an end-to-end test of the app in a real browser:
 *
 *   test('back leaves an item', async ({ app, backend }) => {
 *     await app.open('Item', { itemId: 10102 });
 *     await app.back();
 *     await app.waitForText('首页');
 *     await app.advanceTime(3 * DAY); // on the server too
 *   });
 *
 * The test also fails if the app has thrown an error or a screen couldn't be rendered.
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
    const missing = getMissingSafariMessage();
    info.skip(missing !== undefined, missing);
    await withSafari(userAgent ?? getIphoneUserAgent(), async (safari) => {
      await startInSafari(safari, backend, as, link);
      await use(safari);
      if (info.status === info.expectedStatus) return;
      await writeFile(info.outputPath('safari.png'), await safari.screenshot());
      info.attachments.push({
        name: 'safari',
        contentType: 'image/png',
        path: info.outputPath('safari.png'),
      });
    });
  },
});

export { expect };
