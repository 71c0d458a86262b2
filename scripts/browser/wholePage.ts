import type { AppPage } from './AppPage';

const TALLEST = 6000;

/** Makes the window so tall that the screen's list shows all of itself. */
export async function wholePage(app: AppPage) {
  const { page } = app;
  const size = page.viewportSize();
  if (!size) return;
  const hidden = await page.evaluate(() => {
    const overflow = (element: Element) =>
      element.checkVisibility() && /auto|scroll/.test(getComputedStyle(element).overflowY)
        ? element.scrollHeight - element.clientHeight
        : 0;
    return Math.max(...Array.from(document.querySelectorAll('*'), overflow));
  });
  await page.setViewportSize({ ...size, height: Math.min(size.height + hidden, TALLEST) });
  await app.settled();
}
