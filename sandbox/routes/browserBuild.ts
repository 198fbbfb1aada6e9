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
  '.woff2': 'font/woff2',
};

const INDEX = 'index.html';

type Serve = (request: FastifyRequest, reply: FastifyReply) => Promise<unknown>;

const readOrNothing = (file: string) => readFile(file).catch(() => undefined);

/** The app finds its own way, so an address without a file gets the index page. */
const serveFolder =
  (folder: string): Serve =>
  async ({url}, reply) => {
    // Taken from the root, a path can't climb out of the folder.
    const path = normalize(join('/', decodeURIComponent(url.split('?')[0]!)));
    const content = await readOrNothing(join(folder, path));
    if (content) return reply.type(TYPES[extname(path)] ?? 'application/octet-stream').send(content);
    const index = await readOrNothing(join(folder, INDEX));
    if (!index) return reply.code(404).type('text/plain').send(`No browser build in ${folder}`);
    return reply.type(TYPES['.html']!).send(index);
  };

/** A build that is still being worked on has a server of its own. */
const serveAddress =
  (address: string): Serve =>
  async ({url, headers}, reply) => {
    const answer = await fetch(new URL(url, address), {headers: {accept: headers.accept ?? '*/*'}});
    reply.code(answer.status).type(answer.headers.get('content-type') ?? 'application/octet-stream');
    return reply.send(Buffer.from(await answer.arrayBuffer()));
  };

const isAddress = (app: string) => /^https?:\/\//.test(app);

/** Through its socket the server of a build that is being worked on tells the open page what has changed. */
export const joinSockets = (server: Server, app = '') => {
  if (!isAddress(app)) return;
  const {hostname, port} = new URL(app);
  server.on('upgrade', ({method, url, rawHeaders}, socket, head) => {
    const headers = rawHeaders.map((text, index) => (index % 2 ? `: ${text}` : `\r\n${text}`)).join('');
    const builder = connect(Number(port), hostname);
    builder.write(`${method} ${url} HTTP/1.1${headers}\r\n\r\n`);
    builder.write(head);
    builder.pipe(socket).pipe(builder);
    for (const [end, other] of [[builder, socket] as const, [socket, builder] as const]) {
      end.on('error', () => other.destroy()).on('close', () => other.destroy());
    }
  });
};

export const browserBuild = (app: string | undefined): Serve => {
  if (!app) return async (_request, reply) => reply.code(404).type('text/plain').send('Started without --app');
  return isAddress(app) ? serveAddress(app) : serveFolder(app);
};
