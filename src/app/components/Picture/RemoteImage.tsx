import type {CSSProperties} from 'react';

import type {RemoteImageProps} from './RemoteImage.types';

const style: CSSProperties = {position: 'absolute', inset: 0, width: '100%', height: '100%'};

/** Fills its parent. A picture that is far from sight waits until the customer comes near. */
export const RemoteImage = ({
  source,
  resizeMode = 'cover',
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
      // The browser's own sign for a broken picture says nothing to a customer.
      currentTarget.hidden = true;
      onError?.();
    }}
    onLoad={onLoad}
    src={source.uri}
    style={{...style, objectFit: resizeMode === 'stretch' ? 'fill' : resizeMode}}
  />
);
