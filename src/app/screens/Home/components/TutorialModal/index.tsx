// Only the classic builders use this: see docs/guide.md.

import {useRef, useState} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View} from 'react-native';

import {BaseModal} from '@/app/components/BaseModal';
import {CustomButton} from '@/app/components/CustomButton';
import {CustomText} from '@/app/components/CustomText';
import {Touchable} from '@/app/components/Touchable';
import {useReducedMotion} from '@/app/components/animations/useReducedMotion';
import {colors, verticalScale} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {showTutorialSelector} from '@/store/auth/selectors';
import {authService, INVITED_USER_ID} from '@/store/auth/service';

import {CAROUSEL_WIDTH, Slide, steps} from './Slide';
import {strings} from './texts';

const recordReader = async (user: number) => {
  const readers = (await authService.getReadTutorial()) ?? [];
  if (!readers.includes(user)) await authService.setReadTutorial([...readers, user]);
};

/** Introduces the customizer. Only its button closes it, and it isn't offered to that customer again. */
export const TutorialModal = () => {
  const {userId = INVITED_USER_ID} = useSelector(showTutorialSelector);
  const reducedMotion = useReducedMotion();
  const pager = useRef<ScrollView>(null);
  const [visible, setVisible] = useState(true);
  const [activeSlide, setActiveSlide] = useState(0);
  const isLast = activeSlide >= steps.length - 1;

  const handleScroll = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) =>
    setActiveSlide(Math.round(nativeEvent.contentOffset.x / CAROUSEL_WIDTH));

  const close = () => {
    setVisible(false);
    void recordReader(userId);
  };

  return (
    <BaseModal accessibilityLabel={strings.TUTORIAL()} visible={visible}>
      <View style={styles.card}>
        <CustomText center>{strings.TUTORIAL()}</CustomText>
        <View style={styles.separator} />
        <CustomText bold center>
          {strings.CUSTOMIZE()}
        </CustomText>
        <ScrollView
          horizontal
          onScroll={handleScroll}
          pagingEnabled
          ref={pager}
          scrollEventThrottle={16}
          showsHorizontalScrollIndicator={false}
          style={styles.pager}
          tabIndex={0}
          testID="tutorial-slides"
        >
          {steps.map(step => (
            <Slide {...step} key={step.text} />
          ))}
        </ScrollView>
        {/* The dots take presses because a mouse can't swipe. */}
        <View role="tablist" style={styles.dots}>
          {steps.map(({text}, index) => (
            <Touchable
              accessibilityLabel={`${index + 1}/${steps.length}`}
              accessibilityRole="tab"
              aria-selected={index === activeSlide}
              key={text}
              onPress={() => pager.current?.scrollTo({x: index * CAROUSEL_WIDTH, animated: !reducedMotion})}
              style={styles.dotArea}
            >
              <View style={[styles.dot, index !== activeSlide && styles.inactiveDot]} />
            </Touchable>
          ))}
        </View>
        <CustomButton
          borderless={!isLast}
          onPress={close}
          primaryBtn={isLast}
          style={styles.button}
          title={isLast ? strings.START() : strings.SKIP()}
        />
      </View>
    </BaseModal>
  );
};

const styles = StyleSheet.create({
  card: {
    width: '90%',
    height: verticalScale(575),
    maxHeight: '96%',
    alignItems: 'center',
    paddingTop: 15,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  separator: {width: '50%', height: 1, marginVertical: 5, backgroundColor: colors.alto},
  pager: {width: CAROUSEL_WIDTH},
  dots: {flexDirection: 'row'},
  dotArea: {width: 44, height: 44, alignItems: 'center', justifyContent: 'center'},
  dot: {width: verticalScale(10), aspectRatio: 1, borderRadius: 10, backgroundColor: colors.thunderbird},
  inactiveDot: {opacity: 0.4},
  button: {width: '100%', height: verticalScale(40), minHeight: 44, borderRadius: 0},
});
