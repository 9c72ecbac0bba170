import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { anywhere, ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { AdventureConst } from './AdventureConst';
import type { AdventureCtrl } from './AdventureCtrl';
import type { AdventureBoardData } from './adventureRecords';
import { type AdventureShopGoods, ETombShop, type TombWare } from './encounterRecords';

export const MERCHANT_PICTURE = 'adventure/dl_bg_1.png';

const waresOf = (list: readonly AdventureShopGoods[], shop: ETombShop, slab = 0): TombWare[] =>
  list.map((goods) => ({ shop, goods: { ...goods }, slab }));

/** Merchants in the tomb, and the treasury, which keeps what they have shown until the round is over. */
export class Merchants {
  /** Where the player called one. */
  private place = anywhere;

  constructor(
    private readonly tomb: AdventureCtrl,
    private readonly board: () => AdventureBoardData | undefined,
  ) {}

  openTreasury(): void {
    this.tomb.askToShow(NProtoNum.S11061, {});
  }

  /** The board is told anew. That something was bought may have been lost with the connection. */
  refresh(): void {
    if (this.isSelling) NetMgr.getInstance().sendMsg(NProtoNum.S11061, {});
  }

  private get isSelling(): boolean {
    return [ViewConst.adventureShopUi, ViewConst.adventureMyShopUi].some((id) => ViewMgr.getInstance().viewIsVisible(id));
  }

  receiveTreasury({ list }: Received<11061>): void {
    const board = this.board();
    if (!board) return;
    // Whoever was back after an outage may have closed his window since.
    if (this.isSelling || NetMgr.getInstance().isRepeating) {
      for (const { aid, is_sell } of list) if (is_sell) this.tomb.sendEvent(AdventureConst.UPDATE_ADVENTURE_SHOP_DATA, aid);
      return;
    }
    const told = { wares: waresOf(list, ETombShop.treasury), time: board.end_time };
    this.tomb.openWith(ViewConst.adventureShopUi, AdventureConst.SET_ADVENTURE_SHOP_DATA, told);
  }

  /** Who waits on a slab. */
  meet(slab: number): void {
    this.tomb.askToShow(NProtoNum.S11067, { grid_id: slab });
  }

  /** With a token. */
  call(): void {
    const board = this.board();
    if (!board) return;
    if (board.call_shop <= 0) GlobalCtrl.getInstance().showErrorMsg('商贩令不足');
    else if (NetMgr.getInstance().sendOnce(NProtoNum.S11082, {})) this.place = ViewMgr.getInstance().fromHere();
  }

  receiveMerchant({ grid_id, list }: Received<11067>): void {
    this.openMyShopUi(waresOf(list, ETombShop.met, grid_id));
  }

  merchantCalled({ list, msg }: Received<11082>): void {
    this.place(() => this.openMyShopUi(waresOf(list, ETombShop.called)));
    if (msg) GlobalCtrl.getInstance().showErrorMsg(msg);
  }

  private openMyShopUi(wares: TombWare[]): void {
    ViewMgr.getInstance().showView(ViewConst.adventureMyShopUi, [MERCHANT_PICTURE], () =>
      this.tomb.sendEvent(AdventureConst.SET_ADVENTURE_MYSTIC_SHOP_DATA, wares),
    );
  }

  // ---- Buying

  openShopBuyUi(ware: TombWare): void {
    this.tomb.openWith(ViewConst.adventureShopBuyUi, AdventureConst.SET_ADVENTURE_SHOP_BUY_DATA, ware);
  }

  buy({ shop, goods: { aid: id }, slab }: TombWare): void {
    const net = NetMgr.getInstance();
    if (shop === ETombShop.treasury) net.sendOnce(NProtoNum.S11062, { aid: id });
    else if (shop === ETombShop.met) net.sendOnce(NProtoNum.S11068, { id, grid_id: slab });
    else net.sendOnce(NProtoNum.S11083, { id });
  }

  openBatchBuyUi(): void {
    ViewMgr.getInstance().showView(ViewConst.adventureBatchBuyUi);
  }

  send11080(num: number): boolean {
    return NetMgr.getInstance().sendOnce(NProtoNum.S11080, { num });
  }
}
