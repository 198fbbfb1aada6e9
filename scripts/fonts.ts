import {readFileSync, writeFileSync} from 'node:fs';

import subsetFont from 'subset-font';

// Regenerates the browser's fonts in assets/fonts. A character outside the subset shows in the system's font.

const FONTS = {
  regular: '@expo-google-fonts/asap/400Regular/Asap_400Regular.ttf',
  bold: '@expo-google-fonts/asap/700Bold/Asap_700Bold.ttf',
  condensed: '@expo-google-fonts/cabin-condensed/600SemiBold/CabinCondensed_600SemiBold.ttf',
};

const range = (first: number, last: number) =>
  String.fromCodePoint(...Array.from({length: last - first + 1}, (_value, index) => first + index));

const CHARACTERS = [
  range(0x20, 0x7e),
  // Latin-1 has every letter of Spanish and Portuguese, and ¡ ¿ ª º « ».
  range(0xa0, 0xff),
  // Combining grave, acute, circumflex, tilde, diaeresis and cedilla, for text that arrives decomposed.
  '\u0300\u0301\u0302\u0303\u0308\u0327',
  '€₡–—‘’“”•…™−\u202f',
].join('');

const main = async () => {
  for (const [name, source] of Object.entries(FONTS)) {
    const font = await subsetFont(readFileSync(require.resolve(source)), CHARACTERS, {targetFormat: 'woff2'});
    writeFileSync(`assets/fonts/${name}.woff2`, font);
    console.log(`${name}.woff2: ${font.length} bytes`);
  }
};

main().catch((error: Error) => {
  console.error(error.message);
  process.exitCode = 1;
});
