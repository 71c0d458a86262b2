import { mkdirSync, writeFileSync } from 'node:fs';
import { loadConfig, runBuild } from 'metro';

/** A release build of a page without anything, to compare with. */
export async function buildBlankPage(folder: string) {
  Object.assign(process.env, { NODE_ENV: 'production', BABEL_ENV: 'production' });
  const config = await loadConfig({ config: 'metro.config.js' });
  mkdirSync(folder, { recursive: true });
  await runBuild(config, {
    entry: 'scripts/bench/blankPage.tsx',
    platform: 'web',
    dev: false,
    minify: true,
    out: `${folder}/index.js`,
  });
  writeFileSync(
    `${folder}/index.html`,
    '<!doctype html><meta charset="utf-8"><div id="root"></div><script src="/index.js"></script>',
  );
}
