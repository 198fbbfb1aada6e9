import {isIberia} from '@/config/country';

const isAllergensCategory = (name?: string) => name === 'Alérgenos' || name === 'Alergenos';

const isNutritionalCategory = (name?: string) => name === 'Información nutricional' || name === 'Nutricional';

/** These topics hold tables, which plain text can't show. */
export const shouldRenderHTML = (categoryName?: string): boolean =>
  isIberia && (isAllergensCategory(categoryName) || isNutritionalCategory(categoryName));
