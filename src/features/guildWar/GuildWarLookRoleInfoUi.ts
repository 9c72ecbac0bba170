import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, label } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { GuildWarConst } from './GuildWarConst';
import { GuildWarCtrl } from './GuildWarCtrl';
import { teamCards } from './TeamCards';

const GuildWarLookRoleInfoSkin = group({}, [
  group({ id: 'group', width: 600, height: 660, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('队伍信息'),
    label({ id: 'nameLabel', styleName: 'heading', align: 'center', horizontalCenter: 0, y: 96, width: 480 }),
    group({ horizontalCenter: 0, y: 138, height: 38, layout: row({ gap: 4, align: 'middle' }) }, [
      image({ source: 'icon_power', width: 34, height: 34 }),
      label({ id: 'powerLabel', styleName: 'numberOnPaper' }),
    ]),
    teamCards({ id: 'itemGroup', x: 50, y: 192 }),
  ]),
]);

/** A team that stands on a road. */
export class GuildWarLookRoleInfoUi extends skinned(dialog(GuildWarCtrl), GuildWarLookRoleInfoSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addDataEventListener(GuildWarConst.SET_GUILD_WAR_LOOK_ROLE_INFO_DATA, (team) => {
      this.nameLabel.text = team.name;
      this.powerLabel.text = team.fc;
      this.itemGroup.show(team);
    });
  }
}
