import type {CSSProperties} from 'react';

import type {RemoteImageProps} from './RemoteImage.types';

const style: CSSProperties = {position: 'absolute', inset: 0, width: '100%', height: '100%'};

/** Fills its parent. An image far outside the viewport loads lazily. */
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
    loading="lazy"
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
