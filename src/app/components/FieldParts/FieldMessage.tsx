import {useEffect} from 'react';
import {type StyleProp, StyleSheet, type TextStyle, View} from 'react-native';

import {announce} from '@/app/components/Announcement';
import {CustomText} from '@/app/components/CustomText';
import {isIos} from '@/config/device';

interface Props {
  id?: string;
  children?: string;
  /** The message is from an earlier try. The next one is announced even if it is the same. */
  isOutdated?: boolean;
  style?: StyleProp<TextStyle>;
}

/** A field's error or success line. Its container is always mounted, so that screen readers announce a new message. */
export const FieldMessage = ({id, children, isOutdated = false, style}: Props) => {
  useEffect(() => {
    // The other platforms announce changes in a live region; this one needs an explicit announcement.
    if (isIos && children && !isOutdated) announce(children);
  }, [children, isOutdated]);

  return (
    // Android would leave out a view that is mere layout, and with it the live region.
    <View aria-live={isOutdated ? 'off' : 'polite'} collapsable={false} id={id} style={styles.frame}>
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
