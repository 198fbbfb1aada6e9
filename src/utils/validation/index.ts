export * from './fields';
export * from './identification';
export * from './limits';
export * from './patterns';
export * from './phone';
export * from './rules';
