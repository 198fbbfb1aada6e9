import {act, renderHook} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';

import store, {reduxStore} from '@/store';
import settings from '@/store/settings/actions';
import {shouldShowTip} from '@/store/settings/flags';

import {useFlag} from './useFlag';

const wrapper = ({children}: {children: ReactNode}) => <Provider store={reduxStore}>{children}</Provider>;

it('follows a flag that changes after the first render', () => {
  const {result} = renderHook(() => useFlag(shouldShowTip), {wrapper});

  for (const isOn of [true, false]) {
    act(() => void store.dispatch(settings.setRemoteConfigValues({show_tip: isOn})));
    expect(result.current).toBe(isOn);
  }
});
