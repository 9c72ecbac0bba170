import { buttonLooks } from '../../core/kit/buttonLooks';
import { button, group, image, label, progressBar } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { Touch } from '../../engine/events/TouchEvent';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { goodsCell } from '../../player/widgets/goodsCell';
import { ItemSlot } from '../../player/widgets/ItemSlot';
import { price } from '../../player/widgets/Price';
import { GuildCtrl } from './GuildCtrl';
import type { GuildHelpAskEntry } from './GuildHelp';
import { GUILD_CFG } from './guildTables';

const BUTTON = { x: 424, y: 32, width: 160, height: 72 };

const GuildHelpItemSkin = group({ width: 600, height: 140 }, [
  image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 4 }),
  goodsCell({ id: 'item', x: 26, y: 16, scale: 0.9 }),
  label({ id: 'nameLab', styleName: 'name', wraps: false, fits: true, x: 144, y: 16, width: 270, height: 30 }),
  label({ id: 'goodsNameLab', wraps: false, x: 144, y: 52 }),
  progressBar({ id: 'aidProgress', x: 144, y: 92, width: 260, height: 26 }),
  button({ id: 'helpBtn', ...BUTTON, look: buttonLooks.jade }),
  button({ id: 'payBtn', ...BUTTON, look: buttonLooks.jade }),
  group({ id: 'priceGroup', ...BUTTON, height: 66, layout: row({ gap: 2, align: 'middle', justify: 'middle' }) }, [
    image({ source: 'tubiao_2', width: 40, height: 40 }),
    price({ id: 'priceLab', styleName: 'buttonJade' }),
  ]),
]);

/** A member's request. Free aids come first, then those for ingots: no double tap presses their button unread. */
export class GuildHelpItemUi extends skinned(ItemRenderer<GuildHelpAskEntry>, GuildHelpItemSkin) {
  private readonly slot = new ItemSlot(this.item);

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { help } = GuildCtrl.getInstance();
    this.priceGroup.touchEnabled = this.priceGroup.touchChildren = false;
    this.aidProgress.labelDisplay.styleName = 'newfontStyle87';
    this.priceLab.ask(GuildCtrl.getInstance().getCurlModel().cfg(GUILD_CFG.aidPrice), PropsConst.BASE_ID_GOLD);
    this.helpBtn.refusedWhen = () => !this.isFree;
    this.payBtn.refusedWhen = () => this.priceLab.isShort;
    for (const button of [this.helpBtn, this.payBtn]) {
      CommonUtils.regUiClickEffect(button);
      button.addEventListener(Touch.tap, () => this.data && help.send18042Msg(this.data.id, this.data.pos));
    }
  }

  private get isFree(): boolean {
    const { count = 0, max_count = 0 } = GuildCtrl.getInstance().help.state ?? {};
    return count < max_count;
  }

  private get isPaid(): boolean {
    const { vip_count = 0, max_vip_count = 0 } = GuildCtrl.getInstance().help.state ?? {};
    return !this.isFree && vip_count < max_vip_count;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { name, base_id, be_count, max_count } = this.data;
    const goods = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id);
    this.slot.updateData([], goods);
    this.nameLab.text = name;
    this.goodsNameLab.styleName = PropsConst.STYLE_COLOR_LIST1[goods?.color ?? 0];
    this.goodsNameLab.text = goods?.name ?? '';
    this.aidProgress.maximum = max_count;
    this.aidProgress.value = be_count;
    this.payBtn.visible = this.priceGroup.visible = this.isPaid;
    this.helpBtn.visible = !this.isPaid;
    this.helpBtn.label = this.isFree ? '免费援助' : '不可援助';
  }
}
