import { ERoundFightType } from '../../battle/FightConst';
import type { GameFeature } from '../../player/main/doors';
import { EActivityId, EFuncType } from '../../player/main/NCityConst';
import { WarlordsCtrl } from './WarlordsCtrl';
import { WarlordsKfCtrl } from './WarlordsKfCtrl';
import { warlordsKfMessages } from './warlordsKfMessages';
import { warlordsMessages } from './warlordsMessages';

const enter = () => WarlordsCtrl.getInstance().openWarlordsMainUi();
const enterKf = () => WarlordsKfCtrl.getInstance().openWarlordsMainUi();

export const feature: GameFeature = {
  controllers: { WarlordsCtrl, WarlordsKfCtrl },
  messages: [warlordsMessages, warlordsKfMessages],
  doors: {
    funcs: { [EFuncType.warlords]: enter },
    icons: { [EActivityId.warlords]: enter, [EActivityId.crossWarlords]: enterKf },
    ways: { 42: enter, 51: enterKf },
    fightEnds: {
      [ERoundFightType.warlords]: () => WarlordsCtrl.getInstance().endFight(),
      [ERoundFightType.warlordsKf]: () => WarlordsKfCtrl.getInstance().endFight(),
    },
  },
};
