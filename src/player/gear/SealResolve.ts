import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import type { ItemShowData } from '../bag/ItemShowData';
import { HeroConst } from '../heroes/HeroConst';
import type { HeroCtrl } from '../heroes/HeroCtrl';
import { ResolveChoice } from '../heroes/ResolveChoice';
import { mergedRewards, type ResolveRewardEntry } from '../heroes/resolveRewards';
import { PropsConst } from '../items/PropsConst';
import { PropsCtrl } from '../items/PropsCtrl';
import { getSealInfoDataByBaseId } from './sealMasters';
import { getHeroSealMapData, getSealJlData, getSealLevUpData } from './sealRules';

const NONE = '请放入需要分解的宝器';

/** Souls for the seal itself, then all that its levels have cost. */
function getRewardBySealData({ base_id, exattr }: ItemShowData): ResolveRewardEntry[] {
  const backpack = BackpackCtrl.getInstance();
  const strengthened = getSealLevUpData(base_id, backpack.getSealStrengLev(exattr));
  const refined = getSealJlData(base_id, backpack.getSealRefineLev(exattr));
  const spent = (refined?.returnList ?? []).flatMap(({ color, num }) => {
    const to = getHeroSealMapData(base_id, color);
    return to ? [{ base_id: to.to_bid, quantity: num }] : [];
  });
  return [
    { base_id: PropsConst.BASE_ID_WARE_SOUL, quantity: getSealInfoDataByBaseId(base_id)?.resolve_soul ?? 0 },
    ...(strengthened?.back_list ?? []),
    ...(refined?.back_list ?? []),
    ...spent,
  ];
}

/** Which seals the player gives up for their souls and all that was spent on them. */
export class SealResolve extends ResolveChoice<ItemShowData> {
  constructor(heroes: HeroCtrl) {
    super(heroes, {
      added: HeroConst.ADD_RESOLVE_SEAL_DATA,
      removed: HeroConst.DEL_RESOLVE_SEAL_DATA,
      full: `每次最多可分解${HeroConst.SET_HERO_RESOLVE_MAX_NUM}个宝器`,
    });
  }

  listen(): void {
    this.heroes.addEventListener(HeroConst.GET_HERO_RESOLVE_SEAL_UI_DATA, this.getResolveSealData, this);
  }

  clear(): void {
    this.clearAllResolve();
  }

  /** The least first. */
  getResolveSealData(): void {
    const seals = PropsCtrl.getInstance().findGoodsByGroupAndType(PropsConst.ITEM_GROUP_22);
    const sorted = [...seals].sort((a, b) => a.color - b.color || a.base_id - b.base_id);
    this.heroes.sendEvent(HeroConst.SET_HERO_RESOLVE_SEAL_UI_DATA, sorted);
  }

  getResolveSealRewardData(): ResolveRewardEntry[] {
    const seals = this.chosen.flatMap((id) => BackpackCtrl.getInstance().GetItemById(id) ?? []);
    return mergedRewards(seals.flatMap(getRewardBySealData));
  }

  getSealResolvedReward(): void {
    this.heroes.sendEvent(HeroConst.SET_SEAL_RESOLVE_REWARD_DATA, this.getResolveSealRewardData());
  }

  /** Asks once more, and shows what would come back. */
  openSealResolveRewardUi(): void {
    if (!this.chosen.length) {
      ViewMgr.getInstance().showTips(NONE);
      return;
    }
    const reward = this.getResolveSealRewardData();
    this.heroes.openWith(ViewConst.sealResolveRewardUi, HeroConst.SET_SEAL_RESOLVE_REWARD_UI_DATA, reward);
  }

  send20044(): void {
    if (!this.chosen.length) ViewMgr.getInstance().showTips(NONE);
    else NetMgr.getInstance().sendOnce(NProtoNum.S20044, { list: this.chosen.map((id) => ({ id, num: 1 })) });
  }

  /** The seals have left the bag already. What is left of a stack isn't chosen any more. */
  scmd20044Handler(): void {
    this.clearAllResolve();
    this.getResolveSealData();
    this.heroes.sendResult(HeroConst.SEAL_RESOLVE_BACK_MSG, BackpackCtrl.getInstance().showHeroResolveReward);
  }
}
