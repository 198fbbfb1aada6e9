import {type RefObject, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {BaseModal} from '@/app/components/BaseModal';
import {type AnchorFrame, useAnchorFrame} from '@/app/components/BaseModal/useAnchorFrame';
import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {accessibleNames} from '@/app/components/accessibleNames';
import {colors, scale, spacingTokens} from '@/app/styles';

const WIDTH = scale(200);
const ARROW = 8;
const MARGIN = spacingTokens.SPACING_XS;

interface Props {
  info: string;
  iconColor?: string;
}

/** Above the icon, and within the screen's sides. */
const placeBubble = ({x, y, width, layer}: AnchorFrame) => {
  const middle = x + width / 2;
  const left = Math.max(MARGIN, Math.min(middle - WIDTH / 2, layer.width - MARGIN - WIDTH));
  return {bubble: {left, bottom: layer.height - y + ARROW}, arrow: {left: middle - left - ARROW}};
};

/** It is a button because a screen reader can't press outside it. */
const Bubble = ({info, anchor, onPress}: {info: string; anchor: RefObject<View | null>; onPress: () => void}) => {
  const {layer, measure, frame} = useAnchorFrame(anchor);
  const place = frame && placeBubble(frame);

  return (
    <View onLayout={measure} ref={layer} style={StyleSheet.absoluteFill}>
      <Touchable activeOpacity={1} onPress={onPress} style={[styles.bubble, place?.bubble ?? styles.unplaced]}>
        <Text xxsBody white center>
          {info}
        </Text>
        <View style={[styles.arrow, place?.arrow]} />
      </Touchable>
    </View>
  );
};

/** An information icon that opens a bubble. A press anywhere closes it. */
export const InfoTooltip = ({info, iconColor}: Props) => {
  const anchor = useRef<View>(null);
  const [isVisible, setVisible] = useState(false);

  return (
    <View collapsable={false} ref={anchor}>
      <Touchable accessibilityLabel={accessibleNames.moreInfo} onPress={() => setVisible(true)}>
        <Icon color={iconColor} name="information-circle-outline" size={20} />
      </Touchable>
      <BaseModal
        accessibilityLabel={accessibleNames.moreInfo}
        animationType="fade"
        closeOnOverlayPress
        containerStyle={styles.overlay}
        onRequestClose={() => setVisible(false)}
        visible={isVisible}
      >
        <Bubble onPress={() => setVisible(false)} anchor={anchor} info={info} />
      </BaseModal>
    </View>
  );
};

const styles = StyleSheet.create({
  overlay: {backgroundColor: colors.transparent},
  bubble: {
    position: 'absolute',
    width: WIDTH,
    padding: spacingTokens.SPACING_XS,
    borderRadius: 8,
    backgroundColor: colors.barelyTranslucentGray,
  },
  unplaced: {opacity: 0},
  arrow: {
    position: 'absolute',
    bottom: -ARROW,
    borderTopWidth: ARROW,
    borderLeftWidth: ARROW,
    borderRightWidth: ARROW,
    borderColor: colors.transparent,
    borderTopColor: colors.barelyTranslucentGray,
  },
});
