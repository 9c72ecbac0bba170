import { ViewConst } from '../../core/views/ViewConst';
import type { GameFeature } from '../../player/main/doors';
import { EFuncType } from '../../player/main/NCityConst';
import { CrossFightCtrl } from './CrossFightCtrl';

export const feature: GameFeature = {
  controllers: { CrossFightCtrl },
  afterOpen: { [ViewConst.crossFightUi]: () => CrossFightCtrl.getInstance().exeAfterCrossFightUi() },
  doors: { funcs: { [EFuncType.crossFight]: () => CrossFightCtrl.getInstance().openCrossFight() } },
};
