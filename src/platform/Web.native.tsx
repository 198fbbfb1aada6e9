import {useImperativeHandle, useRef} from 'react';
import {WebView} from 'react-native-webview';

import type {WebProps} from './Web.types';

// The system opens any other scheme, such as a bank app's. The last three are what 3-D Secure pages put in frames.
const LOADED_SCHEMES = ['https://*', 'http://*', 'about:*', 'data:*', 'blob:*'];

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
  useImperativeHandle(ref, () => ({stopLoading: () => view.current?.stopLoading()}), []);

  return (
    <WebView
      accessibilityLabel={title}
      containerStyle={style}
      injectedJavaScript={script}
      nestedScrollEnabled
      onError={onError && (() => onError())}
      onHttpError={onHttpError && (() => onHttpError())}
      onMessage={onMessage && (({nativeEvent}) => onMessage(nativeEvent.data))}
      onNavigationStateChange={page => onNavigate?.({url: page.url, title: page.title ?? ''})}
      onShouldStartLoadWithRequest={({url}) => shouldLoad?.(url) ?? true}
      originWhitelist={LOADED_SCHEMES}
      ref={view}
      source={source}
      startInLoadingState={showsLoader}
      userAgent={userAgent}
    />
  );
};
