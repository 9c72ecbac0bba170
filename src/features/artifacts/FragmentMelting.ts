import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { sellGoodsType } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import type { ItemShowData } from '../../player/bag/ItemShowData';
import type { ResolveRewardEntry } from '../../player/heroes/resolveRewards';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { rewardsIn } from '../../player/items/RewardVo';
import type { GodAnimalCtrl } from './GodAnimalCtrl';
import { GodAnimalConst } from './GodAnimalConst';

const rowOf = (piece: ItemShowData | undefined) => piece && PropsCtrl.getInstance().getItemDataConfigByBaseId(piece.base_id);

/** Which fragments the player gives up for iron, and how many of them. */
export class FragmentMelting {
  private piece: ItemShowData | undefined;
  private count = 0;

  constructor(private readonly artifacts: GodAnimalCtrl) {}

  clearAllResolve(): void {
    this.choosePiece(undefined, 0);
  }

  /** A tap on those that are offered. */
  tap(id: number): void {
    const piece = BackpackCtrl.getInstance().GetItemById(id);
    if (piece) this.artifacts.sendEvent(GodAnimalConst.SET_GOD_ANIMAL_RESOLVE_PIECE_DATA, piece);
  }

  choosePiece(piece: ItemShowData | undefined, count: number): void {
    this.piece = piece;
    this.count = count;
  }

  isResolveChoice(id: number): boolean {
    return this.piece?.id === id;
  }

  getAnimalPiecesData(): ItemShowData[] {
    const pieces = PropsCtrl.getInstance().findGoodsByGroupAndType(PropsConst.ITEM_GROUP_14);
    return [...pieces].sort((a, b) => a.base_id - b.base_id);
  }

  getPieces(): void {
    this.artifacts.sendEvent(GodAnimalConst.SET_GOD_ANIMAL_PIECES_DATA, this.getAnimalPiecesData());
  }

  /** For as many as were chosen. */
  pieceReward(): ResolveRewardEntry[] {
    const [price] = rewardsIn(rowOf(this.piece)?.sell_prize);
    return price && this.count ? [{ base_id: price.base_id, quantity: price.quantity * this.count }] : [];
  }

  openPieceRewardUi(): void {
    const { piece, count } = this;
    if (!piece || !count) {
      ViewMgr.getInstance().showTips('请放入需要分解的神器碎片');
      return;
    }
    const { SET_GOD_RESOLVE_REWARD_UI_DATA: event } = GodAnimalConst;
    const fragment = { name: rowOf(piece)?.name ?? '', count };
    this.artifacts.openWith(ViewConst.godAnimalResolveRewardUi, event, this.pieceReward(), fragment);
  }

  sellPieces(): void {
    const { piece, count } = this;
    if (piece) BackpackCtrl.getInstance().sendSellGoods(sellGoodsType.backpack, [{ id: piece.id, quantity: count }]);
  }

  /** The bag has them no more. Others may be chosen by now. */
  piecesSold(sold: readonly { id: number }[] = []): void {
    if (!sold.length || sold.some(({ id }) => this.isResolveChoice(id))) this.clearAllResolve();
    this.artifacts.sendEvent(GodAnimalConst.GOD_PIECES_BACK_MSG);
    this.getPieces();
  }
}
