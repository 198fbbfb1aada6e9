import {StyleSheet} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {isDiscounted, useAmountOptions} from '@/app/screens/Home/screens/GiftCard/amounts';
import {colors} from '@/app/styles';
import {useSelector} from '@/app/useSelector';

/** A badge for a gift card that is sold below its face value. */
export const GiftCardDiscountTitle = ({price}: {price?: number}) => {
  const title = useSelector(({settings}) => settings.settings.giftCardsDiscountTitle);
  const option = useAmountOptions().find(({price: sellingPrice}) => sellingPrice === price);

  return title && option && isDiscounted(option) ? (
    <CustomText important12 white style={styles.badge}>
      {title}
    </CustomText>
  ) : null;
};

const styles = StyleSheet.create({
  badge: {
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: colors.seaGreen,
  },
});
