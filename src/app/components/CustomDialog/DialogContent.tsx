import {type ReactNode, type RefObject, useRef} from 'react';
import {ScrollView, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {measureFocusedInput} from '@/platform/focusedInput';

interface Props {
  children: ReactNode;
  scrollRef?: RefObject<ScrollView | null>;
  style?: StyleProp<ViewStyle>;
}

// Room for a field's label and for its error message.
const ROOM_ABOVE_INPUT = 20;
const ROOM_UNDER_INPUT = 40;

/** The scrolling part of a dialog. It keeps the focused input in view when the keyboard shortens the card. */
export const DialogContent = ({children, scrollRef: givenRef, style}: Props) => {
  const ownRef = useRef<ScrollView>(null);
  const scrollRef = givenRef ?? ownRef;
  const contentRef = useRef<View>(null);
  const viewport = useRef({offset: 0, height: 0});

  const revealInput = () => {
    if (!contentRef.current) return;
    measureFocusedInput(contentRef.current, (_x, top, _width, inputHeight) => {
      const {offset, height} = viewport.current;
      const y = Math.min(Math.max(offset, top + inputHeight + ROOM_UNDER_INPUT - height), top - ROOM_ABOVE_INPUT);
      if (y !== offset) scrollRef.current?.scrollTo({y: Math.max(y, 0), animated: false});
    });
  };

  return (
    <ScrollView
      alwaysBounceVertical={false}
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={revealInput}
      onLayout={({nativeEvent}) => {
        viewport.current.height = nativeEvent.layout.height;
        revealInput();
      }}
      onScroll={({nativeEvent}) => {
        viewport.current.offset = nativeEvent.contentOffset.y;
      }}
      ref={scrollRef}
      scrollEventThrottle={16}
      style={styles.scroll}
    >
      <View collapsable={false} onFocus={revealInput} ref={contentRef} style={style}>
        {children}
      </View>
    </ScrollView>
  );
};

const styles = StyleSheet.create({scroll: {flexGrow: 0, flexShrink: 1}});
