import type {PixieParameters} from './pixie.types';

// The marketing SDK exists only on phones. A browser hands its events to the page instead.
export const pixieInitialize = (): unknown => undefined;

export const pixieFireEvent = (name: string, parameters: PixieParameters | null = null): void => {
  globalThis.dispatchEvent?.(new CustomEvent('report', {detail: {service: 'pixie', name, parameters}}));
};
