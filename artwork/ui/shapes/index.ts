/** The shapes that the whole interface is made of, for every drawing that needs one. */
export * from './bars';
export * from './buttons';
export * from './fills';
export * from './frames';
export * from './marks';
export * from './outlines';
export * from './panels';
