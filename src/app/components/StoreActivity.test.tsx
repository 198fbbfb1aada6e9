import {act, render, screen} from '@testing-library/react-native';
import type {ReactElement} from 'react';
import {Text} from 'react-native';
import {Provider} from 'react-redux';

import {useSelector} from '@/app/useSelector';
import store, {reduxStore} from '@/store';
import {actions} from '@/store/auth/actionTypes';
import {isLoggedUserSelector} from '@/store/auth/selectors';
import {rawAction} from '@test/rawAction';

import {StoreActivity} from './StoreActivity';

const Greeting = ({name}: {name: string}) => <Text>{useSelector(isLoggedUserSelector) ? `Hola ${name}` : 'Hola'}</Text>;

it('shows what the store holds, although it changed while the content was hidden', () => {
  const tree = (mode: 'visible' | 'hidden', content: ReactElement) => (
    <Provider store={reduxStore}>
      <StoreActivity mode={mode}>{content}</StoreActivity>
    </Provider>
  );
  const greeting = <Greeting name="Ana" />;
  const {rerender} = render(tree('visible', <Greeting name="Eva" />));
  // After another render with the same selection, React alone wouldn't compare it again.
  rerender(tree('visible', greeting));

  rerender(tree('hidden', greeting));
  act(() => void store.dispatch(rawAction(actions.UPDATE_USER_SUCCESS, 'currentUser', {id: 1})));
  rerender(tree('visible', greeting));

  expect(screen.getByText('Hola Ana')).toBeOnTheScreen();
});
