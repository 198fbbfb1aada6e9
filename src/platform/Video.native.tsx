import {createVideoPlayer, type VideoPlayer, VideoView} from 'expo-video';
import {useEffect, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {isAndroid} from '@/config/device';

import type {VideoProps} from './Video.types';

/**
 * A muted, looping video that covers its parent. It is transparent until its first frame, so a poster can lie under it.
 * The library's own hook would hand out a released player once its `Activity` shows again.
 */
export const Video = ({url, paused}: VideoProps) => {
  const [player, setPlayer] = useState<VideoPlayer | null>(null);
  const [hasFrame, setHasFrame] = useState(false);
  // Effects that run together with a release would still see the released player in the state.
  const live = useRef<VideoPlayer>(null);

  useEffect(() => {
    // Android's player downloads a video again for every loop, several loops ahead, unless it is cached. An iPhone's keeps
    // what it has played, and its cache refuses some servers' videos.
    const created = createVideoPlayer({uri: url, useCaching: isAndroid});
    created.loop = true;
    created.muted = true;
    // Otherwise even a muted video stops the customer's music.
    created.audioMixingMode = 'mixWithOthers';
    // Otherwise the phone never locks while the video loops, and an iPhone sends it to a connected television.
    created.keepScreenOnWhilePlaying = false;
    created.allowsExternalPlayback = false;
    live.current = created;
    // eslint-disable-next-line react-hooks/set-state-in-effect -- a player lives only while its screen shows
    setPlayer(created);
    return () => {
      setPlayer(null);
      setHasFrame(false);
      created.release();
    };
  }, [url]);

  useEffect(() => {
    if (paused) live.current?.pause();
    else live.current?.play();
  }, [paused, url]);

  return (
    <View aria-hidden pointerEvents="none" style={[StyleSheet.absoluteFill, !hasFrame && styles.hidden]}>
      {player && (
        <VideoView
          contentFit="cover"
          nativeControls={false}
          player={player}
          style={StyleSheet.absoluteFill}
          surfaceType="textureView"
          onFirstFrameRender={() => setHasFrame(true)}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({hidden: {opacity: 0}});
