import { ERoundFightType } from '../../battle/FightConst';
import type { GameFeature } from '../../player/main/doors';
import { EActivityId, EFuncType } from '../../player/main/NCityConst';
import { WarlordsCtrl } from './WarlordsCtrl';
import { warlordsMessages } from './warlordsMessages';

const enter = () => WarlordsCtrl.getInstance().openWarlordsMainUi();

export const feature: GameFeature = {
  controllers: { WarlordsCtrl },
  messages: [warlordsMessages],
  doors: {
    funcs: { [EFuncType.warlords]: enter },
    icons: { [EActivityId.warlords]: enter },
    ways: { 42: enter },
    fightEnds: { [ERoundFightType.warlords]: () => WarlordsCtrl.getInstance().endFight() },
  },
};
