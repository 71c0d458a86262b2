import { mkdirSync, writeFileSync } from 'node:fs';
import { loadConfig, runBuild } from 'metro';

const PAGES = ['blankPage', 'plainList'];

/** Builds minimal pages without our code, to compare the app with. */
export async function buildPlainPages(folder: string) {
  Object.assign(process.env, { NODE_ENV: 'production', BABEL_ENV: 'production' });
  const config = await loadConfig({ config: 'metro.config.js' });
  mkdirSync(folder, { recursive: true });
  for (const page of PAGES) {
    await runBuild(config, {
      entry: `scripts/bench/${page}.tsx`,
      platform: 'web',
      dev: false,
      minify: true,
      out: `${folder}/${page}.js`,
    });
    writeFileSync(
      `${folder}/${page}.html`,
      `<!doctype html><meta charset="utf-8"><div id="root" style="display:flex;height:100vh"></div><script src="/${page}.js"></script>`,
    );
  }
}
