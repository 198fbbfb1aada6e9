import {existsSync, readdirSync} from 'node:fs';
import {join} from 'node:path';

import {textTableRegistry} from './registry';
import {registryOrder} from './registryOrder';

const source = join(__dirname, '../..');
const folderOf = (key: string) => key.replaceAll('$', '/');

it('holds every table in the folder that its key names, under its namespace', () => {
  const namespaces = new Map<string, string>(registryOrder);

  for (const [key, table] of Object.entries(textTableRegistry)) {
    expect(require(join(source, folderOf(key), 'texts')).default).toBe(table);
    const prefixes = new Set(Object.values(table).flatMap(texts => Object.keys(texts).map(text => text.split(':')[0])));
    expect([key, ...prefixes]).toEqual([key, namespaces.get(key)]);
  }
});

it('holds every table that the app has, in the fixed order', () => {
  const present = registryOrder.map(([key]) => key).filter(key => existsSync(join(source, folderOf(key), 'texts.ts')));
  expect(Object.keys(textTableRegistry)).toEqual(present);

  const files = readdirSync(source, {recursive: true, encoding: 'utf8'}).filter(file => file.endsWith('texts.ts'));
  expect(files.sort()).toEqual(present.map(key => `${folderOf(key)}/texts.ts`).sort());
});
