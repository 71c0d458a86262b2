import { test as base, expect, type Page } from '@playwright/test';
import { AppPage } from '../scripts/browser/AppPage';
import { type Mall, openMall } from '../scripts/browser/openMall';
import { acceptAgreements, logIn } from '../scripts/browser/visitor';
import type { Edition } from '../scripts/build';

interface Journey {
  /** The mobile number of who uses the app, a guest without it: `journey.use({ as: '13800000001' })`. */
  as: string;
  /** `journey.use({ edition: 'web', link: '/item?itemId=10102' })` arrives at the web edition by a link. */
  edition: Edition;
  link: string;
  /** This journey's own mall. */
  mall: Mall;
  /** The app, just started. */
  app: AppPage;
  /** The same mall on somebody else's phone. */
  phoneOf: (mobile: string) => Promise<AppPage>;
}

async function startApp(page: Page, mall: Mall, mobile: string, link = '') {
  const context = page.context();
  if (mobile) await logIn(context, mall, mobile);
  await acceptAgreements(context, mall);
  const app = new AppPage(page);
  await app.start(mall.address + link);
  return app;
}

/**
 * A journey through the app in a real browser:
 *
 *   journey('the back key leaves an item', async ({ app, mall }) => {
 *     await app.open('Item', { itemId: 1 });
 *     await app.back();
 *     await app.sees('首页');
 *     await app.passTime(3 * DAY); // for the mall and the phone
 *   });
 *
 * It fails too when the app threw an error or a screen failed to draw.
 */
export const journey = base.extend<Journey>({
  as: ['', { option: true }],
  edition: ['android', { option: true }],
  link: ['', { option: true }],
  mall: async ({ edition }, use) => {
    const mall = await openMall({ edition });
    await use(mall);
    await mall.close();
  },
  app: async ({ page, mall, as, link }, use) => {
    const app = await startApp(page, mall, as, link);
    await use(app);
    expect(app.problems.crashes).toEqual([]);
  },
  phoneOf: async ({ browser, mall }, use) => {
    const phones: AppPage[] = [];
    await use(async (mobile) => {
      const phone = await startApp(await browser.newPage(), mall, mobile);
      phones.push(phone);
      return phone;
    });
    for (const { page, problems } of phones) {
      expect(problems.crashes).toEqual([]);
      await page.close();
    }
  },
});

export { expect };
