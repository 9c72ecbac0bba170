import { EFunOpenLevel } from '../../common/global/GlobalConst';
import { funcGroup } from '../../player/main/MainConst';

/** The role levels from which the bottom bar lets players into a function; the others are open from the beginning. */
export const funcLevels: Readonly<Partial<Record<funcGroup, number>>> = {
  [funcGroup.lilian]: EFunOpenLevel.lilian,
  [funcGroup.guild]: EFunOpenLevel.guild,
};

/** The stage of the campaign that opens the VIP tab. Where the player stands is told a moment after the login. */
const VIP_STAGE = 3;
export const isBeforeVip = (stage: number): boolean => stage > 0 && stage < VIP_STAGE;
