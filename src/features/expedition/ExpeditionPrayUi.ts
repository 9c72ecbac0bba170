import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, helpButton, image, jadeButton, label } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { ExpeditionConst } from './ExpeditionConst';
import { ExpeditionCtrl } from './ExpeditionCtrl';
import { PRAYER_RULES } from './expeditionRules';
import { incense } from './IncenseCount';

const prayer = <const Id extends string>(id: Id, place: number, name: string, text: string) =>
  group({ x: 26, y: 148 + place * 140, width: 568, height: 130 }, [
    image({ source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
    image({ source: `hscb_pray${place + 1}`, x: 18, y: 14 }),
    label({ styleName: 'heading', text: name, x: 132, y: 24 }),
    label({ styleName: 'bodySmall', text, x: 132, y: 66, width: 240 }),
    jadeButton({ id, label: '祈福', x: 394, y: 28, width: 156 }),
  ]);

const ExpeditionPrayUiSkin = group({}, [
  group({ id: 'group', width: 620, height: 604, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('祈福'),
    helpButton({ id: 'tipsBtn', x: 34, y: 92 }),
    incense({ id: 'assetLab', right: 40, y: 94 }),
    prayer('selectBtn1', 0, '复活', '令一名阵亡的武将满血复活'),
    prayer('selectBtn2', 1, '治愈', '令一名受伤的武将恢复如初'),
    prayer('selectBtn3', 2, '赐福', '为下一场战斗求一种祝福'),
  ]),
]);

/** Incense from ships that have burnt pays for prayers of three kinds. */
export class ExpeditionPrayUi extends skinned(dialog(ExpeditionCtrl), ExpeditionPrayUiSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    const expedition = ExpeditionCtrl.getInstance();
    this.addClick(this.tipsBtn, () => TipsCtrl.getInstance().showStringTips({ str: PRAYER_RULES }));
    this.addClick(this.selectBtn1, () => expedition.openExpeditionPrayDetailInfoUi());
    this.addClick(this.selectBtn2, () => expedition.openExpeditionPrayDetailInfoUi2());
    this.addClick(this.selectBtn3, () => expedition.openExpeditionPrayDetailInfoUi3());
    this.addDataEventListener(ExpeditionConst.SCMD_11045, () => this.assetLab.show(), this);
    this.assetLab.show();
  }
}
