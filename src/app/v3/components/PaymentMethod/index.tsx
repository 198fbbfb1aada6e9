import {type ComponentProps, memo, useRef, useState} from 'react';
import {ActivityIndicator, StyleSheet, View} from 'react-native';

import {getSpokenName, PaymentMethodIcon} from '@/app/components/PaymentMethodIcon';
import {Text} from '@/app/components/Text';
import {Tooltip} from '@/app/components/Tooltip';
import {Touchable} from '@/app/components/Touchable';
import {accessibleNames} from '@/app/components/accessibleNames';
import {colors, scale, spacingTokens, typography, verticalScale} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {strings as home} from '@/config/texts/home';
import {type PaymentMethodDescriptor, shouldShowBrandText} from '@/store/payment/descriptors';
import {availablePaymentMethodsSelector, SAVE_CARD_PAYMENT_METHODS} from '@/store/payment/selectors';
import type {RootState} from '@/store/types';
import Delete from '@drawings/ic_delete.svg';

import {strings} from './texts';

export interface CardToDelete {
  id: number;
  name: string;
}

interface Props {
  paymentMethod: PaymentMethodDescriptor;
  /** Without it the tile can't be pressed. */
  onSelect?: (key: string) => void;
  onDeleteCard?: (card: CardToDelete) => void;
  /** Delete mode: the tile can't be pressed, and a saved card has a delete button. */
  shouldShowDeleteCard?: boolean;
  /** Greyed out. Unless a coupon is the reason, a press explains that gift cards are paid online. */
  isDisabled?: boolean;
  /** Shows the label in the accent colour. */
  isHighlighted?: boolean;
  /** A spinner takes the icon's place. The tile can still be pressed. */
  isLoading?: boolean;
}

const hasOnlineMethod = (state: RootState) => availablePaymentMethodsSelector(state).some(({isOnline}) => isOnline);

/** Gift cards without food come from a store that takes online payments. */
const GiftCardTooltip = (props: Pick<ComponentProps<typeof Tooltip>, 'anchor' | 'onClose'>) => {
  const text = useSelector(hasOnlineMethod) ? strings.GIFTCARD_DISABLED() : strings.GIFTCARD_APART();
  return (
    <Tooltip {...props} accessibilityLabel={text} dark visible>
      <Text xxsBody white center>
        {text}
      </Text>
    </Tooltip>
  );
};

/** The tile of a payment method or a saved card. */
export const PaymentMethod = memo(function PaymentMethod({
  paymentMethod,
  onSelect,
  onDeleteCard,
  shouldShowDeleteCard,
  isDisabled,
  isHighlighted,
  isLoading,
}: Props) {
  const {id, key, name, iconName} = paymentMethod;
  const anchor = useRef<View>(null);
  const [isTooltipVisible, setTooltipVisible] = useState(false);
  const isCard = id !== undefined;
  const hasLabel = isCard || shouldShowBrandText(key) || SAVE_CARD_PAYMENT_METHODS.includes(key);
  const spokenName = getSpokenName(paymentMethod);

  return (
    <View collapsable={false} ref={anchor} style={styles.frame}>
      <Touchable
        accessibilityLabel={spokenName}
        activeOpacity={0.6}
        disabled={!onSelect || shouldShowDeleteCard || paymentMethod.isDisabled}
        onPress={() => (isDisabled ? setTooltipVisible(true) : onSelect?.(key))}
        style={styles.frame}
      >
        <View style={[styles.tile, isDisabled && styles.disabled]}>
          {isLoading ? (
            <ActivityIndicator aria-label={accessibleNames.loading} color={colors.oceanGreen} />
          ) : (
            <PaymentMethodIcon name={iconName} />
          )}
          {hasLabel && (
            <Text
              center
              style={[
                isCard ? typography.subtitleFont : styles.method,
                styles.label,
                isHighlighted && styles.highlighted,
              ]}
              textProps={isCard ? {numberOfLines: 1, ellipsizeMode: 'head'} : {numberOfLines: 2}}
            >
              {name}
            </Text>
          )}
        </View>
      </Touchable>
      {shouldShowDeleteCard && isCard && (
        <Touchable
          accessibilityLabel={`${home.DELETE_CARD_TITLE()} ${spokenName}`}
          onPress={() => onDeleteCard?.({id, name})}
          style={styles.delete}
        >
          <Delete color={colors.crimson} size={scale(20)} />
        </Touchable>
      )}
      {isTooltipVisible && <GiftCardTooltip anchor={anchor} onClose={() => setTooltipVisible(false)} />}
    </View>
  );
});

const {SPACING_XXS, SPACING_XS} = spacingTokens;

const styles = StyleSheet.create({
  frame: {flexGrow: 1},
  tile: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    minHeight: verticalScale(68),
    paddingVertical: SPACING_XS,
    paddingHorizontal: SPACING_XXS,
    borderWidth: 1,
    borderColor: colors.separator,
    borderRadius: scale(4),
    backgroundColor: colors.white,
  },
  disabled: {opacity: 0.5},
  method: {...typography.cardFont, fontSize: 14, color: colors.grey400},
  label: {lineHeight: 18},
  highlighted: {color: colors.oceanGreenDarker},
  delete: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 0,
    width: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
