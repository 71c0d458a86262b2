import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { type Browser, chromium } from '@playwright/test';
import sharp from 'sharp';
import { findBrowser } from './browser/findBrowser';

const FOLDER = join(__dirname, '../app/images');

/** The drawings of our pictures by name. Icons and pictures of the build itself have names elsewhere. */
export const drawnPictures = readdirSync(FOLDER, { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.svg') && !file.startsWith('icons/'))
  .map((file) => file.slice(0, -'.svg'.length))
  .sort();

const isForBuild = (name: string) => name.startsWith('app/');

/** Pixels to a unit: a phone has about three, which a broad picture without fine lines doesn't need. */
const densityOf = (name: string, width: number) => (isForBuild(name) ? 1 : width > 200 ? 2 : 3);

async function draw(browser: Browser, name: string) {
  const svg = readFileSync(join(FOLDER, `${name}.svg`), 'utf8');
  const [, width = 0, height = 0] = (/ width="(\d+)" height="(\d+)"/.exec(svg) ?? []).map(Number);
  const deviceScaleFactor = densityOf(name, width);
  const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor });
  await page.goto(pathToFileURL(join(FOLDER, `${name}.svg`)).href);
  const image = await page.screenshot({ omitBackground: true });
  await page.close();
  await sharp(image)
    .png({ palette: true, dither: 0, effort: 10 })
    .toFile(join(FOLDER, `${name}.png`));
}

export function makeIndex(): string {
  const rows = drawnPictures
    .filter((name) => !isForBuild(name))
    .map((name) => `  ${/^\w+$/.test(name) ? name : `'${name}'`}: require('./${name}.png'),\n`);
  return `// Made by \`npm run pictures\` from the drawings beside it.
const named = <Name extends string>(pictures: Record<Name, number>) => pictures;

/** The app's own pictures. They have more pixels than units: give each its size. */
export const images = named({
${rows.join('')}});

export type ImageName = keyof typeof images;
`;
}

async function makePictures() {
  const browser = await chromium.launch({ executablePath: findBrowser() });
  for (const name of drawnPictures) await draw(browser, name);
  await browser.close();
  writeFileSync(join(FOLDER, 'index.ts'), makeIndex());
}

if (require.main === module) void makePictures();
