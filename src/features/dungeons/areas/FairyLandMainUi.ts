import { backButton, group, helpButton, image, jadeButton, label, plaque } from '../../../core/kit/elements';
import { buttonLooks } from '../../../core/kit/buttonLooks';
import { loadedPicture } from '../../../core/kit/loadedPicture';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { ViewUiBase } from '../../../core/views/ViewUiBase';
import { Touch } from '../../../engine/events/TouchEvent';
import { Group } from '../../../engine/ui/Group';
import { row } from '../../../engine/ui/layouts';
import { element, skinned } from '../../../engine/ui/skin';
import { NetMgr } from '../../../net/NetMgr';
import { DailyDungeonConst, dailyDungeonType, IFairylandCopyType } from '../DailyDungeonConst';
import { DailyDungeonCtrl } from '../DailyDungeonCtrl';
import type { DungeonState } from '../DungeonState';
import { areaOf, MAP_PICTURES } from '../SecretAreas';

const GROUND = { width: 720, height: 1600, horizontalCenter: 0, verticalCenter: 0 };
const LAND = { width: 320, height: 250 };
/** How long a day is, and how far ahead of the world's time it begins. Seconds. */
const DAY = 86_400;
const AHEAD = 28_800;
const LOOK_AT_THE_CLOCK = 250;

const LandSkin = group(LAND, [
  group({ id: 'landGroup', ...LAND, centred: true, touchEnabled: true }, [
    image({ id: 'selectBg', source: 'jz_glow', x: 0, y: 10, width: 320, height: 190, visible: false }),
    image({ id: 'mist', source: 'jz_mist', x: -20, y: -4, width: 360, height: 226 }),
    image({ id: 'lockImg', source: 'lock', horizontalCenter: 0, y: 76 }),
    image({ id: 'nameImg', horizontalCenter: 0, y: 168 }),
    label({ id: 'timeLab', styleName: 'nameOnPicture', size: 19, horizontalCenter: 0, y: 220 }),
  ]),
]);

/** One of the four lands on the map: in mist while it is closed. */
class Land extends skinned(Group, LandSkin) {
  constructor() {
    super();
    CommonUtils.regUiClickEffect(this.landGroup, CommonUtils.scaleValue);
    this.landGroup.addEventListener(Touch.begin, () => (this.selectBg.visible = true));
    for (const type of [Touch.end, Touch.cancel, Touch.releaseOutside]) {
      this.landGroup.addEventListener(type, () => (this.selectBg.visible = false));
    }
  }

  get isOpen(): boolean {
    return !this.lockImg.visible;
  }

  set isOpen(isOpen: boolean) {
    this.mist.visible = this.lockImg.visible = !isOpen;
    this.landGroup.touchEnabled = isOpen;
    CommonUtils.setComponentGray(this.nameImg, isOpen);
  }
}

const land = element(Land);
/** Around the middle of the land's ground. */
const at = (x: number, y: number) => ({ x: x - LAND.width / 2, y: y - 130 });

const FairyLandMainSkin = group({}, [
  image({ id: 'bgImg', ...GROUND }),
  image({ id: 'landsImg', ...GROUND }),
  group({ width: 720, height: 1280, horizontalCenter: 0, verticalCenter: 0 }, [
    land({ id: 'retBtn0', ...at(214, 360) }),
    land({ id: 'retBtn1', ...at(512, 520) }),
    land({ id: 'retBtn2', ...at(208, 706) }),
    land({ id: 'retBtn3', ...at(510, 880) }),
  ]),
  backButton({ id: 'retBtn', x: 16, y: 134 }),
  ...plaque({ text: '九州秘境', y: 124 }),
  helpButton({ id: 'wenHaoBtn', right: 22, y: 140 }),
  group({ left: 12, right: 12, bottom: 176, height: 72 }, [
    image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ id: 'timesLab', styleName: 'nameOnDark', size: 22, x: 24, y: 20 }),
    group({ right: 12, y: 8, layout: row({ gap: 10 }) }, [
      jadeButton({ id: 'rankBtn', look: buttonLooks.jadeSmall, label: '排行榜', width: 150, height: 56 }),
      jadeButton({ id: 'awardBtn', look: buttonLooks.jadeSmall, label: '排行奖励', width: 170, height: 56 }),
    ]),
  ]),
]);

/** The map of the secret areas: which are open today, and until when. */
export class FairyLandMainUi extends skinned(ViewUiBase, FairyLandMainSkin) {
  private readonly lands = [this.retBtn0, this.retBtn1, this.retBtn2, this.retBtn3];

  constructor() {
    super();
    this.follow(DailyDungeonCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { areas } = DailyDungeonCtrl.getInstance();
    const [ground, above] = MAP_PICTURES.map(loadedPicture);
    this.bgImg.source = ground;
    this.landsImg.source = above;
    this.lands.forEach((one, i) => {
      one.nameImg.source = `jz_name${i + 1}`;
      one.isOpen = false;
      one.landGroup.addEventListener(Touch.tap, () => areas.openArea(IFairylandCopyType.wei + i));
    });
    this.addClick(this.retBtn, () => areas.closeMap());
    this.addClick(this.wenHaoBtn, () => areas.openRules());
    this.addClick(this.rankBtn, () => areas.openRanking());
    this.addClick(this.awardBtn, () => areas.openAwards());
    this.addDataEventListener(DailyDungeonConst.SET_DUNGEON_DATA, this.show, this);
    this.every(LOOK_AT_THE_CLOCK, this.showTime);
    if (areas.state) this.show(areas.state);
  }

  private show(dungeon: DungeonState): void {
    if (dungeon.type !== dailyDungeonType.fairyland) return;
    const open = new Set(dungeon.entries.map(({ row: stage }) => areaOf(stage)));
    this.lands.forEach((one, i) => (one.isOpen = open.has(IFairylandCopyType.wei + i)));
    this.timesLab.text = DailyDungeonCtrl.getInstance().areas.countText;
    this.showTime();
  }

  /** Until midnight in China, wherever the server stands. */
  private showTime(): void {
    const left = DAY - ((NetMgr.getInstance().getTime() + AHEAD) % DAY);
    for (const one of this.lands) one.timeLab.text = one.isOpen ? `${CommonUtils.convertActivityTime(left)}后结束` : '';
  }
}
