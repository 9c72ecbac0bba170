/*
 * Sends the use of goods to the server, or opens a choice when the goods are a gift with several
 * contents. For silent groups it remembers in `inUse` what quantity each use should leave, and
 * reports success once the bag's events show that quantity or less. `listen` must have run for
 * this, since the confirmations come only through those events. A full bag update or an error
 * answer forgets all open uses.
 */
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { PropsCtrl } from '../items/PropsCtrl';
import { BackpackConst, type GiftSelectData } from './BackpackConst';
import type { BackpackCtrl } from './BackpackCtrl';

/** Using these changes nothing that the player would see: a line says that it worked. */
const SILENT_GROUPS = [19, 20, 21];

/** Uses goods, and opens the gifts of which the player chooses one thing. */
export class GoodsUse {
  /** Goods whose uses the server hasn't answered yet: how many each use leaves. */
  private readonly inUse = new Map<number, number[]>();

  constructor(private readonly bag: BackpackCtrl) {}

  listen(): void {
    // After a lost connection nobody answers what was asked before.
    this.bag.addEventListener(BackpackConst.BACKPACK_UPDATE, this.clear, this);
    // BagStorages sends this event and the next for the bag; the god animals' storage has its own,
    // so equal ids there confirm nothing here.
    this.bag.addEventListener(BackpackConst.BACKPACK_UPDATE_ITEM, this.goodsChanged, this);
    this.bag.addEventListener(BackpackConst.BACKPACK_DELETE_ITEM, this.goodsGone, this);
  }

  clear(): void {
    this.inUse.clear();
  }

  useGoods(baseId: number, id: number, quantity: number): void {
    const props = PropsCtrl.getInstance();
    if (props.getIsChoiceGift(baseId)) {
      // Choosing sends its own message later, through `send17037`, so no 17008 goes out. An
      // unknown gift gives null, and then no view opens.
      this.openGiftSelectUi(this.getIGiftData(id, baseId));
      return;
    }
    const isSilent = SILENT_GROUPS.includes(props.getItemDataConfigByBaseId(baseId)?.group ?? 0);
    if (isSilent) {
      const uses = this.inUse.get(id) ?? [];
      // A use begun before the last answer counts from what that one will leave, as the bag still
      // shows the old quantity. With 3 pieces, two uses of 1 give [2, 1]. Once all are confirmed
      // the list is empty and the bag's quantity counts again.
      const left = uses.at(-1) ?? this.bag.GetItemById(id)?.quantity ?? 0;
      this.inUse.set(id, [...uses, left - quantity]);
    }
    NetMgr.getInstance().sendMsg(NProtoNum.S17008, { id, quantity });
  }

  private goodsChanged({ items }: Received<17001>): void {
    for (const { id, quantity } of items) this.confirm(id, quantity);
  }

  private goodsGone({ items }: Received<17002>): void {
    // Goods that are gone confirm every open use, since no remainder is below -Infinity.
    for (const { id } of items) this.confirm(id, -Infinity);
  }

  private confirm(id: number, quantity: number): void {
    const uses = this.inUse.get(id);
    if (!uses) return;
    // A use stays open while the goods number more than it should leave. With [2, 1] open, a
    // quantity of 3 confirms none, 2 confirms the first, and 1 the second as well.
    const open = uses.filter((left) => left < quantity);
    for (let done = uses.length - open.length; done > 0; done--) GlobalCtrl.getInstance().showErrorMsg('使用成功');
    this.inUse.set(id, open);
  }

  scmd17099Handler({ code }: Received<17099>): void {
    // Only the code is read, not which use failed, so all open uses are dropped; a later fall in
    // quantity then reports no success.
    this.clear();
    GlobalCtrl.getInstance().showErrorMsg(code);
  }

  // ---- Gifts

  getIGiftData(id: number, baseId: number): GiftSelectData | null {
    const rowOf = (goods: number) => PropsCtrl.getInstance().getItemDataConfigByBaseId(goods);
    const row = rowOf(baseId);
    if (!row) return null;
    const choices = Object.values(row.select_items || {});
    return {
      id,
      base_id: baseId,
      base_data: row,
      num: this.bag.GetItemById(id)?.quantity ?? 0,
      is_show_realm: row.type === 4,
      goods_list: choices.map(({ item_id: base_id, bind, num }) => ({ base_id, base_data: rowOf(base_id), bind, num })),
    };
  }

  openGiftSelectUi(gift: GiftSelectData | null): void {
    if (gift) this.bag.openWith(ViewConst.backpackGiftSelectUi, BackpackConst.SHOW_GIFT_SELECT_UI_DATA, gift);
  }

  send17037(id: number, selectId: number, num: number): void {
    // The id is passed as the key too: a second choice for the same gift isn't sent while the
    // first awaits its answer.
    NetMgr.getInstance().sendOnce(NProtoNum.S17037, { id, select_id: selectId, num }, id);
  }

  scmd17037Handler({ res, code }: Received<17037>): void {
    if (res === 0) GlobalCtrl.getInstance().showErrorMsg(code);
    else this.bag.closeGiftSelectUi();
  }
}
