import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';

import {Announcement} from '@/app/components/Announcement';
import {Icon} from '@/app/components/Icon';
import {IconButton} from '@/app/components/IconButton';
import {ProductOptionItem} from '@/app/components/RadioOption';
import {Text} from '@/app/components/Text';
import {TextLink} from '@/app/components/TextLink';
import {colors} from '@/app/styles';
import {useDoublePressGuard} from '@/app/useDoublePressGuard';
import {IS_SMALL_DEVICE} from '@/config/device';
import {useLostFocus} from '@/platform/screenFocus';
import type {Ingredient} from '@/store/pizza/types';

import {strings} from './texts';

interface Props {
  missingName: string;
  pizzaName?: string;
  replacements?: readonly Ingredient[];
  loading?: boolean;
  /** Without a replacement, the customer goes without the ingredient. */
  onAnswer: (replacement?: Ingredient) => void;
  onRemoveProduct: () => void;
}

/** Asks whether to go without an ingredient that the store has run out of, or with a free replacement. */
export const MissingIngredientChoice = ({
  missingName,
  pizzaName,
  replacements,
  loading,
  onAnswer,
  onRemoveProduct,
}: Props) => {
  const [choice, setChoice] = useState<Ingredient>();
  // The footer appears under the finger that has just pressed the price button.
  const {guardProps} = useDoublePressGuard({onMount: true});
  const heading = useLostFocus();

  const renderOption = (title: string, ingredient?: Ingredient) => (
    <ProductOptionItem
      isSelected={choice?.id === ingredient?.id}
      key={ingredient?.id}
      onPress={() => setChoice(ingredient)}
      title={title}
      withContainer={false}
    />
  );

  return (
    <>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <Text grey300 xxsBody>
          {strings.TITLE()}
        </Text>
        <Text mHeading style={styles.name} textProps={{role: 'heading', ref: heading}}>
          {pizzaName}
        </Text>
        <View role="alert" style={styles.warning}>
          <Announcement>{strings.WARNING(missingName)}</Announcement>
          <Icon color={colors.warning900} name="warning-outline" size={20} />
          <Text warning900 xxsBody style={styles.warningText}>
            {strings.WARNING(missingName)}
          </Text>
        </View>
        <View aria-label={strings.TITLE()} role="radiogroup">
          {renderOption(strings.CONTINUE_WITHOUT(missingName))}
          {replacements && (
            <Text sHeading style={styles.subtitle}>
              {strings.REPLACE_INGREDIENT()}
            </Text>
          )}
          {replacements?.map(ingredient => renderOption(ingredient.name, ingredient))}
        </View>
      </ScrollView>
      <View {...guardProps} style={styles.footer}>
        <View style={styles.link}>
          <TextLink disabled={loading} onPress={onRemoveProduct} title={strings.REMOVE_PRODUCT()} />
        </View>
        <IconButton
          large
          primary
          loading={loading}
          onPress={() => onAnswer(choice)}
          style={styles.button}
          title={strings.CONTINUE()}
        />
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  content: {padding: 16},
  // Clear of the card's close button.
  name: {marginRight: 44},
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginVertical: 12,
    padding: 12,
    borderRadius: 10,
    backgroundColor: colors.warning100,
  },
  warningText: {flex: 1},
  subtitle: {marginTop: 20, marginBottom: 4},
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
    paddingTop: 10,
    paddingBottom: IS_SMALL_DEVICE ? 10 : 25,
    borderTopWidth: 1,
    borderTopColor: colors.grey50,
  },
  link: {flexShrink: 0},
  button: {width: 200, flexShrink: 1, paddingHorizontal: 12},
});
