import type { BrowserContext, Page } from '@playwright/test';
import { acceptedAgreements } from 'app/testing/acceptedAgreements';
import { createTestClient } from 'backend/createTestClient';
import type { RunningBackend } from './startBackend';

/** How a phone's browser calls itself; the app that it belongs to adds its name. */
export const getAndroidUserAgent = (app = '') =>
  `Mozilla/5.0 (Linux; Android 14) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/130.0.0.0 Mobile Safari/537.36 ${app}`.trim();

export const getIphoneUserAgent = (app = '') =>
  `Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.0 Mobile/15E148 Safari/604.1 ${app}`.trim();

/** Lets our functions run in the page: the scripts' translator marks them by calls of this name. */
export const allowNamedFunctions = (target: BrowserContext | Page) =>
  target.addInitScript('globalThis.__name = (value) => value');

/** The cookie by which the mall knows somebody. */
export async function createSessionCookie({ server }: RunningBackend, mobile: string) {
  const [name, value] = (await createTestClient(server, mobile)).cookie().split('=');
  return { name, value };
}

/** Logs the browser in before the app starts. */
export async function logIn(context: BrowserContext, backend: RunningBackend, mobile: string) {
  await context.addCookies([{ ...(await createSessionCookie(backend, mobile)), url: backend.address }]);
}

/** Answers the consent dialogs beforehand, as somebody who has used the app before. */
export async function acceptAgreements(context: BrowserContext, { server }: RunningBackend) {
  await context.addInitScript(
    (values) => {
      // Frames with the mall's web pages have no storage.
      if (window.origin === 'null') return;
      for (const [key, value] of Object.entries(values)) {
        if (localStorage.getItem(key) === null) localStorage.setItem(key, JSON.stringify(value));
      }
    },
    await acceptedAgreements(server),
  );
}

/** Texts grow as on a phone whose owner has set a larger font. */
export const setFontScale = (context: BrowserContext, scale: number) =>
  context.addInitScript((fontScale) => {
    window.fontScale = fontScale;
  }, scale);

/** In the height of a phone's clock and of its three keys. */
const BARS = { top: 24, bottom: 48 };

/** Lays the system's bars over the page, which draws below them as on a phone. */
export async function simulateSystemBars(page: Page) {
  const phone = await page.context().newCDPSession(page);
  await phone.send('Emulation.setSafeAreaInsetsOverride', { insets: BARS });
  await page.addInitScript(({ top, bottom }) => {
    // The pages within have none of their own.
    if (window !== window.top) return;
    addEventListener('DOMContentLoaded', () => {
      const bar =
        'position:fixed;left:0;right:0;z-index:99999;pointer-events:none;background:#0003;text-align:center;';
      const draw = (look: string, text: string) =>
        document.body.insertAdjacentHTML('afterend', `<div style="${bar}${look}">${text}</div>`);
      draw(`top:0;height:${top}px;font:14px/${top}px sans-serif`, '12:00');
      draw(`bottom:0;height:${bottom}px;font:20px/${bottom}px sans-serif;word-spacing:60px`, '◁ ○ □');
    });
  }, BARS);
}
