import {render} from '@testing-library/react-native';
import type {ComponentType} from 'react';
import {Provider} from 'react-redux';

import '@/config/i18n';
import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {ScreenKey, useScreenNavigation} from '@/app/navigation/screenNavigation';
import store, {reduxStore} from '@/store';
import nav from '@/store/nav/actions';
import {findRoute, getScreenKey} from '@/store/nav/model';
import type {ParamsOf} from '@/store/nav/params';
import type {RouteName} from '@/store/nav/routes';

/** Renders one screen, opened above the home screen. */
export const openScreen = <Name extends RouteName>(
  name: Name,
  Screen: ComponentType<ScreenProps<Name>>,
  params: ParamsOf<Name>,
) => {
  const Opened = () => <Screen navigation={useScreenNavigation<Name>()} params={params} />;
  store.dispatch(nav.reset('Home'));
  store.dispatch(nav.navigate<RouteName>(name));
  return render(
    <Provider store={reduxStore}>
      <ScreenKey.Provider value={getScreenKey(store.getState().nav)}>
        <Opened />
      </ScreenKey.Provider>
    </Provider>,
  );
};

/** The current route. */
export const getShownRoute = () => findRoute(store.getState().nav, getScreenKey(store.getState().nav));
