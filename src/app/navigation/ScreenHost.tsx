import {type ComponentType, memo, Suspense, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useSelector} from 'react-redux';

import {colors} from '@/app/styles';
import {findRoute, type Params} from '@/store/nav/model';
import {navigators, type RouteName} from '@/store/nav/routes';
import type {RootState} from '@/store/types';

import {ScreenHeader} from './ScreenHeader';
import {screensNavOptions} from './options';
import type {ParamsOf} from './params';
import {ScreenKey, type ScreenNavigation, useScreenNavigation} from './screenNavigation';

/** What a screen receives. Its parameters change when somebody navigates to it again. */
export interface ScreenProps<Name extends RouteName = RouteName> {
  navigation: ScreenNavigation<Name>;
  params: ParamsOf<Name>;
}

const NO_PARAMS: Params = {};

const useParams = (routeKey: string): Params => {
  const live = useSelector(({nav}: RootState) => findRoute(nav, routeKey)?.params);
  const isOpen = useSelector(({nav}: RootState) => Boolean(findRoute(nav, routeKey)));
  const [last, setLast] = useState(live);
  // A screen keeps what it was opened with while it slides away.
  if (isOpen && live !== last) setLast(live);
  return (isOpen ? live : last) ?? NO_PARAMS;
};

const useCanGoBack = (name: RouteName, routeKey: string): boolean =>
  useSelector(({nav}: RootState) => {
    if (navigators.Home.routes.includes(name)) return name === 'GiftCard';
    const stack = findRoute(nav, nav.routes[0]!.key)?.state;
    return stack?.routes.findIndex(({key}) => key === routeKey) !== 0;
  });

const HeaderOf = ({name, routeKey}: {name: RouteName; routeKey: string}) => {
  const navigation = useScreenNavigation();
  const canGoBack = useCanGoBack(name, routeKey);
  return (
    <ScreenHeader
      canGoBack={canGoBack}
      name={name}
      onBack={navigation.goBack}
      options={screensNavOptions[name] ?? {}}
      params={useParams(routeKey)}
    />
  );
};

interface Props {
  name: RouteName;
  routeKey: string;
  // Each screen knows its own parameters; here any may stand.
  component: ComponentType<ScreenProps<never>>;
}

const Screen = ({routeKey, component: Component}: Omit<Props, 'name'>) => {
  const navigation = useScreenNavigation<never>();
  return <Component navigation={navigation} params={useParams(routeKey) as never} />;
};

/** Draws a screen under its header. A change elsewhere in the navigation doesn't reach it. */
export const ScreenHost = memo(function ScreenHost({name, routeKey, component}: Props) {
  const {header, rising} = screensNavOptions[name] ?? {};
  return (
    <ScreenKey.Provider value={routeKey}>
      <View style={[styles.screen, !rising && styles.opaque]}>
        {header !== 'none' && <HeaderOf name={name} routeKey={routeKey} />}
        <Suspense fallback={null}>
          <Screen component={component} routeKey={routeKey} />
        </Suspense>
      </View>
    </ScreenKey.Provider>
  );
});

const styles = StyleSheet.create({
  screen: {flex: 1},
  opaque: {backgroundColor: colors.white},
});
