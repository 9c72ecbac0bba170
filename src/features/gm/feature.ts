/*
 * Registers the command messages and lets the function key12 open the command window.
 */
import type { GameFeature } from '../../player/main/doors';
import { EFuncType } from '../../player/main/NCityConst';
import { GmCtrl } from './GmCtrl';
import { gmMessages } from './gmMessages';

export const feature: GameFeature = {
  messages: [gmMessages],
  doors: { funcs: { [EFuncType.key12]: () => GmCtrl.getInstance().showGmView() } },
};
