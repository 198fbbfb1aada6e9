import {useLayoutEffect, useRef, useState} from 'react';
import {Pressable, ScrollView, StyleSheet, Text, View} from 'react-native';

import {colors, typography} from '@/app/styles';

import {useWheelControls} from './controls';
import {ROW_HEIGHT} from './controls.types';

const ROWS_AROUND = 2;

interface Props {
  options: readonly string[];
  initialIndex?: number;
  /** Called for each option that reaches the middle, so the last call always names the highlighted one. */
  onChange: (index: number) => void;
  accessibilityLabel: string;
}

/** A wheel of texts: the one in the middle is chosen. */
export const WheelPicker = ({options, initialIndex = 0, onChange, accessibilityLabel}: Props) => {
  const scroll = useRef<ScrollView>(null);
  const [start] = useState({x: 0, y: initialIndex * ROW_HEIGHT});
  const [index, setIndex] = useState(initialIndex);

  // Browsers have no `contentOffset`.
  useLayoutEffect(() => {
    scroll.current?.scrollTo({...start, animated: false});
  }, [start]);

  const choose = (wanted: number) => {
    const nearest = Math.max(0, Math.min(options.length - 1, Math.round(wanted)));
    setIndex(nearest);
    onChange(nearest);
    return nearest;
  };

  // An animation would choose every option on the way.
  const turnTo = (wanted: number) => {
    const y = choose(wanted) * ROW_HEIGHT;
    scroll.current?.scrollTo({y, animated: false});
  };

  const {wheelProps, scrollProps, getRowProps} = useWheelControls({options, index, turnTo});

  return (
    <View {...wheelProps} aria-label={accessibilityLabel} style={styles.wheel}>
      <View style={styles.middle} />
      <ScrollView
        {...scrollProps}
        contentContainerStyle={styles.options}
        contentOffset={start}
        onScroll={({nativeEvent}) => choose(nativeEvent.contentOffset.y / ROW_HEIGHT)}
        ref={scroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
      >
        {options.map((option, row) => (
          <Pressable {...getRowProps(row)} key={option} onPress={() => turnTo(row)}>
            <Text allowFontScaling={false} selectable={false} style={BY_DISTANCE[Math.abs(row - index)] ?? styles.far}>
              {option}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
};

const row = {height: ROW_HEIGHT, lineHeight: ROW_HEIGHT, textAlign: 'center'} as const;

const styles = StyleSheet.create({
  wheel: {height: ROW_HEIGHT * (2 * ROWS_AROUND + 1), borderRadius: 8, outlineColor: colors.basil200},
  options: {paddingVertical: ROW_HEIGHT * ROWS_AROUND},
  middle: {
    position: 'absolute',
    top: ROW_HEIGHT * ROWS_AROUND,
    left: 0,
    right: 0,
    height: ROW_HEIGHT,
    borderRadius: 8,
    backgroundColor: colors.basil50,
  },
  chosen: {...typography.sBodyBold, ...row, color: colors.basil500},
  near: {...typography.sBody, ...row, color: colors.grey400},
  far: {...typography.xsBody, ...row, color: colors.grey300},
});

const BY_DISTANCE = [styles.chosen, styles.near];
