import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, jadeButton, label, remoteIcon } from '../../core/kit/elements';
import { loadedPicture } from '../../core/kit/loadedPicture';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { dialog } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import type { Received } from '../../net/received';
import { PlayerFigure } from '../../player/heroes/PlayerFigure';
import { figureOf } from '../../player/looks/figures';
import { EWorship, GuildWarConst } from './GuildWarConst';
import { GuildWarCtrl } from './GuildWarCtrl';
import { STAGE } from './PeakWar';

/** Titles of the champion's members, and of its leader. */
const TITLES = ['designation/3000009.png', 'designation/3000010.png'];

const STAGE_X = 62;
/** Beside the picture. */
const COLUMN = { x: 384, width: 204 };
const LINE = { ...COLUMN, align: 'center', wraps: false, fits: true } as const;

const GuildWarEndWinSkin = group({}, [
  group({ id: 'group', width: 640, height: 740, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('冠军军团'),
    image({ source: 'panel_dark', horizontalCenter: 0, y: 96, width: 560, height: 474 }),
    image({ id: 'stageImg', x: STAGE_X, y: 121 }),
    group({ id: 'roleModel', x: STAGE_X + 152, y: 503 }),
    label({ id: 'guildNameLabel', styleName: 'nameOnPicture', size: 28, colour: '#ffe08e', ...LINE, y: 138, height: 38 }),
    label({ id: 'roleNameLabel', styleName: 'nameOnDark', size: 22, ...LINE, y: 182, height: 30 }),
    remoteIcon({ id: 'designationImg2', icon: TITLES[1], x: COLUMN.x + 17, y: 246, width: 170, height: 50 }),
    label({ styleName: 'smallOnDark', text: '军团团长', ...COLUMN, align: 'center', y: 300 }),
    remoteIcon({ id: 'designationImg', icon: TITLES[0], x: COLUMN.x + 17, y: 350, width: 170, height: 50 }),
    label({ styleName: 'smallOnDark', text: '军团成员', ...COLUMN, align: 'center', y: 404 }),
    group({ ...COLUMN, y: 480, height: 34, layout: row({ gap: 8, align: 'middle', justify: 'middle' }) }, [
      label({ styleName: 'smallOnDark', size: 21, text: '膜拜次数' }),
      label({ id: 'zanNumLabel', styleName: 'number', size: 24 }),
    ]),
    jadeButton({ id: 'gjzlBtn', label: '冠军之路', horizontalCenter: -130, bottom: 56 }),
    goldButton({ id: 'zanBtn', label: '膜拜', horizontalCenter: 130, bottom: 56, enabled: false }),
  ]),
]);

/** The week's champion: its leader is worshipped once a day. */
export class GuildWarEndWinUi extends skinned(dialog(GuildWarCtrl), GuildWarEndWinSkin) {
  private readonly figure = this.roleModel.addChild(new PlayerFigure());
  private peak: Received<18106> | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { peak } = GuildWarCtrl.getInstance();
    this.stageImg.source = loadedPicture(STAGE);
    this.addClick(this.zanBtn, () => peak.send18119());
    this.addClick(this.gjzlBtn, () => {
      if (this.peak) peak.openPreQualifyingUi(this.peak);
      this.onHide();
    });
    this.addDataEventListener(GuildWarConst.SET_END_WIN_UI_DATA, this.show, this);
    this.addDataEventListener(GuildWarConst.UPDATE_WORSHIP_STATUS_DATA, ({ worship_status, worship_times }) => {
      this.zanBtn.enabled = worship_status === EWorship.waits;
      this.zanBtn.label = worship_status === EWorship.done ? '已膜拜' : '膜拜';
      this.zanNumLabel.text = worship_times;
    });
  }

  private show(peak: Received<18106>): void {
    this.peak = peak;
    const { champion_zone_id: zone, champion_guild_name, champion_leader_name, champion_leader_looks, worship_times } = peak;
    this.guildNameLabel.text = CommonUtils.getNameByZoneAndStr(zone, champion_guild_name);
    this.roleNameLabel.text = CommonUtils.getNameByZoneAndStr(zone, champion_leader_name);
    this.zanNumLabel.text = worship_times;
    this.figure.show(figureOf(champion_leader_looks));
  }
}
