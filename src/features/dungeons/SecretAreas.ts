import { alertType } from '../../common/alert/AlertConst';
import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { FightCtrl } from '../../battle/FightCtrl';
import { embattleSecType, embattleType } from '../../battle/formation/EmbattleConst';
import { EmbattleCtrl } from '../../battle/formation/EmbattleCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { TeamDemand } from '../../player/main/doors';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { lines } from '../../player/tips/rules';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { RankType } from '../rank/RankConst';
import { RankCtrl } from '../rank/RankCtrl';
import { RelicsAdvCtrl } from '../hubs/RelicsAdvCtrl';
import { buyType, dailyDungeonType, IFairylandCopyType } from './DailyDungeonConst';
import type { DailyDungeonCtrl } from './DailyDungeonCtrl';
import type { DungeonState } from './DungeonState';
import type { DungeonBaseConfig } from './dungeonTables';
import { SHARED_GROUND } from '../../core/kit/scenery';
import { purchaseQuestion } from './Tower';

const { fairyland } = dailyDungeonType;
const SHEET = 'fairyland.json';
/** The sea, and the lands over it. */
export const MAP_PICTURES = ['fairyland/jz_bg_jzmjdi.jpg', 'fairyland/jz_bg_jzmjdi2.png'];
export const areaPicture = (area: IFairylandCopyType): string => `fairyland/jz_bg_mj${area}.jpg`;
/** Whoever may buy more has the privilege. */
const USUAL_PURCHASES = 2;
const KINGDOMS = ['', '魏国', '蜀国', '吴国', '群雄'];

const RULES = [
  {
    title: '基础规则',
    desc: lines(
      '九州秘境共有大魏、蜀汉、东吴、群雄四大秘境副本，周一至周四轮流开启，周五、周六每天开启两种秘境副本，周日所有秘境副本全天开放',
      '每种秘境下都有10档难度关卡，关卡通关后会开启对应的扫荡',
      '周五至周日秘境副本二次开启时，将继承周一至周四各个副本的挑战进度',
      '每周一0点副本将重置，所有副本进度将被清空',
      '秘境副本主要产出宝器与宝器材料，宝器材料主要用于宝器的强化与精炼',
    ),
  },
  {
    title: '挑战次数',
    desc: lines('挑战次数为所有副本公用', '挑战失败不消耗次数', '挑战次数每天0点重置', '每天可消耗元宝额外购买2次挑战次数'),
  },
  {
    title: '排行榜',
    desc: lines(
      '每周记录玩家所有秘境的通关总次数，扫荡不记录',
      '每周一0点将根据排行榜的排名发放对应奖励，同时清空排行榜数据，数据的清空可能会存在一定延迟，推荐主公们在周一1点过后再进行秘境挑战哦',
    ),
  },
];

/** The area to which a stage belongs. */
export const areaOf = ({ id }: DungeonBaseConfig): IFairylandCopyType => Math.round(id / 1000) % 10;

/** Which kingdom a stage asks for, and how many of its heroes: single digits of a text such as "{{2,3}}". */
function kingdomOf({ enter_conds }: DungeonBaseConfig): { realm: number; count: number } {
  const text = (enter_conds || {})['2']?.target_value ?? '';
  return { realm: Number(text[2]) || 0, count: Number(text[4]) || 0 };
}

/** As the stage's row and the formation say it. */
export function demandText(stage: DungeonBaseConfig): string {
  const { realm, count } = kingdomOf(stage);
  return `需要上阵${count}个${KINGDOMS[realm]}武将`;
}

/** Four lands, open by the day of the week; each favours one kingdom's heroes and asks for another's. */
export class SecretAreas {
  /** The privilege for more tries: 1 while the player has it. Stays until the server says otherwise. */
  isActive = 0;
  private selectCopyType = IFairylandCopyType.wei;
  /** Chosen for the next fight. */
  private fairylandId = 0;

  constructor(private readonly ctrl: DailyDungeonCtrl) {}

  get state(): DungeonState | undefined {
    return this.ctrl.stateOf(fairyland);
  }

  /** For the red dot, which is shown before the server was asked for the privilege. */
  isPrivileged(purchases: number): boolean {
    return this.isActive === 1 || purchases > USUAL_PURCHASES;
  }

  setPrivilege(isActive: number): void {
    this.isActive = isActive;
    this.ctrl.renew(fairyland);
  }

  /** Both windows' line about tries. With the privilege one that was bought and is still there counts as free. */
  get countText(): string {
    const { free = 0, left = 0, leftToBuy = 0 } = this.state ?? {};
    const usable = this.isActive === 1 ? left : free;
    return usable > 0 ? `今日免费次数:  ${usable}` : `今日可购买次数:  ${Math.max(left + leftToBuy, 0)}`;
  }

  // ---- The map

  /** `then` opens an area over it. */
  openMap(then?: () => void): void {
    ViewMgr.getInstance().showView(ViewConst.fairyLandMainUi, [SHEET, ...MAP_PICTURES], then);
  }

  exeAfterFairyLandMainUi(): void {
    this.ctrl.send11004(fairyland);
    this.ctrl.send11008();
  }

  /** Back to the relics. */
  closeMap(): void {
    ViewMgr.getInstance().closeView(ViewConst.fairyLandMainUi);
    RelicsAdvCtrl.getInstance().openRelicsAdvUi();
  }

  openRules(): void {
    TipsCtrl.getInstance().showRules(RULES);
  }

  openRanking(): void {
    ViewMgr.getInstance().showView(ViewConst.fairyLandRankUi);
    RankCtrl.getInstance().send15001(RankType.fairyland);
  }

  openAwards(): void {
    ViewMgr.getInstance().showView(ViewConst.fairyLandAwardUi);
    RankCtrl.getInstance().getFairylandRankDataList();
  }

  /** The day has ended, and with it the areas that were open; says whether the player stood in one. */
  closeAll(): boolean {
    const { fairyLandAwardUi, fairyLandRankUi, fairyLandSelectUi, fairyLandMainUi, relicsAdvUi, embattleUi } = ViewConst;
    const views = ViewMgr.getInstance();
    const areas: string[] = [fairyLandAwardUi, fairyLandRankUi, fairyLandSelectUi, fairyLandMainUi, relicsAdvUi];
    const { type } = EmbattleCtrl.getInstance();
    if (type >= embattleType.fairyland_wei && type <= embattleType.fairyland_qun) areas.push(embattleUi);
    const isInside = areas.some((id) => views.viewIsVisible(id));
    for (const id of areas) views.closeView(id);
    return isInside;
  }

  // ---- An area

  get chosen(): IFairylandCopyType {
    return this.selectCopyType;
  }

  openArea(area: IFairylandCopyType): void {
    this.selectCopyType = area;
    ViewMgr.getInstance().showView(ViewConst.fairyLandSelectUi, [SHEET, SHARED_GROUND, areaPicture(area)]);
  }

  exeAfterFairyLandSelectUi(): void {
    this.ctrl.send11004(fairyland);
  }

  closeArea(): void {
    ViewMgr.getInstance().closeView(ViewConst.fairyLandSelectUi);
  }

  /** A stage's button. */
  play(id: number): void {
    const entry = this.state?.entries.find(({ row }) => row.id === id);
    // Its area may have closed while he was asked.
    if (!entry) return;
    const { dungeon, isPassed } = entry;
    if (dungeon.left > 0) {
      if (isPassed) this.ctrl.send11005(id);
      else this.prepareFight(id);
    } else if (dungeon.leftToBuy > 0) {
      const type = isPassed ? buyType.saodang : buyType.nothing;
      AlertCtrl.getInstance().showAlert({
        type: alertType.fairyland,
        str: purchaseQuestion(dungeon.price),
        hasPrivilege: this.isActive === 1,
        backFun: () => this.ctrl.send11007(id, fairyland, type),
        again: () => this.play(id),
      });
    } else ViewMgr.getInstance().showTips('本日挑战次数已达上限');
  }

  // ---- Fights

  /** The player arranges the area's own team; the fight begins once it is saved. */
  prepareFight(id: number): void {
    const stage = this.ctrl.getBaseConfigByDungeonId(id);
    if (!stage) return;
    this.fairylandId = id;
    const area = areaOf(stage) - IFairylandCopyType.wei;
    EmbattleCtrl.getInstance().openEmbattle(embattleType.fairyland_wei + area, embattleSecType.fairyland_wei + area);
  }

  /** What the chosen stage asks of the team. */
  get demand(): TeamDemand | undefined {
    const stage = this.ctrl.getBaseConfigByDungeonId(this.fairylandId);
    if (!stage) return undefined;
    const { realm, count } = kingdomOf(stage);
    const isMet = (baseIds: readonly number[]) =>
      baseIds.filter((baseId) => GlobalCtrl.getInstance().getHeroCountry(baseId) === realm).length >= count;
    return { text: demandText(stage), isMet };
  }

  intoFairylandFight(): void {
    this.ctrl.fightFor(this.fairylandId);
  }

  /** Back to the stages: the map first, and the area over it unless it has closed at midnight. */
  endFight(): void {
    const fights = FightCtrl.getInstance();
    if (MainCtrl.getInstance().isCurFunc(funcGroup.fight)) {
      MainCtrl.getInstance().selectMainFunc(funcGroup.city);
      const area = this.selectCopyType;
      const isOpen = this.state?.entries.some(({ row }) => areaOf(row) === area);
      this.openMap(isOpen ? () => this.openArea(area) : undefined);
    } else this.ctrl.send11004(fairyland);
    if (fights.getIsFightSuccess()) fights.showExpeditionFightSuccess();
    else fights.showFightFailUi();
  }
}
