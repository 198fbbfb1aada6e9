import {useEffect, useEffectEvent, useImperativeHandle, useRef, useState} from 'react';
import {ActivityIndicator, StyleSheet, View} from 'react-native';

import {escapeHtml} from '@/utils/html';
import {isUnderUrl} from '@/utils/urls';

import type {WebPage, WebProps, WebSource} from './Web.types';

// The page may run normally, but not navigate the top window away from the app.
const ALLOWED = 'allow-scripts allow-forms allow-popups allow-same-origin';

const FRAME = {flex: 1, width: '100%', minHeight: 0, border: 0} as const;

/** The origin of a message from a `data:` URL. */
const OPAQUE_ORIGIN = 'null';

/** Gives an HTML source the message channel that it has on phones, and has it report its title. */
const createBridge = () => `<script>{
const post = message => parent.postMessage(message, ${JSON.stringify(location.origin)});
window.ReactNativeWebView = {postMessage: data => post(String(data))};
addEventListener('DOMContentLoaded', () => post({source: 'html', title: document.title}));
}</script>`;

/** HTML loads from a `data:` URL: with `srcdoc` a gateway's scripts would share the app's origin, and so its tokens. */
const toUrl = (source: WebSource): string => {
  if ('uri' in source) return source.uri;
  const head = createBridge() + (source.baseUrl ? `<base href="${escapeHtml(source.baseUrl)}">` : '');
  const html = source.html.replace(/^\s*(<!doctype[^>]*>)?/i, doctype => doctype + head);
  return `data:text/html;charset=utf-8,${encodeURIComponent(html)}`;
};

/** The frame's window, unless its page is of another origin. */
const getReadable = (frame: HTMLIFrameElement | null) => frame?.contentDocument?.defaultView;

/** A page of another origin can only tell its URL itself, as the sandbox's do. It may name no origin but its own. */
const readReport = ({data, origin}: MessageEvent, source: WebSource): WebPage | undefined => {
  const title = typeof data?.title === 'string' ? data.title : '';
  if (origin === OPAQUE_ORIGIN)
    return data?.source === 'html' && 'html' in source ? {url: source.baseUrl ?? 'about:blank', title} : undefined;
  const isReport = data?.source === 'sandbox' && typeof data.url === 'string' && isUnderUrl(data.url, origin);
  return isReport ? {url: data.url, title} : undefined;
};

/** An external page embedded in a screen. Pages of other origins that don't report their URL go unnoticed. */
export const Web = ({
  source,
  title,
  showsLoader = true,
  onNavigate,
  shouldLoad,
  onMessage,
  script,
  style,
  ref,
}: WebProps) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const lastAllowed = useRef<string>(undefined);
  const [isLoading, setLoading] = useState(true);
  const url = toUrl(source);

  useImperativeHandle(ref, () => ({stopLoading: () => getReadable(frame.current)?.stop()}), []);

  const report = (page: WebPage) => {
    setLoading(false);
    onNavigate?.(page);
  };

  // A frame can't be kept from loading a page, only sent back afterwards.
  const arrive = (page: WebPage) => {
    if (shouldLoad && !shouldLoad(page.url)) {
      const previous = lastAllowed.current ?? url;
      if (previous !== page.url) frame.current?.contentWindow?.location.replace(previous);
      return;
    }
    lastAllowed.current = page.url;
    report(page);
  };

  const receive = useEffectEvent((event: MessageEvent) => {
    if (!event.source || event.source !== frame.current?.contentWindow) return;
    const isFromHtml = event.origin === OPAQUE_ORIGIN && 'html' in source;
    const page = readReport(event, source);
    if (page) (isFromHtml ? report : arrive)(page);
    else if (isFromHtml && typeof event.data === 'string') onMessage?.(event.data);
  });

  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  const handleLoad = () => {
    setLoading(false);
    const page = getReadable(frame.current);
    if (script) page?.eval(script);
    if (page) arrive({url: page.location.href, title: page.document.title});
  };

  return (
    <View style={[styles.page, style]}>
      <iframe key={url} onLoad={handleLoad} ref={frame} sandbox={ALLOWED} src={url} style={FRAME} title={title} />
      {showsLoader && isLoading && <ActivityIndicator aria-hidden color="gray" size="large" style={styles.loader} />}
    </View>
  );
};

const styles = StyleSheet.create({
  page: {flex: 1},
  loader: {...StyleSheet.absoluteFill, pointerEvents: 'none'},
});
