import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { Schedule } from '../../core/Schedule';
import { ViewConst } from '../../core/views/ViewConst';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { PropsCtrl } from '../items/PropsCtrl';
import { HeroChoices } from './HeroChoices';
import { HeroConst, starUpViewType } from './HeroConst';
import type { HeroCtrl } from './HeroCtrl';
import type { HeroRecord } from './HeroRecord';
import { isMaterial, type StarUpNode, stockOf } from './starUp';

/** So long a fusion is looked at before its result is told. */
const FUSION_TIME = 1000;

/** New stars for heroes: who is given for them, and what they bring. */
export class HeroStars {
  /** Whom the player gives for the next star of the hero whose window is open. */
  readonly choices = new HeroChoices((nodeIndex, num) =>
    this.heroes.sendEvent(HeroConst.UPDATE_HERO_STAR_UP_ITEM_NUM_DATA, { nodeIndex, num }),
  );
  /** What the window of candidates changes, and whether it refuses those who are needed elsewhere. */
  picking: { choices: HeroChoices; refusesLocked: boolean; raisedId: number } | undefined;
  private view_type = starUpViewType.heroStarUp;
  private resultTimer = 0;

  constructor(private readonly heroes: HeroCtrl) {}

  clear(): void {
    this.choices.clear();
    this.picking = undefined;
    this.setViewType(starUpViewType.heroStarUp);
    Schedule.getInstance().removeTimesCall(this.resultTimer);
  }

  setViewType(type: starUpViewType): void {
    this.view_type = type;
  }

  /** Asks what the next star would bring. */
  send20009(id: number, star: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S20009, { id, star });
  }

  /** Gives the chosen heroes for a star. The server refuses what isn't complete. */
  send20006(id: number, lists = this.choices.lists): void {
    const loss_list = lists.filter(({ length }) => length).map((ids) => ({ ids: ids.map((one) => ({ id: one })) }));
    if (NetMgr.getInstance().sendOnce(NProtoNum.S20006, { id, loss_list })) this.heroes.growth.beginStep(id);
  }

  scmd20006Handler({ res, msg, id, star }: Received<20006>): void {
    GlobalCtrl.getInstance().showErrorMsg(msg);
    if (res !== 1) return;
    this.heroes.sendEvent(HeroConst.BACK_20006_DATA, star);
    // The player may choose for another hero by now.
    if (id === this.heroes.curHero?.id) this.choices.clear();
    const { growth } = this.heroes;
    const result = growth.resultOf(id, star);
    if (!result) return;
    const tell = () => growth.openHeroAttributeResultUi(result);
    if (this.view_type === starUpViewType.heroStarUp) tell();
    else this.resultTimer = Schedule.getInstance().onceCall(FUSION_TIME, tell);
  }

  // ---- Who is given

  /** Asks whom the player gives of this kind. */
  openHeroChoiceUiFunc(
    node: StarUpNode,
    choices = this.choices,
    raisedId = this.heroes.curHero?.id ?? 0,
    refusesLocked = true,
  ): void {
    choices.open(node);
    this.picking = { choices, refusesLocked, raisedId };
    this.heroes.openWith(ViewConst.heroChoiceUi, HeroConst.SET_HERO_CHOICE_UI_DATA, this.candidates);
  }

  /** Who can be given for the kind that is open. */
  get candidates(): readonly HeroRecord[] {
    const { choices, raisedId = 0 } = this.picking ?? {};
    return choices?.candidates(this.heroes.getHeroDataByRealm(0), raisedId) ?? [];
  }

  choiceHeroItem(id: number): void {
    this.picking?.choices.toggle(id);
    this.heroes.sendEvent(HeroConst.UPDATE_HERO_CHOICE_UI_DATA);
  }

  // ---- Whether there is enough

  /** There are enough heroes of this kind beside the one that they are for. */
  checkStarUpItemRedByNode(node: StarUpNode, raisedId: number): boolean {
    const others = this.heroes.getHeroDataByRealm(0).filter((hero) => hero.id !== raisedId && isMaterial(hero, node));
    return others.length >= node.num;
  }

  getStarUpRedByHero({ id, base_id, star }: HeroRecord): boolean {
    const needs = this.heroes.getHeroStarUpDataListByStar(base_id, star);
    if (!needs) return false;
    const { need_item: cost, nodes } = needs;
    const isPaid = !cost || PropsCtrl.getInstance().findGoodsNum(cost.base_id) >= cost.quantity;
    return isPaid && stockOf(this.heroes.getHeroData() ?? []).suffices(id, nodes);
  }
}
