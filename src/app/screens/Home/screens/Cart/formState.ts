import {createContext, useCallback, useContext, useSyncExternalStore} from 'react';

import {PRIVACY_POLICIES_INITIAL_VALUE} from '@/store/help/policies';

interface CheckoutFormValues {
  /** Consent to the privacy policy and the terms of sale. While false, the consent shows its error. */
  privacyPolicies: boolean;
  freeGarlicSauces: boolean;
  /** The customer wants an electronic bill. The order carries their company's id or tax number, not this flag. */
  electronicBillRequired: boolean;
}

type Name = keyof CheckoutFormValues;

const initialValues: CheckoutFormValues = {
  privacyPolicies: PRIVACY_POLICIES_INITIAL_VALUE,
  freeGarlicSauces: true,
  electronicBillRequired: false,
};

/** Holds the checkout's values outside React, so that a change re-renders only the cards that read that value. */
export const createFormState = (start: Partial<CheckoutFormValues> = {}) => {
  let values = {...initialValues, ...start};
  const listeners = new Set<() => void>();

  return {
    getValues: () => values,
    setValue: <Key extends Name>(name: Key, value: CheckoutFormValues[Key]) => {
      if (values[name] === value) return;
      values = {...values, [name]: value};
      listeners.forEach(listener => listener());
    },
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
};

export type FormState = ReturnType<typeof createFormState>;

export const FormStateContext = createContext<FormState | null>(null);

export const useFormState = (): FormState => {
  const form = useContext(FormStateContext);
  if (!form) throw new Error('A checkout card was rendered outside the checkout');
  return form;
};

/** One value of the checkout and its stable setter, like `useState`. */
export const useCheckoutValue = <Key extends Name>(name: Key) => {
  const form = useFormState();
  const value = useSyncExternalStore(form.subscribe, () => form.getValues()[name]);
  const setValue = useCallback((next: CheckoutFormValues[Key]) => form.setValue(name, next), [form, name]);
  return [value, setValue] as const;
};
