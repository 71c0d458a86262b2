import type { BrowserContext, Page } from '@playwright/test';
import { acceptedAgreements } from 'app/testing/acceptedAgreements';
import { createTestClient } from 'backend/createTestClient';
import type { RunningBackend } from './startBackend';

/** User agent of a mobile browser. In-app browsers add the app's name, for example `MicroMessenger`. */
export const getAndroidUserAgent = (app = '') =>
  `Mozilla/5.0 (Linux; Android 14) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/130.0.0.0 Mobile Safari/537.36 ${app}`.trim();

export const getIphoneUserAgent = (app = '') =>
  `Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.0 Mobile/15E148 Safari/604.1 ${app}`.trim();

/**
 * Lets Playwright run our functions in the page. esbuild, which compiles the scripts, adds calls of `__name` to them.
 */
export const allowNamedFunctions = (target: BrowserContext | Page) =>
  target.addInitScript('globalThis.__name = (value) => value');

/** Creates a session for the user with this mobile number, and returns its cookie. */
export async function createSessionCookie({ server }: RunningBackend, mobile: string) {
  const [name, value] = (await createTestClient(server, mobile)).cookie().split('=');
  return { name, value };
}

/** Logs the user in before the app starts. */
export async function logIn(context: BrowserContext, backend: RunningBackend, mobile: string) {
  await context.addCookies([{ ...(await createSessionCookie(backend, mobile)), url: backend.url }]);
}

/** Accepts all agreements before the app starts, so that no consent dialogs open. */
export async function acceptAgreements(context: BrowserContext, { server }: RunningBackend) {
  await context.addInitScript(
    (values) => {
      // Sandboxed iframes have no storage.
      if (window.origin === 'null') return;
      for (const [key, value] of Object.entries(values)) {
        if (localStorage.getItem(key) === null) localStorage.setItem(key, JSON.stringify(value));
      }
    },
    await acceptedAgreements(server),
  );
}

/** Simulates the phone's font size setting. The default size is 1. */
export const setFontScale = (context: BrowserContext, scale: number) =>
  context.addInitScript((fontScale) => {
    window.fontScale = fontScale;
  }, scale);

/** Heights of Android's status bar and navigation bar. */
const BARS = { top: 24, bottom: 48 };

/** Draws the status bar and the navigation bar over the page, which extends behind them as on a phone. */
export async function simulateSystemBars(page: Page) {
  const phone = await page.context().newCDPSession(page);
  await phone.send('Emulation.setSafeAreaInsetsOverride', { insets: BARS });
  await page.addInitScript(({ top, bottom }) => {
    // Skip iframes inside the page.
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
