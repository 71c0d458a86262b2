import { test as base, expect } from '@playwright/test';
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
  app: async ({ context, page, mall, as, link }, use) => {
    if (as) await logIn(context, mall, as);
    await acceptAgreements(context, mall);
    const app = new AppPage(page);
    await app.start(mall.address + link);
    await use(app);
    expect(app.problems.crashes).toEqual([]);
  },
});

export { expect };
