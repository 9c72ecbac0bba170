import { backButton, group, helpButton, image, label, plaque, shape } from '../../core/kit/elements';
import { ARENA, fitScenery, scenery, showScenery } from '../../core/kit/scenery';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { Group } from '../../engine/ui/Group';
import { element, skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import type { Received } from '../../net/received';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { GuildWarConst } from './GuildWarConst';
import { GuildWarCtrl } from './GuildWarCtrl';
import type { PeakGuild } from './guildWarMessages';
import { PEAK_RULES } from './warRules';
import { weekText } from './weekText';

const CELL = { width: 166, height: 64 };

const PeakCellSkin = group({ ...CELL }, [
  image({ id: 'bgImg', source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
  label({
    id: 'nameLabel',
    align: 'center',
    verticalAlign: 'middle',
    wraps: false,
    fits: true,
    x: 8,
    y: 12,
    width: 150,
    height: 36,
  }),
]);

/** A place of the bracket, and the guild that has reached it. */
class PeakCell extends skinned(Group, PeakCellSkin) {
  clear(): void {
    this.bgImg.source = 'row_paper';
    this.nameLabel.text = '';
  }

  show({ zone_id, guild_name, result, ...guild }: PeakGuild): void {
    const isOut = result === -1;
    // Guilds of other servers may have the same number.
    const isOwn = GuildWarCtrl.getInstance().isOwnGuild(guild) && RoleCtrl.getInstance().getRoleInfo()?.zone_id === zone_id;
    this.bgImg.source = isOut ? 'row_paper_off' : isOwn ? 'row_paper_on' : 'row_paper';
    this.nameLabel.styleName = isOwn ? 'warning' : isOut ? 'bodySmall' : 'name';
    this.nameLabel.size = 20;
    this.nameLabel.text = CommonUtils.getNameByZoneAndStr(zone_id, guild_name);
  }
}

const peakCell = element(PeakCell);

/** The middle of each cell; the lower half of the bracket mirrors the upper one. */
const FIRST = [95, 272, 448, 625];
const SECOND = [184, 536];
const ROWS = { a: 290, b: 412, c: 534, champion: 656, d: 778, e: 900, f: 1022 };
const cell = <const Id extends string>(id: Id, x: number, y: number) =>
  peakCell({ id, x: x - CELL.width / 2, y: y - CELL.height / 2 });

const LINE = 5;
const line = (x: number, y: number, width: number, height: number) =>
  shape({ x: x - LINE / 2, y: y - LINE / 2, width: width + LINE, height: height + LINE, colour: 0x6e3a14 });
/** Two places lead to the one between them in the next row. */
const joint = (left: number, right: number, from: number, to: number) => {
  const [top, middle] = [Math.min(from, to), (from + to) / 2];
  const half = Math.abs(to - from) / 2;
  const start = from < to ? top : middle;
  return [
    line(left, start, 0, half),
    line(right, start, 0, half),
    line(left, middle, right - left, 0),
    line((left + right) / 2, from < to ? middle : top, 0, half),
  ] as const;
};

const GuildWarPreQualifyingSkin = group({}, [
  ...scenery,
  group({ id: 'field', width: 720, height: 1280, horizontalCenter: 0, verticalCenter: 0 }, [
    ...plaque({ text: '巅峰军团战', y: 126, width: 380 }),
    ...joint(FIRST[0], FIRST[1], ROWS.a, ROWS.b),
    ...joint(FIRST[2], FIRST[3], ROWS.a, ROWS.b),
    ...joint(SECOND[0], SECOND[1], ROWS.b, ROWS.c),
    ...joint(FIRST[0], FIRST[1], ROWS.f, ROWS.e),
    ...joint(FIRST[2], FIRST[3], ROWS.f, ROWS.e),
    ...joint(SECOND[0], SECOND[1], ROWS.e, ROWS.d),
    line(360, ROWS.c, 0, ROWS.d - ROWS.c),
    cell('a1', FIRST[0], ROWS.a),
    cell('a2', FIRST[1], ROWS.a),
    cell('b1', FIRST[2], ROWS.a),
    cell('b2', FIRST[3], ROWS.a),
    cell('a12', SECOND[0], ROWS.b),
    cell('b12', SECOND[1], ROWS.b),
    cell('ab1', 360, ROWS.c),
    group({ horizontalCenter: 0, y: ROWS.champion - 52, width: 330, height: 104 }, [
      image({ source: 'jt_bg_champion', left: 0, right: 0, top: 0, bottom: 0 }),
      label({
        styleName: 'nameOnPicture',
        size: 22,
        colour: '#ffe08e',
        text: '冠军',
        align: 'center',
        horizontalCenter: 0,
        y: 18,
        width: 200,
      }),
      label({
        id: 'winNameLabel',
        styleName: 'nameOnPicture',
        size: 24,
        align: 'center',
        horizontalCenter: 0,
        y: 50,
        width: 290,
      }),
    ]),
    cell('cd1', 360, ROWS.d),
    cell('c12', SECOND[0], ROWS.e),
    cell('d12', SECOND[1], ROWS.e),
    cell('c1', FIRST[0], ROWS.f),
    cell('c2', FIRST[1], ROWS.f),
    cell('d1', FIRST[2], ROWS.f),
    cell('d2', FIRST[3], ROWS.f),
    image({ source: 'panel_dark', horizontalCenter: 0, y: 198, width: 460, height: 44 }),
    label({ id: 'openTxt', styleName: 'nameOnDark', size: 22, align: 'center', horizontalCenter: 0, y: 206, width: 440 }),
    backButton({ id: 'closeBtn', x: 12, y: 134 }),
    helpButton({ id: 'wenhaoBtn', x: 650, y: 140 }),
  ]),
]);

/** The week's bracket of the eight strongest guilds. */
export class GuildWarPreQualifyingUi extends skinned(ViewUiBase, GuildWarPreQualifyingSkin) {
  private readonly quarters = [
    [this.a1, this.a2, this.a12, this.ab1],
    [this.b1, this.b2, this.b12, this.ab1],
    [this.c1, this.c2, this.c12, this.cd1],
    [this.d1, this.d2, this.d12, this.cd1],
  ];

  constructor() {
    super();
    this.follow(GuildWarCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showScenery(this, ...ARENA);
    this.addClick(this.closeBtn, this.onHide);
    this.addClick(this.wenhaoBtn, () => TipsCtrl.getInstance().showRules(PEAK_RULES));
    this.addDataEventListener(GuildWarConst.SET_PRE_QUALIFYING_UI_DATA, this.show, this);
    this.addDataEventListener(GuildWarConst.CHANGE_GUILD_WAR_STATUS, () => GuildWarCtrl.getInstance().peak.send18106());
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    fitScenery(this);
  }

  private show({ list, champion_guild_id, champion_zone_id, champion_guild_name }: Received<18106>): void {
    for (const place of this.quarters.flat()) place.clear();
    for (const guild of list) {
      const quarter = this.quarters[guild.zone - 1];
      if (!quarter) continue;
      const [first, second, semifinal, final] = quarter;
      const place = guild.stage === 1 ? (guild.group === 1 ? first : second) : guild.stage === 2 ? semifinal : final;
      place.show(guild);
    }
    const hasChampion = champion_guild_id.dataNum > 0;
    this.winNameLabel.text = hasChampion ? CommonUtils.getNameByZoneAndStr(champion_zone_id, champion_guild_name) : '虚位以待';
    const net = NetMgr.getInstance();
    this.openTxt.text = weekText(list, net.getTheServerDay(), net.getTime());
  }
}
