import { alertType } from '../../common/alert/AlertConst';
import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { EFunOpenLevel } from '../../common/global/GlobalConst';
import { CtrlBase } from '../../core/CtrlBase';
import { RedCtrl } from '../../core/RedCtrl';
import { ETurn } from '../../core/views/Turns';
import { ViewConst } from '../../core/views/ViewConst';
import { anywhere, ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { addRewards } from '../../player/bag/HeldRewards';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { IFightType, RelicsAdvConst } from '../hubs/RelicsAdvConst';
import { RankConst, RankType } from '../rank/RankConst';
import { RankCtrl } from '../rank/RankCtrl';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { AdventureConst, btnType, potionType } from './AdventureConst';
import { AdventureModel } from './AdventureModel';
import type { AdventureBoardData, AdventureGridData, FoundGoods } from './adventureRecords';
import { TOMB_RULES } from './adventureRules';
import { boardOf, chestsOf, getTargetRedPoint, slabNews } from './board';
import { Duels } from './Duels';
import { Encounters } from './Encounters';
import { Merchants } from './Merchants';
import { Potions } from './Potions';
import { TombTeam } from './TombTeam';

const SHEET = 'adventure.json';
export const TOMB_PICTURES = ['adventure/dh_bg_dhhl1.jpg', 'adventure/dh_bg_dhhl2.png', 'adventure/dh_bg_dhhl3.png'] as const;

/** All that a new round leaves behind the times; what the player has won in the last one stays his. */
const TOMB_WINDOWS = Object.values(ViewConst).filter((id) => id.startsWith('adventure') && id !== ViewConst.adventureResultUi);

const float = (text: string) => GlobalCtrl.getInstance().showErrorMsg(text);
const tell = (text: string) =>
  AlertCtrl.getInstance().showAlert({ type: alertType.normal, title: '提示', str: text, isSingle: true });

/** The tomb: a board to uncover with five heroes whose wounds stay. The server decides; the client keeps what it was told. */
export class AdventureCtrl extends CtrlBase<AdventureModel> {
  protected override m_curModel = new AdventureModel();
  readonly team = new TombTeam((slots, hero) => this.sendEvent(AdventureConst.SET_ADVENTURE_HERO_MAIN_UI_DATA, slots, hero));
  readonly potions = new Potions(this, () => this.board);
  readonly duels = new Duels(this, () => this.board);
  readonly encounters = new Encounters(this, () => this.board);
  readonly merchants = new Merchants(this, () => this.board);
  private board: AdventureBoardData | undefined;
  /** The server knows whom the player has sent. */
  private is_embattle = false;
  /** What the player has got and not seen yet. */
  private finds: FoundGoods[] = [];
  private isResetUntold = false;
  /** Where the player asked for the way in. */
  private entrance = anywhere;

  override registerNetListener(): void {
    this.onMessage(11060, this.receiveBoard);
    this.onMessage(11064, this.receiveSlabs);
    this.onReply(11065, this.teamChosen);
    this.onReply(11066, () => this.duels.closeFightUi());
    this.onReply(11075, ({ hero_id }) => this.duels.fighterChosen(hero_id));
    this.onShown(11077, (duel) => this.duels.receiveDuel(duel));
    this.onMessage(11078, (reply) => this.potions.answered(reply));
    this.onMessage(11079, (reply) => this.potions.answered(reply));
    this.onMessage(11081, this.receiveFinds);
    this.onReply(11084);
    this.onMessage(11085, this.receiveKills);
    this.onMessage(11086, this.receiveSupplies);
    this.onMessage(11087, this.receiveBuffs);
    this.onMessage(11088, ({ msg }) => {
      this.encounters.refused();
      float(msg);
    });
    this.onMessage(11090, ({ msg }) => tell(msg));
    this.hearEncounters();
    RankCtrl.getInstance().addEventListener(RankConst.SCMD_15001_HANDLER, this.getAdventureData, this);
  }

  private hearEncounters(): void {
    const { encounters, merchants } = this;
    this.onShown(11061, (treasury) => merchants.receiveTreasury(treasury));
    this.onReply(11062, ({ aid }) => this.sendEvent(AdventureConst.UPDATE_ADVENTURE_SHOP_DATA, aid));
    this.onShown(11067, (merchant) => merchants.receiveMerchant(merchant));
    this.onReply(11068, ({ id }) => this.sendEvent(AdventureConst.UPDATE_ADVENTURE_SHOP_DATA, id));
    this.onMessage(11069, (question) => encounters.receiveQuestion(question));
    this.onReply(11070, ({ answer, real_answer }) =>
      this.sendEvent(AdventureConst.UPDATE_ADVENTURE_ANSWER_UI_DATA, answer, real_answer),
    );
    this.onShown(11072, (talk) => encounters.receiveTalk(talk));
    this.onReply(11073);
    this.onReply(11074, ({ guess, tar_guess }) => this.sendEvent(AdventureConst.UPDATE_ADVENTURE_MORRA_DATA, guess, tar_guess));
    this.onReply(11080);
    this.onReply(11082, (merchant) => merchants.merchantCalled(merchant));
    this.onReply(11083, ({ id }) => this.sendEvent(AdventureConst.UPDATE_ADVENTURE_SHOP_DATA, id));
    this.onShown(11091, (wheel) => encounters.receiveWheel(wheel));
    this.onReply(11092, ({ gain_pos }) => this.sendEvent(AdventureConst.SET_ADVENTURE_LOTTERY_SELECT_GOODS, gain_pos));
    this.onMessage(17021, () => encounters.showPrize());
  }

  private get isOpen(): boolean {
    return RoleCtrl.getInstance().level >= EFunOpenLevel.adventure;
  }

  override reqDataBeforeEnter(): void {
    RoleCtrl.getInstance().onceLevel(EFunOpenLevel.adventure, this.askForNews);
  }

  readonly askForNews = (): void => this.send11060(2);

  /** Whether it was fought shows on the board: nobody shall challenge twice. */
  override startAutoConnect(): void {
    if (NetMgr.getInstance().isAwaited(NProtoNum.S11066)) this.duels.closeFightUi();
  }

  override clearCtrlState(): void {
    this.board = undefined;
    this.is_embattle = this.isResetUntold = false;
    this.finds = [];
    this.team.clear();
    this.duels.clear();
    this.encounters.clear();
  }

  // ---- The way in

  /** Shows what is known at once. The news follow when it can be seen, or no slab would break before the player's eyes. */
  clickAdventure(): void {
    if (!this.isOpen) return;
    this.entrance = ViewMgr.getInstance().fromHere();
    if (this.board && this.is_embattle) this.openMainUi(this.askForNews);
    else this.send11060(1);
  }

  private send11060(sign: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S11060, { sign });
  }

  /** Every duel is watched. */
  get isSkip(): boolean {
    return false;
  }

  // ---- The board

  private receiveBoard(report: Received<11060>): void {
    const { sign } = report;
    if (!report.hero_list.length) {
      this.receiveNoTeam(sign);
      return;
    }
    this.is_embattle = true;
    const board = (this.board = boardOf(report));
    this.duels.boardTold();
    if (ViewMgr.getInstance().viewIsVisible(ViewConst.adventureHeroMainUi)) this.leavePick();
    else if (sign === 1) this.entrance(() => this.openMainUi());
    this.showBoard();
    for (const { id, auto_open } of board.grid_list) if (auto_open) this.send11063(id);
  }

  private receiveNoTeam(sign: number): void {
    // Who watches a duel is told when he comes back and asks.
    if (sign === 2 && this.duels.isWatched) return;
    this.is_embattle = false;
    if (sign !== 2) {
      this.entrance(() => this.openAdventureHeroMainUi());
    } else {
      this.board = undefined;
      if (ViewMgr.getInstance().viewIsVisible(ViewConst.adventureMainUi)) {
        for (const id of TOMB_WINDOWS) ViewMgr.getInstance().closeView(id);
        this.isResetUntold = true;
        if (!this.finds.length) this.tellReset();
      }
    }
    this.checkRed();
  }

  /** Not before the player has seen what he found last. */
  private tellReset(): void {
    if (this.isResetUntold) tell('皇陵已重置，请重新进入');
    this.isResetUntold = false;
  }

  private showBoard(): void {
    if (!this.board) return;
    this.sendEvent(AdventureConst.SET_ADVENTURE_MAIN_UI_DATA, this.board);
    this.sendEvent(AdventureConst.CHANGE_FIGHT_UI_SELECT_HERO, this.board.select_hero_id, null);
    this.sendEvent(AdventureConst.UPDATE_ADVENTURE_TARGET_DATA, this.board.kill_process_list);
    this.potions.refresh();
    this.encounters.dropLost();
    this.merchants.refresh();
    this.checkRed();
  }

  private receiveSlabs({ grid_list }: Received<11064>): void {
    for (const slab of this.board?.grid_list ?? []) {
      const report = grid_list.find(({ id }) => id === slab.id);
      if (report) this.sendEvent(AdventureConst.UPDATE_ADVENTURE_ONE_GRID_DATA, Object.assign(slab, slabNews(report)));
    }
  }

  private receiveSupplies(supplies: Received<11086>): void {
    if (!this.board) return;
    Object.assign(this.board, supplies);
    const { life_potion, soul_potion, call_shop, left_life_potion, left_soul_potion } = supplies;
    const event = AdventureConst.UPDATE_ADVENTURE_MAIN_UI_ASSET_DATA;
    this.sendEvent(event, life_potion, soul_potion, call_shop, left_life_potion, left_soul_potion);
  }

  private receiveBuffs({ buff_list }: Received<11087>): void {
    if (!this.board) return;
    this.board.buff_list = buff_list;
    this.sendEvent(AdventureConst.UPDATE_ADVENTURE_MAIN_UI_BUFF_DATA, buff_list);
  }

  openMainUi(whenOpen?: () => void): void {
    ViewMgr.getInstance().showView(ViewConst.adventureMainUi, [SHEET, ...TOMB_PICTURES], whenOpen);
  }

  exeMainUi(): void {
    this.showBoard();
  }

  closeMainUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.adventureMainUi);
  }

  // ---- Taps on the board

  clickNormalGridItem(slab: AdventureGridData | undefined): void {
    if (slab) this.eventHandler(slab);
  }

  clickBossGridItem(slab: AdventureGridData | undefined): void {
    if (slab) this.eventHandler(slab);
  }

  private eventHandler(slab: AdventureGridData): void {
    const { id, auto_open, is_fin, etype } = slab;
    if (auto_open) this.send11063(id);
    else if (is_fin) return;
    else if (
      (etype >= AdventureConst.EVENT_TYPE_1 && etype <= AdventureConst.EVENT_TYPE_4) ||
      etype === AdventureConst.EVENT_TYPE_100
    )
      this.duels.meet(id);
    else if (etype === AdventureConst.EVENT_TYPE_23) this.send11063(id);
    else if (etype === AdventureConst.EVENT_TYPE_24) this.merchants.meet(id);
    else if (etype === AdventureConst.NEXT_TIER) this.askToGoDown(id);
    else this.encounters.meet(slab);
  }

  private askToGoDown(slab: number): void {
    AlertCtrl.getInstance().showAlert({
      type: alertType.normal,
      title: '提示',
      str: '进入下一层后，将无法返回该层,是否进入？',
      leftName: '取消',
      rightName: '确定',
      backFun: () => NetMgr.getInstance().sendOnce(NProtoNum.S11063, { grid_id: slab }),
    });
  }

  send11063(grid_id: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S11063, { grid_id });
  }

  clickMainUiFunBtn(button: btnType): void {
    if (button === btnType.funbtn1) this.openTarAwardUi();
    else if (button === btnType.funbtn2) this.potions.openAdventureUseSpecialUi(potionType.life);
    else if (button === btnType.funbtn3) this.potions.openAdventureUseSpecialUi(potionType.soul);
    else if (button === btnType.funbtn6) this.potions.openBuffUi();
    else if (button === btnType.funbtn4) this.merchants.call();
    else if (button === btnType.funbtn5) this.merchants.openTreasury();
    else if (button === btnType.rankBtn) this.openAdventureRankUi();
    else this.clickWenHao();
  }

  clickWenHao(): void {
    TipsCtrl.getInstance().showRules(TOMB_RULES);
  }

  // ---- The team

  openAdventureHeroMainUi(): void {
    if (this.isOpen) ViewMgr.getInstance().showView(ViewConst.adventureHeroMainUi, []);
  }

  closeAdventureHeroMainUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.adventureHeroMainUi);
  }

  clickCzHeroItem(hero: HeroRecord): void {
    this.team.toggle(hero);
  }

  clickAutoBattle(realm: number): void {
    this.team.fill(realm);
  }

  getHeroDataByRealm(realm: number): HeroRecord[] {
    return this.team.listOf(realm);
  }

  checkIsChoiceFightList(hero: HeroRecord): boolean {
    return this.team.has(hero);
  }

  send11065(): void {
    const list = this.team.heroes.map(({ id }) => ({ id }));
    if (this.is_embattle) this.leavePick();
    else if (list.length) NetMgr.getInstance().sendOnce(NProtoNum.S11065, { list });
    else float('请先选择探索皇陵武将');
  }

  /** Whoever has left meanwhile finds his team in the tomb when he comes again. */
  private teamChosen(): void {
    if (ViewMgr.getInstance().viewIsVisible(ViewConst.adventureHeroMainUi)) this.clickAdventure();
    else this.askForNews();
  }

  /** The pick stays until the tomb stands, or a second tap would meet what lies below it. */
  private leavePick(): void {
    this.openMainUi(() => this.closeAdventureHeroMainUi());
  }

  // ---- The end of a duel

  endFight(): void {
    this.duels.end();
    this.showFinds();
  }

  openFailUi(): void {
    this.openWith(ViewConst.adventureFailUi, AdventureConst.SET_ADVENTURE_SET_FAIL_UI_DATA, 1, 30);
  }

  closeFailUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.adventureFailUi);
  }

  // ---- What was found, and chests for kills

  /** Who comes back to the game during a duel is told its end too early. */
  private receiveFinds({ list }: Received<11081>): void {
    addRewards(this.finds, list);
    if (!this.duels.isWatched) this.showFinds();
  }

  private showFinds(): void {
    ViewMgr.getInstance().turns.take(ETurn.reward, this, () => this.finds.length && this.openResultUi(this.finds));
  }

  /** The popup has closed. What the next duel has taken away comes again after it. */
  findsSeen(): void {
    if (this.duels.isWatched) return;
    this.finds = [];
    this.tellReset();
  }

  openResultUi(list: readonly FoundGoods[]): void {
    this.openWith(ViewConst.adventureResultUi, AdventureConst.SET_ADVENTURE_RESULT_UI_DATA, list);
  }

  closeResultUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.adventureResultUi);
  }

  openTarAwardUi(): void {
    ViewMgr.getInstance().showView(ViewConst.adventureTarAwardUi, [SHEET]);
  }

  exeTarAwardUi(): void {
    const award = this.m_curModel.getTarAwardInfo();
    this.sendEvent(AdventureConst.SET_ADVENTURE_TARGET_AWARD_DATA, { award, info: this.board?.kill_process_list ?? [] });
  }

  closeTarAwardUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.adventureTarAwardUi);
  }

  getKillNum(): number {
    return this.board?.kill_num ?? 0;
  }

  send11084(num: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11084, { num });
  }

  private receiveKills({ kill_process_list, kill_num }: Received<11085>): void {
    if (!this.board) return;
    const { kill_max_num, box_get_over } = Object.assign(this.board, chestsOf(kill_process_list), { kill_num });
    this.sendEvent(AdventureConst.UPDATE_ADVENTURE_TARGET_DATA, kill_process_list);
    this.sendEvent(AdventureConst.UPDATE_ADVENTURE_MAIN_UI_KILL_BOSS_DATA, kill_num, kill_max_num, box_get_over);
    this.checkRed();
  }

  openAdventureRankUi(): void {
    ViewMgr.getInstance().showView(ViewConst.adventureRankUi, [], () => RankCtrl.getInstance().send15001(RankType.adventure));
  }

  getAdventureData(page: Received<15001>): void {
    if (page.type === RankType.adventure) this.sendEvent(AdventureConst.SET_ADVENTURE_RANK_DATA, page);
  }

  // ---- Red dots

  private get hasChest(): boolean {
    return this.board !== undefined && getTargetRedPoint(this.board.kill_process_list);
  }

  private checkRed(): void {
    if (this.board) this.sendEvent(AdventureConst.UPDATE_ADVENTURE_MAIN_UI_RED, { targetRed: this.hasChest });
    RedCtrl.getInstance().setRed(RelicsAdvConst.RELICSADV_RED_ITEM_ + IFightType.dahan, this.getRedPoint());
  }

  /** A chest waits, or nobody has gone into the tomb yet. */
  getRedPoint(): boolean {
    return this.isOpen && (this.hasChest || !this.is_embattle);
  }
}
