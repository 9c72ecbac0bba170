import { ViewConst } from '../../core/views/ViewConst';
import type { GameFeature } from '../../player/main/doors';
import { EActivityId, EFuncType, NCityConst } from '../../player/main/NCityConst';
import { CrossFightCtrl } from './CrossFightCtrl';

export const feature: GameFeature = {
  controllers: { CrossFightCtrl },
  afterOpen: { [ViewConst.crossFightUi]: () => CrossFightCtrl.getInstance().exeAfterCrossFightUi() },
  redDots: {
    [NCityConst.CITY_SYSTEM_RED_ACTIVITY_BTN_ + EActivityId.crossWarlords]:
      NCityConst.CITY_SYSTEM_RED_FUNC_BTN_ + EFuncType.crossFight,
  },
  doors: { funcs: { [EFuncType.crossFight]: () => CrossFightCtrl.getInstance().openCrossFight() } },
};
