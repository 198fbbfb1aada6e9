type Environment = Record<string, string | undefined>;

export const countries: string[];
export const isSandboxBuild: (env?: Environment) => boolean;
/** Whether an environment variable is a build setting. */
export const isSetting: (variable: string) => boolean;
export const loadCountry: (country?: string, env?: Environment) => void;
/** The environment variable that holds a setting. */
export const toVariable: (key: string) => string;
