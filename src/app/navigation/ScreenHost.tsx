import {type ComponentType, memo, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {BottomInset} from '@/app/components/BottomInset';
import {ErrorBoundary} from '@/app/components/ErrorBoundary';
import {colors} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {KeyboardAvoidingView} from '@/platform/KeyboardAvoidingView';
import {useScreenFocus} from '@/platform/screenFocus';
import {findRoute, isShown, type Params} from '@/store/nav/model';
import type {ParamsOf} from '@/store/nav/params';
import {navigators, type RouteName} from '@/store/nav/routes';

import {ScreenError} from './ScreenError';
import {ScreenHeader} from './ScreenHeader';
import {screensNavOptions} from './options';
import {ScreenKey, type ScreenNavigation, useScreenNavigation} from './screenNavigation';

/** What a screen receives. Its parameters change when somebody navigates to it again. */
export interface ScreenProps<Name extends RouteName = RouteName> {
  navigation: ScreenNavigation<Name>;
  params: ParamsOf<Name>;
}

/** A screen of whichever route: only the screen itself knows what its navigation and parameters are like. */
export type AnyScreen = ComponentType<Record<keyof ScreenProps, never>>;

const NO_PARAMS: Params = {};

const useParams = (routeKey: string): Params => {
  const live = useSelector(({nav}) => findRoute(nav, routeKey)?.params);
  const isOpen = useSelector(({nav}) => Boolean(findRoute(nav, routeKey)));
  const [last, setLast] = useState(live);
  // A screen keeps what it was opened with while it slides away.
  if (isOpen && live !== last) setLast(live);
  return (isOpen ? live : last) ?? NO_PARAMS;
};

const useCanGoBack = (name: RouteName, routeKey: string): boolean =>
  useSelector(({nav}) => {
    if (navigators.Home.routes.includes(name)) return name === 'GiftCard';
    return nav.routes[0]!.state!.routes[0]!.key !== routeKey;
  });

const HeaderOf = memo(function HeaderOf({name, routeKey}: {name: RouteName; routeKey: string}) {
  const navigation = useScreenNavigation();
  const canGoBack = useCanGoBack(name, routeKey);
  const params = useParams(routeKey);
  const props = {canGoBack, name, onBack: navigation.goBack, params};
  return (
    <ErrorBoundary fallback={() => <ScreenHeader {...props} options={{header: 'plain'}} />} resetKey={params}>
      <ScreenHeader {...props} options={screensNavOptions[name] ?? {}} />
    </ErrorBoundary>
  );
});

const ErrorOf = ({name, routeKey, onRetry}: {name: RouteName; routeKey: string; onRetry: () => void}) => (
  <ScreenError
    canGoBack={useCanGoBack(name, routeKey) && !navigators.Orders.routes.includes(name)}
    name={name}
    onRetry={onRetry}
  />
);

interface Props {
  name: RouteName;
  routeKey: string;
  component: AnyScreen;
}

const Screen = memo(function Screen({name, routeKey, component: Component}: Props) {
  const navigation = useScreenNavigation();
  const params = useParams(routeKey);
  return (
    <ErrorBoundary fallback={retry => <ErrorOf name={name} onRetry={retry} routeKey={routeKey} />} resetKey={params}>
      <Component navigation={navigation as never} params={params as never} />
    </ErrorBoundary>
  );
});

/** Renders a screen under its header. A change elsewhere in the navigation doesn't re-render it. */
export const ScreenHost = memo(function ScreenHost({name, routeKey, component}: Props) {
  const {header, rising, isWebPage} = screensNavOptions[name] ?? {};
  const view = useScreenFocus(useSelector(({nav}) => isShown(nav, routeKey)));
  const content = (
    <>
      {header !== 'none' && <HeaderOf name={name} routeKey={routeKey} />}
      <Screen component={component} name={name} routeKey={routeKey} />
    </>
  );
  return (
    <ScreenKey.Provider value={routeKey}>
      <View ref={view} style={[styles.screen, !rising && styles.opaque]}>
        {isWebPage ? (
          <BottomInset style={styles.content}>
            <KeyboardAvoidingView style={styles.content}>{content}</KeyboardAvoidingView>
          </BottomInset>
        ) : (
          content
        )}
      </View>
    </ScreenKey.Provider>
  );
});

const styles = StyleSheet.create({
  screen: {...StyleSheet.absoluteFill},
  opaque: {backgroundColor: colors.white},
  content: {flex: 1},
});
