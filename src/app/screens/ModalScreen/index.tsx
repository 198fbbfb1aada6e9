import type {ReactNode} from 'react';

import {ModalWrapper, type ModalWrapperProps} from '@/app/components/ModalWrapper';
import type {ScreenProps} from '@/app/navigation/ScreenHost';

interface Params {
  content?: ReactNode;
  wrapperModalProps?: ModalWrapperProps;
}

/** Shows whatever another screen opens it with, on a card of its own. */
const ModalScreen = ({navigation, params}: ScreenProps) => {
  const {content, wrapperModalProps} = params as Params;

  return (
    <ModalWrapper
      {...wrapperModalProps}
      updateGestureResponseDistance={gestureResponseDistance => navigation.setParams({gestureResponseDistance})}
    >
      {content}
    </ModalWrapper>
  );
};

export default ModalScreen;
