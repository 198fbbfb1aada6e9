export const countries: string[];
export const loadCountry: (country?: string) => Record<string, string>;
