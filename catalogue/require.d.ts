/** The bundler's own: every module of a folder whose name fits. */
interface NodeRequire {
  context: (
    folder: string,
    withSubfolders: boolean,
    names: RegExp,
  ) => {keys: () => string[]; (name: string): {default: import('react').ComponentType<never>}};
}
