import { ViewConst } from '../../core/views/ViewConst';
import type { GameFeature } from '../../player/main/doors';
import { EShowType } from '../../player/main/goldDraws';
import { EFuncType } from '../../player/main/NCityConst';
import { ERecruitType } from './RecruitConst';
import { RecruitCtrl } from './RecruitCtrl';
import { recruitMessages } from './recruitMessages';

const open = () => RecruitCtrl.getInstance().showRecruitView();

export const feature: GameFeature = {
  controllers: { RecruitCtrl },
  messages: [recruitMessages],
  afterOpen: { [ViewConst.recruitUi]: () => RecruitCtrl.getInstance().exeAfterRecruitView() },
  doors: {
    funcs: { [EFuncType.recruit]: open },
    ways: { 22: open },
    links: { 10: open },
    goldDraws: {
      [EShowType.recruit]: {
        goods: '武将经验',
        gift: '次招募',
        draw: (times) => RecruitCtrl.getInstance().reqRecruitHero(ERecruitType.famous, times),
      },
    },
  },
};
