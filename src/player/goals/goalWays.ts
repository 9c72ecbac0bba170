import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { doors, openDoor } from '../main/doors';
import { funcGroup } from '../main/MainConst';
import { MainCtrl } from '../main/MainCtrl';
import { EAchieveType } from './EAchieveType';

const RECRUITING = 22;

/** Where each kind of goal is advanced, by the places where goods are obtained. */
const WAYS: Partial<Record<EAchieveType, number>> = {
  [EAchieveType.level]: 16,
  [EAchieveType.haveEquip]: 16,
  [EAchieveType.level1]: 16,
  [EAchieveType.fightValue]: 39,
  [EAchieveType.heroLevel]: 39,
  [EAchieveType.fullSpecialEquip]: 39,
  [EAchieveType.haveFriend]: 38,
  [EAchieveType.friendGift]: 38,
  [EAchieveType.fireAccess]: 25,
  [EAchieveType.haveStarHero]: RECRUITING,
  [EAchieveType.haveStarHero1]: RECRUITING,
  [EAchieveType.haveStarHero2]: RECRUITING,
  [EAchieveType.arenaPoint]: 27,
  [EAchieveType.arenaQueue]: 27,
  [EAchieveType.arenaQueue1]: 27,
  [EAchieveType.dailyTimes]: 17,
  [EAchieveType.generalCall]: 21,
  [EAchieveType.traveList]: 20,
  [EAchieveType.traveList1]: 20,
  [EAchieveType.traveList2]: 20,
  [EAchieveType.traveList3]: 20,
  [EAchieveType.traveList4]: 20,
  [EAchieveType.traveList5]: 20,
  [EAchieveType.sacrificeHero]: 36,
  [EAchieveType.guildBoss]: 10,
  [EAchieveType.killGuildBoss]: 10,
  [EAchieveType.haveBags]: 9,
  [EAchieveType.trainFloor]: 24,
  [EAchieveType.heroFar]: 26,
  [EAchieveType.heroFar1]: 26,
  [EAchieveType.synthHero]: 44,
  [EAchieveType.login]: 31,
  [EAchieveType.totalCharge]: 32,
  [EAchieveType.totalCharge1]: 32,
  [EAchieveType.totalCharge2]: 32,
  [EAchieveType.guildFete]: 15,
  [EAchieveType.weapone]: 34,
  [EAchieveType.treasure]: 37,
  [EAchieveType.taxesLevy]: 23,
};

/** Goals without a place of their own that other doors lead to. */
const MONTH_CARD_LINK = 2;

/**
 * Leads the player to where he gets on with a goal; the place itself says so when he can't enter it yet. Where nothing brings
 * him nearer he stays where he is.
 */
export function achieveGoFunc(kind: EAchieveType): void {
  ViewMgr.getInstance().closeView(ViewConst.achieveActUi);
  const way = WAYS[kind];
  if (way === RECRUITING) MainCtrl.getInstance().selectMainFunc(funcGroup.city);
  if (way !== undefined) openDoor(doors.ways[way]);
  else if (kind === EAchieveType.joinGuild) MainCtrl.getInstance().selectMainFunc(funcGroup.guild);
  else if (kind === EAchieveType.activeMonthCard) openDoor(doors.links[MONTH_CARD_LINK]);
  else if (doors.goals[kind]) openDoor(doors.goals[kind]);
}
