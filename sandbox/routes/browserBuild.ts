import {readFile} from 'node:fs/promises';
import type {Server} from 'node:http';
import {connect} from 'node:net';
import {extname, join, normalize} from 'node:path';

import type {FastifyReply, FastifyRequest} from 'fastify';

const TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
};

const INDEX = 'index.html';

type Serve = (request: FastifyRequest, reply: FastifyReply) => Promise<unknown>;

const readIfExists = (file: string) => readFile(file).catch(() => undefined);

/** The app does its own routing, so a path without a file gets the index page. */
const serveFolder =
  (folder: string): Serve =>
  async ({url}, reply) => {
    // Normalising from the root prevents path traversal.
    const path = normalize(join('/', decodeURIComponent(url.split('?')[0]!)));
    const content = await readIfExists(join(folder, path));
    if (content) return reply.type(TYPES[extname(path)] ?? 'application/octet-stream').send(content);
    const index = await readIfExists(join(folder, INDEX));
    if (!index) return reply.code(404).type('text/plain').send(`No browser build in ${folder}`);
    return reply.type(TYPES['.html']!).send(index);
  };

/** Proxies to the development server. */
const proxyTo =
  (baseUrl: string): Serve =>
  async ({url, headers}, reply) => {
    const response = await fetch(new URL(url, baseUrl), {headers: {accept: headers.accept ?? '*/*'}});
    reply.code(response.status).type(response.headers.get('content-type') ?? 'application/octet-stream');
    return reply.send(Buffer.from(await response.arrayBuffer()));
  };

const isUrl = (app: string) => /^https?:\/\//.test(app);

/** The development server pushes hot reloads through a WebSocket. */
export const proxyWebSockets = (server: Server, app = '') => {
  if (!isUrl(app)) return;
  const {hostname, port} = new URL(app);
  server.on('upgrade', ({method, url, rawHeaders}, socket, head) => {
    const headers = rawHeaders.map((text, index) => (index % 2 ? `: ${text}` : `\r\n${text}`)).join('');
    const upstream = connect(Number(port), hostname);
    upstream.write(`${method} ${url} HTTP/1.1${headers}\r\n\r\n`);
    upstream.write(head);
    upstream.pipe(socket).pipe(upstream);
    for (const [end, other] of [[upstream, socket] as const, [socket, upstream] as const]) {
      end.on('error', () => other.destroy()).on('close', () => other.destroy());
    }
  });
};

export const browserBuild = (app: string | undefined): Serve => {
  if (!app) return async (_request, reply) => reply.code(404).type('text/plain').send('Started without --app');
  return isUrl(app) ? proxyTo(app) : serveFolder(app);
};
