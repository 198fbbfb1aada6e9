/*
 * Renders the page where a tester picks the outcome of a social sign-in, one link per choice.
 */
import {escapeHtml, renderPage} from '../html';

import type {SocialProvider} from './types';

const providers: Record<SocialProvider, string> = {
  Google: 'Google',
  Facebook: 'Facebook',
  SignInWithApple: 'Apple',
};

/**
 * Checks own properties only, so 'constructor' isn't taken for a provider. Other types are
 * converted to text first.
 */
export const isProvider = (value: unknown): value is SocialProvider => Object.hasOwn(providers, String(value));

interface Choice {
  id: string;
  text: string;
  url: string;
}

/** Stands in for a social provider's sign-in page. */
export const renderHostedPage = (provider: SocialProvider, choices: Choice[]) => {
  const links = choices.map(({id, text, url}) => `<a id="${id}" href="${escapeHtml(url)}">${escapeHtml(text)}</a>`);
  return renderPage(`Iniciar sesión con ${providers[provider]}`, links.join('\n'));
};
