import {useState} from 'react';
import {ActivityIndicator, StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {MIN_TOUCH_SIZE} from '@/app/components/Touchable/types';
import {colors, spacingTokens} from '@/app/styles';
import {useOneAtATime} from '@/app/useOneAtATime';

import {appInfo, type SharePayload, type SharingOption, TOAST_DELAY} from './appInfo';

const IMAGE_SIZE = 48;
const GLYPH_SIZE = 24;

export interface ShareButtonProps extends SharePayload {
  appName: SharingOption;
  /** Copies to the clipboard. */
  onSharePress: () => void;
  onShareFailure: () => void;
  /** A bordered box with a glyph, instead of the target's image. */
  useIconNames?: boolean;
}

export const ShareButton = ({appName, onSharePress, onShareFailure, useIconNames, ...payload}: ShareButtonProps) => {
  const {label, icon: Image, iconName, onPress} = appInfo[appName];
  const [isOpening, setOpening] = useState(false);

  const share = useOneAtATime(async () => {
    if (!onPress) return onSharePress();
    setOpening(true);
    await new Promise(resolve => setTimeout(resolve, TOAST_DELAY));
    setOpening(false);
    // Not awaited: some apps never report back, which would lock the button.
    void onPress(payload).then(hasOpened => hasOpened || onShareFailure());
  });

  const spinner = isOpening && <ActivityIndicator aria-hidden color={colors.basil500} />;
  return (
    <Touchable
      accessibilityLabel={label}
      aria-busy={isOpening}
      onPress={share}
      style={useIconNames ? styles.box : styles.column}
    >
      {useIconNames ? (
        spinner || <Icon color={colors.basil500} name={iconName} size={GLYPH_SIZE} />
      ) : (
        <>
          <View style={styles.disc}>{spinner || <Image size={IMAGE_SIZE} />}</View>
          <Text xxsBody grey400>
            {label}
          </Text>
        </>
      )}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  column: {flex: 1, maxWidth: 76, alignItems: 'center', gap: spacingTokens.SPACING_XXS},
  disc: {
    width: IMAGE_SIZE,
    height: IMAGE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: IMAGE_SIZE / 2,
    backgroundColor: colors.basil50,
  },
  box: {
    flex: 1,
    height: MIN_TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.basil500,
  },
});
