import {fireEvent, render, screen} from '@testing-library/react-native';
import {useState} from 'react';
import {Text} from 'react-native';

import '@/config/i18n';

import {LoadingWrapper} from './LoadingWrapper';
import {WithNetworkError} from './WithNetworkError';
import {withErrorView} from './withErrorView';
import {withLoading, withLoadingWhile} from './withLoading';

const loader = () => screen.queryByRole('progressbar', {name: 'Cargando'});

/** Counts presses, to stand for a screen's local state. */
const Menu = ({name = 'Menú'}: {name?: string}) => {
  const [count, setCount] = useState(0);
  return <Text onPress={() => setCount(count + 1)}>{`${name} ${count}`}</Text>;
};

it('keeps the content on screen for loads after the customer has pulled to refresh', () => {
  const {rerender} = render(
    <LoadingWrapper loading>
      <Menu />
    </LoadingWrapper>,
  );
  expect(loader()).toBeOnTheScreen();
  expect(screen.queryByText(/Menú/)).toBeNull();

  rerender(
    <LoadingWrapper loading refreshed>
      <Menu />
    </LoadingWrapper>,
  );
  expect(loader()).toBeNull();
  expect(screen.getByText('Menú 0')).toBeOnTheScreen();
});

it('remounts a screen after its loader', () => {
  const Screen = withLoading(({loading}: {loading: boolean}) => loading, true)(Menu);
  render(<Screen loading={false} name="Carta" />);
  fireEvent.press(screen.getByText('Carta 0'));

  screen.rerender(<Screen loading name="Carta" />);
  expect(screen.queryByText(/Carta/)).toBeNull();
  screen.rerender(<Screen loading={false} name="Carta" />);
  expect(screen.getByText('Carta 0')).toBeOnTheScreen();
});

it('keeps a page mounted behind the loader that covers it', () => {
  type Loading = {loading?: boolean; keepLoading?: boolean};
  const Page = withLoadingWhile(
    ({loading}: Loading) => loading,
    ({keepLoading}: Loading) => keepLoading,
  )(Menu);
  render(<Page />);
  fireEvent.press(screen.getByText('Menú 0'));

  screen.rerender(<Page keepLoading />);
  expect(loader()).toBeOnTheScreen();
  expect(screen.getByText('Menú 1')).toBeOnTheScreen();
  screen.rerender(<Page />);
  expect(loader()).toBeNull();
  expect(screen.getByText('Menú 1')).toBeOnTheScreen();
  screen.rerender(<Page keepLoading loading />);
  expect(screen.queryByText(/Menú/)).toBeNull();
});

describe('the error block', () => {
  const ERROR_TITLE = 'Lo sentimos, ocurrió un error';
  interface Props {
    error?: string;
    title?: string | null;
    reload?: (() => void) | null;
    loading?: boolean;
  }
  // The screen's own title must not reach the block by itself.
  const Addresses = withErrorView(
    ({error}: Props) => error,
    ({error, reload, loading}) => ({description: error, handleError: reload, loading}),
  )(Menu);
  const Untitled = withErrorView(
    () => true,
    ({title}: Props) => ({title}),
  )(Menu);

  it('tells what went wrong and tries again', () => {
    const reload = jest.fn();
    render(<Addresses error="Sin internet" reload={reload} title="Direcciones" />);

    expect(screen.getByText(ERROR_TITLE)).toBeOnTheScreen();
    expect(screen.getByText('Sin internet')).toBeOnTheScreen();
    expect(screen.queryByText(/Menú|Direcciones/)).toBeNull();
    fireEvent.press(screen.getByRole('button', {name: 'Intentar nuevamente'}));
    expect(reload).toHaveBeenCalledWith();
  });

  it('offers no button without a retry action, and only a spinner while retrying', () => {
    render(<Addresses error="Sin internet" reload={null} />);
    expect(screen.queryByRole('button')).toBeNull();

    screen.rerender(<Addresses error="Sin internet" loading />);
    expect(loader()).toBeOnTheScreen();
    expect(screen.queryByText(ERROR_TITLE)).toBeNull();
  });

  it('has its own title only when none is given', () => {
    render(<Untitled />);
    expect(screen.getByText(ERROR_TITLE)).toBeOnTheScreen();
    screen.rerender(<Untitled title={null} />);
    expect(screen.queryByText(ERROR_TITLE)).toBeNull();
  });
});

it('retries with the latest action when there is no connection', () => {
  interface Props {
    failed?: boolean;
    reload: () => void;
  }
  const Points = WithNetworkError(
    ({failed}: Props) => failed,
    ({reload}) => reload,
  )(Menu);
  const first = jest.fn();
  const second = jest.fn();
  render(<Points failed reload={first} />);
  screen.rerender(<Points failed reload={second} />);
  expect(screen.getByText('Sin conexión')).toBeOnTheScreen();

  fireEvent.press(screen.getByRole('button', {name: 'Intentar nuevamente'}));
  expect(first).not.toHaveBeenCalled();
  expect(second).toHaveBeenCalledTimes(1);

  screen.rerender(<Points reload={second} />);
  expect(screen.getByText('Menú 0')).toBeOnTheScreen();
});
