import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {Text} from '@/app/components/Text';
import {colors} from '@/app/styles';

interface Props {
  discountText: string;
  isCrossSelling?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  discountContainerStyle?: StyleProp<ViewStyle>;
  /** Of the wedge at the label's right end. */
  borderTagStyle?: StyleProp<ViewStyle>;
}

/** The style that turns an empty view into the wedge that ends a red label. */
export const wedgeStyle = (height: number): ViewStyle => ({
  borderTopWidth: height,
  borderTopColor: colors.loyaltyRed,
  borderRightWidth: 5,
  borderRightColor: colors.transparent,
});

export const DiscountRibbon = ({
  discountText,
  isCrossSelling,
  containerStyle,
  discountContainerStyle,
  borderTagStyle,
}: Props) => (
  <View style={[styles.row, containerStyle]}>
    <View style={discountContainerStyle}>
      <Text sHeading={!isCrossSelling} xxsLabel={isCrossSelling} white>
        {discountText}
      </Text>
    </View>
    <View style={borderTagStyle} />
  </View>
);

const styles = StyleSheet.create({row: {flexDirection: 'row'}});
