import {useState} from 'react';

import {AmountButtons} from '@/app/components/AmountButtons';
import {ItemTitleWithTags} from '@/app/components/ItemTitleWithTags';
import {ProductImage} from '@/app/components/ProductImage';
import {RadioOption} from '@/app/components/RadioOption';
import {NutritionalInfo} from '@/app/v2/components/NutritionalInfo';

import {Example} from '../Example';

const TAGS = ['mild', 'spicy', 'hot', 'vegetarian', 'vegan'];
const FIGURES = {calories: 280, grams: 110, portions: '8'};

const Options = () => {
  const [chosen, setChosen] = useState('Lata');
  return (
    <>
      <RadioOption title="Lata" isSelected={chosen === 'Lata'} onPress={() => setChosen('Lata')} />
      <RadioOption
        title="Botella"
        delta="+ $900"
        isSelected={chosen === 'Botella'}
        onPress={() => setChosen('Botella')}
      />
      <RadioOption title="Barril" isDisabled onPress={() => setChosen('Barril')} />
    </>
  );
};

const Amounts = () => {
  const [quantity, setQuantity] = useState(1);
  const props = {
    quantity,
    removeDisabled: quantity === 0,
    onAdd: () => setQuantity(quantity + 1),
    onRemove: () => setQuantity(quantity - 1),
  };
  return (
    <>
      <AmountButtons {...props} />
      <AmountButtons {...props} filledButton />
      <AmountButtons {...props} onlyRemove />
    </>
  );
};

const Products = () => (
  <>
    <Example name="Image with figures">
      <ProductImage image={null} title="Napolitana de la casa" nutritionalInfo={FIGURES} foodType="vegetarian" />
    </Example>
    <Example name="Title with tags">
      <ItemTitleWithTags title="Napolitana" tags={TAGS} />
    </Example>
    <Example name="Nutrition">
      <NutritionalInfo tags={TAGS} nutritionalInfo={FIGURES} />
    </Example>
    <Example name="Options" padded={false}>
      <Options />
    </Example>
    <Example name="Amounts">
      <Amounts />
    </Example>
  </>
);

export default Products;
