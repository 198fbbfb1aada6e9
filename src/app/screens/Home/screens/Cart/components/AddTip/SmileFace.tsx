import {type ComponentType, useEffect, useState} from 'react';
import {Animated, StyleSheet, View} from 'react-native';

import {scaleAnimation, stopAnimation} from '@/app/components/animations';
import {useReducedMotion} from '@/app/components/animations/useReducedMotion';
import {scale} from '@/app/styles';
import type {DrawingProps} from '@/utils/models';
import BeamingFace from '@drawings/beaming_face_with_smiling_eyes.svg';
import CircleBorder from '@drawings/circle_border.svg';
import GrinningFace from '@drawings/grinning_face.svg';
import SlightlySmilingFace from '@drawings/slightly_smiling_face.svg';
import SunglassesFace from '@drawings/smiling_face_with_sunglasses.svg';
import WinkingFace from '@drawings/winking_face.svg';

const FACES = [WinkingFace, GrinningFace, SunglassesFace, BeamingFace, SlightlySmilingFace];
const FACE_SIZE = scale(30);
const RING_SIZE = scale(45);

const GrowingFace = ({Face}: {Face: ComponentType<DrawingProps>}) => {
  const [progress] = useState(() => new Animated.Value(0));
  const reducedMotion = useReducedMotion();

  useEffect(() => {
    if (reducedMotion) progress.setValue(1);
    else scaleAnimation(progress).start();
    return () => stopAnimation(progress);
  }, [progress, reducedMotion]);

  const growth = progress.interpolate({inputRange: [0, 1], outputRange: [0.65, 1]});

  return (
    <Animated.View style={[styles.face, {opacity: progress, transform: [{scale: growth}]}]}>
      <Face size={FACE_SIZE} />
    </Animated.View>
  );
};

/** The face for the chosen tip's position in the row. */
export const SmileFace = ({position}: {position: number}) => (
  <View style={styles.ring}>
    <CircleBorder size={RING_SIZE} />
    <GrowingFace Face={FACES[position] ?? SlightlySmilingFace} key={position} />
  </View>
);

const styles = StyleSheet.create({
  ring: {alignItems: 'center', justifyContent: 'center'},
  face: {position: 'absolute'},
});
