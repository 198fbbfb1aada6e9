import {memo} from 'react';
import {StyleSheet} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {SquareCheckbox} from '@/app/components/SquareCheckbox';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {lazyComponent} from '@/app/components/lazyComponent';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {getCompanyInfo} from '@/app/screens/Home/screens/Profile/screens/MyCompanies/companyInfo';
import {colors, spacingTokens} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import cart from '@/store/cart/actions';

import {strings} from '../texts';

import {CheckoutCard} from './CheckoutCard';

const MyCompanies = lazyComponent(() => import('@/app/screens/Home/screens/Profile/screens/MyCompanies'));

/** Where the customer asks for an electronic bill, and sees which company it goes to. */
export const ElectronicBillCard = memo(function ElectronicBillCard() {
  const navigation = useScreenNavigation();
  const dispatch = useDispatch();
  const isRequired = useSelector(state => state.cart.electronicBillRequired);
  const companyInfo = useSelector(state => getCompanyInfo(state.auth.currentUser?.company));

  const openCompanies = () =>
    navigation.navigate('Modal', {
      content: <MyCompanies />,
      wrapperModalProps: {title: strings.CHOOSE_ANOTHER_OPTION(), shouldShowGoBack: true},
    });

  return (
    <CheckoutCard style={styles.card}>
      <SquareCheckbox isSelected={isRequired} onPress={() => dispatch(cart.setElectronicBillRequired(!isRequired))}>
        <Text xsBodyBold>{strings.ELECTRONIC_BILL()}</Text>
      </SquareCheckbox>
      <Touchable disabled={!isRequired} onPress={openCompanies} style={[styles.row, !isRequired && styles.disabled]}>
        <Text xxsBody style={styles.company}>
          {companyInfo ?? strings.CHOOSE_COMPANY()}
        </Text>
        <Icon color={colors.grey300} name="chevron-forward" size={20} />
      </Touchable>
    </CheckoutCard>
  );
});

const {SPACING_XS} = spacingTokens;

const styles = StyleSheet.create({
  card: {gap: 0, paddingTop: 0, paddingBottom: SPACING_XS},
  row: {flexDirection: 'row', alignItems: 'center', gap: SPACING_XS, minHeight: 44},
  disabled: {opacity: 0.5},
  company: {flex: 1},
});
