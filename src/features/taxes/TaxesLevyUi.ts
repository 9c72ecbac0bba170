import { dialogFrame } from '../../core/kit/dialogFrame';
import { button, group, label } from '../../core/kit/elements';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { singleTaps } from '../../core/utils/singleTaps';
import { DialogUi } from '../../core/views/DialogUi';
import { Timer } from '../../engine/time/Timer';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { TaxesLevyConst } from './TaxesLevyConst';
import { TaxesLevyCtrl } from './TaxesLevyCtrl';
import { TaxTier, taxTier } from './TaxTier';

const SECOND = 1000;
const HELP = [
  '1、每日税金征收会刷新3次，每次刷新都会重置征税的剩余次数',
  '2、征税每日刷新时间：0:00,9:00,19:00',
  '3、提升VIP等级可增加征税的铜钱获取量',
].join('\n');

const TaxesLevyUiSkin = group({}, [
  group({ id: 'group', width: 620, height: 636, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('税金征收'),
    button({ id: 'helpBtn', look: { up: 'btn_help' }, x: 34, y: 92, width: 44, height: 46, touchMargin: 14 }),
    label({ id: 'timeLab', styleName: 'body', horizontalCenter: 0, y: 100 }),
    ...[1, 2, 3].map((tier) => taxTier({ name: `tier${tier}`, tier, x: 34, y: 148 + (tier - 1) * 150 })),
  ]),
]);

/** The popup in which taxes are levied. */
export class TaxesLevyUi extends skinned(DialogUi, TaxesLevyUiSkin) {
  private readonly tiers = this.group.children.filter((child) => child instanceof TaxTier);
  private readonly timer = new Timer(SECOND, 0, this.countDown, this);

  constructor() {
    super(TaxesLevyCtrl.getInstance());
    this.setTweenObject(this.group);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const taxes = TaxesLevyCtrl.getInstance();
    this.addDataEventListener(TaxesLevyConst.SCMD_30701_HANDLER, this.showTaxes, this);
    this.addClick(this.helpBtn, () => TipsCtrl.getInstance().showStringTips({ str: HELP }));
    this.tiers.forEach(({ levyBtn }, i) =>
      this.addClick(
        levyBtn,
        singleTaps(() => taxes.send30702(i + 1)),
      ),
    );
    taxes.send30701();
    this.showTaxes();
  }

  private showTaxes(): void {
    const model = TaxesLevyCtrl.getInstance().getCurlModel();
    for (const { type, left_times } of model.state?.tax_list ?? []) {
      this.tiers[type - 1]?.show(model.getTaxesAwardByTypeAndLev(type)?.num, left_times);
    }
    this.showTime();
    this.timer.start();
  }

  private get secondsLeft(): number {
    return (TaxesLevyCtrl.getInstance().getCurlModel().state?.left_refresh_time ?? 0) - NetMgr.getInstance().getTime();
  }

  private showTime(): void {
    this.timeLab.text = `下次刷新：${CommonUtils.getTimeFormat(Math.max(this.secondsLeft, 0))}`;
  }

  private countDown(): void {
    if (this.secondsLeft > 0) this.showTime();
    else TaxesLevyCtrl.getInstance().send30701();
  }

  override onDestroy(): void {
    this.timer.stop();
    super.onDestroy();
  }
}
