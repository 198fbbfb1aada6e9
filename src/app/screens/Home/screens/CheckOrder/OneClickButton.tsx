import {StyleSheet} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {spacingTokens} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {isAvailableForBuyWithOneClick} from '@/store/checkout/oneClick';
import dialog from '@/store/dialog/actions';
import {dialogNames, getDialog} from '@/store/dialog/catalogue';

import {strings} from './texts';

/** Renders nothing for a customer who needs the checkout. */
export const OneClickButton = () => {
  const dispatch = useDispatch();
  const isAvailable = useSelector(isAvailableForBuyWithOneClick);
  const isBusy = useSelector(({cart, nav}) => cart.pricesLoading || cart.loadingOrder || nav.isTransitioning);
  if (!isAvailable) return null;

  return (
    <IconButton
      large
      pepperoncini
      disabled={isBusy}
      onPress={() => dispatch(dialog.showDialog(getDialog(dialogNames.BUY_WITH_ONE_CLICK)()))}
      style={styles.button}
      title={strings.BUY_ONE_CLICK()}
    />
  );
};

const styles = StyleSheet.create({button: {marginBottom: spacingTokens.SPACING_XXS}});
