import {type CSSProperties, useEffect, useRef} from 'react';

import type {VideoProps} from './Video.types';

const FILL: CSSProperties = {position: 'absolute', width: '100%', height: '100%', objectFit: 'cover'};

/** A muted, looping video that covers its parent. It is transparent until its first frame, so a poster can lie under it. */
export const Video = ({url, paused}: VideoProps) => {
  const video = useRef<HTMLVideoElement>(null);

  useEffect(() => {
    if (paused) video.current?.pause();
    // If the browser refuses to play it, the poster stays.
    else video.current?.play().catch(() => undefined);
  }, [paused, url]);

  return <video ref={video} aria-hidden loop muted playsInline preload="none" src={url} style={FILL} />;
};
