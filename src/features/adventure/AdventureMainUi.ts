/*
 * Shows the board of 25 slabs, the team and the counters below them, and keeps them up to date.
 * The whole board comes with one data event and is spread by `updateUiInfo` over the same small
 * methods that later events call for a single slab, the kills or the supplies. A timer moves the
 * icons and counts down to the reset as soon as a board is there. Clicks go to AdventureCtrl, so
 * the view decides nothing about the game itself.
 */
import { playEffect } from '../../common/global/playEffect';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import { backButton, button, group, helpButton, image, label, remoteIcon } from '../../core/kit/elements';
import { fitScenery, scenery, showScenery } from '../../core/kit/scenery';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Component } from '../../engine/ui/Component';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { AdventureBossGridItem, adventureBossGridItem } from './AdventureBossGridItem';
import { AdventureConst, btnType } from './AdventureConst';
import { AdventureCtrl, TOMB_PICTURES } from './AdventureCtrl';
import { AdventureGridItem, adventureGridItem, SLAB } from './AdventureGridItem';
import { adventureHeroItem, markFighter } from './AdventureHeroItemSlot';
import type { AdventureBoardData, AdventureGridData } from './adventureRecords';

const SIDE = 5;
/**
 * The middle slab of the board. When it opens on the way to the next layer, the big picture
 * beneath it gives way to the portal.
 */
const LEADER = 13;
/**
 * `closed` and `open` are heights for bigBossGridGroup, not effects: it sits 12 lower while the
 * way down is open.
 */
const PORTAL = { effect: 1_000_215, closed: 401, open: 413 };
const CHEST = 1_000_216;
/** What can be taken bobs up and down so far, by so much a tick. */
const BOB = { least: 12, most: 22, step: 0.5, tick: 30 };

/**
 * Ids count from 1, row by row, so 1 is taken off first. Id 7 gives column 1 and row 1, thus x
 * 136, y 136; id 13 gives x 272, y 272.
 */
const at = (id: number) => ({ x: ((id - 1) % SIDE) * SLAB, y: Math.floor((id - 1) / SIDE) * SLAB });

/**
 * The const type parameters keep the ids as literal types, so that the skinned class knows fields
 * such as `funGroup2` and `label2` by name. With plain strings that typing would be lost.
 */
const counter = <const Id extends string, const Count extends string>(id: Id, icon: string, count: Count, caption: string) =>
  group({ id, width: 98, height: 100, centred: true, touchEnabled: true }, [
    image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
    remoteIcon({ icon: `adventure/${icon}.png`, horizontalCenter: 0, y: 2, width: 62, height: 62 }),
    label({ id: count, styleName: 'count', size: 20, align: 'right', x: 36, y: 42, width: 54 }),
    label({ styleName: 'smallOnDark', size: 18, text: caption, horizontalCenter: 0, y: 70 }),
  ]);

/**
 * What stands later in the skin is drawn above what stands earlier: the big boss picture lies
 * under the slabs, the portal effect over them. The grid cells must stay in the order of their
 * ids, because they're found by their index and not by their names.
 */
const AdventureMainUiSkin = group({}, [
  ...scenery,
  group({ width: 720, height: 1280, horizontalCenter: 0, verticalCenter: 0 }, [
    group({ id: 'bigBossGridGroup', x: 270, y: PORTAL.closed, width: 180, height: 180 }, [
      image({ id: 'bigBossGrid', source: 'dh_pic_zhu', width: 180, height: 180 }),
    ]),
    group({ id: 'gridGroup', x: 20, y: 150 }, [
      adventureGridItem({ name: 'grid1', ...at(1) }),
      adventureGridItem({ name: 'grid2', ...at(2) }),
      adventureGridItem({ name: 'grid3', ...at(3) }),
      adventureGridItem({ name: 'grid4', ...at(4) }),
      adventureGridItem({ name: 'grid5', ...at(5) }),
      adventureGridItem({ name: 'grid6', ...at(6) }),
      adventureBossGridItem({ name: 'grid7', ...at(7) }),
      adventureGridItem({ name: 'grid8', ...at(8) }),
      adventureBossGridItem({ name: 'grid9', ...at(9) }),
      adventureGridItem({ name: 'grid10', ...at(10) }),
      adventureGridItem({ name: 'grid11', ...at(11) }),
      adventureGridItem({ name: 'grid12', ...at(12) }),
      adventureBossGridItem({ name: 'grid13', ...at(13) }),
      adventureGridItem({ name: 'grid14', ...at(14) }),
      adventureGridItem({ name: 'grid15', ...at(15) }),
      adventureGridItem({ name: 'grid16', ...at(16) }),
      adventureBossGridItem({ name: 'grid17', ...at(17) }),
      adventureGridItem({ name: 'grid18', ...at(18) }),
      adventureBossGridItem({ name: 'grid19', ...at(19) }),
      adventureGridItem({ name: 'grid20', ...at(20) }),
      adventureGridItem({ name: 'grid21', ...at(21) }),
      adventureGridItem({ name: 'grid22', ...at(22) }),
      adventureGridItem({ name: 'grid23', ...at(23) }),
      adventureGridItem({ name: 'grid24', ...at(24) }),
      adventureGridItem({ name: 'grid25', ...at(25) }),
    ]),
    group({ id: 'enterEffectGroup', x: 360, y: 490, width: 0, height: 0 }),
    backButton({ id: 'closeBtn', x: 14, y: 844 }),
    label({ id: 'layerLabel', styleName: 'nameOnPicture', x: 108, y: 848 }),
    label({ id: 'remianTimeLabel', styleName: 'smallOnDark', x: 108, y: 878 }),
    helpButton({ id: 'wenhaoBtn', x: 658, y: 851 }),
    group({ id: 'itemGroup', x: 66, y: 904, scale: 0.84, layout: row({ gap: 30 }) }, [
      adventureHeroItem({ id: 'item0' }),
      adventureHeroItem({ id: 'item1' }),
      adventureHeroItem({ id: 'item2' }),
      adventureHeroItem({ id: 'item3' }),
      adventureHeroItem({ id: 'item4' }),
    ]),
    // Notices run right below.
    group({ x: 75, y: 1019, scale: 0.88, layout: row({ gap: 12 }) }, [
      group({ id: 'funGroup1', width: 98, height: 100, centred: true, touchEnabled: true }, [
        image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
        image({ id: 'boxImg', source: 'dh_pic_bx1', horizontalCenter: 0, y: 0, width: 70, height: 70 }),
        group({ id: 'boxEffectGroup', x: 49, y: 35, width: 0, height: 0 }),
        label({ id: 'label1', styleName: 'number', size: 20, horizontalCenter: 0, y: 68 }),
        image({ id: 'target_red', source: 'red_dot', x: 76, y: -6, visible: false }),
      ]),
      counter('funGroup2', '19', 'label2', '金疮药'),
      counter('funGroup3', '20', 'label3', '追魂散'),
      counter('funGroup4', '21', 'label4', '商贩令'),
      counter('funBtn1', '22', 'shopLab', '宝库'),
      counter('funBtn2', '24', 'buffLab', '增益'),
    ]),
    button({ id: 'rankBtn', look: { up: 'dh_btn_rank' }, x: 588, y: 847, width: 54, height: 54, touchMargin: 6 }),
  ]),
]);

/** One layer of the tomb: its slabs and guards, and below them the team with the life that it has left. */
export class AdventureMainUi extends skinned(ViewUiBase, AdventureMainUiSkin) {
  /**
   * Ordinary slabs and guards' slabs are mixed here in one array; the slab with id n is at index n
   * - 1.
   */
  private readonly cells = this.gridGroup.children as readonly (AdventureGridItem | AdventureBossGridItem)[];
  private readonly slots = [this.item0, this.item1, this.item2, this.item3, this.item4];
  /**
   * Undefined until the first full update, and the timer rests until then. Updates of a single
   * slab change the cell but not this record.
   */
  private board: AdventureBoardData | undefined;
  /**
   * The common height of all icons, so that they bob in step. It starts at the lowest point of the
   * way, as y grows downwards.
   */
  private tweenY = BOB.most;
  /**
   * False means that the icons are rising, which is y getting smaller.
   */
  private isFalling = false;
  /**
   * Made when first needed and then kept. Later only its group is shown or hidden.
   */
  private portal: AnimationNode | undefined;
  private chest: AnimationNode | undefined;

  constructor() {
    super();
    this.follow(AdventureCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showScenery(this, ...TOMB_PICTURES);
    // Each button with the type by which the controller tells the clicks apart. The numbers don't
    // run alike: funBtn1 goes with funbtn5 and funBtn2 with funbtn6.
    const buttons: [Component, btnType][] = [
      [this.funGroup1, btnType.funbtn1],
      [this.funGroup2, btnType.funbtn2],
      [this.funGroup3, btnType.funbtn3],
      [this.funGroup4, btnType.funbtn4],
      [this.funBtn1, btnType.funbtn5],
      [this.funBtn2, btnType.funbtn6],
      [this.rankBtn, btnType.rankBtn],
      [this.wenhaoBtn, btnType.wenhaoBtn],
    ];
    for (const [part, type] of buttons) this.addClick(part, () => AdventureCtrl.getInstance().clickMainUiFunBtn(type));
    this.addClick(this.closeBtn, () => AdventureCtrl.getInstance().closeMainUi());
    this.addDataEventListener(AdventureConst.SET_ADVENTURE_MAIN_UI_DATA, this.updateUiInfo, this);
    this.addDataEventListener(AdventureConst.UPDATE_ADVENTURE_ONE_GRID_DATA, this.updateGridOne, this);
    // The event also brings the hero's record, which isn't needed here, since markFighter finds
    // him by id in the slots. `void` drops the hero that it returns.
    this.addDataEventListener(AdventureConst.CHANGE_FIGHT_UI_SELECT_HERO, (id) => void markFighter(this.slots, id), this);
    this.addDataEventListener(AdventureConst.UPDATE_ADVENTURE_MAIN_UI_KILL_BOSS_DATA, this.updateKillBossLabel, this);
    this.addDataEventListener(AdventureConst.UPDATE_ADVENTURE_MAIN_UI_RED, this.updateRedHandler, this);
    this.addDataEventListener(AdventureConst.UPDATE_ADVENTURE_MAIN_UI_ASSET_DATA, this.updateLabel, this);
    // Hides all five places until the board brings the team.
    for (const slot of this.slots) slot.updateData(undefined);
    // One timer serves both the bobbing and the countdown.
    this.every(BOB.tick, this.timerFunc);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    // The scenery is fitted after the base class has dealt with the new size.
    fitScenery(this);
  }

  /**
   * From 22 the height drops by 0.5 a tick and reaches 12 after 20 ticks, then takes as many back.
   * Steps of 0.5 hit both ends exactly.
   */
  private timerFunc(): void {
    if (!this.board) return;
    this.tweenY += this.isFalling ? BOB.step : -BOB.step;
    // The direction turns only at the ends; between them neither branch applies and it stays as it
    // was.
    if (this.tweenY >= BOB.most) this.isFalling = false;
    else if (this.tweenY <= BOB.least) this.isFalling = true;
    // Guards' slabs are left out. Slabs whose icon is hidden get the call too but ignore it.
    for (const cell of this.cells) if (cell instanceof AdventureGridItem) cell.tweenIconImg(this.tweenY);
    // Counted from the time that NetMgr gives and not from the device's own clock, so both values
    // must be in the same unit. At 0 or below the label disappears and its text stays as it was.
    const left = this.board.end_time - NetMgr.getInstance().getTime();
    this.remianTimeLabel.visible = left > 0;
    if (left > 0) this.remianTimeLabel.text = `皇陵重置时间：${CommonUtils.convertActivityTime(left)}`;
  }

  /**
   * Replaces everything on show. The board is stored first; from then on the timer has an end time
   * to count towards.
   */
  private updateUiInfo(board: AdventureBoardData): void {
    this.board = board;
    this.updateKillBossLabel(board.kill_num, board.kill_max_num, board.box_get_over);
    this.updateLabel(board.life_potion, board.soul_potion, board.call_shop);
    this.layerLabel.text = `大汉皇陵  ${board.cur_layer}层`;
    // Each record finds its cell by its own id, so the order of the list doesn't matter. A slab
    // that isn't in the list keeps its former look.
    for (const slab of board.grid_list) this.updateGridOne(slab);
    // A shorter team leaves the last slots undefined, and those hide.
    this.slots.forEach((slot, i) => slot.updateData(board.hero_list[i]));
  }

  private updateGridOne(slab: AdventureGridData): void {
    // Id 1 goes to cells[0]. An id outside the board finds no cell and is skipped without an
    // error.
    this.cells[slab.id - 1]?.updateData(slab);
    // The middle slab has a second part outside the grid, which must follow every change, whether
    // it comes with the whole board or alone.
    if (slab.id === LEADER) this.updateBossGrid(slab);
  }

  /**
   * Both conditions are needed: an open middle slab that holds something other than NEXT_TIER
   * still shows the big picture.
   */
  private updateBossGrid({ is_open, eid }: AdventureGridData): void {
    const leadsDown = is_open === 1 && eid === AdventureConst.NEXT_TIER;
    this.bigBossGridGroup.y = leadsDown ? PORTAL.open : PORTAL.closed;
    this.bigBossGrid.visible = !leadsDown;
    // Hiding the group is enough when a new layer starts with its middle closed; the effect inside
    // remains for the next time.
    this.enterEffectGroup.visible = leadsDown;
    // Without `??=` every further update of the open slab would add another portal over the first.
    if (leadsDown) this.portal ??= playEffect(this.enterEffectGroup, PORTAL.effect, { count: -1 });
  }

  /**
   * Three kills out of five read `3/5`. Once the reward has been fetched, a fixed word takes the
   * place of the count and the other chest picture appears.
   */
  private updateKillBossLabel(kills: number, next: number, isOver: boolean): void {
    this.label1.text = isOver ? '已领取' : `${kills}/${next}`;
    this.boxImg.source = isOver ? 'dh_pic_bx2' : 'dh_pic_bx1';
  }

  /**
   * Called with the whole board and also alone when supplies change, always with all three
   * numbers, so no counter is left behind.
   */
  private updateLabel(lifePotions: number, soulPotions: number, tokens: number): void {
    this.label2.text = lifePotions;
    this.label3.text = soulPotions;
    this.label4.text = tokens;
  }

  /**
   * The still chest and the animated one take turns: with a reward waiting, the dot and the effect
   * are shown and the picture is hidden, otherwise the reverse.
   */
  private updateRedHandler({ targetRed }: { targetRed: boolean }): void {
    this.target_red.visible = this.boxEffectGroup.visible = targetRed;
    this.boxImg.visible = !targetRed;
    // The effect is created at the first reward and reused later, as its group has already been
    // shown or hidden above.
    if (targetRed) this.chest ??= playEffect(this.boxEffectGroup, CHEST, { count: -1, scale: 0.6 });
  }
}
