import {existsSync, readdirSync} from 'node:fs';
import {join} from 'node:path';

import {registryOrder} from './registryOrder';
import type {TextTable} from './table';

const source = join(__dirname, '../..');
const fileOf = (key: string) => `${key.replaceAll('$', '/')}/texts.ts`;

const registered = registryOrder
  .map(([key, namespace]) => ({file: fileOf(key), namespace}))
  .filter(({file}) => existsSync(join(source, file)));

const tableOf = (file: string): TextTable => require(join(source, file)).default;

it('lists every table, with its namespace', () => {
  const files = readdirSync(source, {recursive: true, encoding: 'utf8'}).filter(file => file.endsWith('texts.ts'));
  expect(registered.map(({file}) => file).sort()).toEqual(files.sort());

  for (const {file, namespace} of registered) {
    const prefixes = new Set(
      Object.values(tableOf(file))
        .flatMap(Object.keys)
        .map(key => key.split(':')[0]),
    );
    expect([file, ...prefixes]).toEqual([file, namespace]);
  }
});

// A table is loaded with the first screen that reads it, so its texts must not depend on which other tables are loaded.
it('has the text of the first table wherever a later one has the same key', () => {
  const texts = new Map<string, string>();
  for (const {file} of registered) {
    for (const [country, table] of Object.entries(tableOf(file))) {
      for (const [fullKey, text] of Object.entries(table)) {
        const key = `${country}, ${fullKey}`;
        expect([file, key, text]).toEqual([file, key, texts.get(key) ?? text]);
        texts.set(key, text);
      }
    }
  }
});
