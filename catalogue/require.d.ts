/** The bundler's `require.context`: every module of a folder whose name matches. */
interface NodeRequire {
  context: (
    folder: string,
    withSubfolders: boolean,
    names: RegExp,
  ) => {keys: () => string[]; (name: string): {default: import('react').ComponentType<never>}};
}
