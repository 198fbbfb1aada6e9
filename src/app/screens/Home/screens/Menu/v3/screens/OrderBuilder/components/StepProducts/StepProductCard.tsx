import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {LoadableImage} from '@/app/components/LoadableImage';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors, spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {alcoholMessageSelector} from '@/app/v3/components/AgeValidationModal/alcoholGate';

const IMAGE_SIZE = 80;
const descriptionProps = {numberOfLines: 2};

interface Props {
  index: number;
  name?: string;
  description?: string;
  imageUri?: string;
  delta?: string;
  isAlcohol?: boolean;
  isSelected: boolean;
  onPress: (index: number) => void;
}

export const StepProductCard = memo(function StepProductCard(props: Props) {
  const {index, name, description, imageUri, delta, isAlcohol, isSelected, onPress} = props;
  const saleHours = useSelector(state => alcoholMessageSelector(state, {menuable: {isAlcohol}}));
  const note = saleHours || description;

  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isSelected}
      style={[styles.card, isSelected && styles.selected]}
      onPress={() => onPress(index)}
    >
      <LoadableImage source={imageUri ? {uri: imageUri} : undefined} style={styles.image} />
      <View style={styles.texts}>
        <Text sHeading grey900 style={styles.name}>
          {name}
        </Text>
        {!!note && (
          <Text xsBody grey400 textProps={descriptionProps}>
            {note}
          </Text>
        )}
        {!!delta && (
          <Text sHeading success>
            {delta}
          </Text>
        )}
      </View>
      <Icon
        color={saleHours !== undefined && !isSelected ? colors.silver : colors.success500}
        name={isSelected ? 'checkmark-circle' : 'add-circle-outline'}
        size={32}
      />
    </Touchable>
  );
});

const {SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING_SM,
    paddingHorizontal: SPACING_MD,
    paddingVertical: SPACING_SM,
    borderBottomWidth: 1,
    borderBottomColor: colors.lightGray,
  },
  selected: {backgroundColor: colors.pepperoncini100},
  image: {width: IMAGE_SIZE, height: IMAGE_SIZE, borderRadius: 10},
  name: {lineHeight: 22},
  texts: {flex: 1, gap: 2},
});
