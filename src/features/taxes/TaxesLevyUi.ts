import { dialogFrame } from '../../core/kit/dialogFrame';
import { countdown, group, helpButton } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { dialog } from '../../core/views/DialogUi';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { TaxesLevyConst } from './TaxesLevyConst';
import { TaxesLevyCtrl } from './TaxesLevyCtrl';
import { TaxTier, taxTier } from './TaxTier';

const HELP = [
  '1、每日税金征收会刷新3次，每次刷新都会重置征税的剩余次数',
  '2、征税每日刷新时间：0:00,9:00,19:00',
  '3、提升VIP等级可增加征税的铜钱获取量',
].join('\n');

const TaxesLevyUiSkin = group({}, [
  group({ id: 'group', width: 620, height: 636, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('税金征收'),
    helpButton({ id: 'helpBtn', x: 34, y: 92 }),
    countdown({ id: 'timeLab', styleName: 'body', horizontalCenter: 0, y: 100 }),
    ...[1, 2, 3].map((tier) => taxTier({ name: `tier${tier}`, tier, x: 34, y: 148 + (tier - 1) * 150 })),
  ]),
]);

/** The popup in which taxes are levied. */
export class TaxesLevyUi extends skinned(dialog(TaxesLevyCtrl), TaxesLevyUiSkin) {
  private readonly tiers = this.group.children.filter((child) => child instanceof TaxTier);

  protected override childrenCreated(): void {
    super.childrenCreated();
    const taxes = TaxesLevyCtrl.getInstance();
    this.timeLab.words = (left) => `下次刷新：${CommonUtils.getTimeFormat(left)}`;
    this.addDataEventListener(TaxesLevyConst.SCMD_30701_HANDLER, this.showTaxes, this);
    this.addClick(this.helpBtn, () => TipsCtrl.getInstance().showStringTips({ str: HELP }));
    this.tiers.forEach(({ levyBtn }, i) => this.addClick(levyBtn, () => taxes.send30702(i + 1)));
    taxes.send30701();
    this.showTaxes();
  }

  private showTaxes(): void {
    const taxes = TaxesLevyCtrl.getInstance();
    const { state } = taxes.getCurlModel();
    if (!state) return;
    for (const { type, left_times } of state.tax_list) {
      this.tiers[type - 1]?.show(taxes.getCurlModel().getTaxesAwardByTypeAndLev(type)?.num, left_times);
    }
    this.timeLab.run(state.left_refresh_time - NetMgr.getInstance().getTime(), () => taxes.send30701());
  }
}
