import {readdirSync} from 'node:fs';
import {join} from 'node:path';

import type {TextTable} from './table';

const source = join(__dirname, '../..');
const files = readdirSync(source, {recursive: true, encoding: 'utf8'}).filter(file => file.endsWith('texts.ts'));

// A table is loaded with the first screen that reads it, so its texts must not depend on which other tables are loaded.
it('has the same text wherever two tables share a key', () => {
  const seen = new Map<string, {file: string; text: string}>();
  const differences: unknown[] = [];

  for (const file of files) {
    const table: TextTable = require(join(source, file)).default;
    for (const [country, texts] of Object.entries(table)) {
      for (const [fullKey, text] of Object.entries(texts)) {
        const key = `${country}, ${fullKey}`;
        const first = seen.get(key) ?? {file, text};
        if (first.text !== text) differences.push({key, first, second: {file, text}});
        seen.set(key, first);
      }
    }
  }

  expect(seen.size).toBeGreaterThan(1000);
  expect(differences).toEqual([]);
});
