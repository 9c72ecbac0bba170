import { GlobalConst } from '../../common/global/GlobalConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { CtrlBase } from '../../core/CtrlBase';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import type { CardHero } from '../../player/heroes/heroTaps';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { TravelConst } from './TravelConst';
import { TravelModel } from './TravelModel';
import type { TravelEvent } from './travelRecords';
import { pickTravellers } from './travelRules';

/** The server's words for a trip whose reward the player has already. */
const GONE = '事件不存在';
/** What is left of the price while the server has its travel days. */
const ACTIVITY_SHARE = 0.9;

/** Sends heroes whom nobody needs on trips. */
export class TravelCtrl extends CtrlBase<TravelModel> {
  protected override m_curModel = new TravelModel();

  override registerNetListener(): void {
    this.onMessage(30201, (state) => this.m_curModel.scmd30201Handler(state));
    this.onReply(30202, this.scmd30202Handler);
    this.onMessage(30203, this.scmd30203Handler);
    // Other events lie there now.
    this.onReply(30204, this.send30201);
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_attribute, this.roleChanged, this);
  }

  override reqDataBeforeEnter(): void {
    this.send30201();
  }

  override clearCtrlState(): void {
    this.m_curModel.clear();
  }

  private roleChanged(field: string): void {
    if (field === 'travel') this.m_curModel.scmd30201Handler();
  }

  openTravelViewWithOut(): void {
    if (RoleCtrl.getInstance().level < TravelConst.TRAVEL_OPEN_LEV) {
      GlobalCtrl.getInstance().showErrorMsg(`角色${TravelConst.TRAVEL_OPEN_LEV}级开启`);
      return;
    }
    MainCtrl.getInstance().selectMainFunc(funcGroup.fight);
    // With the campaign's pictures, too: its screen may have to load them again, and would come up over this window.
    ViewMgr.getInstance().showView(ViewConst.travelUi, ['hangup.json', 'travel.json']);
  }

  openDispatch(event: TravelEvent): void {
    this.openWith(ViewConst.travelDispatchUi, TravelConst.INIT_TRAVEL_DISPATCH_INFO, event);
  }

  /** What a trip costs today. */
  priceOf(event: TravelEvent): number {
    const price = this.m_curModel.rarityOf(event)?.travel_value ?? 0;
    return this.m_curModel.scmd30201Data?.is_activity_open === 1 ? price * ACTIVITY_SHARE : price;
  }

  // ---- Who goes

  clickHeroItem(hero: CardHero): void {
    this.sendEvent(TravelConst.CLICK_TRAVEL_HERO_ITEM, hero as HeroRecord);
  }

  cancelSelectHeroItem(hero: CardHero): void {
    this.sendEvent(TravelConst.CANCEL_SELECT_TRAVEL_HERO, hero as HeroRecord);
  }

  getHeroList(event: TravelEvent): HeroRecord[] {
    const idle = HeroCtrl.getInstance().getHeroDataByRealm(0);
    return pickTravellers(
      idle.filter(({ id }) => !this.m_curModel.isAway(id)),
      this.m_curModel.conditionsOf(event),
    );
  }

  // ---- Messages

  send30201(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S30201, {});
  }

  send30202(id: number, heroes: readonly { id: number }[]): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S30202, { id, hero_id_list: heroes.map((hero) => ({ id: hero.id })) });
  }

  /** Ends a trip early, or takes what it has brought. */
  send30203(id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S30203, { id });
  }

  /** Other events: a second one would throw away what nobody has seen. */
  send30204(): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S30204, {});
  }

  private scmd30202Handler(dispatch: Received<30202>): void {
    ViewMgr.getInstance().closeAnswered(ViewConst.travelDispatchUi);
    this.m_curModel.scmd30202Handler(dispatch);
  }

  private scmd30203Handler({ res, msg }: Received<30203>): void {
    if (res) this.send30201();
    else if (msg !== GONE) GlobalCtrl.getInstance().showErrorMsg(msg);
  }
}
