import { ViewConst } from '../../core/views/ViewConst';
import { FairyLandAwardUi } from './areas/FairyLandAwardUi';
import { FairyLandMainUi } from './areas/FairyLandMainUi';
import { FairyLandRankUi } from './areas/FairyLandRankUi';
import { FairyLandSelectUi } from './areas/FairyLandSelectUi';
import { DailyDungeonSystemUi } from './daily/DailyDungeonSystemUi';
import { RunningManChallengeUi } from './tower/RunningManChallengeUi';
import { RunningManChallengeVideoUi } from './tower/RunningManChallengeVideoUi';
import { RunningManPassAwardUi } from './tower/RunningManPassAwardUi';
import { RunningManUi } from './tower/RunningManUi';

export const windows = {
  [ViewConst.dailyDungeonSysUi]: DailyDungeonSystemUi,
  [ViewConst.runningManUi]: RunningManUi,
  [ViewConst.runningManChallengeUi]: RunningManChallengeUi,
  [ViewConst.runningManChallengeVideoUi]: RunningManChallengeVideoUi,
  [ViewConst.runningManPassAwardUi]: RunningManPassAwardUi,
  [ViewConst.fairyLandMainUi]: FairyLandMainUi,
  [ViewConst.fairyLandSelectUi]: FairyLandSelectUi,
  [ViewConst.fairyLandAwardUi]: FairyLandAwardUi,
  [ViewConst.fairyLandRankUi]: FairyLandRankUi,
};
