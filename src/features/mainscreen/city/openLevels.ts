import { StringUtil } from '../../../core/utils/StringUtil';
import { EFunOpenLevel } from '../../../common/global/GlobalConst';
import { EActType, EFuncType } from '../../../player/main/NCityConst';

/** The role levels that open the town's buildings; those that aren't listed are open from the beginning. */
export const buildingLevels: Readonly<Partial<Record<EFuncType, number>>> = {
  [EFuncType.combEquip]: EFunOpenLevel.tie,
  [EFuncType.arena]: EFunOpenLevel.arena,
  [EFuncType.warlords]: EFunOpenLevel.warlords,
  [EFuncType.crossFight]: EFunOpenLevel.crossFight,
  [EFuncType.heroresolve]: EFunOpenLevel.taiMiao,
  [EFuncType.generalOffice]: EFunOpenLevel.jiangjunfu,
  [EFuncType.adventure]: EFunOpenLevel.adventure,
};

/** The role levels from which the side buttons are there. */
export const actLevels: Readonly<Record<EActType, number>> = {
  [EActType.friend]: EFunOpenLevel.friend,
  [EActType.email]: EFunOpenLevel.email,
  [EActType.rank]: EFunOpenLevel.rank,
  [EActType.achieveact]: EFunOpenLevel.dailyTask,
  [EActType.recommondBattle]: EFunOpenLevel.recommondBattle,
  [EActType.godAnimal]: EFunOpenLevel.godAnimal,
};

export const unlockText = (level: number): string => StringUtil.format('[0]级解锁', level);
