import {WebView} from 'react-native-webview';

import {USER_AGENT} from '@/config/device';

import type {WebProps} from './Web.types';

/** An external page embedded in a screen. */
export const Web = ({uri, title}: WebProps) => (
  <WebView accessibilityLabel={title} source={{uri}} startInLoadingState userAgent={USER_AGENT} />
);
