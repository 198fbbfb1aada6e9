import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useStore} from 'react-redux';

import {ModalWrapper} from '@/app/components/ModalWrapper';
import {Text} from '@/app/components/Text';
import {colors} from '@/app/styles';
import {hasText, t} from '@/config/texts';
import {findRoute} from '@/store/nav/model';
import type {RouteName} from '@/store/nav/routes';
import type {RootState} from '@/store/types';
import PizzaBox from '@drawings/placeholder-new.svg';

import {screensNavOptions} from './options';
import {useScreenNavigation} from './screenNavigation';

const ILLUSTRATION_SIZE = 96;

/** Some routes have no title, only the label of the button that opens them. */
const titleOf = (name: RouteName) =>
  ([`app:${name}`, `app:${name[0]!.toLowerCase()}${name.slice(1)}Label`] as const)
    .filter(hasText)
    .map(key => t(key))[0];

export const PlaceholderContent = ({title}: {title?: string}) => (
  <View style={styles.screen}>
    <PizzaBox size={ILLUSTRATION_SIZE} />
    {title && (
      <Text basil500 center mHeading>
        {title}
      </Text>
    )}
  </View>
);

/** Stands in for a screen that isn't built yet: its title and nothing else. */
export const Placeholder = () => {
  const {key} = useScreenNavigation().state;
  const {getState} = useStore<RootState>();
  // While it slides away, its route is gone already.
  const [name] = useState(() => findRoute(getState().nav, key)!.name);
  const title = titleOf(name);
  const content = <PlaceholderContent title={title} />;
  return screensNavOptions[name]?.rising ? (
    <ModalWrapper accessibilityLabel={title} shouldShowClose>
      {content}
    </ModalWrapper>
  ) : (
    content
  );
};

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 32,
    backgroundColor: colors.white,
  },
});
