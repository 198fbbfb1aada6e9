import {Alert} from 'react-native';

import {isIos} from '@/config/device';
import {strings} from '@/config/texts/app';

import type {SystemAlert} from './alert.types';

export const showSystemAlert = ({title, message, buttons}: SystemAlert) =>
  Alert.alert(
    title,
    message,
    buttons?.map(({text, onPress, isCancel}) => ({text, onPress, style: isCancel ? 'cancel' : 'default'})),
  );

/** An error alert that only needs dismissing. */
export const showAlert = (message: string, title = strings.ERROR()) =>
  showSystemAlert(isIos ? {title: message} : {title, message});
