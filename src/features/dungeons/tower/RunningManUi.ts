import { FightConst } from '../../../battle/FightConst';
import { FightCtrl } from '../../../battle/FightCtrl';
import { backButton, button, group, helpButton, image, label, list, redDot, scroller } from '../../../core/kit/elements';
import { GameWorld } from '../../../core/GameWorld';
import { loadedPicture } from '../../../core/kit/loadedPicture';
import { getTarget, type GuideStep } from '../../../core/views/GuideStep';
import { ViewConst } from '../../../core/views/ViewConst';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { ViewUiBase } from '../../../core/views/ViewUiBase';
import type { Node } from '../../../engine/display/Node';
import type { Label } from '../../../engine/ui/Label';
import { row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import type { Received } from '../../../net/received';
import { TipsCtrl } from '../../../player/tips/TipsCtrl';
import { lines } from '../../../player/tips/rules';
import { RankConst, RankType } from '../../rank/RankConst';
import { RankCtrl } from '../../rank/RankCtrl';
import { DailyDungeonConst, dailyDungeonType } from '../DailyDungeonConst';
import { DailyDungeonCtrl } from '../DailyDungeonCtrl';
import type { DungeonEntry, DungeonState } from '../DungeonState';
import { NIGHT_PICTURE } from '../Tower';
import { RunningManItemUi, STOREY } from './RunningManItemUi';

/** So many floors are shown above the current one, and as many below. */
const AROUND = 10;
const PANEL = { bottom: 172, height: 150 };
/** What the tower leaves free of the screen. */
const ROOM = { top: 112, bottom: PANEL.bottom + PANEL.height };
/** A beaten guardian falls a moment after the player sees the tower. */
const BEFORE_THE_FALL = 500;
const RULES = lines(
  '过关斩将首通可获得进阶丹奖励，整10关额外领取一份通关奖励',
  '每一层首次挑战不消耗次数，已通关层可进行扫荡，每天有2次免费扫荡次数',
  '免费扫荡次数每天00:00刷新',
  '可消耗元宝购买挑战次数，每日限购3次',
);

const place = <const Id extends string>(rank: number, name: Id, layer: `${Id}Layer`) =>
  group({ width: 176, height: 56 }, [
    image({ source: `sys_icon_pm0${rank}`, y: 4, width: 46, height: 46 }),
    label({ id: name, styleName: 'nameOnDark', size: 20, x: 50, y: 2, width: 126, height: 26, fits: true, wraps: false }),
    label({ id: layer, styleName: 'smallOnDark', x: 50, y: 28 }),
  ]);

const RunningManSkin = group({}, [
  image({ id: 'bgImg', width: 720, height: 1600, horizontalCenter: 0, verticalCenter: 0 }),
  // The tower goes on behind the panels at both ends.
  scroller({ id: 'itemScroll', clips: false, horizontalCenter: 0, width: STOREY.width, ...ROOM }, [
    list({ id: 'itemList', itemRenderer: RunningManItemUi }),
  ]),
  backButton({ id: 'retBtn', x: 16, y: 134 }),
  helpButton({ id: 'wenHaoBtn', right: 22, y: 140 }),
  group({ id: 'awardGroup', right: 8, y: 214, width: 84, height: 104 }, [
    button({ id: 'awardBtn', look: { up: 'gg_award' }, touchMargin: 20 }),
    label({ styleName: 'nameOnPicture', size: 18, text: '通关奖励', horizontalCenter: 0, y: 80 }),
    redDot({ id: 'redImg', x: 60, y: -2 }),
  ]),
  group({ left: 4, right: 4, ...PANEL }, [
    image({ source: 'panel_lacquer', left: 0, right: 0, top: 0, bottom: 0, touchEnabled: true }),
    group({ x: 22, y: 14, layout: row({ gap: 2 }) }, [
      place(1, 'first', 'firstLayer'),
      place(2, 'second', 'secondLayer'),
      place(3, 'third', 'thirdLayer'),
    ]),
    label({
      id: 'rankLab',
      styleName: 'smallOnDark',
      colour: '#ffe08e',
      align: 'center',
      verticalAlign: 'middle',
      right: 14,
      y: 8,
      width: 140,
      height: 60,
      touchEnabled: true,
    }),
    image({ source: 'line_gold', left: 24, right: 24, y: 76 }),
    label({ id: 'countLab', styleName: 'nameOnDark', size: 22, x: 26, y: 96 }),
    label({ id: 'buyCountLab', styleName: 'smallOnDark', x: 286, y: 99 }),
    button({ id: 'buyBtn', look: { up: 'btn_plus' }, right: 26, y: 84, width: 52, height: 52, touchMargin: 12 }),
  ]),
]);

/** The tower, storey upon storey: the player stands before the next guardian. */
export class RunningManUi extends skinned(ViewUiBase, RunningManSkin) {
  /** The place of the floor at which the list has opened; nothing before it has. */
  private opened: number | undefined;
  /** The floor before which the player stands. */
  private floor = 0;
  private fall = 0;

  constructor() {
    super();
    this.follow(DailyDungeonCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { tower } = DailyDungeonCtrl.getInstance();
    this.bgImg.source = loadedPicture(NIGHT_PICTURE);
    this.addClick(this.retBtn, () => tower.close());
    this.addClick(this.wenHaoBtn, () => TipsCtrl.getInstance().showStringTips({ str: RULES }));
    this.addClick(this.awardBtn, () => tower.openAwards());
    this.addClick(this.buyBtn, () => tower.buy());
    this.rankLab.runs = [{ text: '点击查看详情', underline: true }];
    this.addClick(this.rankLab, () => RankCtrl.getInstance().showList(RankType.runningMan));
    this.addDataEventListener(DailyDungeonConst.SET_DUNGEON_DATA, this.show, this);
    this.hear(RankCtrl.getInstance(), RankConst.SCMD_15001_HANDLER, this.showRanks);
    this.hear(FightCtrl.getInstance(), FightConst.FIGHT_LEFT_EVT, this.letFall);
    this.showRanks(RankCtrl.getInstance().getCurlModel().getRankDataByType(RankType.runningMan));
    if (tower.state) this.show(tower.state);
    this.letFall();
  }

  override onShow(): void {
    super.onShow();
    DailyDungeonCtrl.getInstance().send11004(dailyDungeonType.runningMan);
    RankCtrl.getInstance().send15001(RankType.runningMan, 1, 3);
  }

  private showRanks(page: Received<15001> | undefined): void {
    if (page && page.type !== RankType.runningMan) return;
    const places: [name: Label, layer: Label][] = [
      [this.first, this.firstLayer],
      [this.second, this.secondLayer],
      [this.third, this.thirdLayer],
    ];
    places.forEach(([name, layer], i) => {
      const one = page?.list[i];
      name.text = one?.name ?? '暂无';
      layer.text = one ? `${one.val1.dataNum}层` : '';
    });
  }

  private show(dungeon: DungeonState): void {
    if (dungeon.type !== dailyDungeonType.runningMan) return;
    this.countLab.text = `剩余挑战次数：${dungeon.left}`;
    this.buyCountLab.text = `(剩余购买次数：${dungeon.leftToBuy})`;
    this.redImg.visible = dungeon.hasAward;
    const floor = DailyDungeonCtrl.getInstance().tower.fallen || dungeon.current || dungeon.last;
    const place = dungeon.entries.findIndex(({ row: { id } }) => id === floor);
    // Also whoever finds himself elsewhere is taken there at once.
    const { opened } = this;
    const isOpening = opened === undefined || Math.abs(place - opened) > AROUND;
    const middle = (this.opened = isOpening ? place : opened);
    const floors = dungeon.entries.slice(Math.max(middle - AROUND, 0), middle + AROUND + 1).reverse();
    this.itemList.refresh(floors);
    if (floor === this.floor) return;
    this.floor = floor;
    // The floor stands above the one that was passed last.
    const scroll = (this.placeOf(floor) + 2) * STOREY.height - (GameWorld.winHeight - ROOM.top - ROOM.bottom);
    if (isOpening) this.itemScroll.scrollV = scroll;
    else this.itemScroll.glideTo(scroll);
  }

  private placeOf(floor: number): number {
    return (this.itemList.shown as readonly DungeonEntry[]).findIndex(({ row: { id } }) => id === floor);
  }

  // ---- After a victory

  /** The guardian falls, his storey darkens, and the next one is lit. */
  private letFall(): void {
    const { tower } = DailyDungeonCtrl.getInstance();
    if (!tower.fallen) return;
    this.stop(this.fall);
    this.fall = this.after(BEFORE_THE_FALL, () => {
      // What the victory has brought lies over the tower.
      if (ViewMgr.getInstance().viewIsVisible(ViewConst.fightSuccessUi)) return;
      tower.fallen = 0;
      if (tower.state) this.show(tower.state);
    });
  }

  /** The floor to be climbed next. */
  override guideTarget(step: GuideStep): Node | undefined {
    return getTarget(step, this.itemList.getRenderer(this.placeOf(this.floor)), true);
  }
}
