import {act, screen} from '@testing-library/react-native';

import store from '@/store';
import nav from '@/store/nav/actions';
import {openScreen} from '@test/openScreen';

import {Sweep} from './Sweep';

import {ProductButton} from '.';

it('shines only while its screen can be seen', () => {
  openScreen('GiftCard', () => <ProductButton title="Agregar" withReflex onPress={() => undefined} />, {});
  const countShines = () => screen.UNSAFE_queryAllByType(Sweep).length;
  expect(countShines()).toBe(1);

  act(() => void store.dispatch(nav.navigate('PromoCouponEntry')));
  expect(countShines()).toBe(0);

  act(() => void store.dispatch(nav.back()));
  expect(countShines()).toBe(1);
});
