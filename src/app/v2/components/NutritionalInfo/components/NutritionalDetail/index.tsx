import {useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {BaseModal} from '@/app/components/BaseModal';
import {useAnchorFrame} from '@/app/components/BaseModal/useAnchorFrame';
import {CustomText} from '@/app/components/CustomText';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors} from '@/app/styles';
import {IS_SMALL_DEVICE} from '@/config/device';
import type {NutritionalInfo} from '@/store/menu/types';

import {strings} from './texts';

const BUBBLE_WIDTH = IS_SMALL_DEVICE ? 160 : 180;
const BUBBLE_HEIGHT = 56;
const GAP = 8;

const NutritionalValueRow = ({name, value}: {name: string; value?: number}) => (
  <Text xxsBody white center>
    {name}
    {value}
  </Text>
);

const NutritionalValues = ({nutritionalInfo: {calories, grams}}: {nutritionalInfo: NutritionalInfo}) => (
  <>
    <NutritionalValueRow name={strings.CALORIES() + strings.PER_PORTION()} value={calories} />
    <NutritionalValueRow name={strings.GRAMS() + strings.PER_PORTION()} value={grams} />
  </>
);

/** A link that shows the calories and grams in a bubble to its left. */
export const NutritionalTooltip = ({nutritionalData}: {nutritionalData: NutritionalInfo}) => {
  const link = useRef<View>(null);
  const [isShown, setIsShown] = useState(false);
  const {layer, measure, frame} = useAnchorFrame(link);
  const place = frame && {
    top: frame.y + (frame.height - BUBBLE_HEIGHT) / 2,
    left: Math.max(frame.x - BUBBLE_WIDTH - GAP, 0),
  };

  return (
    <View collapsable={false} ref={link}>
      <Touchable aria-expanded={isShown} onPress={() => setIsShown(!isShown)}>
        <CustomText secondaryLink>{strings.NUTRITIONAL_INFO_TOOLTIP()}</CustomText>
      </Touchable>
      <BaseModal
        accessibilityLabel={strings.NUTRITIONAL_INFO_TOOLTIP()}
        closeOnOverlayPress
        containerStyle={styles.backdrop}
        onRequestClose={() => setIsShown(false)}
        visible={isShown}
      >
        <View onLayout={measure} ref={layer} style={StyleSheet.absoluteFill}>
          <View style={[styles.bubble, place ?? styles.unplaced]}>
            <NutritionalValues nutritionalInfo={nutritionalData} />
          </View>
        </View>
      </BaseModal>
    </View>
  );
};

const styles = StyleSheet.create({
  backdrop: {backgroundColor: colors.transparent},
  bubble: {
    position: 'absolute',
    width: BUBBLE_WIDTH,
    minHeight: BUBBLE_HEIGHT,
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: colors.translucentGray,
  },
  unplaced: {opacity: 0},
});
