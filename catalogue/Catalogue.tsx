import {createElement, useSyncExternalStore} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';

import {colors, spacingTokens, typography} from '@/app/styles';
import {BUILD_COUNTRY} from '@/config/country';
import {MAX_WINDOW_WIDTH} from '@/config/device';
import {reduxStore} from '@/store';

const modules = require.context('./pages', false, /\.tsx$/);
const pages = new Map(
  modules.keys().map(file => [file.replace(/^\.\/|\.tsx$/g, ''), createElement(modules(file).default)]),
);

const readHash = () => decodeURIComponent(window.location.hash.slice(1));

const onHashChange = (listener: () => void) => {
  window.addEventListener('hashchange', listener);
  return () => window.removeEventListener('hashchange', listener);
};

const Contents = () =>
  [...pages.keys()].sort().map(name => (
    // Only the browser's `Text` supports `href`.
    <Text key={name} {...{href: `#${name}`}} style={styles.link}>
      {name}
    </Text>
  ));

/** The page named in the URL, at a phone's width. */
export const Catalogue = () => {
  const name = useSyncExternalStore(onHashChange, readHash);
  const page = pages.get(name);

  return (
    <Provider store={reduxStore}>
      <SafeAreaProvider>
        <View style={styles.desk}>
          <View style={styles.phone}>
            <View style={styles.header}>
              <Text {...(page && {href: '#'})} style={styles.title}>
                {page ? `‹ ${name}` : 'Crustline'}
              </Text>
              <Text style={styles.country}>{BUILD_COUNTRY}</Text>
            </View>
            <ScrollView key={name}>{page ?? <Contents />}</ScrollView>
          </View>
        </View>
      </SafeAreaProvider>
    </Provider>
  );
};

const {SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  desk: {flex: 1, alignItems: 'center', backgroundColor: colors.basil50},
  phone: {flex: 1, width: '100%', maxWidth: MAX_WINDOW_WIDTH, backgroundColor: colors.white},
  header: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    paddingVertical: SPACING_SM,
    paddingHorizontal: SPACING_MD,
    backgroundColor: colors.basil500,
  },
  title: {...typography.xsBodyBold, color: colors.white},
  country: {...typography.xxsLabel, color: colors.basil100},
  link: {
    ...typography.xsBody,
    paddingVertical: SPACING_SM,
    paddingHorizontal: SPACING_MD,
    borderBottomWidth: 1,
    borderColor: colors.separator,
  },
});
