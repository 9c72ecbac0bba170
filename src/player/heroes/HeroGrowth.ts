import type { AttrEntry } from '../../common/global/AttrNameConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { RoleInfo } from '../../common/global/RoleInfo';
import type { AwardEntry, AwardList, OrEmpty } from '../../common/tables/playerTables';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { PropsCtrl } from '../items/PropsCtrl';
import { RoleCtrl } from '../role/RoleCtrl';
import { LimitedTimeGiftCtrl } from '../payments/LimitedTimeGiftCtrl';
import { growthResult } from './growthResult';
import { HeroConst } from './HeroConst';
import type { HeroCtrl } from './HeroCtrl';
import type { AttrResultData, HeroRecord } from './HeroRecord';

/** A held button asks faster than the server answers: these refusals are no news. */
const EXPECTED_REFUSALS = ['武将等级不足', '铜钱不足', '英雄经验不足'];

const entriesOf = (list: OrEmpty<AwardList> | undefined): AwardEntry[] => Object.values(list || {});

/** What a step takes of the role itself; other things in its price don't count here. */
const canPay = (role: RoleInfo, { label, num = 0 }: AwardEntry): boolean =>
  label === 'hero_exp' || label === 'coin' ? role[label] >= num : true;

const hasGoods = ({ label, num = 0, base_id = 0 }: AwardEntry): boolean =>
  label !== 'item' || PropsCtrl.getInstance().findGoodsNum(base_id) >= num;

/** The levels and stages of heroes, and the window that tells what a step of growth has changed. */
export class HeroGrowth {
  /** As the hero was when its next stage or star was asked for. */
  private last_star_up_data: HeroRecord | undefined;
  private attr_result_ui_data: AttrResultData | undefined;

  constructor(private readonly heroes: HeroCtrl) {}

  clear(): void {
    this.last_star_up_data = this.attr_result_ui_data = undefined;
  }

  // ---- Levels

  send20004(id: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S20004, { id });
  }

  scmd20004Handler({ res, msg }: Received<20004>): void {
    if (!res && !EXPECTED_REFUSALS.includes(msg)) GlobalCtrl.getInstance().showErrorMsg(msg);
  }

  /** What several levels cost together, as far as the player can pay; all of them when he can pay none. */
  getMoreLevUpData(career: number, from: number, to: number): { hero_exp: number; coin: number; num: number } | undefined {
    const role = RoleCtrl.getInstance().getRoleInfo();
    if (!role) return undefined;
    const payable = { hero_exp: 0, coin: 0, num: 0 };
    const all = { hero_exp: 0, coin: 0, num: 0 };
    for (let lev = from; lev < to; lev++) {
      const costs = entriesOf(this.heroes.getHeroLevDataByCareerAndLev(career, lev)?.loss);
      if (!costs.length) continue;
      const sum = (label: string) => costs.reduce((so, cost) => (cost.label === label ? so + (cost.num ?? 0) : so), 0);
      const [exp, coin] = [sum('hero_exp'), sum('coin')];
      all.hero_exp += exp;
      all.coin += coin;
      if (costs.some(({ label }) => label === 'hero_exp')) all.num++;
      if (role.hero_exp < payable.hero_exp + exp || role.coin < payable.coin + coin) continue;
      payable.hero_exp += exp;
      payable.coin += coin;
      payable.num++;
    }
    return payable.num ? payable : all;
  }

  getLevUpRedByHero({ career, lev, star, stage }: HeroRecord): boolean {
    const role = RoleCtrl.getInstance().getRoleInfo();
    const row = this.heroes.getHeroLevDataByCareerAndLev(career, lev);
    const limit = this.heroes.getHeroLevLimitDataByStarAndStage(star, stage)?.lev_limit ?? Infinity;
    return role !== undefined && row !== null && lev < limit && entriesOf(row.loss).every((cost) => canPay(role, cost));
  }

  // ---- Stages

  /** Asks what the next stage would bring; a window shows the answer. */
  send20008(id: number, stage: number): void {
    this.heroes.askToShow(NProtoNum.S20008, { id, stage });
  }

  /** Another hero may have come into sight meanwhile. */
  scmd20008Handler({ id, attr_list }: Received<20008>): void {
    if (id === this.heroes.curHero?.id) this.openHeroPromotionUiFunc(this.heroes.getHeroDataByHeroId(id), attr_list);
  }

  openHeroPromotionUiFunc(data: HeroRecord | null, next_attr: readonly AttrEntry[]): void {
    if (data) this.heroes.openWith(ViewConst.heroPromotionUi, HeroConst.SET_HERO_PROMOTION_UI_DATA, { data, next_attr });
  }

  closeHeroPromotionUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.heroPromotionUi);
  }

  send20005(id: number): void {
    if (NetMgr.getInstance().sendOnce(NProtoNum.S20005, { id })) this.beginStep(id);
  }

  scmd20005Handler({ id }: { id: number }): void {
    this.closeHeroPromotionUi();
    const result = this.resultOf(id);
    if (result) this.openHeroAttributeResultUi(result);
  }

  getHeroIsCanStageUp(hero: HeroRecord | undefined): boolean {
    const role = RoleCtrl.getInstance().getRoleInfo();
    const step = hero && this.heroes.getHeroStageByStage(hero.stage);
    if (!role || !step || hero.star === hero.stage || step.need_lev > hero.lev) return false;
    const loss = this.heroes.getHeroStageAttrByCareerAndStage(hero.career, hero.stage)?.loss;
    return Boolean(loss) && entriesOf(loss).every((cost) => canPay(role, cost) && hasGoods(cost));
  }

  // ---- What a stage or a star has changed

  /** The hero's next stage or star is asked for. */
  beginStep(id: number): void {
    this.last_star_up_data = this.heroes.getHeroDataByHeroId(id) ?? undefined;
  }

  /** Told once. `star` is the new one, where it is one: the roster may hear of it later. */
  resultOf(id: number, star?: number): AttrResultData | undefined {
    const before = this.last_star_up_data;
    const now = this.heroes.getHeroDataByHeroId(id);
    this.last_star_up_data = undefined;
    return now && before ? growthResult(this.heroes, before, star === undefined ? now : { ...now, star }) : undefined;
  }

  /** The whole roster has come anew: a step may have been taken whose answer was lost. */
  rosterCame(): void {
    const before = this.last_star_up_data;
    const now = before && this.heroes.getHeroDataByHeroId(before.id);
    if (now && (now.stage > before.stage || now.star > before.star)) this.scmd20005Handler(now);
  }

  openHeroAttributeResultUi(result: AttrResultData): void {
    this.attr_result_ui_data = result;
    const pictures = ['hero1.json', 'hero/wj_bg_sx.jpg'];
    ViewMgr.getInstance().showView(ViewConst.heroAttributeResultUi, pictures, () => this.exeAfterAttrResultUi());
  }

  exeAfterAttrResultUi(): void {
    const result = this.attr_result_ui_data;
    this.attr_result_ui_data = undefined;
    if (result) this.heroes.sendEvent(HeroConst.SET_HERO_ATTR_RESULT_UI_DATA, result);
  }

  /** The window of the result has closed. */
  closeHeroAttributeResultUi(): void {
    LimitedTimeGiftCtrl.getInstance().showLimitedTimeGiftAlert();
  }
}
