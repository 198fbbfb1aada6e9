/*
 * Serves the banner video, drawn banners and other drawn pictures. The video supports byte ranges:
 * readRange turns the header into positions, from which the handler picks a full, partial or
 * refused response. Fastify tries the more specific paths first, so banners don't reach the
 * general route for a category and a drawing.
 */
import {readFile} from 'node:fs/promises';
import {join} from 'node:path';

import type {FastifyPluginAsync} from 'fastify';

import type {Country} from '../country';
import {ApiError} from '../errors';
import {drawBanner} from '../pictures/banner';
import {drawPicture} from '../pictures/draw';
import {BANNERS} from '../seed/banners';

const VIDEO = join(__dirname, '../pictures/banner.webm');

/** The first and last byte of "bytes=0-99", "bytes=100-" or "bytes=-50". Any other header is ignored. */
const readRange = (header: string | undefined, size: number) => {
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(header ?? '') ?? [];
  // Without a first byte, the second number counts from the end: of 1000 bytes, "bytes=-50" gives
  // 950 to 999, and "bytes=-5000" starts at 0. "bytes=-" has neither number and gives the whole
  // file.
  if (!first) return last ? {start: Math.max(0, size - Number(last)), end: size - 1} : undefined;
  // An end beyond the file is cut to its last byte: of 1000 bytes, "bytes=900-2000" gives 900 to
  // 999.
  return {start: Number(first), end: last ? Math.min(Number(last), size - 1) : size - 1};
};

export const pictureRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    // Players ask for ranges, and some refuse to play or loop a video without them.
    app.get('/banners/banner.webm', async ({headers}, reply) => {
      const video = await readFile(VIDEO);
      const range = readRange(headers.range, video.length);
      reply.type('video/webm').header('accept-ranges', 'bytes');
      if (!range) return reply.send(video);
      const {start, end} = range;
      // Covers a start behind the file, such as "bytes=1000-" of 1000 bytes, and a reversed range
      // such as "bytes=5-2".
      if (start > end) return reply.code(416).header('content-range', `bytes */${video.length}`).send();
      reply.code(206).header('content-range', `bytes ${start}-${end}/${video.length}`);
      // The range includes its last byte but subarray excludes its end, hence the + 1.
      return reply.send(video.subarray(start, end + 1));
    });

    app.get<{Params: {file: string}}>('/banners/:file', async ({params}, reply) => {
      // The whole file name has to match, so a banner's id without ".svg" isn't found.
      const banner = BANNERS.find(({id}) => `${id}.svg` === params.file);
      if (!banner) throw new ApiError(1002);
      return reply.type('image/svg+xml').send(drawBanner(country.code, banner));
    });

    app.get<{Params: {category: string; drawing: string}}>('/:category/:drawing', async ({params}, reply) => {
      // Here the extension is optional: a name with or without ".svg" gives the same drawing.
      const picture = drawPicture(params.category, params.drawing.replace(/\.svg$/, ''));
      if (!picture) throw new ApiError(1002);
      return reply.type('image/svg+xml').send(picture);
    });
  };
