import {useRef, useState} from 'react';
import {StyleSheet} from 'react-native';

import {Loader} from '@/app/components/Loader';
import {withLoadingWhile} from '@/app/components/withLoading';
import {KeyboardAvoidingView} from '@/platform/KeyboardAvoidingView';
import {Web} from '@/platform/Web';
import type {WebHandle, WebPage, WebProps, WebSource} from '@/platform/Web.types';

interface Props extends Pick<WebProps, 'title' | 'onMessage' | 'style'> {
  source?: WebSource;
  /** Applied to every URL, also after the stop. */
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
  ...props
}: Props) => {
  const web = useRef<WebHandle>(null);
  // Not state: two reports can arrive before the next render.
  const redirected = useRef(false);
  const [hasFailed, setFailed] = useState(false);

  const handleNavigation = ({url, title}: WebPage) => {
    if (!stopRedirectionCondition?.(url) || redirected.current) return onNavigationStateChanged?.(url, title);
    redirected.current = true;
    web.current?.stopLoading();
    onNavigationStateEnded?.(url);
  };

  if (hasFailed) return <Loader />;
  return (
    <KeyboardAvoidingView style={styles.page}>
      {source && (
        <Web
          {...props}
          onError={() => setFailed(true)}
          onNavigate={handleNavigation}
          ref={web}
          shouldLoad={onShouldStartLoadWithRequest}
          showsLoader={!isHTMLSource}
          source={source}
        />
      )}
    </KeyboardAvoidingView>
  );
};

/** Shows a gateway's pages, and stops at the URL that it returns to. */
export const PaymentWebView = withLoadingWhile<LoadingProps>(
  ({loading}) => loading,
  ({keepLoading}) => keepLoading,
  true,
)(StoppingWebView);

const styles = StyleSheet.create({page: {flex: 1}});
