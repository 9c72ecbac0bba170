import { GlobalCtrl } from '../../../common/global/GlobalCtrl';
import { dialogFrame } from '../../../core/kit/dialogFrame';
import { goldButton, group, image, label, list, redDot, remoteIcon } from '../../../core/kit/elements';
import { dialog } from '../../../core/views/DialogUi';
import { row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { NetMgr } from '../../../net/NetMgr';
import { NProtoNum } from '../../../net/NProtoNum';
import { BackpackCtrl } from '../../../player/bag/BackpackCtrl';
import { gearCell } from '../../../player/gear/gearCell';
import { ShenBingItemSlot } from '../../../player/gear/ShenBingItemSlot';
import { HeroConst } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { PropsConst } from '../../../player/items/PropsConst';
import { PropsCtrl } from '../../../player/items/PropsCtrl';
import type { ShenBingTipsData } from '../../../player/tips/tipRecords';
import { TipsCtrl } from '../../../player/tips/TipsCtrl';
import { costCell } from '../../../player/widgets/CostCell';
import { ShenBingStrengthenAttrItemRenderer } from './ShenBingStrengthenAttrItemRenderer';

const { HERO_SHEN_BING_MAX_LEV: TOP, HERO_SHEN_BING_OMNIPOTENT: ANY_WEAPON } = HeroConst;
const WIDTH = 640;

const ShenBingStrengthenUiSkin = group({}, [
  group({ id: 'group', width: WIDTH, height: 850, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('神兵强化'),
    group({ x: 30, y: 98, width: WIDTH - 60, height: 146 }, [
      image({ id: 'colorImg', left: 0, right: 0, top: 0, bottom: 0 }),
      gearCell({ id: 'goodsItem', x: 18, y: 16 }),
      group({ id: 'infoGroup', x: 148, y: 14, width: 414, height: 118 }, [
        image({ source: 'input_lacquer', left: 0, right: 0, top: 0, bottom: 0 }),
        label({ id: 'nameLabel', x: 18, y: 12, width: 378, height: 36, wraps: false, fits: true }),
        label({ id: 'descLabel', styleName: 'smallOnDark', x: 18, y: 52, width: 378, height: 60, fits: true }),
      ]),
    ]),
    list({ id: 'attrList', x: 30, y: 262, itemRenderer: ShenBingStrengthenAttrItemRenderer }),
    label({ id: 'isMaxImg', styleName: 'title', size: 48, text: '已达最高等级', horizontalCenter: 0, y: 640, visible: false }),
    group({ id: 'strengGroup', left: 0, right: 0, y: 548, height: 270 }, [
      group({ id: 'costGroup', horizontalCenter: 0, height: 154, layout: row({ gap: 30 }) }, [
        costCell({ id: 'item0' }),
        costCell({ id: 'item1' }),
      ]),
      group({ left: 34, y: 186, height: 72, layout: row({ gap: 8, align: 'middle' }) }, [
        remoteIcon({ id: 'img', width: 50, height: 50 }),
        group({}, [
          label({ styleName: 'bodySmall', text: '可代替神兵' }),
          label({ id: 'goodsNunLabel', styleName: 'numberOnPaper', size: 22, y: 26 }),
        ]),
      ]),
      group({ id: 'stengthenBtn', horizontalCenter: 0, y: 184, width: 230, height: 76, centred: true, touchEnabled: true }, [
        goldButton({ id: 'face', label: '强化', width: 230, height: 76 }),
        redDot({ id: 'red', x: 206, y: -6 }),
      ]),
    ]),
  ]),
]);

/** Makes the divine weapon that a hero wears better, level by level. */
export class ShenBingStrengthenUi extends skinned(dialog(HeroCtrl), ShenBingStrengthenUiSkin) {
  private readonly slot = new ShenBingItemSlot(this.goodsItem, true);
  private record: ShenBingTipsData | undefined;
  private level = 0;
  /** Copies that the next level lacks. */
  private needGoods = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.img.icon = `item/${PropsCtrl.getInstance().getItemDataConfigByBaseId(ANY_WEAPON)?.icon}.png`;
    this.addClick(this.stengthenBtn, this.strengthen);
    this.face.refusedWhen = () => !this.red.visible;
    this.addDataEventListener(HeroConst.SET_SHENBING_STRENGTHEN_UI_DATA, this.setData, this);
    this.addDataEventListener(
      HeroConst.BACK_20022_DATA,
      (level, heroId) => heroId === this.record?.hero_id && this.showLevel(level, true),
      this,
    );
    this.addDataEventListener(HeroConst.HERO_RED_CHANGE_EVENT, this.showPrice, this);
  }

  private setData(record: ShenBingTipsData): void {
    this.record = record;
    const { base_id, hero_id, itemShowData: itemData } = record;
    this.slot.updateData({ base_id, hero_id, itemData });
    const goods = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id);
    if (goods) {
      this.nameLabel.styleName = PropsConst.STYLE_COLOR_LIST3[goods.color];
      this.nameLabel.text = goods.name;
      this.colorImg.source = TipsCtrl.getInstance().getEquipTitileColorImg(goods.color);
    }
    this.showLevel(BackpackCtrl.getInstance().getShenBingStrengLev(itemData ?? undefined), false);
  }

  private showLevel(level: number, needEffect: boolean): void {
    if (!this.record) return;
    const { base_id } = this.record;
    const { weapons } = HeroCtrl.getInstance();
    const isMax = level >= TOP;
    this.level = level;
    this.slot.setLev(level);
    this.isMaxImg.visible = isMax;
    this.strengGroup.visible = !isMax;
    this.attrList.refresh(weapons.getShenBingStrengPreviewData(base_id, level, needEffect));
    this.descLabel.text = isMax ? '' : `下一天赋：${weapons.getNextShenBingTalentInfoData(base_id, level)?.desc ?? ''}`;
    this.showPrice();
  }

  /** Also when the player's means have changed. */
  private showPrice(): void {
    if (!this.record) return;
    const { base_id: weaponId, itemShowData } = this.record;
    const { weapons } = HeroCtrl.getInstance();
    const props = PropsCtrl.getInstance();
    this.red.visible = weapons.getShenBingStrengRed(itemShowData, this.level);
    const costs = (weapons.getShenBingStrengCostList(weaponId, this.level) ?? []).map(({ base_id, quantity: needNum }) => {
      const curNum = base_id === PropsConst.BASE_ID_ICON ? props.ownedNum(base_id) : props.findShenBingGoodsNum(base_id);
      return { base_id, curNum, needNum };
    });
    const copies = costs.find(({ base_id }) => base_id === weaponId);
    this.needGoods = copies ? Math.max(copies.needNum - copies.curNum, 0) : 0;
    this.item0.show(costs[0]);
    this.item1.show(costs[1]);
    this.goodsNunLabel.text = `×${props.findGoodsNum(ANY_WEAPON)}`;
  }

  /** The bag lacks what the last step has taken before its answer comes. */
  private strengthen(): void {
    const { record, needGoods } = this;
    if (!record?.itemShowData || NetMgr.getInstance().isAwaited(NProtoNum.S20022)) return;
    const { weapons } = HeroCtrl.getInstance();
    const { pos } = record.itemShowData;
    if (needGoods > PropsCtrl.getInstance().findGoodsNum(ANY_WEAPON)) {
      GlobalCtrl.getInstance().showErrorMsg('强化所需材料不足');
    } else if (needGoods && !weapons.notTips) weapons.openShenBingCostAlertUi(record.base_id, needGoods, pos);
    else weapons.send20022(pos);
  }
}
