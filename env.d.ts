/// <reference types="expo/types" />

declare module '*.svg' {
  const Drawing: import('./src/app/components/Drawing/types').DrawingComponent;
  export default Drawing;
}

declare module '*.ttf' {
  const file: number;
  export default file;
}

declare module '*.wasm' {
  const url: string;
  export default url;
}

declare module 'subset-font' {
  export default function subsetFont(
    font: Buffer,
    text: string,
    options: {targetFormat: 'truetype' | 'woff' | 'woff2'},
  ): Promise<Buffer>;
}
