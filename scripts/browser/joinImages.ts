import type { BrowserContext } from '@playwright/test';

const GAP_PX = 12;

/** Joins images of the same size into one, side by side. */
export async function joinImages(context: BrowserContext, screenshots: Buffer[]): Promise<Buffer> {
  const page = await context.newPage();
  const images = screenshots.map((png) => `<img src="data:image/png;base64,${png.toString('base64')}">`);
  await page.setContent(
    `<body style="margin:0;display:inline-flex;align-items:start;gap:${GAP_PX}px;background:#333">${images.join('')}`,
  );
  const strip = await page.locator('body').boundingBox();
  if (strip) await page.setViewportSize({ width: Math.ceil(strip.width), height: Math.ceil(strip.height) });
  return page.screenshot();
}
