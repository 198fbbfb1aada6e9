import {readFileSync, writeFileSync} from 'node:fs';

import allGlyphs from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json';
import subsetFont from 'subset-font';

import glyphs from '../assets/icons/glyphs.json';

const USAGE = `npm run icons -- [NAME]...
Adds icons of that name, and makes the app's icon font anew: see assets/icons.`;

const WHOLE_FONT = '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf';

const isIcon = (name: string): name is keyof typeof allGlyphs => name in allGlyphs;

const main = async () => {
  const names = [...new Set([...Object.keys(glyphs), ...process.argv.slice(2)])].sort();
  const unknown = names.filter(name => !isIcon(name));
  if (unknown.length > 0) throw new Error(`${USAGE}\nThere is no icon ${unknown.join(', ')}.`);

  const codes = Object.fromEntries(names.filter(isIcon).map(name => [name, allGlyphs[name]]));
  const font = await subsetFont(
    readFileSync(require.resolve(WHOLE_FONT)),
    String.fromCodePoint(...Object.values(codes)),
    {targetFormat: 'truetype'},
  );
  writeFileSync('assets/icons/icons.ttf', font);
  writeFileSync('assets/icons/glyphs.json', `${JSON.stringify(codes, null, 2)}\n`);
  console.log(`${names.length} icons, ${font.length} bytes.`);
};

main().catch((error: Error) => {
  console.error(error.message);
  process.exitCode = 1;
});
