import {StyleSheet} from 'react-native';

import {Text} from '@/app/components/Text';
import {scale} from '@/app/styles';
import {useFlag} from '@/app/useFlag';
import {shouldShowRebranding} from '@/store/settings/flags';

import {AddButton} from '../AddButton';
import {AlcoholUnavailableOverlay} from '../AlcoholUnavailableOverlay';
import {LargeCard} from '../LargeCard';
import {MenuCardImage} from '../MenuCardImage';

import {TitleRow} from './TitleRow';
import type {ProductCardProps} from './types';

const descriptionProps = {numberOfLines: 2};

export const LargeItemCard = ({
  item: {name, description, foodType, pictures, loyaltyMultiplier},
  buttonText,
  quantity,
  alcoholMessage,
  discountText,
  onPress,
}: ProductCardProps) => {
  const isUnavailable = useFlag(shouldShowRebranding) && alcoholMessage !== undefined;

  const image = (
    <MenuCardImage
      isBlurred={isUnavailable}
      isSelected={quantity !== 0}
      multiplier={loyaltyMultiplier}
      pictures={pictures}
      onPress={onPress}
    >
      {isUnavailable && <AlcoholUnavailableOverlay alcoholMessage={alcoholMessage} />}
    </MenuCardImage>
  );

  return (
    <LargeCard image={image} quantity={quantity}>
      <TitleRow discountText={discountText} foodType={foodType} isUnavailable={isUnavailable} starsSize={scale(12)}>
        <Text sHeading grey500 style={styles.title}>
          {name}
        </Text>
      </TitleRow>
      <Text xxsBody grey500 style={styles.description} textProps={descriptionProps}>
        {description}
      </Text>
      <AddButton disabled={isUnavailable} name={name} title={buttonText} onPress={onPress} />
    </LargeCard>
  );
};

const styles = StyleSheet.create({
  title: {flexShrink: 1},
  description: {marginTop: 2, marginBottom: 12},
});
