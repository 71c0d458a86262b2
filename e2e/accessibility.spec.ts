import { CouponCardColorThemes } from 'app/components/coupon/couponThemes';
import { colors } from 'app/components/style/theme';
import axe from 'axe-core';
import { allScreens } from '../scripts/crawl/screens';
import { exampleParams } from '../scripts/exampleParams';
import { getTestUser } from '../scripts/getTestUser';
import { expect, test } from './fixtures';

declare global {
  interface Window {
    axe: typeof axe;
  }
}

/**
 * How many screens a test opens, one on top of the other. More would slow down the test, and with fewer the app would
 * have to start more often.
 */
const SCREENS_PER_TEST = 20;

/** Lets axe-core also check web pages inside the app, which have an origin of their own. */
const axeScript = `${axe.source}; axe.configure({ allowedOrigins: ['<unsafe_all_origins>'] });`;

interface TextColors {
  fgColor?: string;
  bgColor?: string;
}

interface Finding {
  rule: string;
  message: string;
  element: string;
  colors: TextColors;
}

/** Runs in the page. Returns what keeps users of a screen reader from using the screen. */
async function findProblems(): Promise<Finding[]> {
  const { violations } = await window.axe.run({ resultTypes: ['violations'], elementRef: true });
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) =>
      nodes.map(({ html, element, any, all, none }) => {
        const [{ message, data }] = [...any, ...all, ...none];
        const copy = element?.cloneNode() as Element | undefined;
        copy?.removeAttribute('class');
        copy?.removeAttribute('style');
        copy?.append(element?.textContent ?? '');
        // `element` is missing if the finding is in a web page inside the app.
        return { rule: id, message, element: copy?.outerHTML ?? html, colors: data };
      }),
    );
}

/** The brand's colors, which are given. Text in them, and text on them, may have little contrast. */
const brandColors = [
  colors.accent,
  colors.orange,
  colors.green,
  CouponCardColorThemes.orange.primary,
  CouponCardColorThemes.blue.primary,
  // Titles on campaign pages, in a color that operators have chosen.
  '#00A6AA',
  // `accent` at half opacity, on buttons that need a phone number first.
  '#80D5D3',
];

/** Whether a text is allowed to have little contrast. */
const isPaleOnPurpose = ({ fgColor = '', bgColor = '' }: TextColors) =>
  brandColors.includes(fgColor.toUpperCase()) ||
  brandColors.includes(bgColor.toUpperCase()) ||
  // Placeholders are pale, so that an empty form doesn't look filled in.
  fgColor.toUpperCase() === colors.inkFaint;

const groups = [...new Set(allScreens.map(getTestUser))].flatMap((as) => {
  const screens = allScreens.filter((name) => getTestUser(name) === as);
  return Array.from({ length: Math.ceil(screens.length / SCREENS_PER_TEST) }, (_, part) => ({
    as,
    screens: screens.slice(part * SCREENS_PER_TEST, (part + 1) * SCREENS_PER_TEST),
  }));
});

for (const { as, screens } of groups) {
  test.describe(() => {
    test.use({ as });

    test(`screen readers can use the ${screens.length} screens from ${screens[0]} to ${screens.at(-1)}`, async ({
      app,
      page,
    }) => {
      await page.addInitScript(axeScript);
      await page.evaluate(axeScript);
      // Hide the empty layer for overlays. It covers the screen, so axe-core couldn't check any contrast.
      await page.addStyleTag({ content: '[data-testid=overlays]:empty { display: none }' });
      const problems: string[] = [];
      for (const name of screens) {
        expect(await app.open(name, exampleParams[name]), `${name} opens`).toBe(true);
        const found = await page.evaluate(findProblems);
        for (const { rule, message, element, colors: textColors } of found) {
          if (rule === 'color-contrast' && isPaleOnPurpose(textColors)) continue;
          problems.push(`${name}: ${rule}, ${element}\n${message}`);
        }
      }
      expect(problems).toEqual([]);
    });
  });
}

test.describe('logged in', () => {
  test.use({ as: '13800000001' });

  test('the Tab key moves from the tabs straight to the first order, and not to the list around it', async ({
    app,
    page,
  }) => {
    await app.open('OrderList');
    await page.getByRole('tab', { name: '待收货' }).focus();
    await page.keyboard.press('Tab');
    await expect(page.getByRole('button', { name: '岑境' }).first()).toBeFocused();
  });
});
