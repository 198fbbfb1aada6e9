import type {SourceModel} from '@/utils/models';
import Drink from '@drawings/drink_offer_background.svg';
import Pizza from '@drawings/pizza_offer_background.svg';
import Side from '@drawings/side_offer_background.svg';

const backgrounds: Partial<Record<string, SourceModel>> = {
  pizza: Pizza,
  byop: Pizza,
  by_halves: Pizza,
  premium: Pizza,
  specialty: Pizza,
  drink: Drink,
  side: Side,
  dessert: Side,
  extra: Side,
};

export const getStepBackgroundImage = (category = ''): SourceModel | undefined => backgrounds[category];
