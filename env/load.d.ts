type Environment = Record<string, string | undefined>;

export const countries: string[];
export const isSandboxBuild: (env?: Environment) => boolean;
export const loadCountry: (country?: string, options?: {env?: Environment; isNative?: boolean}) => void;
