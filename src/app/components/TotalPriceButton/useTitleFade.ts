import {useEffect, useState} from 'react';
import {Animated} from 'react-native';

import {fadeAnimation} from '../animations';

const FADE_MS = 150;

/** Follows `loading` once the title has faded out, and fades it in again. */
export const useTitleFade = (loading: boolean) => {
  const [textOpacity] = useState(() => new Animated.Value(1));
  const [showTextLoading, setShowTextLoading] = useState(loading);

  useEffect(() => {
    const fade = fadeAnimation(textOpacity, loading === showTextLoading ? 1 : 0, FADE_MS);
    fade.start(({finished}) => finished && setShowTextLoading(loading));
    return () => fade.stop();
  }, [loading, showTextLoading, textOpacity]);

  return {textOpacity, showTextLoading};
};
