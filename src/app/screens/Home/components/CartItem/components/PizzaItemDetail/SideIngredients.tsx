import {CustomText} from '@/app/components/CustomText';
import {typography} from '@/app/styles';
import {strings} from '@/config/texts/home';
import type {IngredientChange} from '@/store/pizza/types';

import {listCustomIngredients} from '../../details';

const TITLES = {whole: strings.WHOLE, left: strings.LEFT, right: strings.RIGHT};

interface Props {
  /** The specialty on this side. */
  name?: string;
  ingredients: readonly IngredientChange[];
  side: keyof typeof TITLES;
}

export const SideIngredients = ({name, ingredients, side}: Props) => (
  <CustomText secondary doveGray>
    <CustomText style={typography.radioVariantTitle}>{TITLES[side]()}</CustomText>
    {[name, listCustomIngredients(ingredients)].filter(Boolean).join('. ')}
  </CustomText>
);
