import {act, render, screen} from '@testing-library/react-native';

import {Web} from './Web';

const mockReload = jest.fn();
jest.mock('react-native-webview', () => {
  const {createElement, useImperativeHandle} = require('react') as typeof import('react');
  const {View} = require('react-native') as typeof import('react-native');
  const WebView = ({ref, ...props}: {ref: React.Ref<unknown>}) => {
    useImperativeHandle(ref, () => ({reload: mockReload}));
    return createElement(View, props);
  };
  return {WebView};
});

it('brings back a page whose process the system has ended', () => {
  render(<Web source={{uri: 'https://bank.example/'}} title="Banco" />);
  const getView = () => screen.getByLabelText('Banco');
  const first = getView();
  const end = (url: string) => void act(() => first.props.onContentProcessDidTerminate({nativeEvent: {url}}));

  end('https://bank.example/approve');
  expect(mockReload).toHaveBeenCalledTimes(1);
  expect(getView()).toBe(first);

  end('about:blank');
  const second = getView();
  expect(second).not.toBe(first);

  void act(() => second.props.onRenderProcessGone());
  expect(getView()).not.toBe(second);
});
