import { glow } from '../../common/global/Glow';
import { GameWorld } from '../../core/GameWorld';
import { buttonLooks } from '../../core/kit/buttonLooks';
import {
  backButton,
  button,
  countdown,
  group,
  helpButton,
  image,
  jadeButton,
  label,
  progressBar,
  redDot,
} from '../../core/kit/elements';
import { loadedPicture } from '../../core/kit/loadedPicture';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { Touch } from '../../engine/events/TouchEvent';
import type { ButtonLook } from '../../engine/ui/Button';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { CHEST_LIGHTS } from '../../player/widgets/Chest';
import { headCell } from '../../player/widgets/headCell';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import { ArenaConst, type ArenaEnemyViewData, type ArenaSelfInfo, EAwardStatus } from './ArenaConst';
import { ArenaCtrl } from './ArenaCtrl';
import type { ArenaTargetAward } from './arenaMessages';
import { challengeButton } from './ChallengeButton';
import { BAR_WIDTH, CHEST_PLACES, filledBy } from './chestBar';
import { PlayerFigure } from '../../player/heroes/PlayerFigure';
import { officeNameStyle } from '../../player/looks/playerLooks';

const DESIGN = { width: 720, height: 1280 };
/** The lacquer below the rivals. */
const FOOT = 388;
const COLUMN = 240;
const TILE = { y: 344, height: 472 };
/** Weapons reach further than what rivals have behind them, and none beyond the screen's edge. */
const FIGURES = { places: [112, 342, 574], scale: 0.85, edge: 4 };
/** Of what a taller screen has above the middle, the rivals rise by so much: they stand in the middle of their stage. */
const RISE = 0.6;
const BAR = { x: 66, y: 1080 };
const CHEST = { width: 70, height: 72 };
/** Small, middle and large ones. */
const SIZES = [0, 0, 1, 1, 1, 2, 2];
const LIGHT = { x: 35, y: 38, scale: 0.72 };

const QUIET: ButtonLook = { up: 'btn_lacquer', down: 'btn_lacquer_on', labelStyle: 'nameOnDark', labelY: -1 };
const quietButton = <const Id extends string>(id: Id, words: string) =>
  button({ id, look: QUIET, label: words, width: 92, height: 60, touchMargin: 6 });

const PointGroupSkin = group({ layout: row({ gap: 6, align: 'middle' }) }, [
  label({ styleName: 'smallOnDark', text: '积分' }),
  label({ id: 'rolePoint', styleName: 'number', size: 21 }),
]);
const pointGroup = element(class extends skinned(Group, PointGroupSkin) {});

const FightGroupSkin = group({ width: COLUMN, layout: row({ gap: 2, align: 'middle', justify: 'middle' }) }, [
  image({ source: 'icon_power', width: 32, height: 32 }),
  label({ id: 'roleFight', styleName: 'number', size: 23, colour: '#ffe08e' }),
]);
const fightGroup = element(class extends skinned(Group, FightGroupSkin) {});

type Index = 0 | 1 | 2;
const rival = <const N extends Index>(n: N) => {
  const x = n * COLUMN;
  return [
    group({ id: `roleGroup${n}`, x, ...TILE, width: COLUMN, touchEnabled: true }, [
      image({ source: 'panel_dark', x: 6, y: 0, width: COLUMN - 12, height: 106 }),
    ]),
    label({ id: `roleName${n}`, align: 'center', wraps: false, fits: true, x: x + 14, y: 352, width: COLUMN - 28, height: 30 }),
    label({ id: `roleLv${n}`, styleName: 'smallOnDark', x: x + 32, y: 386 }),
    pointGroup({ id: `pointGroup${n}`, x: x + 108, y: 383, touchEnabled: false }),
    fightGroup({ id: `fightGroup${n}`, x: x - 6, y: 411, touchEnabled: false }),
    group({ id: `modelGroup${n}`, x: FIGURES.places[n], y: 800, scale: FIGURES.scale, touchEnabled: false }),
    challengeButton({ id: `chanllageBtn${n}`, x: x + 20, y: 818 }),
  ] as const;
};

type Chest = Index | 3 | 4 | 5 | 6;
const chest = <const N extends Chest>(n: N) => {
  const [challenges, place] = CHEST_PLACES[n];
  const at = { x: BAR.x + place - CHEST.width / 2, y: BAR.y - CHEST.height - 4, ...CHEST };
  return [
    button({ id: `awardBox${n}`, look: { up: `lt_chest${SIZES[n] + 1}` }, ...at }),
    group({ id: `boxGroup${n}`, ...at, touchEnabled: true, visible: false }, [
      image({ id: `gotImg${n}`, source: 'sys_icon_yzylq', x: 10, y: 16, width: 50, height: 50 }),
      glow({ id: `boxLight${n}`, effect: CHEST_LIGHTS[SIZES[n]], ...LIGHT }),
    ]),
    label({
      styleName: 'count',
      size: 18,
      align: 'center',
      text: `${challenges}`,
      x: at.x,
      y: BAR.y - 21,
      width: CHEST.width,
      touchEnabled: false,
    }),
  ] as const;
};

const ArenaUiSkin = group({}, [
  image({ id: 'bgImage', ...DESIGN, horizontalCenter: 0, verticalCenter: 0 }),
  image({ id: 'bgImgUp', horizontalCenter: 0, visible: false }),
  image({ id: 'downBg1', source: 'panel_lacquer', left: -8, right: -8, bottom: -20, height: FOOT + 20 }),
  group({ id: 'upGroup', horizontalCenter: 0, y: 124, width: DESIGN.width, height: 212 }, [
    image({ source: 'panel_dark', x: 6, y: 0, width: 708, height: 110 }),
    headCell({ id: 'selfHead', x: 18, y: 12, scale: 0.84 }),
    label({ id: 'roleName', wraps: false, fits: true, x: 114, y: 18, width: 170, height: 30 }),
    image({ source: 'icon_power', x: 110, y: 54, width: 36, height: 36 }),
    label({ id: 'selfFight', styleName: 'number', size: 25, colour: '#ffe08e', x: 148, y: 58 }),
    label({ styleName: 'smallOnDark', text: '排名', x: 300, y: 18 }),
    label({ id: 'curQueue', styleName: 'number', size: 42, colour: '#ffd25a', x: 300, y: 42 }),
    label({ styleName: 'smallOnDark', text: '积分', x: 420, y: 18 }),
    label({ id: 'curPoint', styleName: 'number', size: 30, x: 420, y: 50 }),
    image({ source: 'panel_paper', x: 6, y: 108, width: 708, height: 100 }),
    label({ styleName: 'name', size: 21, text: '每日奖励', x: 30, y: 124 }),
    label({ id: 'dailyAward', styleName: 'body', size: 21, x: 130, y: 124 }),
    label({ styleName: 'name', size: 21, text: '赛季奖励', x: 30, y: 160 }),
    label({ id: 'queueAward', styleName: 'body', size: 21, x: 130, y: 160 }),
    label({
      id: 'awardPreLabel',
      styleName: 'name',
      size: 22,
      colour: '#1c76c8',
      align: 'center',
      verticalAlign: 'middle',
      x: 564,
      y: 125,
      width: 140,
      height: 60,
      touchEnabled: true,
    }),
  ]),
  group({ id: 'infoGroup', ...DESIGN, horizontalCenter: 0, bottom: 0, touchEnabled: false }, [
    ...rival(0),
    ...rival(1),
    ...rival(2),
    jadeButton({ id: 'freshBtn', look: buttonLooks.jadeSmall, label: '换一批', x: 520, y: 904, width: 180, height: 56 }),
    group({ x: 24, y: 968, layout: row({ gap: 6, align: 'middle' }) }, [
      label({ styleName: 'smallOnDark', text: '本季挑战' }),
      label({ id: 'chanllageTime', styleName: 'number', size: 21 }),
    ]),
    group({ x: 262, y: 962, height: 40, layout: row({ gap: 6, align: 'middle' }) }, [
      image({ source: 'lt_ticket', width: 36, height: 36 }),
      label({ id: 'itemCount', styleName: 'number', size: 21 }),
      button({ id: 'addBtn', look: { up: 'btn_plus' }, width: 38, height: 38, touchMargin: 17 }),
    ]),
    // Over the plus, which takes taps as far up as their feet.
    group({ x: 88, y: 902, layout: row({ gap: 6 }) }, [
      quietButton('queueBtn', '排行'),
      quietButton('shopBtn', '商店'),
      quietButton('recordBtn', '战报'),
      quietButton('defendBtn', '防守'),
    ]),
    redDot({ id: 'recordRed', x: 356, y: 898 }),
    group({ right: 24, y: 968, layout: row({ gap: 6, align: 'middle' }) }, [
      label({ styleName: 'smallOnDark', text: '赛季剩余' }),
      countdown({ id: 'remainTime', styleName: 'number', size: 21 }),
    ]),
    progressBar({
      id: 'awardProgress',
      ...BAR,
      width: BAR_WIDTH,
      height: 16,
      track: 'bar_track_small',
      fill: 'bar_gold_small',
      maximum: BAR_WIDTH,
      value: 0,
      labelFunction: () => '',
    }),
    ...chest(0),
    ...chest(1),
    ...chest(2),
    ...chest(3),
    ...chest(4),
    ...chest(5),
    ...chest(6),
  ]),
  helpButton({ id: 'describeBtn', right: 120, y: 154 }),
  backButton({ id: 'retBtn', right: 26, y: 148 }),
]);

/** The arena: the player's place, three rivals, and chests for challenges. */
export class ArenaUi extends skinned(ViewUiBase, ArenaUiSkin) {
  private readonly head = new HeadSlot(this.selfHead);
  private readonly rivals = [
    { name: this.roleName0, level: this.roleLv0, points: this.pointGroup0, fight: this.fightGroup0, model: this.modelGroup0 },
    { name: this.roleName1, level: this.roleLv1, points: this.pointGroup1, fight: this.fightGroup1, model: this.modelGroup1 },
    { name: this.roleName2, level: this.roleLv2, points: this.pointGroup2, fight: this.fightGroup2, model: this.modelGroup2 },
  ].map((tile) => ({ ...tile, figure: tile.model.addChild(new PlayerFigure()) }));
  private readonly chests = [
    { box: this.awardBox0, group: this.boxGroup0, got: this.gotImg0 },
    { box: this.awardBox1, group: this.boxGroup1, got: this.gotImg1 },
    { box: this.awardBox2, group: this.boxGroup2, got: this.gotImg2 },
    { box: this.awardBox3, group: this.boxGroup3, got: this.gotImg3 },
    { box: this.awardBox4, group: this.boxGroup4, got: this.gotImg4 },
    { box: this.awardBox5, group: this.boxGroup5, got: this.gotImg5 },
    { box: this.awardBox6, group: this.boxGroup6, got: this.gotImg6 },
  ];
  private readonly tiles = [this.roleGroup0, this.roleGroup1, this.roleGroup2];
  /** What is written above the rivals' heads, what stands on the stage, and where on phones of the usual height. */
  private readonly captions = this.rivals
    .flatMap(({ name, level, points, fight }) => [name, level, points, fight])
    .map((part) => ({ part, y: part.y }));
  private readonly onStage = [
    ...this.rivals.map(({ model }) => model),
    ...[this.chanllageBtn0, this.chanllageBtn1, this.chanllageBtn2],
  ].map((part) => ({ part, y: part.y }));
  /** Over chests that can be claimed. */
  private readonly lights = this.chests.map((_, i) => this[`boxLight${i as Chest}`]);

  constructor() {
    super();
    this.follow(ArenaCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bgImage.source = loadedPicture('arena/lt_bg_1.jpg');
    this.bgImgUp.source = loadedPicture('arena/lt_bg_1shang.jpg');
    this.awardPreLabel.runs = HtmlUtil.parser('<font><u>奖励预览</u></font>');

    const arena = ArenaCtrl.getInstance();
    this.addClick(this.retBtn, () => arena.closeArenaUi());
    this.addClick(this.queueBtn, () => arena.showRank());
    this.addClick(this.shopBtn, () => arena.showShop());
    this.addClick(this.recordBtn, () => arena.showRecordUi());
    this.addClick(this.defendBtn, () => arena.showDefendTeam());
    this.addClick(this.freshBtn, () => arena.freshEnemyList());
    this.addClick(this.describeBtn, () => arena.showDescribe());
    this.addClick(this.addBtn, () => arena.addCurreny());
    this.addObjEvtListener(this.awardPreLabel, Touch.tap, () => arena.showPreAwardUi(), this);
    [this.chanllageBtn0, this.chanllageBtn1, this.chanllageBtn2].forEach((one, i) => {
      this.addClick(one, () => arena.chanllageEnemy(i));
    });
    this.rivals.forEach(({ figure }, i) => {
      const placeOf = (x: number) => (x - FIGURES.places[i]) / FIGURES.scale;
      figure.room = { from: placeOf(FIGURES.edge), to: placeOf(DESIGN.width - FIGURES.edge) };
    });
    this.tiles.forEach((tile, i) => {
      this.addObjEvtListener(tile, Touch.tap, () => arena.showEnemyDetail(i), this);
    });
    this.chests.forEach(({ box, group: shining }, i) => {
      for (const target of [box, shining]) this.addObjEvtListener(target, Touch.tap, () => arena.awardBoxClick(i), this);
    });

    this.addDataEventListener(ArenaConst.UPDATE_ENEMY_LIST_EVT, this.updateEnemyList, this);
    this.addDataEventListener(ArenaConst.UPDATE_FRESH_BTN_EVT, this.updateFreshBtn, this);
    this.addDataEventListener(ArenaConst.UPDATE_SELF_VIEW_EVT, this.updateSelfView, this);
    this.addDataEventListener(ArenaConst.UPDATE_REMAIN_TIME_EVT, (left) => this.remainTime.run(left), this);
    this.addDataEventListener(ArenaConst.UPDATE_AWARD_STATUS_EVT, this.updateAwardStatusView, this);
    this.addDataEventListener(ArenaConst.UPDATE_ITEM_VIEW_EVT, (count) => (this.itemCount.text = count), this);
    this.addDataEventListener(ArenaConst.UPDATE_CHANLLAGE_BTN_EVT, this.updateChanllageBtn, this);
    this.addDataEventListener(ArenaConst.UPDATE_RECORD_RED_EVT, (isRed) => (this.recordRed.visible = isRed), this);
  }

  /** On taller screens the sky goes on above. */
  override resize(width: number, height: number): void {
    super.resize(width, height);
    const rest = Math.max((GameWorld.winHeight - DESIGN.height) / 2, 0);
    this.bgImgUp.visible = rest > 0;
    this.bgImgUp.y = Math.ceil(rest) - this.bgImgUp.height;
    for (const tile of this.tiles) Object.assign(tile, { y: TILE.y - rest, height: TILE.height + rest });
    for (const { part, y } of this.captions) part.y = y - rest;
    for (const { part, y } of this.onStage) part.y = y - rest * RISE;
  }

  private updateEnemyList(rivals: readonly ArenaEnemyViewData[]): void {
    rivals.forEach((rival, i) => {
      const { name, vip = 0, lvContent, point, fight } = rival;
      const tile = this.rivals[i];
      tile.name.styleName = officeNameStyle(vip);
      tile.name.text = name;
      tile.level.text = lvContent;
      tile.points.rolePoint.text = point;
      tile.fight.roleFight.text = fight;
      tile.figure.show(rival);
    });
  }

  private updateFreshBtn(isEnabled: boolean, wait = ''): void {
    this.freshBtn.enabled = isEnabled;
    this.freshBtn.label = isEnabled ? '换一批' : wait;
  }

  private updateChanllageBtn(isFree: boolean): void {
    for (const one of [this.chanllageBtn0, this.chanllageBtn1, this.chanllageBtn2]) one.isFree = isFree;
  }

  private updateSelfView(own: ArenaSelfInfo, name: string, vip: number): void {
    this.curQueue.text = own.queue;
    this.curPoint.text = own.point;
    this.selfFight.text = own.fight;
    if (own.dailyAward) this.dailyAward.runs = HtmlUtil.parser(own.dailyAward);
    if (own.queueAward) this.queueAward.runs = HtmlUtil.parser(own.queueAward);
    this.chanllageTime.text = `${own.chanllageCount}次`;
    this.awardProgress.value = filledBy(own.chanllageCount);
    this.roleName.styleName = officeNameStyle(vip);
    this.roleName.text = name;
    const { rid, lev = 0, looks = [] } = RoleCtrl.getInstance().getRoleInfo() ?? {};
    this.head.updateData({ id: rid, lev, looks });
  }

  private updateAwardStatusView(chests: readonly ArenaTargetAward[]): void {
    chests.slice(0, this.chests.length).forEach(({ status }, i) => {
      const { box, group: shining, got } = this.chests[i];
      const canGain = status === EAwardStatus.canGain;
      box.visible = !canGain;
      box.enabled = status === EAwardStatus.doing;
      CommonUtils.setComponentGray(box, status !== EAwardStatus.have);
      shining.visible = status !== EAwardStatus.doing;
      got.visible = status === EAwardStatus.have;
      this.lights[i].isLit = canGain;
    });
  }
}
