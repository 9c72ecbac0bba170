import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { alertType } from '../../common/alert/AlertConst';
import { GlobalConst } from '../../common/global/GlobalConst';
import { playEffect } from '../../common/global/playEffect';
import { buttonLooks } from '../../core/kit/buttonLooks';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, helpButton, image, jadeButton, label, list, progressBar, scroller } from '../../core/kit/elements';
import { singleTaps } from '../../core/utils/singleTaps';
import { dialog } from '../../core/views/DialogUi';
import type { GuideStep } from '../../core/views/GuideStep';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { Node } from '../../engine/display/Node';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { privilege } from '../../player/payments/WelfareConst';
import { WelfareCtrl } from '../../player/payments/WelfareCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { priceButton } from '../../player/widgets/PriceButton';
import { TravelConst } from './TravelConst';
import { TravelCtrl } from './TravelCtrl';
import { TravelItem } from './TravelItem';
import type { Dispatch } from './travelRecords';

const { BASE_ID_REFRESH_GOODS: TICKET, BASE_ID_GOLD: GOLD } = PropsConst;
/** What other events cost once the day's free ones and the tickets are gone. */
const REFRESH_PRICE = 30;
const PRIVILEGE_GLOW = 1_000_056;

const HELP = [
  '1、通过刷新可刷出高稀有度的游历事件，事件稀有度越高奖励越丰富',
  '2、每天有2次免费刷新机会，也可以消耗刷新卷或元宝进行刷新',
  '3、在事件界面中，从上往下依次为事件奖励、执行武将、执行条件，条件中最左右的图标表示武将需要满足的星级条件，其余为武将需要满足的阵营条件',
  '4、当武将满足执行的条件后，可消耗一定的游历值执行对应的游历事件',
  '5、每次执行任务后需要进行一段时间才能完成，期间执行中的武将无法执行其他游历事件',
  '6、游历值达到上限后，离线挂机将不再获得游历值，请及时使用哦',
].join('\n');

const TravelSkin = group({}, [
  group({ id: 'group', width: 700, height: 1004, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('游历'),
    helpButton({ id: 'questionGroup', x: 32, y: 92 }),
    image({ source: 'tubiao_14', x: 92, y: 90 }),
    progressBar({ id: 'travelProgress', x: 146, y: 98, width: 350, height: 32, maximum: TravelConst.MAX_TRAVEL_VALUE }),
    jadeButton({ id: 'tequanBtn', look: buttonLooks.jadeSmall, label: '特权', x: 526, y: 86, width: 132, height: 56 }),
    group({ id: 'glowGroup', x: 592, y: 114, width: 0, height: 0, touchEnabled: false, touchChildren: false }),
    image({ source: 'yl_table', left: 20, right: 20, top: 154, height: 728 }),
    scroller({ left: 28, right: 28, top: 162, height: 712 }, [
      list({ id: 'travelList', itemRenderer: TravelItem, layout: { abreast: 2, gap: 12, gapAbreast: 12 } }),
    ]),
    group({ x: 36, y: 910, height: 44, layout: row({ gap: 6, align: 'middle' }) }, [
      image({ source: 'sys_icon_hbyl' }),
      label({ id: 'travelNumLab', styleName: 'numberOnPaper' }),
    ]),
    priceButton({ id: 'refreshGroup', horizontalCenter: 0, y: 896, width: 240, height: 76 }),
  ]),
]);

/** Six letters on a table: each asks for heroes who have nothing else to do. */
export class TravelUi extends skinned(dialog(TravelCtrl, { staysInGuide: true }), TravelSkin) {
  private readonly travel = TravelCtrl.getInstance();

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.travelProgress.labelDisplay.styleName = 'count';
    this.addDataEventListener(TravelConst.SCMD_30201, this.showEvents, this);
    this.addDataEventListener(TravelConst.SCMD_30202, this.seal, this);
    this.hear(RoleCtrl.getInstance(), GlobalConst.update_role_data, this.showTravel);
    this.hear(RoleCtrl.getInstance(), GlobalConst.update_role_attribute, this.showTravel);
    this.addClick(this.questionGroup, () => TipsCtrl.getInstance().showStringTips({ str: HELP }));
    this.addClick(this.tequanBtn, () => ViewMgr.getInstance().showView(ViewConst.travelPrivilegeUi));
    this.addClick(
      this.refreshGroup,
      singleTaps(() => this.refresh()),
    );
    this.showTravel();
    this.showEvents();
  }

  override onShow(): void {
    super.onShow();
    this.travel.send30201();
    const privileges = WelfareCtrl.getInstance().getCurlModel();
    this.glowGroup.destroyChildren();
    if ([privilege.travel, privilege.luxuryTravel].some((id) => privileges.getPrivilegeGiftStatus(id))) {
      playEffect(this.glowGroup, PRIVILEGE_GLOW, { count: -1 });
    }
  }

  /** The first letter's own button. */
  override guideTarget(step: GuideStep): Node | undefined {
    if (step.targetPath !== 'itemGroup_item1') return super.guideTarget(step);
    return (this.travelList.getRenderer(0) as TravelItem | undefined)?.excuteBtn;
  }

  private showTravel(): void {
    this.travelProgress.value = RoleCtrl.getInstance().getRoleInfo()?.travel ?? 0;
  }

  private showEvents(): void {
    const state = this.travel.getCurlModel().scmd30201Data;
    if (!state) return;
    this.travelList.refresh(state.event_list);
    const tickets = PropsCtrl.getInstance().ownedNum(TICKET);
    this.travelNumLab.text = tickets;
    if (state.left_ref_times) this.refreshGroup.showWords('免费刷新');
    else if (tickets) this.refreshGroup.showPrice('sys_icon_hbyl', 1, TICKET, '刷新');
    else this.refreshGroup.showPrice('tubiao_2', REFRESH_PRICE, GOLD, '刷新');
  }

  private seal({ id }: Dispatch): void {
    const state = this.travel.getCurlModel().scmd30201Data!;
    this.travelList.refresh();
    const at = state.event_list.findIndex((event) => event.id === id);
    (this.travelList.getRenderer(at) as TravelItem | undefined)?.seal();
  }

  private refresh(): void {
    // The events that lie there are gone already.
    if (NetMgr.getInstance().isAwaited(NProtoNum.S30204)) return;
    if (!this.travel.getCurlModel().isShiShiUp()) {
      this.travel.send30204();
      return;
    }
    AlertCtrl.getInstance().showAlert({
      type: alertType.normal,
      title: '提示',
      str: '有史诗以上的游历任务未执行，是否继续刷新？',
      backFun: () => this.travel.send30204(),
    });
  }
}
