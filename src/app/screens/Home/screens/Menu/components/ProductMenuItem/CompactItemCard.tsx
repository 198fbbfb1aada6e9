import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {colors, OPACITIES} from '@/app/styles';

import {AddButton} from '../AddButton';
import {AlcoholUnavailableOverlay} from '../AlcoholUnavailableOverlay';
import {ItemQuantityBadge} from '../ItemQuantityBadge';
import {MenuCardImage} from '../MenuCardImage';
import {PressArea} from '../PressArea';

import {TitleRow} from './TitleRow';
import type {ProductCardProps} from './types';

export const COMPACT_CARD_HEIGHT = 145;

const titleProps = {numberOfLines: 1};
const descriptionProps = {numberOfLines: 2};

export const CompactItemCard = ({
  item: {name, description, foodType, pictures, loyaltyMultiplier},
  buttonText,
  quantity,
  alcoholMessage,
  discountText,
  isPizza,
  onPress,
}: ProductCardProps & {isPizza: boolean}) => {
  const isSelected = quantity !== 0;
  const isUnavailable = alcoholMessage !== undefined;

  return (
    <PressArea
      activeOpacity={OPACITIES.MAX_OPACITY}
      style={[styles.card, isSelected && styles.selected]}
      onPress={onPress}
    >
      <MenuCardImage
        isCompactCard
        imageContainerStyle={styles.image}
        isBlurred={isUnavailable}
        isSelected={isSelected}
        multiplier={loyaltyMultiplier}
        pictures={pictures}
      >
        {isUnavailable && <AlcoholUnavailableOverlay alcoholMessage={alcoholMessage} showIcon={!isPizza} />}
        {isSelected && <ItemQuantityBadge quantity={quantity} />}
      </MenuCardImage>
      <View style={styles.content}>
        <TitleRow {...(isPizza && {discountText, foodType, isUnavailable})}>
          <Text xsLabel grey500 style={styles.title} textProps={titleProps}>
            {name}
          </Text>
        </TitleRow>
        <Text xxsBody grey500 textProps={descriptionProps}>
          {description}
        </Text>
        <AddButton
          small
          disabled={isUnavailable}
          name={name}
          style={styles.button}
          title={buttonText}
          onPress={onPress}
        />
      </View>
    </PressArea>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    minHeight: COMPACT_CARD_HEIGHT,
    marginVertical: 8,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.lightGray,
    borderRadius: 8,
    backgroundColor: colors.white,
  },
  selected: {borderColor: colors.success500},
  // On a narrow screen the image gives way to the text.
  image: {width: COMPACT_CARD_HEIGHT, maxWidth: '41%', height: 'auto', marginBottom: 0},
  content: {flex: 1, gap: 2, paddingVertical: 10, paddingLeft: 12, paddingRight: 8},
  // The label's own line height would cut the descenders of a single line.
  title: {flexShrink: 1, lineHeight: 20},
  button: {alignSelf: 'flex-start', maxWidth: '100%', marginTop: 'auto', paddingHorizontal: 5},
});
