import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Asked } from '../../net/schema';
import { BackpackConst } from '../bag/BackpackConst';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import type { ItemShowData } from '../bag/ItemShowData';
import { HeroConst } from '../heroes/HeroConst';
import type { HeroCtrl } from '../heroes/HeroCtrl';
import { ResolveChoice } from '../altar/ResolveChoice';
import { mergedRewards, type ResolveRewardEntry } from '../heroes/resolveRewards';
import { PropsConst } from '../items/PropsConst';
import { PropsCtrl } from '../items/PropsCtrl';
import { getSealInfoDataByBaseId } from './sealMasters';
import { getHeroSealMapData, getSealJlData, getSealLevUpData } from './sealRules';

const NONE = '请放入需要分解的宝器';

/** Of a stack each seal is chosen by itself: behind the point their ids tell them apart. */
const STACK = 10_000;
const bagId = Math.trunc;
const placeOf = (id: number): number => Math.round((id - bagId(id)) * STACK);
const single = (seal: ItemShowData, place: number): ItemShowData => ({ ...seal, id: seal.id + place / STACK, quantity: 1 });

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
  constructor(private readonly heroes: HeroCtrl) {
    super(heroes, {
      added: HeroConst.ADD_RESOLVE_SEAL_DATA,
      removed: HeroConst.DEL_RESOLVE_SEAL_DATA,
      full: `每次最多可分解${HeroConst.SET_HERO_RESOLVE_MAX_NUM}个宝器`,
    });
  }

  listen(): void {
    this.heroes.addEventListener(HeroConst.GET_HERO_RESOLVE_SEAL_UI_DATA, this.getResolveSealData, this);
    BackpackCtrl.getInstance().addEventListener(BackpackConst.BACKPACK_UPDATE, this.bagCame, this);
  }

  /** The whole bag has come anew, or stacks have become smaller. */
  private bagCame(): void {
    this.keep((id) => placeOf(id) < (BackpackCtrl.getInstance().GetItemById(bagId(id))?.quantity ?? 0));
    this.getResolveSealData();
  }

  clear(): void {
    this.clearAllResolve();
  }

  /** A tap on one of those that are offered. */
  tap(id: number): void {
    const seal = BackpackCtrl.getInstance().GetItemById(bagId(id));
    if (seal) this.resolveClickItem({ ...seal, id, quantity: 1 });
  }

  /** The least first. */
  getResolveSealData(): void {
    const seals = PropsCtrl.getInstance().findGoodsByGroupAndType(PropsConst.ITEM_GROUP_22);
    const sorted = [...seals].sort((a, b) => a.color - b.color || a.base_id - b.base_id);
    const singles = sorted.flatMap((seal) => Array.from({ length: seal.quantity }, (_, place) => single(seal, place)));
    this.heroes.sendEvent(HeroConst.SET_HERO_RESOLVE_SEAL_UI_DATA, singles);
  }

  getResolveSealRewardData(): ResolveRewardEntry[] {
    const seals = this.chosen.flatMap((id) => BackpackCtrl.getInstance().GetItemById(bagId(id)) ?? []);
    return mergedRewards(seals.flatMap(getRewardBySealData));
  }

  getSealResolvedReward(): void {
    this.heroes.sendEvent(HeroConst.SET_SEAL_RESOLVE_REWARD_DATA, this.getResolveSealRewardData());
  }

  /** Asks once more, and shows what would come back. */
  openSealResolveRewardUi(): void {
    if (!this.isReadyOrSaysSo(NProtoNum.S20044)) return;
    if (!this.chosen.length) {
      ViewMgr.getInstance().showTips(NONE);
      return;
    }
    const reward = this.getResolveSealRewardData();
    this.heroes.openWith(ViewConst.sealResolveRewardUi, HeroConst.SET_SEAL_RESOLVE_REWARD_UI_DATA, reward);
  }

  send20044(): void {
    if (!this.chosen.length) {
      ViewMgr.getInstance().showTips(NONE);
      return;
    }
    const stacks = new Map<number, number>();
    for (const id of this.chosen.map(bagId)) stacks.set(id, (stacks.get(id) ?? 0) + 1);
    NetMgr.getInstance().sendOnce(NProtoNum.S20044, { list: [...stacks].map(([id, num]) => ({ id, num })) });
  }

  /** The seals have left the bag already. */
  scmd20044Handler(asked?: Asked<20044>): void {
    this.taken(asked?.list.flatMap(({ id, num }) => this.chosen.filter((one) => bagId(one) === id).slice(0, num)));
    this.bagCame();
    this.heroes.sendResult(HeroConst.SEAL_RESOLVE_BACK_MSG, BackpackCtrl.getInstance().showHeroResolveReward);
  }
}
