import {View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';

import {PAN_START, type PanAreaProps} from './PanArea.types';

/** Follows a finger that moves sideways. */
export const PanArea = ({onPan, onPanEnd, children}: PanAreaProps) => {
  const pan = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-PAN_START, PAN_START])
    .onUpdate(({translationX}) => onPan(translationX))
    .onEnd(({translationX}) => onPanEnd(translationX));

  return (
    <GestureDetector gesture={pan}>
      <View collapsable={false}>{children}</View>
    </GestureDetector>
  );
};
