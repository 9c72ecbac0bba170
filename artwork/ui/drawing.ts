/** All that a window's own pictures are drawn with, in one import. */
export { MOTIFS } from '../icons/motifs';
export * from '../kit/colours';
export type { Picture } from '../kit/sheet';
export * from '../kit/svg';
export * from './lettering';
export * from './picture';
export * from './shapes';
