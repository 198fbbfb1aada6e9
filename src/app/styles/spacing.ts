export const spacingTokens = {
  SPACING_XXS: 4,
  SPACING_XS: 8,
  SPACING_SM: 12,
  SPACING_MD: 16,
  SPACING_LG: 24,
  SPACING_XL: 32,
} as const;
