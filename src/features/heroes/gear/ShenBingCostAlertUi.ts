import { dialogFrame } from '../../../core/kit/dialogFrame';
import { checkBox, goldButton, group, jadeButton, label, remoteIcon } from '../../../core/kit/elements';
import { HtmlUtil } from '../../../core/utils/HtmlUtil';
import { dialog } from '../../../core/views/DialogUi';
import { row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import type { WeaponShortage } from '../../../player/gear/gearRecords';
import { HeroConst } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { PropsCtrl } from '../../../player/items/PropsCtrl';

const ANY_WEAPON = HeroConst.HERO_SHEN_BING_OMNIPOTENT;

const ShenBingCostAlertUiSkin = group({}, [
  group({ id: 'group', width: 580, height: 460, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('材料不足'),
    label({ id: 'descLabel', styleName: 'body', align: 'center', x: 50, y: 104, width: 480 }),
    group({ horizontalCenter: 0, y: 206, height: 50, layout: row({ gap: 10, align: 'middle' }) }, [
      label({ styleName: 'bodySmall', text: '拥有' }),
      remoteIcon({ id: 'img', width: 50, height: 50 }),
      label({ id: 'goodsNunLabel', size: 24 }),
    ]),
    group({ horizontalCenter: 0, y: 276, height: 46, layout: row({ gap: 12, align: 'middle' }) }, [
      checkBox({ id: 'checkBoxBtn' }),
      label({ styleName: 'bodySmall', text: '本次登录不再提示' }),
    ]),
    jadeButton({ id: 'noBtn', label: '取消', width: 200, horizontalCenter: -120, bottom: 32 }),
    goldButton({ id: 'okBtn', label: '确定', width: 200, horizontalCenter: 120, bottom: 32 }),
  ]),
]);

/** Asks before weapons of any hero take the place of copies that are missing. */
export class ShenBingCostAlertUi extends skinned(dialog(HeroCtrl), ShenBingCostAlertUiSkin) {
  private shortage: WeaponShortage | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.img.icon = `item/${PropsCtrl.getInstance().getItemDataConfigByBaseId(ANY_WEAPON)?.icon}.png`;
    this.addClick(this.noBtn, this.onHide);
    this.addClick(this.okBtn, this.confirm);
    this.addDataEventListener(HeroConst.SET_SHENBING_COST_ALERT_UI_DATA, this.setData, this);
  }

  private setData(shortage: WeaponShortage): void {
    this.shortage = shortage;
    const { base_id, needNum } = shortage;
    const props = PropsCtrl.getInstance();
    const nameOf = (id: number) => props.getItemDataConfigByBaseId(id)?.name ?? '';
    const price = `<font color='#448822'>${needNum}个${nameOf(ANY_WEAPON)}</font>`;
    this.descLabel.runs = HtmlUtil.parser(`${nameOf(base_id)}不足，需要消耗${price}是否继续强化？`);
    const owned = props.findGoodsNum(ANY_WEAPON);
    this.goodsNunLabel.styleName = owned >= needNum ? 'newfontStyle34' : 'newfontStyle31';
    this.goodsNunLabel.text = owned;
  }

  /** The answer closes the window; a refusal leaves it open. */
  private confirm(): void {
    const { weapons } = HeroCtrl.getInstance();
    if (!this.shortage) return;
    weapons.notTips = this.checkBoxBtn.selected;
    weapons.send20022(this.shortage.pos);
  }
}
