import type {CSSProperties} from 'react';

import type {RemoteImageProps} from './RemoteImage.types';

const style: CSSProperties = {position: 'absolute', inset: 0, width: '100%', height: '100%'};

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
}: RemoteImageProps) => (
  <img
    key={source.uri}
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
