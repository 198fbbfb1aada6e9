import {isIberia} from '@/config/country';

const isAllergensCategory = (name?: string) => name === 'Alérgenos' || name === 'Alergenos';

const isNutritionalCategory = (name?: string) => name === 'Información nutricional' || name === 'Nutricional';

/** The topics whose articles keep their markup. Elsewhere only those with a table or an image do. */
export const shouldRenderHTML = (categoryName?: string): boolean =>
  isIberia && (isAllergensCategory(categoryName) || isNutritionalCategory(categoryName));
