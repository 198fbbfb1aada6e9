import {useState} from 'react';

import {CheckoutForm} from './CheckoutForm';
import {createFormState, FormStateContext} from './formState';
import {useBetterPrices} from './useBetterPrices';

/** The checkout. */
const Cart = () => {
  const [form] = useState(createFormState);
  useBetterPrices();

  return (
    <FormStateContext value={form}>
      <CheckoutForm />
    </FormStateContext>
  );
};

export default Cart;
