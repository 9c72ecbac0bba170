import { group, image, redDot } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { skinned } from '../../engine/ui/skin';
import { GuildWarConst } from '../guildWar/GuildWarConst';
import { GuildWarCtrl } from '../guildWar/GuildWarCtrl';
import { tabType } from '../shops/ShopConst';
import { ShopCtrl } from '../shops/ShopCtrl';
import { camp } from './Camp';
import { HOUSES, type HouseName, plateOf } from './campLayout';
import { GuildConst, GuildRed } from './GuildConst';
import { GuildCtrl } from './GuildCtrl';
import { guildFlag } from './guildFlag';

/** A tap anywhere on a house opens it; its name stands below. */
const house = <const Name extends HouseName>(name: Name, red = '') => {
  const { x, y, width, height } = HOUSES[name];
  const plate = plateOf(name);
  return group({ id: name, x: x - width / 2, y: y - height, width, height: height + 44, centred: true, touchEnabled: true }, [
    image({ source: `jt_name_${name}`, horizontalCenter: 0, y: height - 2, width: plate.width, height: plate.height }),
    redDot({ follows: red, x: width / 2 + plate.width / 2 - 22, y: height - 10 }),
  ]);
};

const { hall } = HOUSES;
/** It hangs from the mast on the hall's roof, below the player's bar. */
const FLAG_Y = 114;

const GuildMainSkin = group({}, [
  camp({ id: 'camp' }),
  group({ id: 'houses', width: 720, height: 1280, horizontalCenter: 0, verticalCenter: 0 }, [
    image({ id: 'mast', source: 'jt_pic_mast', x: hall.x - 7, y: FLAG_Y }),
    guildFlag({ id: 'flag', x: hall.x - 42, y: FLAG_Y }),
    house('hall', GuildRed.hall),
    house('fete', GuildRed.fete),
    house('shop'),
    house('skills', GuildRed.skills),
    house('help', GuildRed.help),
    house('activity', GuildRed.activity),
    house('dungeon', GuildRed.dungeon),
    house('war', GuildWarConst.GUILD_WAR_RED_MAIN),
  ]),
]);

/** The guild's camp. Each house leads to one thing that members do together. */
export class GuildMainUi extends skinned(ViewUiBase, GuildMainSkin) {
  constructor() {
    super();
    this.follow(GuildCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const guild = GuildCtrl.getInstance();
    this.addClick(this.hall, () => guild.openGuildInfoUi());
    this.addClick(this.fete, () => guild.openGuildFeteUi());
    this.addClick(this.shop, () => ShopCtrl.getInstance().openShopUi(tabType.Guild));
    this.addClick(this.skills, () => guild.openGuildSkillUi());
    this.addClick(this.help, () => guild.openGuildHelpUi());
    this.addClick(this.activity, () => guild.openGuildActiveUi());
    this.addClick(this.dungeon, () => guild.dungeon.openGuildDungeonUi());
    this.addClick(this.war, () => GuildWarCtrl.getInstance().openFightSceneUi());
    this.addDataEventListener(GuildConst.SCMD_18000, this.showFlag, this);
    this.showFlag();
  }

  private showFlag(): void {
    const { flag_id, name } = GuildCtrl.getInstance().getCurlModel().guildInfo ?? { flag_id: 0, name: '' };
    this.flag.visible = this.mast.visible = flag_id > 0;
    if (flag_id) this.flag.show(flag_id, name);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.camp.fit();
  }
}
