export type PixieParameters = Record<'currency' | 'value' | 'itemId' | 'itemName' | 'itemType', string>;
