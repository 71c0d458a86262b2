/*
 * Delivers the web app to the browser in one of two ways, while API and other backend paths stay
 * with the backend. `serveBuild` returns a handler that maps a URL to a built file or to
 * index.html, and then sends it as a stream, as cached gzip data or with a clock script inserted.
 * `proxyToBundler` instead passes requests without a route, and web socket upgrades, to a running
 * bundler. `createBackend` installs at most one of them, and `sendNotFound` answers what remains.
 */
import { createReadStream, readFileSync, statSync } from 'node:fs';
import http from 'node:http';
import net from 'node:net';
import { extname, join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { advanceTime } from './advanceTime';

/**
 * The lookup is case-sensitive, and an extension that isn't listed is sent as
 * application/octet-stream.
 */
const CONTENT_TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.gif': 'image/gif',
  '.ico': 'image/x-icon',
  '.webp': 'image/webp',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
  '.mp4': 'video/mp4',
};
const SECOND = 1000;
/**
 * The image formats besides SVG, woff2 and mp4 are compressed already, so gzip would gain little.
 */
const COMPRESSIBLE = ['.html', '.js', '.css', '.json', '.map', '.svg', '.ttf', '.otf', '.wasm'];
/**
 * Needs a dash or dot, at least 16 lowercase hex digits and a single extension at the end. So
 * `index-0123456789abcdef.js` matches, but `index-0123456789abcdef.js.map` doesn't and is
 * revalidated on each use.
 */
const HASHED = /[-.][0-9a-f]{16,}\.\w+$/;

/** Whether the path belongs to the API, not to a page or file of the app. */
export const isApiPath = (path: string) => /^\/(api|wechat\/api|usercenter)\//.test(path);
const isBackendPath = (path: string) => isApiPath(path) || /^\/(_backend|img)\//.test(path);
const isFile = (file: string) => statSync(file, { throwIfNoEntry: false })?.isFile() ?? false;

/** Shared by all backends of this process, because tests create many of them. */
const compressedFiles = new Map<string, { changed: number; data: Buffer }>();

function readCompressed(file: string) {
  const changed = statSync(file).mtimeMs;
  const existing = compressedFiles.get(file);
  // A rebuild changes the modification time, so the file is compressed again and replaces its old
  // entry.
  if (existing?.changed === changed) return existing.data;
  const data = gzipSync(readFileSync(file));
  compressedFiles.set(file, { changed, data });
  return data;
}

/** Sets the page's clock to the backend's time, before the app's own scripts run. */
function withClock(page: string, lead: number) {
  // esbuild inserts calls of its helper `__name` into functions, so define it here.
  const script = `{ const __name = (value) => value; (${advanceTime})(${lead}); }`;
  // Only the first `<head>` is replaced. A page without that exact tag is sent unchanged.
  return page.replace('<head>', `<head><script>${script}</script>`);
}

/** Serves the built app: its files, and index.html for all other URLs, since the app does its own routing. */
export function serveBuild(appDir: string) {
  const send = (reply: FastifyReply, file: string, gzip: boolean) => {
    const extension = extname(file);
    reply
      .type(CONTENT_TYPES[extension] ?? 'application/octet-stream')
      .header('cache-control', HASHED.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache');
    if (!gzip || !COMPRESSIBLE.includes(extension)) return reply.send(createReadStream(file));
    return reply
      .header('vary', 'accept-encoding')
      .header('content-encoding', 'gzip')
      .send(readCompressed(file));
  };

  return (request: FastifyRequest, reply: FastifyReply) => {
    const path = decodeURIComponent(request.url.split('?')[0]);
    // Joining with '/' first resolves each '..' against the root, so '/../../etc/hosts.txt'
    // becomes '/etc/hosts.txt' inside `appDir`. The path must be decoded before this, or '%2f'
    // would hide the separators.
    const file = join(appDir, join('/', path));
    // '/goods/17' has no extension and gets index.html, while '/missing.js' gets a 404 instead of
    // a page that the browser would try to run as a script.
    const found = isFile(file) ? file : !extname(path) && join(appDir, 'index.html');
    if (request.method !== 'GET' || isBackendPath(path) || !found || !isFile(found))
      return sendNotFound(request, reply);
    const clockLead = request.server.state.now() - Date.now();
    // The script holds the lead at the time of this request, so the page is built anew each time
    // and bypasses the gzip cache.
    if (extname(found) === '.html' && Math.abs(clockLead) >= SECOND) {
      const page = withClock(readFileSync(found, 'utf8'), clockLead);
      return reply.type(CONTENT_TYPES['.html']).header('cache-control', 'no-cache').send(page);
    }
    return send(reply, found, /\bgzip\b/.test(String(request.headers['accept-encoding'])));
  };
}

/**
 * During development, forwards everything except API requests to Metro, including its web socket for live reloading.
 */
export function proxyToBundler(app: FastifyInstance, bundler: string) {
  const { hostname, port, host, origin } = new URL(bundler);
  const headersFor = (headers: http.IncomingHttpHeaders) => ({
    ...headers,
    host,
    ...(headers.origin && { origin }),
  });

  app.addHook('onRequest', async (request, reply) => {
    // `is404` means that no route matched. An unknown API path is left to the not-found handler.
    if (!request.is404 || isBackendPath(request.url)) return;
    // Tells Fastify not to reply itself, since the bundler's response is written to the raw
    // socket.
    reply.hijack();
    const { method, headers, url } = request.raw;
    const forwarded = http.request(
      { hostname, port, method, path: url, headers: headersFor(headers) },
      (response) => {
        reply.raw.writeHead(response.statusCode ?? 502, response.headers);
        response.pipe(reply.raw);
      },
    );
    forwarded.on('error', (error) => {
      // Once the bundler's headers have been passed on, the status can't change, so the error text
      // just ends the body.
      if (!reply.raw.headersSent) reply.raw.writeHead(502, { 'content-type': 'text/plain' });
      reply.raw.end(`The bundler at ${bundler} doesn't respond: ${error.message}`);
    });
    // Works because onRequest runs before the body is parsed, while the stream is still unread.
    request.raw.pipe(forwarded);
  });

  // Upgrades don't pass through Fastify's routes and hooks, so they are caught on the server
  // itself.
  app.server.on('upgrade', (request, socket, head) => {
    const forwarded = net.connect(Number(port), hostname, () => {
      const lines = Object.entries(headersFor(request.headers)).map(([name, value]) => `${name}: ${value}`);
      // Node has already consumed the request's head, so it is written out again. `head` holds
      // bytes that arrived after it and must go before the piped data.
      forwarded.write(`${request.method} ${request.url} HTTP/1.1\r\n${lines.join('\r\n')}\r\n\r\n`);
      forwarded.write(head);
      forwarded.pipe(socket).pipe(forwarded);
    });
    forwarded.on('error', () => socket.destroy());
    socket.on('error', () => forwarded.destroy());
  });
}

export function sendNotFound(request: { method: string; url: string }, reply: FastifyReply) {
  return reply
    .code(404)
    .send({ message: `no route for ${request.method} ${request.url} in the local backend`, status: 404 });
}
