import {buildMailUrl} from '@/utils/urls';

import type {ShareOptions, ShareTo} from './share.types';

const linkOf = ({social, title, message, url = ''}: ShareOptions) => {
  if (social === 'email') return buildMailUrl(title, message);
  const text = encodeURIComponent(message + url);
  if (social === 'whatsapp') return `https://wa.me/?text=${text}`;
  return `https://www.facebook.com/sharer/sharer.php?u=${encodeURIComponent(location.origin)}&quote=${text}`;
};

/** In a browser every target has a link that opens its app, or else its website. */
export const shareTo: ShareTo = async options => {
  const link = linkOf(options);
  const tab = options.social === 'email' ? null : window.open(link, '_blank');
  // A mail link needs no tab, and some browsers block one that opens a moment after the press.
  if (tab) tab.opener = null;
  else location.assign(link);
  return true;
};
