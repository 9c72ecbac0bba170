/*
 * Ties the fuse view's key to the window class behind it.
 */
import { ViewConst } from '../../../core/views/ViewConst';
import { HeroFuseUi } from './HeroFuseUi';

export const windows = { [ViewConst.heroFuseUi]: HeroFuseUi };
