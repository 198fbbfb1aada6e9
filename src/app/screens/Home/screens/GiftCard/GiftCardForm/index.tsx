import {FormikProvider, useFormik} from 'formik';
import {type ReactNode, useRef, useState} from 'react';
import type {ScrollView} from 'react-native';

import {useHasLeftScreen} from '@/app/navigation/screenNavigation';
import {useSelector} from '@/app/useSelector';
import {useStableCallback} from '@/app/useStableCallback';
import {isPricingSelector} from '@/store/cart/selectors';
import type {CartItem} from '@/store/cart/types';

import {useAmountOptions} from '../amounts';
import {type GiftCardValues, mapItemToForm} from '../cartLine';

import {type ButtonProps, GiftCardFormView} from './GiftCardFormView';
import {DEFAULT_VALUES, validate} from './values';

interface Props extends ButtonProps {
  /** The line of the cart that the form changes; absent for a new card. */
  defaultValues?: CartItem;
  /** Changes to that line that are still to be saved. */
  draft?: GiftCardValues;
  /** Called before the pressed button's own handler, unless nothing has changed. `onAdded` empties the form. */
  onSubmit: (values: GiftCardValues, onAdded: () => void) => void;
  /** Scrolls above the form. */
  children?: ReactNode;
}

/** The details of a gift card, for a new one or one in the cart. */
export const GiftCardForm = ({
  defaultValues,
  draft,
  onSubmit,
  onPressPrimaryButton,
  onPressSecondaryButton,
  ...view
}: Props) => {
  const hasLeftScreen = useHasLeftScreen();
  const isWaiting = useSelector(isPricingSelector);
  const options = useAmountOptions();
  const scrollRef = useRef<ScrollView>(null);
  const formTop = useRef(0);
  const form = useFormik<GiftCardValues>({
    initialValues: draft ?? (defaultValues ? mapItemToForm(defaultValues) : DEFAULT_VALUES),
    onSubmit: () => {},
    validate,
  });

  // A new view puts the fields' labels back in place, and starts at the top.
  const [viewKey, setViewKey] = useState(0);
  const empty = useStableCallback((added: GiftCardValues) => {
    // The customer may have gone on to the next card while this one was being priced.
    if (form.values !== added) return;
    form.resetForm({values: DEFAULT_VALUES});
    setViewKey(key => key + 1);
  });

  const submit = (goOn: () => void) => {
    const {dirty, submitForm, values} = form;
    // The second half of a double press, while the screen slides away.
    if (hasLeftScreen) return;
    const errors = validate(values);
    if (Object.keys(errors).length > 0) {
      // Shows the errors.
      void submitForm();
      // The amounts are the furthest from the buttons.
      if (errors.amount) scrollRef.current?.scrollTo({y: formTop.current});
      return;
    }
    if (dirty || draft) onSubmit(values, () => empty(values));
    goOn();
  };

  return (
    <FormikProvider value={form}>
      <GiftCardFormView
        {...view}
        isDisabled={options.length === 0}
        isWaiting={isWaiting}
        key={viewKey}
        onFormLayout={top => (formTop.current = top)}
        onPressPrimaryButton={() => submit(onPressPrimaryButton)}
        onPressSecondaryButton={onPressSecondaryButton && (() => submit(onPressSecondaryButton))}
        price={options.find(({balance}) => balance === form.values.amount)?.price}
        ref={scrollRef}
      />
    </FormikProvider>
  );
};
