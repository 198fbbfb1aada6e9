import {useImperativeHandle, useRef, useState} from 'react';
import {WebView} from 'react-native-webview';

import {isIos} from '@/config/device';

import type {WebProps} from './Web.types';
import {openWebPage} from './webPage';

// The last three are what 3-D Secure pages put in frames.
const LOADED_SCHEMES = /^(https?|about|data|blob):/i;
const ANY_ORIGIN = ['*'];

/**
 * Hands any other link to the system, such as a bank app's. Left to itself, the view first asks whether the system can open
 * it, and the answer is no for every scheme that the app doesn't declare.
 */
const openOutside = (url: string) => {
  const [, target = '', scheme] = /^intent:(.*)#Intent;(?:.*;)?scheme=([^;]+);/.exec(url) ?? [];
  void openWebPage(scheme ? `${scheme}:${target}` : url);
  return false;
};

/** An external page embedded in a screen. */
export const Web = ({
  source,
  title,
  showsLoader = true,
  userAgent,
  onNavigate,
  shouldLoad,
  onMessage,
  onError,
  onHttpError,
  script,
  style,
  ref,
}: WebProps) => {
  const view = useRef<WebView>(null);
  const [restarts, setRestarts] = useState(0);
  useImperativeHandle(ref, () => ({stopLoading: () => view.current?.stopLoading()}), []);

  // While the customer is in another app, such as their bank's, the system may end the page's process. The view would stay
  // blank. Android needs a new one, and so does an HTML source, which can't be loaded again from a URL.
  const restart = () => setRestarts(restarts + 1);
  const restore = (url: string) =>
    url.startsWith('http') && !('baseUrl' in source) ? view.current?.reload() : restart();

  const mayLoad = (url: string) => (LOADED_SCHEMES.test(url) ? (shouldLoad?.(url) ?? true) : openOutside(url));
  const openWindow = (url: string) => void (mayLoad(url) && openWebPage(url));

  return (
    <WebView
      key={restarts}
      accessibilityLabel={title}
      containerStyle={style}
      injectedJavaScript={script}
      nestedScrollEnabled
      onContentProcessDidTerminate={({nativeEvent}) => restore(nativeEvent.url)}
      onError={onError && (() => onError())}
      onHttpError={onHttpError && (() => onHttpError())}
      onMessage={onMessage && (({nativeEvent}) => onMessage(nativeEvent.data))}
      onNavigationStateChange={page => onNavigate?.({url: page.url, title: page.title ?? ''})}
      // Where a link asks for a new window, an iPhone loads the page into this view, and Android would show it nowhere.
      onOpenWindow={isIos ? undefined : ({nativeEvent}) => openWindow(nativeEvent.targetUrl)}
      onRenderProcessGone={restart}
      onShouldStartLoadWithRequest={({url}) => mayLoad(url)}
      originWhitelist={ANY_ORIGIN}
      ref={view}
      source={source}
      startInLoadingState={showsLoader}
      userAgent={userAgent}
    />
  );
};
