import type {ComponentProps} from 'react';

import {useDispatch} from '@/app/useDispatch';
import {strings as home} from '@/config/texts/home';
import auth from '@/store/auth/actions';
import {SESSION_ENDED} from '@/store/sessionChanges';
import {getProblemMessage} from '@/utils/errors';

import {ErrorView} from './ErrorView';

interface Props extends Pick<ComponentProps<typeof ErrorView>, 'acceptText' | 'asset' | 'loading' | 'title'> {
  /** The problem of the last load. */
  error: unknown;
  onRetry: () => void;
}

/** Replaces a customer's own data that failed to load. After the end of their session, another try would fail too. */
export const LoadFailure = ({error, onRetry, ...view}: Props) => {
  const dispatch = useDispatch();
  const isSessionOver = error === SESSION_ENDED;

  return (
    <ErrorView
      {...view}
      {...(isSessionOver && {acceptText: home.LOG_IN(), title: null})}
      description={getProblemMessage(error)}
      handleError={isSessionOver ? () => dispatch(auth.signInAgain(onRetry)) : onRetry}
    />
  );
};
