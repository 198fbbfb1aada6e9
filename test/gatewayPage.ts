import type {WebSource} from '@/platform/Web.types';

/** Loads a gateway's page as the web view would. The result follows one of its links, to the URL that it returns to. */
export const openGatewayPage = async (source: WebSource) => {
  const read = (name: string) => ('html' in source ? new RegExp(`${name}="(.*?)"`).exec(source.html)![1]! : '');
  const url = 'uri' in source ? source.uri : read('action');
  const page = await ('uri' in source
    ? fetch(url)
    : fetch(url, {method: 'POST', body: new URLSearchParams({token_ws: read('value')})}));
  const html = await page.text();

  return async (link: string) => {
    const href = new RegExp(`id="${link}" href="(.*?)"`).exec(html)![1]!;
    return (await fetch(new URL(href, url), {redirect: 'manual'})).headers.get('location')!;
  };
};
