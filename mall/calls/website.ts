import type { FastifyInstance } from 'fastify';
import { bannerPicture } from '../pictures/address';

/** The one page of the mall's older website that the app still shows. */
export function websiteCalls(app: FastifyInstance) {
  app.get('/online-shop', (_request, reply) => {
    const picture = bannerPicture('750x460', 'paper', 'coffeeMaker', 'red', '线上门店', '小曜生活旗舰店');
    return reply.type('text/html; charset=utf-8').send(`<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>线上门店</title>
<style>
  body { margin: 0; font: 16px/1.6 sans-serif; color: #262626; text-align: center; }
  img { width: 100%; }
  button { margin-top: 24px; border: 0; border-radius: 20px; padding: 10px 32px; color: #fff; background: #00aaa6; font-size: 16px; }
</style>
<img src="${picture.replace(/^\/\/[^/]+/, '/img')}" alt="">
<p>进店看看，小家电满299返50元券</p>
<button onclick="(window.ReactNativeWebView || parent).postMessage(JSON.stringify({ opts: { url: '/search-list?q=小曜' } }), '*')">进店逛逛</button>`);
  });
}
