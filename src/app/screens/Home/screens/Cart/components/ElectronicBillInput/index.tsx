import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {SquareCheckbox} from '@/app/components/SquareCheckbox';
import {Text} from '@/app/components/Text';
import {TextField} from '@/app/components/TextField';
import {colors, spacingTokens} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import cart from '@/store/cart/actions';
import {onlyNumbers} from '@/utils/format';
import {ID_NUMBER_VALIDATION} from '@/utils/validation';

import {strings} from './texts';

const isTooLong = (digits: string) => digits.length > ID_NUMBER_VALIDATION.MAX;

/** The typed digits. They start from the cart's number, so that the order never carries one that isn't shown. */
const useElectronicBillInput = () => {
  const dispatch = useDispatch();
  const [digits, setDigits] = useState(useSelector(state => state.cart.electronicBillInput) ?? '');

  const handleChange = (text: string) => {
    const next = onlyNumbers(text);
    setDigits(next);
    dispatch(cart.setElectronicBillInput(isTooLong(next) ? null : next));
  };

  return {digits, handleChange, error: isTooLong(digits) ? strings.NIF_MAX_NUMBER() : undefined};
};

const TaxNumberField = () => {
  const {digits, handleChange, error} = useElectronicBillInput();
  return (
    <View style={styles.field}>
      <TextField
        error={error}
        invalid={Boolean(error)}
        keyboardType="number-pad"
        onChange={handleChange}
        placeholder={strings.BILL_NUMBER()}
        value={digits}
      />
    </View>
  );
};

interface Props {
  /** The chosen method asks for a card once the order is confirmed. */
  asksForCard: boolean;
}

/** Portugal's request for an invoice, with the tax number that goes on it. */
export const ElectronicBillInput = ({asksForCard}: Props) => {
  const dispatch = useDispatch();
  const isRequired = useSelector(state => state.cart.electronicBillRequired);

  return (
    <>
      {asksForCard && (
        <Text xxsBody grey300>
          {strings.PAYMENT_INFO_NOTICE()}
        </Text>
      )}
      <View style={styles.box}>
        <SquareCheckbox
          isSelected={isRequired}
          onPress={() => dispatch(cart.setElectronicBillRequired(!isRequired))}
          style={styles.row}
        >
          <Text xsBody>{strings.ADD_BILL()}</Text>
        </SquareCheckbox>
        {isRequired && <TaxNumberField />}
      </View>
    </>
  );
};

const {SPACING_XXS, SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  box: {borderWidth: 1, borderRadius: 8, borderColor: colors.grey50},
  row: {gap: SPACING_SM, minHeight: 46, paddingHorizontal: SPACING_SM},
  field: {paddingHorizontal: SPACING_SM, paddingBottom: SPACING_XXS},
});
