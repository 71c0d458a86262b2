import { colors } from 'app/components/style/theme';
import axe, { type RunOptions } from 'axe-core';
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

const options: RunOptions = {
  resultTypes: ['violations'],
  rules: {
    // Browsers let the Tab key reach scrollable content, even if the app doesn't.
    'scrollable-region-focusable': { enabled: false },
  },
  // Skip web pages, because the HTML of articles and item descriptions isn't part of the app.
  iframes: false,
};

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
async function findProblems(runOptions: RunOptions): Promise<Finding[]> {
  const { violations } = await window.axe.run({ ...runOptions, elementRef: true });
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) =>
      nodes.map(({ element, any, all, none }) => {
        const [{ message, data }] = [...any, ...all, ...none];
        const copy = element?.cloneNode() as Element;
        copy.removeAttribute('class');
        copy.removeAttribute('style');
        copy.textContent = element?.textContent ?? '';
        return { rule: id, message, element: copy.outerHTML, colors: data };
      }),
    );
}

const isGray = (color = '') => /^#(..)\1\1$/.test(color);

/**
 * Whether a text is allowed to have little contrast. The brand's colors are given, and placeholders are pale so that an
 * empty form doesn't look filled in.
 */
const isPaleOnPurpose = ({ fgColor, bgColor }: TextColors) =>
  !isGray(fgColor) || !isGray(bgColor) || fgColor === colors.inkFaint.toLowerCase();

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
      await page.evaluate(axe.source);
      // Hide the empty layer for overlays. It covers the screen, so axe-core couldn't check any contrast.
      await page.addStyleTag({ content: '[data-testid=overlays]:empty { display: none }' });
      const problems: string[] = [];
      for (const name of screens) {
        expect(await app.open(name, exampleParams[name]), `${name} opens`).toBe(true);
        const found = await page.evaluate(findProblems, options);
        for (const { rule, message, element, colors: textColors } of found) {
          if (rule === 'color-contrast' && isPaleOnPurpose(textColors)) continue;
          problems.push(`${name}: ${rule}, ${element}\n${message}`);
        }
      }
      expect(problems).toEqual([]);
    });
  });
}
