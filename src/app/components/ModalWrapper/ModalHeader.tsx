import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, type TextStyle, View} from 'react-native';

import {useHasLeftScreen, useScreenNavigation} from '@/app/navigation/screenNavigation';
import {colors, spacingTokens} from '@/app/styles';
import {strings} from '@/config/texts/app';
import BackIcon from '@drawings/back.svg';
import CloseIcon from '@drawings/close.svg';

import {activeOpacities} from '../CustomButton';
import {Text} from '../Text';
import {Touchable} from '../Touchable';

export const iconProps = {color: colors.boulder, size: 16} as const;

export interface ModalHeaderProps {
  title?: string;
  titleComponent?: ReactNode;
  shouldShowGoBack?: boolean;
  shouldShowClose?: boolean;
  onGoBack?: () => void;
  onClose?: () => void;
  titleStyle?: StyleProp<TextStyle>;
}

export const ModalHeader = ({
  title,
  titleComponent,
  shouldShowGoBack,
  shouldShowClose,
  onGoBack,
  onClose,
  titleStyle,
}: ModalHeaderProps) => {
  const navigation = useScreenNavigation();
  // A second press while the card slides away would close the screen beneath as well.
  const isLeaving = useHasLeftScreen();

  const leave = () => {
    if (shouldShowGoBack && onGoBack) onGoBack();
    else if (shouldShowClose && onClose) onClose();
    else navigation.goBack();
  };

  const button = {activeOpacity: activeOpacities.DEFAULT, disabled: isLeaving, onPress: leave, style: styles.button};

  return (
    <View>
      <View style={styles.grabBar} />
      <View style={styles.buttons}>
        <View style={styles.slot}>
          {shouldShowGoBack && (
            <Touchable {...button} accessibilityLabel={strings.BACK()}>
              <BackIcon {...iconProps} />
            </Touchable>
          )}
        </View>
        <View style={styles.slot}>
          {shouldShowClose && (
            <Touchable {...button} accessibilityLabel={strings.CLOSE()}>
              <CloseIcon {...iconProps} />
            </Touchable>
          )}
        </View>
      </View>
      {Boolean(title) && (
        <Text mHeading center textProps={{role: 'heading'}} style={[styles.title, titleStyle]}>
          {title}
        </Text>
      )}
      {titleComponent}
    </View>
  );
};

const styles = StyleSheet.create({
  grabBar: {
    alignSelf: 'center',
    width: '30%',
    height: 5,
    marginTop: spacingTokens.SPACING_XS,
    borderRadius: 5,
    backgroundColor: colors.boulder,
  },
  buttons: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: spacingTokens.SPACING_MD,
  },
  slot: {width: 24, height: 24},
  button: {width: 24, height: 24, alignItems: 'center', justifyContent: 'center'},
  title: {paddingHorizontal: spacingTokens.SPACING_MD},
});
