import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { parseArgs } from 'node:util';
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

const HELP = `npm run shot -- [Route] ['{"param": 1}'] [options]     takes a picture of a screen
npm run shot -- '/item?itemId=10102' --edition web       what a link opens

  --edition web         the web edition in place of the Android app's
  --agent MicroMessenger    what the browser calls itself besides, as WeChat's does
  --as 13800000001      logged in as this person (otherwise a guest)
  --out file.png        where the picture goes (shots/Route.png)
  --full                the whole scrolled page
  --strip               the screen after each step, side by side in one picture
  --width 390           the window's width, --height 844 its height
  --font 1.3            as on a phone with a larger font
  --bars                with the system's bars over the edges of the screen
  --fault 'GET /api/cart 500'    a call that fails; also hang, lost, 300ms, null-values or a body in place of the status
  --no-consent          leaves the consent dialogs unanswered

These are done in the order given, once the screen stands:
  --tap 'text'          taps a text, label or placeholder, or a point: --tap 200,300
  --type 'label=text'   fills a field
  --back                presses the back key
  --pass 24             so many hours pass, at the mall and on the phone
  --open 'Cart {}'      opens another screen
  --wait 500            waits, in milliseconds, or for a text
  --snap file.png       takes a picture in between`;

/** What can be done on the screen, by the option's name. */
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
    const [route, ...params] = value.split(' ');
    return openScreen(app, route, params.join(' '));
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
  console.log(`✗ ${shortenStack(failure.message).replace('page.evaluate: Error: ', '')}`);
  process.exitCode = 1;
}

const readArguments = () =>
  parseArgs({
    allowPositionals: true,
    tokens: true,
    options: {
      as: { type: 'string' },
      edition: { type: 'string' },
      agent: { type: 'string', default: '' },
      guest: { type: 'boolean' },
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
      help: { type: 'boolean', short: 'h' },
    },
  });

function write(file: string, png: Buffer) {
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, png);
  console.log(file);
}

const saveScreenshot = async (app: AppPage, file: string) => write(file, await app.page.screenshot());

async function openScreen(app: AppPage, route: string, params = '') {
  const isOpen = await app.open(route, JSON.parse(params || '{}'));
  if (!isOpen) console.log(`${route} doesn't stand: is a login needed?`);
}

/** Does the steps and answers the picture after each. Where one can't be done the last picture shows why. */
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
  const { values, positionals, tokens } = readArguments();
  if (values.help) return console.log(HELP);
  const [route = 'Home', params] = positionals;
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
  await app.start(backend.address + (isLink ? route : ''));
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

// Also ends what a failure has left open.
takeShot()
  .catch(fail)
  .finally(() => process.exit());
