import {type CSSProperties, useEffectEvent, useLayoutEffect, useRef} from 'react';

import type {RemoteImageProps} from './RemoteImage.types';

const style: CSSProperties = {position: 'absolute', inset: 0, width: '100%', height: '100%'};

/** Loads an image that is about to be shown. */
export const prefetchImage = (uri: string) => {
  new Image().src = uri;
};

/**
 * Fills its parent. Unless its priority is high, an image loads lazily, which inside a scroll view means only once it
 * is visible.
 */
export const RemoteImage = ({
  source,
  resizeMode = 'cover',
  blurRadius,
  accessibilityLabel = '',
  onLoad,
  onError,
}: RemoteImageProps) => {
  const image = useRef<HTMLImageElement>(null);

  // The event of an image that the browser still has comes after the first paint, which would show the placeholder.
  const reportCached = useEffectEvent(() => image.current?.complete && image.current.naturalWidth && onLoad?.());
  useLayoutEffect(() => {
    reportCached();
  }, [source.uri]);

  return (
    <img
      key={source.uri}
      ref={image}
      alt={accessibilityLabel}
      decoding="async"
      draggable={false}
      loading={source.priority === 'high' ? 'eager' : 'lazy'}
      onError={({currentTarget}) => {
        // The browser's broken-image icon means nothing to a customer.
        currentTarget.hidden = true;
        onError?.();
      }}
      onLoad={onLoad}
      src={source.uri}
      style={{
        ...style,
        objectFit: resizeMode === 'stretch' ? 'fill' : resizeMode,
        filter: blurRadius ? `blur(${blurRadius}px)` : undefined,
      }}
    />
  );
};
