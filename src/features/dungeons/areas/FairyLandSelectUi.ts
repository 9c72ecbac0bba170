import { FightCtrl } from '../../../battle/FightCtrl';
import { backButton, group, image, label, list, remoteIcon, scroller } from '../../../core/kit/elements';
import { loadedPicture } from '../../../core/kit/loadedPicture';
import { sharedGround, showSharedGround } from '../../../core/kit/scenery';
import { ViewUiBase } from '../../../core/views/ViewUiBase';
import { row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { TipsCtrl } from '../../../player/tips/TipsCtrl';
import { DailyDungeonConst, dailyDungeonType, IFairylandCopyType } from '../DailyDungeonConst';
import { DailyDungeonCtrl } from '../DailyDungeonCtrl';
import type { DungeonState } from '../DungeonState';
import { areaOf, areaPicture } from '../SecretAreas';
import { FairyLandSelectItemRenderer, ROW } from './FairyLandSelectItemRenderer';

const GAP = 6;
const VIEW = { y: 62, width: 720, height: 420 };
/** So many stages after the last one that was won are shown. */
const AHEAD = 2;
/** Each area's own, for what it does to the heroes of a kingdom. */
const COLOURS = {
  [IFairylandCopyType.wei]: 'newfontStyle60',
  [IFairylandCopyType.shu]: 'newfontStyle57',
  [IFairylandCopyType.wu]: 'newfontStyle61',
  [IFairylandCopyType.qun]: 'newfontStyle59',
};
const skill = { width: 64, height: 64, touchEnabled: true, visible: false };

const FairyLandSelectSkin = group({}, [
  ...sharedGround,
  image({ id: 'viewImg', horizontalCenter: 0, ...VIEW }),
  backButton({ id: 'retBtn', x: 16, y: 134 }),
  image({ id: 'nameImg', horizontalCenter: 0, y: 132 }),
  group({ x: 24, y: 366, width: 672, height: 112 }, [
    image({ source: 'panel_dark', left: 0, right: 0, top: 0, bottom: 0 }),
    group({ x: 18, y: 10, height: 64, layout: row({ gap: 12, align: 'middle' }) }, [
      remoteIcon({ id: 'skill1', ...skill }),
      remoteIcon({ id: 'skill2', ...skill }),
      remoteIcon({ id: 'skill3', ...skill }),
      label({ id: 'txtLab' }),
    ]),
    label({ id: 'timesLab', styleName: 'bodyOnDark', x: 22, y: 78 }),
    label({ id: 'hintLab', styleName: 'smallOnDark', text: '秘境特权可增加次数', right: 22, y: 80 }),
  ]),
  scroller({ id: 'itemScroll', horizontalCenter: 0, width: ROW.width, top: 490, bottom: 172 }, [
    list({ id: 'itemList', itemRenderer: FairyLandSelectItemRenderer, layout: { gap: GAP } }),
  ]),
]);

/** One secret area: whom it favours, and its stages from the easiest to the hardest. */
export class FairyLandSelectUi extends skinned(ViewUiBase, FairyLandSelectSkin) {
  /** It never takes stages away while it is open. */
  private count = 0;
  private current = 0;

  constructor() {
    super();
    this.follow(DailyDungeonCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const ctrl = DailyDungeonCtrl.getInstance();
    const { areas } = ctrl;
    showSharedGround(this);
    this.viewImg.source = loadedPicture(areaPicture(areas.chosen));
    this.nameImg.source = `jz_name${areas.chosen}`;
    const area = ctrl.getCurlModel().getShowDataByCopyType(areas.chosen);
    this.txtLab.text = area?.txt ?? '';
    this.txtLab.styleName = COLOURS[areas.chosen];
    this.count = area?.number ?? 0;
    [this.skill1, this.skill2, this.skill3].forEach((icon, i) => {
      const id = [area?.skill1_id, area?.skill2_id, area?.skill3_id][i];
      const row = id ? FightCtrl.getInstance().model.getSkillData(id) : undefined;
      icon.visible = icon.includeInLayout = row !== undefined;
      if (!id || !row) return;
      icon.icon = `skill/${row.icon}.png`;
      this.addClick(icon, () => TipsCtrl.getInstance().showSkillTips(id));
    });
    this.addClick(this.retBtn, () => areas.closeArea());
    this.addDataEventListener(DailyDungeonConst.SET_DUNGEON_DATA, this.show, this);
    if (areas.state) this.show(areas.state);
  }

  private show(dungeon: DungeonState): void {
    if (dungeon.type !== dailyDungeonType.fairyland) return;
    const { areas } = DailyDungeonCtrl.getInstance();
    this.timesLab.text = areas.countText;
    this.hintLab.visible = areas.isActive !== 1;
    const stages = dungeon.entries.filter(({ row: stage }) => areaOf(stage) === areas.chosen);
    const won = stages.filter(({ isPassed }) => isPassed).length;
    this.count = Math.max(this.count, won + AHEAD);
    this.itemList.refresh(stages.slice(0, this.count));
    if (won + 1 === this.current) return;
    this.current = won + 1;
    this.itemScroll.glideTo((ROW.height + GAP) * won);
  }
}
