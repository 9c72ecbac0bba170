import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, label } from '../../core/kit/elements';
import { HtmlUtil } from '../../core/utils/HtmlUtil';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { privilege } from '../../player/payments/WelfareConst';
import { WelfareCtrl } from '../../player/payments/WelfareCtrl';
import { TravelCtrl } from './TravelCtrl';

const ACTIVE = '<font color=#8bff70>（已激活）</font>';
const INACTIVE = '<font color=#ff3a3a>（未激活）</font>';

const gift = <const Id extends string>(id: Id, rarity: number, name: string, text: string) =>
  group({ width: 572, height: 138 }, [
    image({ source: 'row_lacquer', left: 0, right: 0, top: 0, bottom: 0 }),
    image({ source: `yl_pic_pinzhi${rarity}`, x: 20, y: 34 }),
    label({ styleName: 'nameOnDark', text: name, x: 110, y: 22 }),
    label({ id, styleName: 'bodyOnDark', x: 310, y: 24 }),
    label({ styleName: 'smallOnDark', text, x: 110, y: 62, width: 440 }),
  ]);

const TravelPrivilegeSkin = group({}, [
  group({ id: 'group', width: 620, height: 420, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('游历特权'),
    group({ x: 24, y: 94 }, [gift('activeLab1', 4, '游历高级礼包', '每日首次使用刷新券或元宝刷新时，必得一封史诗来信')]),
    group({ x: 24, y: 244 }, [gift('activeLab2', 5, '游历豪华礼包', '每日第三次使用刷新券或元宝刷新时，必得一封传说来信')]),
  ]),
]);

/** What the two privileges of travel do, and whether the player has them. */
export class TravelPrivilegeUi extends skinned(dialog(TravelCtrl), TravelPrivilegeSkin) {
  override onShow(): void {
    super.onShow();
    const privileges = WelfareCtrl.getInstance().getCurlModel();
    const state = (id: number) => HtmlUtil.parser(privileges.getPrivilegeGiftStatus(id) ? ACTIVE : INACTIVE);
    this.activeLab1.runs = state(privilege.travel);
    this.activeLab2.runs = state(privilege.luxuryTravel);
  }
}
