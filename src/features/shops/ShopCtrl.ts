import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { CtrlBase } from '../../core/CtrlBase';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { GeneralOfficeCtrl } from '../office/GeneralOfficeCtrl';
import { shopType } from './ShopConst';
import { ShopModel } from './ShopModel';

/** Buys in the shops. */
export class ShopCtrl extends CtrlBase {
  private static gShopCtrl: ShopCtrl | undefined;

  static getInstance(): ShopCtrl {
    return (this.gShopCtrl ??= new ShopCtrl());
  }

  protected override m_curModel = new ShopModel();

  override getCurlModel(): ShopModel {
    return this.m_curModel;
  }

  override registerNetListener(): void {
    this.onMessage(12101, ({ type }) => {
      if (type === shopType.General) GeneralOfficeCtrl.getInstance().closeGeneralOfficeBuyGoodsUi();
    });
    this.onMessage(12199, ({ code }) => GlobalCtrl.getInstance().showErrorMsg(code));
  }

  send12101(type: number, id: number, num: number, use_type = 0): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S12101, { type, id, num, use_type });
  }
}
