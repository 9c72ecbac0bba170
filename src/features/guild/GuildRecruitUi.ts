import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, jadeButton, label } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { dialog } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { GuildCtrl } from './GuildCtrl';
import { GUILD_CFG } from './guildTables';

const GuildRecruitSkin = group({}, [
  group({ id: 'group', width: 560, height: 350, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('发布招募'),
    label({ id: 'freeLab', styleName: 'name', text: '今日首次发布招募公告免费！', horizontalCenter: 0, y: 146 }),
    group({ id: 'priceGroup', horizontalCenter: 0, y: 138, height: 44, layout: row({ gap: 2, align: 'middle' }) }, [
      label({ text: '是否确定花费' }),
      image({ source: 'tubiao_2', width: 42, height: 42 }),
      label({ id: 'priceLab' }),
    ]),
    jadeButton({ id: 'cancelBtn', label: '取消', x: 60, bottom: 40 }),
    goldButton({ id: 'okBtn', label: '发布', right: 60, bottom: 40 }),
  ]),
]);

/** Asks before everybody hears that the guild looks for members: the first notice of a day is free. */
export class GuildRecruitUi extends skinned(dialog(GuildCtrl), GuildRecruitSkin) {
  private readonly guild = GuildCtrl.getInstance();

  protected override childrenCreated(): void {
    super.childrenCreated();
    const price = this.guild.getCurlModel().cfg(GUILD_CFG.recruitPrice);
    this.priceLab.runs = HtmlUtil.parser(`<font color='#177a06'>${price}</font>发布招募公告？`);
    this.showPrice();
    this.addClick(this.cancelBtn, this.onHide);
    this.addClick(this.okBtn, () => this.agree(this.showPrice, () => this.guild.send18020Msg()));
  }

  private showPrice(): void {
    this.freeLab.visible = !this.guild.getCurlModel().guildInfo?.recruit_count;
    this.priceGroup.visible = !this.freeLab.visible;
  }
}
