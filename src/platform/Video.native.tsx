import {useVideoPlayer, VideoView} from 'expo-video';
import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import type {VideoProps} from './Video.types';

/** A muted, looping video that covers its parent. It is transparent until its first frame, so a poster can lie under it. */
export const Video = ({url, paused}: VideoProps) => {
  const [hasFrame, setHasFrame] = useState(false);
  const player = useVideoPlayer(url, created => {
    created.loop = true;
    created.muted = true;
    // Otherwise even a muted video stops the customer's music.
    created.audioMixingMode = 'mixWithOthers';
  });

  useEffect(() => {
    if (paused) player.pause();
    else player.play();
  }, [paused, player]);

  return (
    <View aria-hidden pointerEvents="none" style={[StyleSheet.absoluteFill, !hasFrame && styles.hidden]}>
      <VideoView
        contentFit="cover"
        nativeControls={false}
        player={player}
        style={StyleSheet.absoluteFill}
        surfaceType="textureView"
        onFirstFrameRender={() => setHasFrame(true)}
      />
    </View>
  );
};

const styles = StyleSheet.create({hidden: {opacity: 0}});
