import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, label, list, scroller } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import type { Node } from '../../engine/display/Node';
import { Touch, type TouchEvent } from '../../engine/events/TouchEvent';
import { ItemTapEvent } from '../../engine/ui/List';
import { skinned } from '../../engine/ui/skin';
import { EGuildWarType, GuildWarConst, ROAD_NAMES, ROADS, type WarTeam } from './GuildWarConst';
import { GuildWarCtrl } from './GuildWarCtrl';
import { WarTeamRow, warTeamCard } from './WarTeamCard';

const { biandui, xingjun } = EGuildWarType;
/** A finger that rests so long on a card, and within so many units, lifts it. */
const HOLD = 350;
const REST = 10;
const COLUMN = { x: 16, step: 224, width: 216, y: 236, height: 700 };

const column = <const N extends 1 | 2 | 3>(n: N) => {
  const x = COLUMN.x + (n - 1) * COLUMN.step;
  return [
    image({ source: 'panel_inset', x, y: 138, width: COLUMN.width, height: COLUMN.height + 112 }),
    label({ styleName: 'heading', size: 26, text: ROAD_NAMES[n], align: 'center', x, y: 146, width: COLUMN.width }),
    label({ id: `numLabel${n}`, styleName: 'bodySmall', size: 18, align: 'center', x, y: 180, width: COLUMN.width }),
    label({
      id: `myLabel${n}`,
      styleName: 'bodySmall',
      size: 18,
      colour: '#b32a1e',
      align: 'center',
      x,
      y: 204,
      width: COLUMN.width,
    }),
    scroller({ id: `scroller${n}`, x: x + 2, y: COLUMN.y, width: COLUMN.width - 4, height: COLUMN.height }, [
      list({ id: `itemList${n}`, itemRenderer: WarTeamRow, layout: { gap: 6 } }),
    ]),
  ] as const;
};
const target = <const N extends 1 | 2 | 3>(n: N) =>
  group(
    {
      id: `hit${n}`,
      x: COLUMN.x + (n - 1) * COLUMN.step,
      y: 138,
      width: COLUMN.width,
      height: COLUMN.height + 112,
      visible: false,
    },
    [
      image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0, alpha: 0.86 }),
      label({ styleName: 'heading', text: `调往${ROAD_NAMES[n]}`, horizontalCenter: 0, verticalCenter: 0 }),
    ],
  );

const GuildWarRoleCircuitSkin = group({}, [
  group({ id: 'group', width: 696, height: 1030, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('军团布阵'),
    label({ id: 'tipsLabel', align: 'center', horizontalCenter: 0, y: 96, width: 560 }),
    ...column(1),
    ...column(2),
    ...column(3),
    target(1),
    target(2),
    target(3),
  ]),
  warTeamCard({ id: 'dragItem', visible: false, touchEnabled: false, alpha: 0.9 }),
]);

/** The guild's teams, road by road. A card that is held goes along with the finger to another road. */
export class GuildWarRoleCircuitUi extends skinned(dialog(GuildWarCtrl, { grows: false }), GuildWarRoleCircuitSkin) {
  private readonly war = GuildWarCtrl.getInstance();
  private readonly roads = [
    { list: this.itemList1, own: this.myLabel1, count: this.numLabel1, hit: this.hit1 },
    { list: this.itemList2, own: this.myLabel2, count: this.numLabel2, hit: this.hit2 },
    { list: this.itemList3, own: this.myLabel3, count: this.numLabel3, hit: this.hit3 },
  ];
  private timer = 0;
  private start = { x: 0, y: 0 };

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const { list: teams } of this.roads) {
      this.addObjEvtListener(teams, ItemTapEvent.TYPE, (event) =>
        this.war.lines.openLookRoleInfoUi((event as ItemTapEvent<WarTeam>).item),
      );
    }
    this.addObjEvtListener(this.group, Touch.begin, (event) => this.press(event as TouchEvent));
    this.addObjEvtListener(this.group, Touch.move, (event) => {
      const { stageX, stageY } = event as TouchEvent;
      if (Math.hypot(stageX - this.start.x, stageY - this.start.y) > REST) this.letGo();
    });
    for (const type of [Touch.end, Touch.cancel, Touch.releaseOutside])
      this.addObjEvtListener(this.group, type, () => this.letGo());
    this.addDataEventListener(GuildWarConst.SET_ROLE_CIRCUIT_UI_DATA, this.show, this);
    this.addDataEventListener(GuildWarConst.CHANGE_GUILD_WAR_STATUS, this.showHint, this);
    this.show();
    this.showHint();
  }

  private show(): void {
    const { lines } = this.war;
    this.roads.forEach(({ list: shown, own, count }, i) => {
      const teams = lines.on(ROADS[i]);
      shown.refresh(teams);
      count.text = `出战玩家：${teams.length}`;
      own.text = `我的顺序：${teams.findLast((team) => lines.isOwn(team))?.index ?? '无'}`;
    });
  }

  private showHint(): void {
    const { guideWarStats: status, isLeader } = this.war;
    const isRefused = status === xingjun && !isLeader;
    this.tipsLabel.styleName = isRefused ? 'warning' : 'newfontStyle19';
    if (status === biandui) this.tipsLabel.text = '拖动自己的队伍可以更换线路';
    else if (status !== xingjun) this.tipsLabel.text = '';
    else this.tipsLabel.text = isLeader ? '拖动任意队伍都可以更换线路' : '当前阶段只有团长可以更换线路';
  }

  // ---- Moving a team

  private teamAt(node: Node): WarTeam | undefined {
    const rows = this.roads.flatMap(({ list: teams }) => teams.renderers as WarTeamRow[]);
    return rows.find((row) => row.contains(node))?.data;
  }

  private press({ target: node, stageX, stageY }: TouchEvent): void {
    this.letGo();
    const team = this.teamAt(node);
    if (!team) return;
    this.start = { x: stageX, y: stageY };
    this.timer = this.after(HOLD, () => this.lift(team));
  }

  private letGo(): void {
    this.stop(this.timer);
  }

  private lift(team: WarTeam): void {
    if (!this.stage) return;
    this.dragItem.show(team);
    this.carry(true, this.start.x, this.start.y);
    this.stage.touch.takeOver({
      touchMoved: (x, y) => this.carry(true, x, y),
      touchReleased: (x, y) => {
        const road = this.roads.findIndex(({ hit }) => {
          const at = hit.globalToLocal(x, y);
          return at.x >= 0 && at.y >= 0 && at.x < hit.width && at.y < hit.height;
        });
        this.carry(false);
        if (road >= 0) this.war.lines.send18112(team, ROADS[road]);
      },
      touchLost: () => this.carry(false),
    });
  }

  private carry(isHeld: boolean, stageX = 0, stageY = 0): void {
    for (const { hit } of this.roads) hit.visible = isHeld;
    this.dragItem.visible = isHeld;
    const { x, y } = this.globalToLocal(stageX, stageY);
    this.dragItem.moveTo(x - this.dragItem.width / 2, y - this.dragItem.height / 2);
  }
}
