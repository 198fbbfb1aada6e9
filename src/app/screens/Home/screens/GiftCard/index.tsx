import {useEffect} from 'react';
import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {colors, spacingTokens} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {isPortugal} from '@/config/country';
import analytics from '@/store/analytics/actions';
import {EVENTS} from '@/store/analytics/events';
import {getItems} from '@/store/cart/selectors';
import {getFreeGiftCardId} from '@/store/loyalties/giftCards';
import {getCurrentRouteName} from '@/store/nav/model';
import type {Thunk} from '@/store/types';
import GiftCardPicture from '@drawings/giftcard_es.svg';
import PortugueseGiftCardPicture from '@drawings/giftcard_pt.svg';

import {GiftCardForm} from './GiftCardForm';
import {type GiftCardValues, mapValuesToCartItem} from './cartLine';
import {strings} from './texts';

const GIFTCARD_IMAGE = isPortugal ? PortugueseGiftCardPicture : GiftCardPicture;

const addGiftCard =
  (values: GiftCardValues, onAdded: () => void): Thunk<Promise<void>> =>
  async (dispatch, getState, {cart, nav}) => {
    const add = () => {
      // A stored cart may have been restored since the form was opened, so only now is it known which id is free.
      const line = mapValuesToCartItem({...values, giftCardId: getFreeGiftCardId(getItems(getState()))});
      return dispatch(cart.addCartItem(line, {injections: {withPostSuccess: onAdded}}));
    };
    const isAdded = await dispatch(cart.queueEdit(add));
    // The checkout would lack the card, which the form still has.
    if (!isAdded && getCurrentRouteName(getState().nav) === 'Cart') dispatch(nav.back());
  };

/** Where a gift card is bought for somebody. */
const GiftCard = ({navigation}: ScreenProps<'GiftCard'>) => {
  const dispatch = useDispatch();
  const months = useSelector(({settings}) => settings.settings.giftCardsExpirationMonths);

  useEffect(() => {
    dispatch(analytics.logEvent(EVENTS.OPEN_GIFT_CARD));
  }, [dispatch]);

  return (
    <GiftCardForm
      onPressPrimaryButton={() => navigation.navigate('Cart')}
      onPressSecondaryButton={() => navigation.navigate('Menu')}
      onSubmit={(values, onAdded) => void dispatch(addGiftCard(values, onAdded))}
    >
      <View style={styles.card}>
        <GIFTCARD_IMAGE height={170} width={280} />
        <View style={styles.texts}>
          <Text xxsBody>{strings.DESCRIPTION()}</Text>
          {!!months && <Text xxsBody>{strings.EXPIRATION(months)}</Text>}
          <Text xxsBody grey400>
            {strings.USAGE()}
          </Text>
        </View>
      </View>
    </GiftCardForm>
  );
};

export default GiftCard;

const {SPACING_XXS, SPACING_XS, SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: SPACING_SM,
    paddingTop: SPACING_XXS,
    paddingBottom: SPACING_SM,
    borderRadius: 16,
    backgroundColor: colors.dough300,
  },
  texts: {gap: SPACING_XS, paddingHorizontal: SPACING_SM},
});
