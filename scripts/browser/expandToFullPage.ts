import type { AppPage } from './AppPage';

const MAX_HEIGHT = 6000;

/**
 * Enlarges the window until the whole list fits into it, so that a screenshot shows all of it. Repeats this, because
 * the list may load more rows.
 */
export async function expandToFullPage(app: AppPage) {
  const { page } = app;
  const width = page.viewportSize()?.width ?? 0;
  let height = page.viewportSize()?.height ?? MAX_HEIGHT;
  let before = 0;
  while (height < MAX_HEIGHT) {
    const list = await app.list();
    const hidden = await list.evaluate(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight);
    // Some layouts grow with the window, so that a part always stays hidden.
    if (hidden === 0 || hidden === before) return;
    before = hidden;
    height = Math.min(height + hidden, MAX_HEIGHT);
    await page.setViewportSize({ width, height });
    await app.settled();
  }
}
