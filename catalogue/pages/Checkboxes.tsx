import {useState} from 'react';
import {StyleSheet} from 'react-native';

import {type CheckboxItem, CustomCheckboxList} from '@/app/components/CustomCheckboxList';
import {Text} from '@/app/components/Text';
import {BUILD_COUNTRY} from '@/config/country';
import type {PizzaSide} from '@/store/pizza/types';

import {Example} from '../Example';

const sizes: CheckboxItem[] = [
  {id: 1, name: 'Individual', option: 'individual', delta: 0},
  {id: 2, name: 'Mediana', option: 'medium', delta: 3000, priceModifier: true},
  {id: 3, name: 'Familiar', option: 'family', delta: 6000, priceModifier: true},
  {id: 4, name: 'Extra grande para compartir', option: 'extra_large'},
];

const pictures = [{category: 'icon', url: `/${BUILD_COUNTRY}/img/icon/topping-olive.svg`}];
const ingredients: CheckboxItem[] = [
  {id: 1, name: 'Aceituna', category: 'vegetables', pictures},
  {id: 2, name: 'Jamón', category: 'meat', delta: 990, priceModifier: true},
  {id: 3, name: 'Champiñón', category: 'vegetables'},
  {id: 4, name: 'Borde de queso', category: 'cheese', unavailableForHalves: true},
];

const Ingredients = ({side}: {side?: PizzaSide}) => {
  const [selected, setSelected] = useState<readonly CheckboxItem[]>([]);
  return (
    <>
      <CustomCheckboxList
        enabledTooltip
        enabledTooltipSide={side}
        items={ingredients}
        multiOption
        onChange={(_, selection) => setSelected(selection)}
        selected={selected}
        title="Ingredientes"
      />
      <Text grey300 xxsBody>
        {selected.map(({name, side: where, quantity}) => `${name} ${where} x${quantity}`).join(', ') || 'Nada'}
      </Text>
    </>
  );
};

const Checkboxes = () => (
  <>
    <Example name="One choice">
      <CustomCheckboxList defaultValue={sizes[0]} items={sizes} title="Tamaño" />
    </Example>
    <Example name="Several, with sides">
      <Ingredients />
    </Example>
    <Example name="One half">
      <Ingredients side="right" />
    </Example>
    <Example name="Three in a row, one disabled">
      <CustomCheckboxList
        checkboxContainerStyle={styles.third}
        enabledItems={['home', 'work']}
        error="Elige una opción"
        invalid
        items={[
          {id: 1, name: 'Casa', option: 'home'},
          {id: 2, name: 'Trabajo', option: 'work'},
          {id: 3, name: 'Pareja', option: 'couple'},
        ]}
      />
    </Example>
  </>
);

export default Checkboxes;

const styles = StyleSheet.create({third: {width: '33.3%'}});
