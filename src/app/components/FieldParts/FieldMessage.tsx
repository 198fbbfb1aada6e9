import {useEffect} from 'react';
import {AccessibilityInfo, type StyleProp, StyleSheet, type TextStyle, View} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {isIos} from '@/config/device';

interface Props {
  id?: string;
  children?: string;
  /** The text is of an earlier try. Afterwards it is read out again, even if it says the same. */
  isOutdated?: boolean;
  style?: StyleProp<TextStyle>;
}

/** A field's error or success line. Its frame is always there, so that a screen reader notices a new text and reads it. */
export const FieldMessage = ({id, children, isOutdated = false, style}: Props) => {
  useEffect(() => {
    // The other systems read what changes in a live region; this one has to be told.
    if (isIos && children && !isOutdated)
      AccessibilityInfo.announceForAccessibilityWithOptions(children, {queue: true});
  }, [children, isOutdated]);

  return (
    <View aria-live={isOutdated ? 'off' : 'polite'} id={id} style={styles.frame}>
      {Boolean(children) && (
        <CustomText error key={String(isOutdated)} style={[styles.text, style]}>
          {children}
        </CustomText>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  frame: {flexGrow: 1, flexShrink: 1},
  text: {lineHeight: 15},
});
