import {StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {strings} from '@/app/screens/Home/screens/Menu/texts';
import {colors, OPACITIES} from '@/app/styles';
import type {Product} from '@/store/menu/types';

import {DiscountRibbon, wedgeStyle} from '../DiscountRibbon';
import {MenuCardImage} from '../MenuCardImage';

interface Props {
  item: Product;
  crossSellingItemName?: string;
  /** In percent. */
  crossSellingDiscount?: number;
  buttonText: string;
  disabled?: boolean;
  isSelected: boolean;
  onPress: () => void;
}

const oneLine = {numberOfLines: 1};

export const CrossSellingItemCard = ({
  item,
  crossSellingItemName,
  crossSellingDiscount = 0,
  buttonText,
  disabled,
  isSelected,
  onPress,
}: Props) => (
  <Touchable activeOpacity={OPACITIES.MAX_OPACITY} disabled={disabled} style={styles.tile} onPress={onPress}>
    <MenuCardImage
      isCompactCard
      isCrossSelling
      imageContainerStyle={styles.image}
      isSelected={isSelected}
      pictures={item.pictures}
    >
      {crossSellingDiscount > 0 && (
        <DiscountRibbon
          isCrossSelling
          borderTagStyle={styles.wedge}
          containerStyle={styles.ribbon}
          discountContainerStyle={styles.ribbonLabel}
          discountText={strings.OFF(crossSellingDiscount)}
        />
      )}
    </MenuCardImage>
    <View style={styles.texts}>
      <Text xsLabel grey500 style={styles.label} textProps={oneLine}>
        {crossSellingItemName}
      </Text>
      <Text xxsBody grey300 textProps={oneLine}>
        {item.dropdownText}
      </Text>
      <Text xsLabel grey500 style={styles.label} textProps={oneLine}>
        {buttonText}
      </Text>
    </View>
    <Icon
      color={disabled ? colors.grey200 : colors.success500}
      name="add-circle-outline"
      size={24}
      style={styles.icon}
    />
  </Touchable>
);

const styles = StyleSheet.create({
  tile: {
    flexDirection: 'row',
    height: 86,
    marginHorizontal: 8,
    padding: 8,
    borderWidth: 1,
    borderColor: colors.lightGray,
    borderRadius: 8,
    backgroundColor: colors.white,
  },
  image: {
    width: 70,
    height: '100%',
    marginBottom: 0,
    borderRadius: 4,
    borderTopLeftRadius: 4,
    borderBottomLeftRadius: 4,
  },
  ribbon: {position: 'absolute', top: 4, left: 0},
  ribbonLabel: {paddingVertical: 2, paddingHorizontal: 4, backgroundColor: colors.loyaltyRed},
  wedge: wedgeStyle(17),
  texts: {flex: 1, justifyContent: 'space-between', marginLeft: 8},
  label: {lineHeight: 20},
  icon: {alignSelf: 'center', marginLeft: 12},
});
