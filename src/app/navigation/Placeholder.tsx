import {StyleSheet, View} from 'react-native';
import {useSelector} from 'react-redux';

import {Text} from '@/app/components/Text';
import {t} from '@/config/texts';
import {findRoute} from '@/store/nav/model';
import type {RootState} from '@/store/types';

import {useScreenNavigation} from './screenNavigation';

/** Stands for a screen that isn't built yet: its title and nothing else. */
export const Placeholder = () => {
  const {key} = useScreenNavigation().state;
  const name = useSelector(({nav}: RootState) => findRoute(nav, key)?.name);
  return (
    <View style={styles.screen}>
      {name && (
        <Text center grey300 xsHeading>
          {t(`app:${name}`)}
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32},
});
