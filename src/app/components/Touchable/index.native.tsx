import {useState} from 'react';
import {type LayoutChangeEvent, TouchableOpacity} from 'react-native';

import {OPACITIES} from '@/app/styles';

import {MIN_TOUCH_SIZE, type TouchableProps} from './types';

const missing = (size: number) => Math.max(0, Math.ceil((MIN_TOUCH_SIZE - size) / 2));

/** A pressable with the button role and a minimum touch target, however small it looks. */
export const Touchable = ({activeOpacity = OPACITIES.DEFAULT, onLayout, ...props}: TouchableProps) => {
  const [{horizontal, vertical}, setRoom] = useState({horizontal: 0, vertical: 0});

  const measure = (event: LayoutChangeEvent) => {
    const {width, height} = event.nativeEvent.layout;
    const room = {horizontal: missing(width), vertical: missing(height)};
    if (room.horizontal !== horizontal || room.vertical !== vertical) setRoom(room);
    onLayout?.(event);
  };

  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={activeOpacity}
      hitSlop={{top: vertical, bottom: vertical, left: horizontal, right: horizontal}}
      onLayout={measure}
      {...props}
    />
  );
};
