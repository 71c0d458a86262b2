import type { AppPage } from './AppPage';

const TALLEST = 6000;

/** Makes the window so tall that the screen's list shows all of itself. */
export async function wholePage(app: AppPage) {
  const { page } = app;
  const size = page.viewportSize();
  if (!size) return;
  // Nothing in here may have a name: the runner would mark it with a helper that the page doesn't have.
  const hidden = await page.evaluate(() =>
    Array.from(document.querySelectorAll('*'))
      .filter(
        (element) => element.checkVisibility() && /auto|scroll/.test(getComputedStyle(element).overflowY),
      )
      .reduce((most, element) => Math.max(most, element.scrollHeight - element.clientHeight), 0),
  );
  await page.setViewportSize({ ...size, height: Math.min(size.height + hidden, TALLEST) });
  await app.settled();
}
