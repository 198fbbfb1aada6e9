import {readFileSync} from 'node:fs';
import {join} from 'node:path';
import {gzipSync} from 'node:zlib';

/** The gzipped kilobytes of a browser build's first bundle, and of the chunk that its lazy components share. */
export const measureBundles = (folder: string) => {
  const html = readFileSync(join(folder, 'index.html'), 'utf8');
  const sizeOf = (tags: RegExp) =>
    [...html.matchAll(tags)].reduce((sum, [, url]) => sum + gzipSync(readFileSync(join(folder, url!))).length, 0) /
    1000;

  return {
    firstBundle: sizeOf(/<script src="([^"]+)"/g),
    sharedChunk: sizeOf(/<meta name="shared-chunk" content="([^"]+)"/g),
  };
};
