import type { AppPage } from './AppPage';

const MAX_HEIGHT = 6000;

/** Makes the window so tall that the screen's list shows all of itself; a list may grow with it. */
export async function expandToFullPage(app: AppPage) {
  const { page } = app;
  const width = page.viewportSize()?.width ?? 0;
  let height = page.viewportSize()?.height ?? MAX_HEIGHT;
  let before = 0;
  while (height < MAX_HEIGHT) {
    const list = await app.list();
    const hidden = await list.evaluate(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight);
    // Content that is taller than any window by so much is never all to be seen.
    if (hidden === 0 || hidden === before) return;
    before = hidden;
    height = Math.min(height + hidden, MAX_HEIGHT);
    await page.setViewportSize({ width, height });
    await app.settled();
  }
}
