import { EFunOpenLevel } from '../../common/global/GlobalConst';
import { funcGroup } from '../../player/main/MainConst';

/** The role levels from which the bottom bar lets players into a function; the others are open from the beginning. */
export const funcLevels: Readonly<Partial<Record<funcGroup, number>>> = {
  [funcGroup.lilian]: EFunOpenLevel.lilian,
  [funcGroup.guild]: EFunOpenLevel.guild,
};
