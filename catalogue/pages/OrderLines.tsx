import {useState} from 'react';
import {View} from 'react-native';

import {OrderItemRow} from '@/app/components/OrderItemRow';
import {PointsLogo} from '@/app/components/PointsLogo';
import {QuantityStepper} from '@/app/components/QuantityStepper';
import {GiftCardDescription} from '@/app/screens/Home/components/CartItem/components/GiftCardDescription';

import {Example} from '../Example';

const receiver = {name: 'Ana Prueba', email: 'ana.prueba@sandbox.test'};

const Stepper = () => {
  const [quantity, setQuantity] = useState(0);
  return (
    <QuantityStepper
      quantity={quantity}
      removeDisabled={quantity === 0}
      onRemove={() => setQuantity(quantity - 1)}
      onAdd={() => setQuantity(quantity + 1)}
    />
  );
};

const OrderLines = () => (
  <>
    <Example name="Order item rows">
      <OrderItemRow
        item={{
          name: 'Pepperoni con borde de queso y doble mozzarella',
          variantName: 'Familiar - Masa tradicional',
          description: 'Con aceitunas, sin cebolla',
          quantity: 2,
          total: 25980,
        }}
      />
      <OrderItemRow item={{name: 'Agua mineral', variantName: '', description: '', quantity: 0, total: 1500}} />
      <OrderItemRow item={{name: 'Gift Card', quantity: 1, total: 20000, receiver}} />
    </Example>
    <Example name="Receiver without the note">
      <GiftCardDescription receiver={receiver} hideDispatchDescription />
    </Example>
    <Example name="Stepper">
      <Stepper />
    </Example>
    <Example name="Points logo">
      <View style={{flexDirection: 'row', alignItems: 'center', gap: 16}}>
        <PointsLogo width={74} />
        <PointsLogo width={170} />
      </View>
    </Example>
  </>
);

export default OrderLines;
