import type {ReactNode} from 'react';

import {ErrorBoundary} from '@/app/components/ErrorBoundary';
import {ErrorView} from '@/app/components/ErrorView';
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
      <ErrorBoundary fallback={retry => <ErrorView handleError={retry} />} resetKey={content}>
        {content}
      </ErrorBoundary>
    </ModalWrapper>
  );
};

export default ModalScreen;
