import { EntityMgr } from '../../battle/EntityMgr';
import { ERoundFightType } from '../../battle/FightConst';
import { FightCtrl } from '../../battle/FightCtrl';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { type Place, ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { AdventureConst } from './AdventureConst';
import type { AdventureCtrl } from './AdventureCtrl';
import type { AdventureBoardData, AdventureHeroData } from './adventureRecords';
import { memberOf } from './board';

const float = (text: string) => GlobalCtrl.getInstance().showErrorMsg(text);

/** One of the team against a guard: who fights next, and how it ends. Wounds stay on both sides. */
export class Duels {
  /** The slab of the last one. */
  private fought = 0;
  /** One is over, and who is left hasn't been told yet. */
  private isCounting = false;
  /** Where the player waits for that to try again. */
  private again: Place | undefined;

  constructor(
    private readonly tomb: AdventureCtrl,
    private readonly board: () => AdventureBoardData | undefined,
  ) {
    ViewMgr.getInstance().turns.heldUpBy(() => this.isPrepared);
  }

  clear(): void {
    this.fought = 0;
    this.isCounting = false;
    this.again = undefined;
  }

  /** Who is left, and who fights next. */
  boardTold(): void {
    const { again } = this;
    this.isCounting = false;
    this.again = undefined;
    this.checkFighter();
    again?.(() => this.send11066(this.fought));
  }

  // ---- Who fights next

  /** He is alive, as long as anybody is. */
  private checkFighter(): void {
    const board = this.board();
    if (!board || (board.select_hero_id && this.fighter?.curHp !== 0)) return;
    const next = board.hero_list.find(({ curHp }) => curHp > 0);
    if (!next) return;
    this.send11075(next.hero_data.id);
  }

  clickHeroFightItem({ curHp, hero_data }: AdventureHeroData): void {
    if (curHp) this.send11075(hero_data.id);
    else float('死亡武将无法选择');
  }

  /** Whoever was chosen last fights, whether the server has answered or not. */
  private send11075(hero_id: number): void {
    const board = this.board();
    if (board) board.select_hero_id = hero_id;
    NetMgr.getInstance().sendMsg(NProtoNum.S11075, { hero_id });
  }

  fighterChosen(id: number): void {
    const hero = this.fighter;
    if (hero?.hero_data.id === id) this.tomb.sendEvent(AdventureConst.CHANGE_FIGHT_UI_SELECT_HERO, id, hero);
  }

  private get fighter(): AdventureHeroData | undefined {
    const board = this.board();
    return board?.hero_list.find(({ hero_data }) => hero_data.id === board.select_hero_id);
  }

  // ---- Before a duel

  /** Whatever came up by itself now would lie below its window, or close at the tap that begins it. */
  private get isPrepared(): boolean {
    const net = NetMgr.getInstance();
    const isOpen = ViewMgr.getInstance().viewIsVisible(ViewConst.adventureFightUi);
    return isOpen || net.isAsked(NProtoNum.S11077) || net.isAwaited(NProtoNum.S11066);
  }

  /** The guard on a slab. */
  meet(grid_id: number): void {
    const board = this.board();
    if (board?.hero_list.some(({ curHp }) => curHp > 0)) this.tomb.askToShow(NProtoNum.S11077, { grid_id });
    else if (board) float('武将已全部阵亡，无法继续挑战');
  }

  receiveDuel({ grid_id, hero_list: [enemy] }: Received<11077>): void {
    const board = this.board();
    if (!board) return;
    this.checkFighter();
    const myData = this.fighter;
    this.tomb.openWith(ViewConst.adventureFightUi, AdventureConst.SET_ADVENTURE_FIGHT_UI_DATA, {
      grid_id,
      isSkip: board.is_skip === 1,
      heroList: board.hero_list,
      ...(enemy && { bossData: memberOf(enemy) }),
      ...(myData && { myData }),
    });
  }

  closeFightUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.adventureFightUi);
  }

  send11089(is_skip: number): void {
    const board = this.board();
    if (board) board.is_skip = is_skip;
    NetMgr.getInstance().sendMsg(NProtoNum.S11089, { is_skip });
  }

  // ---- The fight

  send11066(grid_id: number): void {
    const board = this.board();
    if (!board) return;
    const { select_hero_id: hero_id, is_skip } = board;
    if (!hero_id) float('请先选择出战武将');
    else if (FightCtrl.getInstance().isReadyOrSaysSo()) {
      this.fought = grid_id;
      NetMgr.getInstance().sendOnce(NProtoNum.S11066, { grid_id, hero_id, is_skip });
    }
  }

  /** Once more against the same guard, as soon as it is known who can. */
  againHandler(): void {
    if (!this.fought) return;
    if (!this.isCounting) this.send11066(this.fought);
    else {
      this.again = ViewMgr.getInstance().fromHere();
      this.tomb.askForNews();
    }
  }

  get isWatched(): boolean {
    return FightCtrl.getInstance().isJudgeFightType(ERoundFightType.adventure) && EntityMgr.getInstance().getIsFighting();
  }

  /** It has been shown: back to the board, where its end is told. */
  end(): void {
    const isWon = FightCtrl.getInstance().getIsFightSuccess();
    this.isCounting = true;
    if (MainCtrl.getInstance().isCurFunc(funcGroup.fight)) {
      MainCtrl.getInstance().setMainUpVisible(true);
      MainCtrl.getInstance().selectMainFunc(funcGroup.city);
      this.tomb.clickAdventure();
    }
    if (!isWon) this.tomb.openFailUi();
  }
}
