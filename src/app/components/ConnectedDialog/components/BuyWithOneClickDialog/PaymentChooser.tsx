import {useLayoutEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {OptionsDropdown} from '@/app/components/OptionsDropdown';
import {PaymentMethodIcon} from '@/app/components/PaymentMethodIcon';
import {spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {oneClickOptionsSelector} from '@/store/checkout/oneClick';

import {strings} from './texts';

interface Props {
  disabled: boolean;
  updatePaymentMethod: (key: string) => void;
}

/** Starts at the first option, and keeps the app's selected method at the one that it shows. */
export const PaymentChooser = ({disabled, updatePaymentMethod}: Props) => {
  const options = useSelector(oneClickOptionsSelector);
  const [chosenId, setChosenId] = useState<string>();
  const selected = options.find(({id}) => id === chosenId) ?? options[0];
  const selectedId = selected?.id;

  // The tip and the total depend on the method, and should be right in the first frame.
  useLayoutEffect(() => {
    if (selectedId) updatePaymentMethod(selectedId);
  }, [selectedId, updatePaymentMethod]);

  return (
    <OptionsDropdown
      disabled={disabled}
      icon={
        <View style={styles.icon}>
          <PaymentMethodIcon name={selected?.iconName} />
        </View>
      }
      items={options}
      onOptionPress={({id}) => setChosenId(id)}
      placeholder={strings.PAYMENT_METHODS()}
      selectedId={selectedId}
    />
  );
};

const styles = StyleSheet.create({icon: {marginRight: spacingTokens.SPACING_XXS}});
