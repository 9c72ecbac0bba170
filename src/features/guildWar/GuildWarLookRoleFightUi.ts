import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, label } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import type { int64 } from '../../net/int64';
import { GuildWarConst, type WarFight } from './GuildWarConst';
import { GuildWarCtrl } from './GuildWarCtrl';
import { teamCards } from './TeamCards';

const SCALE = 0.62;
const side = <const N extends '' | '2'>(n: N, x: number) =>
  [
    label({
      id: `nameLabel${n}`,
      styleName: 'name',
      align: 'center',
      wraps: false,
      fits: true,
      x,
      y: 96,
      width: 312,
      height: 32,
    }),
    group({ x, y: 132, width: 312, height: 36, layout: row({ gap: 2, align: 'middle', justify: 'middle' }) }, [
      image({ source: 'icon_power', width: 30, height: 30 }),
      label({ id: `powerLabel${n}`, styleName: 'numberOnPaper', size: 23 }),
    ]),
    teamCards({ id: `itemGroup${n}`, x, y: 180, scale: SCALE }),
  ] as const;

const GuildWarLookRoleFightSkin = group({}, [
  group({ id: 'group', width: 696, height: 600, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('对战详情'),
    ...side('', 26),
    ...side('2', 358),
    goldButton({ id: 'huifangBtn', label: '回放', horizontalCenter: 0, bottom: 34, visible: false }),
  ]),
]);

/** Both teams of a fight, and the way to watch it. */
export class GuildWarLookRoleFightUi extends skinned(dialog(GuildWarCtrl), GuildWarLookRoleFightSkin) {
  private record: int64 | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.huifangBtn, () => this.record && GuildWarCtrl.getInstance().fights.send18118(this.record));
    this.addDataEventListener(GuildWarConst.SET_GUILD_WAR_ROLE_FIGHT_UI_DATA, this.show, this);
  }

  private show(fight: WarFight): void {
    this.record = fight.record_id;
    this.huifangBtn.visible = this.record !== undefined;
    const { own, rival } = GuildWarCtrl.getInstance().fights.sidesOf(fight);
    this.nameLabel.text = own?.name ?? '暂无';
    this.powerLabel.text = own?.fc ?? 0;
    this.itemGroup.show(own);
    this.nameLabel2.text = rival?.name ?? '暂无';
    this.powerLabel2.text = rival?.fc ?? 0;
    this.itemGroup2.show(rival);
  }
}
