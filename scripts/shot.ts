import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { chromium } from '@playwright/test';
import { HOUR } from 'backend/domain/seededRandom';
import { AppPage } from './browser/AppPage';
import {
  acceptAgreements,
  getAndroidUserAgent,
  logIn,
  setFontScale,
  simulateSystemBars,
} from './browser/browserSetup';
import { expandToFullPage } from './browser/expandToFullPage';
import { findBrowser } from './browser/findBrowser';
import { joinImages } from './browser/joinImages';
import { startBackend } from './browser/startBackend';
import { shortenStack } from './browser/watchProblems';
import { readArguments, readParams } from './commandLine';

const HELP = `npm run shot -- [Screen] ['{"param": 1}'] [options]       takes a screenshot of a screen (default: Home)
npm run shot -- '/item?itemId=10102' --edition web        takes a screenshot of the screen that a link opens

It also prints console errors and failed requests.

  --as 13800000001             logs in as the user with this mobile number (default: a guest)
  --out file.png               output file (default: shots/<Screen>.png)
  --full                       captures the whole page, not only the visible part
  --strip                      captures the screen after each step, side by side in one image
  --width 390 --height 844     size of the window
  --font 1.3                   font size setting of the phone (default: 1)
  --bars                       draws Android's status bar and navigation bar
  --edition web                opens the web edition instead of the Android app
  --agent MicroMessenger       text to add to the user agent: MicroMessenger stands for WeChat
  --no-consent                 leaves the consent dialogs open
  --fault 'GET /api/cart 500'  makes a request fail. Instead of a status: hang, lost, 300ms, null-values, null-parts,
                               minimal, or a JSON response

Steps, which run in this order once the screen is open:
  --tap '提交'                 taps a text, label or placeholder, or a point: --tap 200,300
  --type 'label=text'          fills in a field
  --back                       presses the back key
  --pass 24                    moves the clock forward by 24 hours, in the app and in the local backend
  --open 'Cart {}'             opens another screen
  --wait 500                   waits for 500 ms, or for a text: --wait '已取消'
  --snap file.png              takes another screenshot`;

/** The steps, by the name of their option. */
const steps = {
  tap: async (app: AppPage, value: string) => {
    const [, x, y] = value.match(/^(\d+),(\d+)$/) ?? [];
    if (x === undefined) return app.tap(value);
    await app.page.mouse.click(Number(x), Number(y));
    await app.settled();
  },
  type: (app: AppPage, value: string) => app.type(value.split('=')[0], value.slice(value.indexOf('=') + 1)),
  back: (app: AppPage) => app.back(),
  pass: (app: AppPage, value: string) => app.advanceTime(Math.round(Number(value) * HOUR)),
  open: (app: AppPage, value: string) => {
    const [route, ...json] = value.split(' ');
    return openScreen(app, route, readParams(json.join(' ') || undefined));
  },
  wait: (app: AppPage, value: string) =>
    /^\d+$/.test(value) ? app.page.waitForTimeout(Number(value)) : app.waitForText(value),
  snap: (app: AppPage, value: string) => saveScreenshot(app, value),
};

interface Step {
  name: keyof typeof steps;
  value?: string;
}

function fail(failure: Error) {
  console.log(`✗ ${shortenStack(failure.message).replace(/^(page|frame)\.evaluate: Error: /, '')}`);
  process.exitCode = 1;
}

const readShotArguments = () =>
  readArguments(HELP, {
    allowPositionals: true,
    tokens: true,
    options: {
      as: { type: 'string' },
      edition: { type: 'string' },
      agent: { type: 'string', default: '' },
      out: { type: 'string' },
      full: { type: 'boolean' },
      strip: { type: 'boolean' },
      width: { type: 'string', default: '390' },
      height: { type: 'string', default: '844' },
      font: { type: 'string', default: '1' },
      bars: { type: 'boolean' },
      fault: { type: 'string', multiple: true, default: [] },
      'no-consent': { type: 'boolean' },
      tap: { type: 'string', multiple: true },
      type: { type: 'string', multiple: true },
      open: { type: 'string', multiple: true },
      back: { type: 'boolean', multiple: true },
      pass: { type: 'string', multiple: true },
      wait: { type: 'string', multiple: true },
      snap: { type: 'string', multiple: true },
    },
  });

function write(file: string, png: Buffer) {
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, png);
  console.log(file);
}

const saveScreenshot = async (app: AppPage, file: string) => write(file, await app.page.screenshot());

async function openScreen(app: AppPage, route: string, params: object) {
  const isOpen = await app.open(route, params);
  if (!isOpen) console.log(`${route} didn't open. Does it need a login? Try --as 13800000001`);
}

/** Runs the steps and returns a screenshot after each. If a step fails, the last screenshot shows why. */
async function captureSteps(app: AppPage, requestedSteps: Step[]): Promise<Buffer[]> {
  const images = [await app.page.screenshot()];
  try {
    for (const { name, value = '' } of requestedSteps) {
      await steps[name](app, value);
      images.push(await app.page.screenshot());
    }
  } catch (failure) {
    fail(failure as Error);
    images.push(await app.page.screenshot());
  }
  return images;
}

async function takeShot() {
  const { values, positionals, tokens } = readShotArguments();
  const [route = 'Home', json] = positionals;
  const params = readParams(json);
  const edition = values.edition === 'web' ? 'web' : undefined;
  const [browser, backend] = await Promise.all([
    chromium.launch({ executablePath: findBrowser() }),
    startBackend({ edition }),
  ]);
  const context = await browser.newContext({
    viewport: { width: Number(values.width), height: Number(values.height) },
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
    hasTouch: true,
    userAgent: values.agent && getAndroidUserAgent(values.agent),
  });
  if (values.as) await logIn(context, backend, values.as);
  if (!values['no-consent']) await acceptAgreements(context, backend);
  await setFontScale(context, Number(values.font));
  values.fault.forEach(backend.addFault);

  const app = new AppPage(await context.newPage(), {
    onUnsettled: (running) => console.log(`still running: ${running.join(', ')}`),
  });
  if (values.bars) await simulateSystemBars(app.page);
  const isLink = route.startsWith('/');
  await app.start(backend.url + (isLink ? route : ''));
  if (!isLink) await openScreen(app, route, params);
  const requestedSteps = tokens.filter((token) => token.kind === 'option' && token.name in steps) as Step[];
  const images = await captureSteps(app, requestedSteps);
  await app.settled();

  const file = values.out ?? `shots/${isLink ? 'link' : route}.png`;
  if (values.full) await expandToFullPage(app);
  if (values.strip) write(file, await joinImages(context, images));
  else await saveScreenshot(app, file);
  for (const problem of app.problems.all) console.log(`! ${problem}`);
  await browser.close();
}

// End the process, because the backend and, after an error, the browser are still running.
takeShot()
  .catch(fail)
  .finally(() => process.exit());
