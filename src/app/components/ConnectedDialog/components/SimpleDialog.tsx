import {StyleSheet} from 'react-native';

import {CustomDialog} from '@/app/components/CustomDialog';
import {Icon} from '@/app/components/Icon';
import {Picture} from '@/app/components/Picture';
import {Text} from '@/app/components/Text';
import {type ColorName, colors} from '@/app/styles';
import type {SimpleDialogContent} from '@/store/dialog/simple';
import Warning from '@drawings/error.svg';

import type {DialogProps} from '../types';

import {DialogCloseButton} from './DialogCloseButton';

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
      {dialogContent.showCloseIcon && <DialogCloseButton onPress={deny} />}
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
  image: {width: 96, height: 96},
  message: {alignSelf: 'stretch'},
});
