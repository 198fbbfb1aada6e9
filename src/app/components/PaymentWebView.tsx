import {useEffect, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {isAndroid} from '@/config/device';
import {strings as home} from '@/config/texts/home';
import {Web} from '@/platform/Web';
import type {WebHandle, WebPage, WebProps, WebSource} from '@/platform/Web.types';
import {hideFromRecording} from '@/platform/monitoring';

import {ErrorView} from './ErrorView';
import {withLoadingWhile} from './withLoading';

interface Props extends Pick<WebProps, 'title' | 'onMessage' | 'style'> {
  source?: WebSource;
  /** Whether the gateway returns with this URL. */
  stopRedirectionCondition?: (url: string) => boolean;
  /** Called once, with the first URL that meets the condition. */
  onNavigationStateEnded?: (url: string) => void;
  /** Called for every other page. */
  onNavigationStateChanged?: (url: string, title: string) => void;
  /** Leaves out the web view's own spinner. */
  isHTMLSource?: boolean;
  /** Returning false refuses the load. */
  onShouldStartLoadWithRequest?: (url: string) => boolean;
}

interface LoadingProps {
  /** The loader replaces the web view, which then starts afresh. */
  loading?: boolean;
  /** The loader hides the web view, which goes on loading. */
  keepLoading?: boolean;
}

const StoppingWebView = ({
  source,
  stopRedirectionCondition,
  onNavigationStateEnded,
  onNavigationStateChanged,
  isHTMLSource,
  onShouldStartLoadWithRequest,
  onError,
  ...props
}: Props & {onError: () => void}) => {
  const web = useRef<WebHandle>(null);
  // Not state: two reports can arrive before the next render.
  const redirected = useRef(false);
  const [isBlank, setBlank] = useState(false);

  // The customer may type a card's details into the page.
  useEffect(hideFromRecording, []);

  const handleNavigation = ({url, title}: WebPage) => {
    if (!stopRedirectionCondition?.(url) || redirected.current) return onNavigationStateChanged?.(url, title);
    redirected.current = true;
    web.current?.stopLoading();
    onNavigationStateEnded?.(url);
  };

  const shouldLoad = (url: string) => {
    // An iPhone reports a page before it loads. Android waits for the response, and never reports a page that redirects.
    if (isAndroid && stopRedirectionCondition?.(url)) handleNavigation({url, title: ''});
    return onShouldStartLoadWithRequest?.(url) ?? true;
  };

  // The return URL has done its job whether or not its page loads, and there is nothing to try again.
  const handleError = () => (redirected.current ? setBlank(true) : onError());

  return (
    <View style={styles.page}>
      {source && !isBlank && (
        <Web
          {...props}
          onError={handleError}
          onNavigate={handleNavigation}
          ref={web}
          shouldLoad={shouldLoad}
          showsLoader={!isHTMLSource}
          source={source}
        />
      )}
    </View>
  );
};

const WebViewWithLoader = withLoadingWhile<LoadingProps>(
  ({loading}) => loading,
  ({keepLoading}) => keepLoading,
  true,
)(StoppingWebView);

/**
 * Shows a gateway's pages, and stops at the URL that it returns to. After a failed load the customer can start over
 * from `source`, which is still the same transaction.
 */
export const PaymentWebView = (props: Props & LoadingProps) => {
  const [hasFailed, setFailed] = useState(false);
  return hasFailed ? (
    <ErrorView description={home.E9005()} handleError={() => setFailed(false)} title={null} />
  ) : (
    <WebViewWithLoader {...props} onError={() => setFailed(true)} />
  );
};

const styles = StyleSheet.create({page: {flex: 1}});
