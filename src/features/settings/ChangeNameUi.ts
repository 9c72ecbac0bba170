import { GlobalConst } from '../../common/global/GlobalConst';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, input, jadeButton, label } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { SettingCtrl } from '../../player/looks/SettingCtrl';
import { PropsConst } from '../../player/items/PropsConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { price } from '../../player/widgets/Price';

const LONGEST = 7;
/** The name that a newcomer chose, and the first change. */
const FREE_NAMES = 1;
const PRICE = 200;

const ChangeNameSkin = group({}, [
  group({ id: 'group', width: 560, height: 390, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('更改名字'),
    input({ id: 'textDisplay', prompt: '请输入新名字', maxChars: LONGEST, x: 60, y: 122, width: 440, height: 76 }),
    group({ horizontalCenter: 0, y: 218, height: 40, layout: row({ gap: 4, align: 'middle' }) }, [
      label({ id: 'moneyLab' }),
      price({ id: 'priceLab', styleName: 'newfontStyle35' }),
      image({ id: 'resetTreasureImg', source: 'tubiao_2', width: 40, height: 40 }),
    ]),
    jadeButton({ id: 'cancelBtn', label: '取消', x: 60, bottom: 34 }),
    goldButton({ id: 'okBtn', label: '确定', right: 60, bottom: 34 }),
  ]),
]);

/** Where the player gives himself another name. */
export class ChangeNameUi extends skinned(dialog(SettingCtrl, { isMainDown: false }), ChangeNameSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.hear(RoleCtrl.getInstance(), GlobalConst.update_role_data, this.roleCame);
    this.hear(RoleCtrl.getInstance(), GlobalConst.update_role_attribute, this.showPrice);
    this.priceLab.ask(PRICE, PropsConst.BASE_ID_GOLD);
    this.okBtn.refusedWhen = () => this.priceLab.isShort;
    this.showPrice();
    this.addClick(this.cancelBtn, this.onHide);
    this.addClick(this.okBtn, () => RoleCtrl.getInstance().send12072(this.textDisplay.text));
  }

  /** After a lost connection, which may have taken the answer with it. */
  private roleCame(): void {
    if (RoleCtrl.getInstance().getRoleInfo()?.name === this.textDisplay.text) SettingCtrl.getInstance().closeChangeNameView();
    else this.showPrice();
  }

  private showPrice(): void {
    const isFree = (RoleCtrl.getInstance().getRoleInfo()?.rename_cnt ?? 0) <= FREE_NAMES;
    this.moneyLab.styleName = isFree ? 'newfontStyle30' : 'newfontStyle35';
    this.moneyLab.text = isFree ? '首次更改免费哦~' : '改名需消耗';
    for (const part of [this.priceLab, this.resetTreasureImg]) part.visible = part.includeInLayout = !isFree;
  }
}
