import type {Ref} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

export type WebSource = {uri: string} | {html: string; baseUrl?: string};

export interface WebPage {
  /** For an HTML source, its `baseUrl` or "about:blank". */
  url: string;
  title: string;
}

export interface WebHandle {
  stopLoading: () => void;
}

export interface WebProps {
  source: WebSource;
  /** The page's accessible name. */
  title: string;
  /** Whether a spinner shows until the first page has loaded; it does by default. */
  showsLoader?: boolean;
  /** Phones only: a frame always sends the browser's own. */
  userAgent?: string;
  /** May report one page several times, and the first time without its title. */
  onNavigate?: (page: WebPage) => void;
  /** Returning false keeps the view on the page it shows. */
  shouldLoad?: (url: string) => boolean;
  /** What the page passes to `window.ReactNativeWebView.postMessage`. */
  onMessage?: (data: string) => void;
  /** Phones only: a browser doesn't tell why a frame is empty. */
  onError?: () => void;
  /** The server has refused the page. Phones only. */
  onHttpError?: () => void;
  /** Runs in the page once it has loaded. In a browser only if the page has the app's origin. */
  script?: string;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<WebHandle>;
}
