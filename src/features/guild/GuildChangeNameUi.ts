import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, input, jadeButton, label } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { price } from '../../player/widgets/Price';
import { LONGEST } from './guildLimits';
import { GuildCtrl } from './GuildCtrl';
import { GUILD_CFG } from './guildTables';

const GuildChangeNameSkin = group({}, [
  group({ id: 'group', width: 560, height: 390, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('军团改名'),
    input({ id: 'nameInput', prompt: '请输入2-6个汉字', maxChars: LONGEST.name, x: 60, y: 122, width: 440, height: 76 }),
    group({ horizontalCenter: 0, y: 216, height: 44, layout: row({ gap: 4, align: 'middle' }) }, [
      label({ text: '改名需消耗' }),
      image({ source: 'tubiao_2', width: 42, height: 42 }),
      price({ id: 'priceLab', styleName: 'numberOnPaper' }),
    ]),
    jadeButton({ id: 'cancelBtn', label: '取消', x: 60, bottom: 34 }),
    goldButton({ id: 'okBtn', label: '确定', right: 60, bottom: 34 }),
  ]),
]);

/** Gives the guild another name. */
export class GuildChangeNameUi extends skinned(dialog(GuildCtrl), GuildChangeNameSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    const guild = GuildCtrl.getInstance();
    this.priceLab.ask(guild.getCurlModel().cfg(GUILD_CFG.renamePrice), PropsConst.BASE_ID_GOLD);
    this.okBtn.refusedWhen = () => this.priceLab.isShort;
    this.addClick(this.cancelBtn, this.onHide);
    this.addClick(this.okBtn, () => guild.send18019Msg(this.nameInput.text));
  }
}
