import { ViewConst } from '../../../core/views/ViewConst';
import { NetMgr } from '../../../net/NetMgr';
import { NProtoNum } from '../../../net/NProtoNum';
import { FestivalCtrl } from './FestivalCtrl';
import { FIRST_TAB, KNOT_TABS } from './festivalTabs';
import { PropitiousActivityConst } from './PropitiousActivityConst';
import { PropitiousActivityModel } from './PropitiousActivityModel';

/** The beast with its bag, whichever window shows them; and the third festival's own window. */
export class PropitiousActivityCtrl extends FestivalCtrl {
  private static gPropitiousActivityCtrl: PropitiousActivityCtrl | undefined;

  static getInstance(): PropitiousActivityCtrl {
    return (this.gPropitiousActivityCtrl ??= new PropitiousActivityCtrl());
  }

  protected override m_curModel = new PropitiousActivityModel();
  readonly window = {
    viewId: ViewConst.propitiousActivityMainUi,
    title: '祥瑞活动',
    tabs: KNOT_TABS,
    select: PropitiousActivityConst.CHANGE_SELECT_TAB_INDEX,
    head: 'propitiousActivity/xr_bg_qx.jpg',
    banner: 'propitiousActivity/xr_bg_jrhl.jpg',
    face: 'knot' as const,
    pictures: ['propitiousActivity.json', 'midAutumnActivity/hhl_bg_zqzl.jpg'],
  };

  override getCurlModel(): PropitiousActivityModel {
    return this.m_curModel;
  }

  openPropitiousActivityUi(tab = FIRST_TAB): void {
    this.openWindow(tab);
  }

  // ---- Requests

  send19060(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19060, {});
  }

  send19063(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S19063, {});
  }
}
