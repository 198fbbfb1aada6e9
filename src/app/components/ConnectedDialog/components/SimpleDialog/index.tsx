import {StyleSheet} from 'react-native';

import {CustomDialog} from '@/app/components/CustomDialog';
import {Icon} from '@/app/components/Icon';
import {Picture} from '@/app/components/Picture';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {type ColorName, colors} from '@/app/styles';
import {strings as home} from '@/config/texts/home';
import type {SimpleDialogContent} from '@/store/dialog/simple';
import Warning from '@drawings/error.svg';

import type {DialogProps} from '../../types';

const CLOSE_ICON_SIZE = 24;

/** A message with one or two buttons. */
export const SimpleDialog = ({
  visible,
  dialogContent,
  onCloseDialog,
}: Pick<DialogProps<SimpleDialogContent>, 'visible' | 'dialogContent' | 'onCloseDialog'>) => {
  const {title, message, image, iconName, iconSize, iconColor, center = true} = dialogContent;

  const accept = () => {
    if (!dialogContent.shouldForceUpdate) onCloseDialog();
    dialogContent.onAcceptDialog?.();
  };
  const deny = () => {
    dialogContent.onRejectDialog?.();
    onCloseDialog();
  };

  return (
    <CustomDialog
      acceptTitle={dialogContent.acceptText}
      accessibilityLabel={title || message || undefined}
      denyTitle={dialogContent.denyText}
      onAcceptDialog={accept}
      onRejectDialog={deny}
      singleAction={!dialogContent.secondAction}
      visible={visible}
    >
      {dialogContent.showCloseIcon && (
        <Touchable accessibilityLabel={home.CLOSE()} onPress={deny} style={styles.close}>
          <Icon color={colors.grey200} name="close-outline" size={CLOSE_ICON_SIZE} />
        </Touchable>
      )}
      <Picture resizeMode="contain" source={image === 'warning' ? Warning : image} style={styles.image} />
      {iconName && <Icon color={iconColor && colors[iconColor as ColorName]} name={iconName} size={iconSize} />}
      {!!title && (
        <Text center mHeading textProps={{role: 'heading'}}>
          {title}
        </Text>
      )}
      {!!message && (
        <Text center={center} style={styles.message} xsBody>
          {message}
        </Text>
      )}
    </CustomDialog>
  );
};

const styles = StyleSheet.create({
  close: {position: 'absolute', top: 10, right: 10, zIndex: 1},
  image: {width: 96, height: 96},
  message: {alignSelf: 'stretch'},
});
