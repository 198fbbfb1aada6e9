import {memo} from 'react';
import {StyleSheet} from 'react-native';

import {getCheckboxSideIcon} from '@/app/components/CustomCheckboxList/CustomCheckbox/sides';
import {CustomDropdown} from '@/app/components/CustomDropdown';
import {Separator} from '@/app/components/Separator';
import {useSelectorWhileOpen} from '@/app/navigation/useSelectorWhileOpen';
import {colors} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import type {OfferProduct} from '@/store/offer/types';
import pizzaActions from '@/store/pizza/actions';
import {halfIdKeys} from '@/store/pizza/compositions';
import {COMPOSITION_ID} from '@/store/pizza/constants';
import type {PizzaSide} from '@/store/pizza/types';

import {loadSpecialty} from '../../components/CustomPizza/loadSpecialty';
import {strings} from '../../components/CustomPizza/texts';
import {getSelectedSpecialty} from '../../components/HalfSpecialtySelector/specialties';

import {getHalfSpecialities, getOfferSpecialities, getSpecialityLabel, type PricedSpecialty} from './specialities';

interface Props {
  side?: PizzaSide;
  isOffer: boolean;
  currentStep?: number;
  compositionId?: number;
  /** The pizzas of the offer's step. */
  variants?: readonly OfferProduct[];
}

/** Chooses the pizza of a half or of an offer's step. The field names it once it has loaded. */
export const SpecialtySelector = memo(function SpecialtySelector({
  side = 'all',
  isOffer,
  currentStep = 0,
  compositionId = COMPOSITION_ID,
  variants = [],
}: Props) {
  const dispatch = useDispatch();
  const {menuList, specialtyId, ...base} = useSelectorWhileOpen(({menu, pizza}) => {
    const composition = pizza.compositions[compositionId];
    return {
      menuList: menu.menuList,
      specialtyId: composition?.[side === 'all' ? 'id' : halfIdKeys[side]],
      size: composition?.size,
      crust: composition?.crust,
    };
  });

  const specialities = isOffer ? getOfferSpecialities(variants) : getHalfSpecialities(menuList, base, specialtyId);
  if (specialities.length < 2) return null;

  const selected = getSelectedSpecialty(specialities, specialtyId);
  const halfName = isOffer ? '' : strings.HALF(side === 'left' ? 1 : 2).toLowerCase();

  const choose = ({id}: PricedSpecialty) => {
    if (isOffer) void dispatch(loadSpecialty(pizzaActions.setCurrentOfferStepPizzaValues(currentStep, id)));
    else if (side !== 'all') void dispatch(loadSpecialty(pizzaActions.setHalfVariantValues(id, side)));
  };

  return (
    <>
      <Separator style={styles.title} text={strings.SPECIALTY()} />
      <CustomDropdown
        closeOnOverlayPress
        itemNameSelector={getSpecialityLabel}
        items={specialities}
        leftIcon={getCheckboxSideIcon(side)}
        onSelectItem={choose}
        selectedOption={selected ? getSpecialityLabel(selected) : `${strings.SELECTOR_HALF()} ${halfName}`}
        style={styles.field}
      />
    </>
  );
});

const styles = StyleSheet.create({
  title: {marginVertical: 7},
  field: {marginTop: 7, marginBottom: 20, borderWidth: 1, borderRadius: 2, borderColor: colors.alto},
});
