/*
 * Shows a seal with its head and blocks of attributes, and offers to take it off, change, refine
 * or strengthen it when a hero wears it. The data event first decides whether there is a piece to
 * act on; the buttons and their red marks follow from that. The head and the attributes are filled
 * afterwards, for any seal that the catalogue knows.
 */
import { goldButton, group, jadeButton, list } from '../../core/kit/elements';
import { Touch } from '../../engine/events/TouchEvent';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { ESealWay } from '../gear/gearRecords';
import { slotOf } from '../gear/HeroGear';
import { checkSealJlUpRed, checkSealStrengLevUpRed } from '../gear/sealRules';
import { HeroCtrl } from '../heroes/HeroCtrl';
import type { HeroGearEntry } from '../heroes/HeroRecord';
import { PropsCtrl } from '../items/PropsCtrl';
import { GearTipView } from './GearTipView';
import { SealTipsAttrRenderer } from './SealTipsAttrRenderer';
import { goodsHead, markedButton, TIP_WIDTH, tipBody, tipButtons, tipClose, tipSheet } from './tipFrame';
import type { SealTipsData } from './tipRecords';
import { TipsConst, tipsType } from './TipsConst';

const SealTipsSkin = group({}, [
  group({ width: TIP_WIDTH, horizontalCenter: 0, verticalCenter: 0 }, [
    tipSheet,
    group(tipBody, [
      goodsHead([]),
      list({ id: 'attrList', itemRenderer: SealTipsAttrRenderer, layout: { unequal: true, gap: 10 } }),
      group({ id: 'btnGroup', ...tipButtons, layout: row({ gap: 14, justify: 'middle' }) }, [
        jadeButton({ id: 'putDownBtn', label: '卸下', width: 130 }),
        markedButton('changeBtn', '更换', 'ghRed'),
        markedButton('jinglianBtn', '精炼', 'jlRed'),
        markedButton('qianghuaBtn', '强化', 'qhRed', goldButton),
      ]),
    ]),
    tipClose,
  ]),
]);

/** What strengthening and refining have made of a seal. Only what a hero of the player's wears can be changed. */
export class SealTips extends skinned(GearTipView<HeroGearEntry>, SealTipsSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.groupChange.addEventListener(Touch.tap, this.close, this);
    this.addDataEventListener(TipsConst.SHOW_SEAL_TIPS, this.setSeal, this);
    const { gear, seals } = HeroCtrl.getInstance();
    this.addAction(this.putDownBtn, ({ pos, hero_id }) => seals.send20041(pos, hero_id));
    this.addAction(this.changeBtn, ({ base_id }) => gear.openHeroChoiceEquipUiFunc(slotOf(base_id)));
    // Refining and strengthening open through the same call, and only the ESealWay tells them
    // apart.
    this.addAction(this.jinglianBtn, (seal) => seals.showHeroSealCultivate(seal, ESealWay.refine));
    this.addAction(this.qianghuaBtn, (seal) => seals.showHeroSealCultivate(seal, ESealWay.strengthen));
  }

  private setSeal({ base_id, sealData, arrtList, streng_lev, jl_lev, tips_type }: SealTipsData): void {
    // Both conditions are needed: the tip must come from a hero's equipment, and the seal must
    // carry a hero_id. The second check also narrows the type to an entry with the pos and hero_id
    // that taking off sends. Otherwise the piece is cleared, so that no action can reach the seal
    // of an earlier tip.
    this.piece = tips_type === tipsType.heroEquip && 'hero_id' in sealData ? sealData : undefined;
    if (this.piece) {
      this.offer(this.putDownBtn, this.changeBtn, this.jinglianBtn, this.qianghuaBtn);
      // The marks are set only here, since without a piece their buttons aren't offered.
      // Strengthening and refining are judged by the seal's base id and level, changing by the
      // worn entry itself.
      this.qhRed.visible = checkSealStrengLevUpRed(base_id, streng_lev);
      this.jlRed.visible = checkSealJlUpRed(base_id, jl_lev);
      this.ghRed.visible = HeroCtrl.getInstance().seals.checkSealGhRed(this.piece);
    } else this.offer();
    // The buttons are settled before this lookup, so they don't depend on the catalogue. A seal
    // without a row there gets neither a new head nor new attributes.
    const goods = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id);
    if (!goods) return;
    this.showHead(goods, sealData);
    this.attrList.show(arrtList);
  }
}
