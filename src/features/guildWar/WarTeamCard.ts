import { group, image, label } from '../../core/kit/elements';
import { Group } from '../../engine/ui/Group';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { headCell } from '../../player/widgets/headCell';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import { EGuildWarTeamType, type WarTeam } from './GuildWarConst';
import { GuildWarCtrl } from './GuildWarCtrl';

const WarTeamCardSkin = group({ width: 212, height: 112 }, [
  image({ id: 'bgImg', left: 0, right: 0, top: 0, bottom: 0 }),
  headCell({ id: 'headSlot', x: 10, y: 22, scale: 0.68, touchEnabled: false, touchChildren: false }),
  label({ id: 'indexLabel', styleName: 'count', size: 20, x: 12, y: 6 }),
  label({ id: 'nameLabel', styleName: 'name', size: 20, wraps: false, fits: true, x: 84, y: 14, width: 118, height: 28 }),
  group({ x: 82, y: 44, layout: row({ gap: 2, align: 'middle' }) }, [
    image({ source: 'icon_power', width: 24, height: 24 }),
    label({ id: 'powerLabel', styleName: 'numberOnPaper', size: 18 }),
  ]),
  label({ id: 'teamLabel', styleName: 'bodySmall', size: 18, x: 86, y: 74 }),
]);

/** A team on its road. The player's own looks otherwise. */
export class WarTeamCard extends skinned(Group, WarTeamCardSkin) {
  private readonly head = new HeadSlot(this.headSlot, true);

  show(team: WarTeam): void {
    const { lev, looks, index, name, fc, type } = team;
    this.bgImg.source = GuildWarCtrl.getInstance().lines.isOwn(team) ? 'row_paper_on' : 'row_paper';
    this.head.updateData({ lev, looks });
    this.indexLabel.text = index;
    this.nameLabel.text = name;
    this.powerLabel.text = fc;
    this.teamLabel.text = type === EGuildWarTeamType.duiwu1 ? '队伍1' : '队伍2';
  }
}

export const warTeamCard = element(WarTeamCard);

const WarTeamRowSkin = group({ width: 212, height: 112 }, [warTeamCard({ id: 'item' })]);

export class WarTeamRow extends skinned(ItemRenderer<WarTeam>, WarTeamRowSkin) {
  protected override dataChanged(): void {
    if (this.data) this.item.show(this.data);
  }
}
