import type { Texture } from '../../engine/display/Texture';
import { ResMgr } from '../resources/ResMgr';

/** A picture that has been loaded with its window, such as "arena/lt_bg_xx.png". */
export const loadedPicture = (name: string) => ResMgr.getInstance().getUIDefaultRes<Texture>(name, true);
