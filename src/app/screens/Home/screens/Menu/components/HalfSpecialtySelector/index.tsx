import {memo, useMemo} from 'react';
import {StyleSheet, View} from 'react-native';
import {shallowEqual} from 'react-redux';

import {Text} from '@/app/components/Text';
import {useHasLeftScreen, useScreenNavigation} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import pizzaActions from '@/store/pizza/actions';
import type {Half} from '@/store/pizza/compositions';
import {COMPOSITION_ID} from '@/store/pizza/constants';

import {loadSpecialty} from '../CustomPizza/loadSpecialty';
import {strings} from '../CustomPizza/texts';

import {DropDownList} from './DropDownList';
import {DropDownSelector} from './DropDownSelector';
import {getSpecialties, type Specialty} from './specialties';

interface Props {
  side: Half;
}

const useSpecialties = (side: Half) => {
  const menuList = useSelector(({menu}) => menu.menuList);
  const base = useSelector(({pizza}) => {
    const {size, crust, leftHalfId, rightHalfId} = pizza.compositions[COMPOSITION_ID] ?? {};
    return {size, crust, leftHalfId, rightHalfId};
  }, shallowEqual);
  return useMemo(() => getSpecialties(menuList, base, side), [menuList, base, side]);
};

const SpecialtyList = ({side}: Props) => {
  const dispatch = useDispatch();
  const navigation = useScreenNavigation();
  const isClosing = useHasLeftScreen();
  const {pizzasForHalves, selectedHalfPizza} = useSpecialties(side);

  const choose = ({id}: Specialty) => {
    if (isClosing) return;
    navigation.goBack();
    void dispatch(loadSpecialty(pizzaActions.setHalfVariantValues(id, side)));
  };

  return (
    <DropDownList
      items={pizzasForHalves}
      label={strings.SPECIALTY()}
      onSelect={choose}
      selectedItem={selectedHalfPizza}
    />
  );
};

/** Shows which pizza fills a half, and opens the list of those that can. */
export const HalfSpecialtySelector = memo(function HalfSpecialtySelector({side}: Props) {
  const navigation = useScreenNavigation();
  const {pizzasForHalves, selectedHalfPizza} = useSpecialties(side);
  if (pizzasForHalves.length < 2 || !selectedHalfPizza) return null;

  const openList = () =>
    navigation.navigate('NestedModal', {
      content: <SpecialtyList side={side} />,
      wrapperModalProps: {title: strings.SPECIALTY(), shouldShowClose: true, styleContainer: styles.sheet},
    });

  return (
    <View style={styles.container}>
      <Text xsBodyBold grey500>
        {strings.SPECIALTY()}
      </Text>
      <DropDownSelector
        description={selectedHalfPizza.description}
        label={strings.SPECIALTY()}
        onPress={openList}
        title={selectedHalfPizza.name}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  container: {rowGap: 8, paddingHorizontal: 16, paddingTop: 12},
  sheet: {flex: 0.7},
});
