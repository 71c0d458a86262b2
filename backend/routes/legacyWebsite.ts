/*
 * Serves two small HTML pages from template strings: a hint to get the app from an app store, and
 * a shop landing page. The landing page's button passes a search URL to whatever hosts the page.
 */
import type { FastifyInstance, FastifyReply } from 'fastify';
import { getBannerUrl } from '../images/imageUrls';

/** Pages of the old website that the app still opens. */
export function legacyWebsiteRoutes(app: FastifyInstance) {
  app.get('/special_activity_page/tuiguang.html', (_request, reply) =>
    reply.type('text/html; charset=utf-8').send(`<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>下载曜岑商城</title>
<body style="font: 16px/1.6 sans-serif; text-align: center"><h1>曜岑商城App</h1><p>请在应用商店中搜索“曜岑商城”</p>`),
  );

  const onlineShop = (_request: unknown, reply: FastifyReply) => {
    const image = getBannerUrl('750x460', 'paper', 'coffeeMaker', 'red', '线上门店', '小曜生活旗舰店');
    // A leading `//host` in the image URL is replaced by `/img`, so `//host/a.png` loads as
    // `/img/a.png` from this server; other URLs stay as they are. The button first looks for the
    // React Native web view, then for a parent frame, and navigates by itself when there is
    // neither.
    return reply.type('text/html; charset=utf-8').send(`<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>线上门店</title>
<style>
  body { margin: 0; font: 16px/1.6 sans-serif; color: #262626; text-align: center; }
  img { width: 100%; }
  button { margin-top: 24px; border: 0; border-radius: 20px; padding: 10px 32px; color: #262626; background: #e8f6f6; font-size: 16px; }
</style>
<img src="${image.replace(/^\/\/[^/]+/, '/img')}" alt="">
<p>进店看看，小家电满299返50元券</p>
<button onclick="const url = '/search-list?q=小曜'; const app = window.ReactNativeWebView || (parent !== window && parent); app ? app.postMessage(JSON.stringify({ opts: { url } }), '*') : location.assign(url)">进店逛逛</button>`);
  };
  // By default Fastify treats a path with a trailing slash as a different route, so both are
  // registered.
  for (const path of ['/online-shop', '/online-shop/']) app.get(path, onlineShop);
}
