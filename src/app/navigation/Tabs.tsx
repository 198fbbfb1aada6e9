import {type ReactNode, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {useSelector} from '@/app/useSelector';
import {findRoute, type RouteState} from '@/store/nav/model';

import {useScreenNavigation} from './screenNavigation';

interface Props {
  children: (route: RouteState) => ReactNode;
}

/** Renders the tabs of the enclosing navigator. Each mounts when first shown and stays mounted, so it opens as it was left. */
export const Tabs = ({children}: Props) => {
  const {key} = useScreenNavigation().state;
  const tabs = useSelector(({nav}) => findRoute(nav, key)?.state);
  const shown = tabs?.routes[tabs.index]?.key;
  const [visited, setVisited] = useState<string[]>([]);
  if (shown && !visited.includes(shown)) setVisited([...visited, shown]);

  return (
    <View style={styles.tabs}>
      {tabs?.routes
        .filter(route => visited.includes(route.key))
        .map(route => (
          <View
            key={route.key}
            aria-hidden={route.key !== shown}
            style={[StyleSheet.absoluteFill, route.key !== shown && styles.hidden]}
          >
            {children(route)}
          </View>
        ))}
    </View>
  );
};

const styles = StyleSheet.create({
  tabs: {flex: 1},
  hidden: {display: 'none'},
});
