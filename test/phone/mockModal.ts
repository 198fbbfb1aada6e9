import type {ModalProps} from 'react-native';

import {device} from './device';

const FADE_MS = 300;
const INSTANT_MS = 20;

// As on a phone, iOS never shows a modal that is presented while another is leaving, or while a system sheet is up.
jest.doMock('react-native/Libraries/Modal/Modal', () => {
  const {createElement, useEffectEvent, useLayoutEffect, useRef, useState} = require('react') as typeof import('react');
  const {Platform} = require('react-native') as typeof import('react-native');
  let leaving = 0;

  const Presented = (props: ModalProps) => {
    const [isShown, setShown] = useState(false);
    const duration = props.animationType === 'none' ? INSTANT_MS : FADE_MS;
    const reportShown = useEffectEvent(() => props.onShow?.({} as never));
    const reportDismissed = useEffectEvent(() => props.onDismiss?.());

    useLayoutEffect(() => {
      if (Platform.OS === 'ios' && (leaving > 0 || device.isSystemSheetOpen)) {
        device.droppedModals++;
        return undefined;
      }
      const showing = setTimeout(() => {
        setShown(true);
        reportShown();
      });
      return () => {
        clearTimeout(showing);
        leaving++;
        setTimeout(() => {
          leaving--;
          if (Platform.OS === 'ios') reportDismissed();
        }, duration);
      };
    }, [duration]);

    return isShown && createElement('Modal', props);
  };

  const Modal = (props: ModalProps) => {
    const isMounted = useRef(true);
    useLayoutEffect(() => () => void (isMounted.current = false), []);
    const onDismiss = () => isMounted.current && props.onDismiss?.();
    return props.visible !== false && createElement(Presented, {...props, onDismiss});
  };

  return {__esModule: true, default: Modal};
});
jest.dontMock('@/app/components/BaseModal/IosModal');
