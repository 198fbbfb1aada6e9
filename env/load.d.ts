type Environment = Record<string, string | undefined>;

export const countries: string[];
export const isSandboxBuild: (env?: Environment) => boolean;
/** Whether an environment variable is a build setting. */
export const isSetting: (variable: string) => boolean;
export const loadCountry: (country?: string, env?: Environment) => void;
/** What an environment variable says, without what CI systems leave around it. Empty if it is unset. */
export const readVariable: (variable: string, env?: Environment) => string;
/** The environment variable that holds a setting. */
export const toVariable: (key: string) => string;
