import { mkdirSync } from 'node:fs';
import { dirname } from 'node:path';
import { parseArgs } from 'node:util';
import { chromium } from '@playwright/test';
import { AppPage } from './browser/AppPage';
import { findBrowser } from './browser/findBrowser';
import { openMall } from './browser/openMall';
import { acceptAgreements, logIn } from './browser/visitor';
import { shortened } from './browser/watchProblems';
import { wholePage } from './browser/wholePage';

const HELP = `npm run shot -- [Route] ['{"param": 1}'] [options]     takes a picture of a screen

  --as 13800000001      logged in as this person (otherwise a guest)
  --out file.png        where the picture goes (shots/Route.png)
  --full                the whole scrolled page
  --width 390           the window's width, --height 844 its height
  --fault 'GET /api/cart 500'    a call that fails; also hang, 300ms, or a body in place of the status
  --no-consent          leaves the consent dialogs unanswered

These are done in the order given, once the screen stands:
  --tap 'text'          taps a text, label or placeholder, or a point: --tap 200,300
  --type 'label=text'   fills a field
  --back                presses the back key
  --wait 500            waits, in milliseconds, or for a text
  --snap file.png       takes a picture in between`;

const STEPS = ['tap', 'type', 'back', 'wait', 'snap'];

interface Step {
  name: string;
  value?: string;
}

function fail(failure: Error) {
  console.log(`✗ ${shortened(failure.message).replace('page.evaluate: Error: ', '')}`);
  process.exitCode = 1;
}

const readArguments = () =>
  parseArgs({
    allowPositionals: true,
    tokens: true,
    options: {
      as: { type: 'string' },
      guest: { type: 'boolean' },
      out: { type: 'string' },
      full: { type: 'boolean' },
      width: { type: 'string', default: '390' },
      height: { type: 'string', default: '844' },
      fault: { type: 'string', multiple: true, default: [] },
      'no-consent': { type: 'boolean' },
      tap: { type: 'string', multiple: true },
      type: { type: 'string', multiple: true },
      back: { type: 'boolean', multiple: true },
      wait: { type: 'string', multiple: true },
      snap: { type: 'string', multiple: true },
      help: { type: 'boolean', short: 'h' },
    },
  });

async function picture(app: AppPage, file: string, full = false) {
  mkdirSync(dirname(file), { recursive: true });
  if (full) await wholePage(app);
  await app.page.screenshot({ path: file });
  console.log(file);
}

async function perform(app: AppPage, step: string, value = '') {
  const point = value.match(/^(\d+),(\d+)$/);
  if (step === 'back') await app.back();
  else if (step === 'wait' && /^\d+$/.test(value)) await app.page.waitForTimeout(Number(value));
  else if (step === 'wait') await app.sees(value);
  else if (step === 'snap') await picture(app, value);
  else if (step === 'type') await app.type(value.split('=')[0], value.slice(value.indexOf('=') + 1));
  else if (point) await app.page.mouse.click(Number(point[1]), Number(point[2]));
  else await app.tap(value);
  if (point) await app.settled();
}

/** Where a step can't be done the picture shows why. */
async function performAll(app: AppPage, steps: Step[]) {
  try {
    for (const { name, value } of steps) await perform(app, name, value);
  } catch (failure) {
    fail(failure as Error);
  }
}

async function takeShot() {
  const { values, positionals, tokens } = readArguments();
  if (values.help) return console.log(HELP);
  const [route = 'Home', params = '{}'] = positionals;
  const launching = chromium.launch({ executablePath: findBrowser() });
  const [browser, mall] = await Promise.all([launching, openMall()]);
  try {
    const viewport = { width: Number(values.width), height: Number(values.height) };
    const context = await browser.newContext({ viewport, locale: 'zh-CN', hasTouch: true });
    if (values.as) await logIn(context, mall, values.as);
    if (!values['no-consent']) await acceptAgreements(context, mall);
    values.fault.forEach(mall.addFault);

    const app = new AppPage(await context.newPage());
    await app.start(mall.address);
    if (!(await app.open(route, JSON.parse(params))))
      console.log(`${route} doesn't stand: is a login needed?`);
    const steps = tokens.filter((token) => token.kind === 'option' && STEPS.includes(token.name));
    await performAll(app, steps as Step[]);
    const busy = await app.settled();
    if (busy.length) console.log(`still busy after five seconds: ${busy.join(', ')}`);
    await picture(app, values.out ?? `shots/${route}.png`, values.full);
    for (const problem of app.problems.all) console.log(`! ${problem}`);
  } finally {
    await browser.close();
    await mall.close();
  }
}

takeShot().catch(fail);
