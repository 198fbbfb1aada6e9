/** The feature values of the remote service, each a JSON string. Null where there is no service, as in a browser. */
export const fetchRemoteValues = async (): Promise<Record<string, string> | null> => null;
