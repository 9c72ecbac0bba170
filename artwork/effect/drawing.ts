/** All that effects are drawn with, in one import. */
export * from '../kit/colours';
export * from '../kit/random';
export * from '../kit/svg';
export * from '../scene/path';
export * from './clip';
export * from './shapes';
export { notched, rounded } from '../ui/shapes/outlines';
