import { group } from '../../core/kit/elements';
import type { Point } from '../../engine/display/Node';
import type { Component } from '../../engine/ui/Component';
import { skinned } from '../../engine/ui/skin';
import { ResolvePage } from '../../player/altar/ResolvePage';
import type { ResolvePlace } from '../../player/altar/ResolvePlace';
import type { ItemShowData } from '../../player/bag/ItemShowData';
import { numberBar } from '../../player/widgets/ComNumberBarUi';
import { GodAnimalConst } from './GodAnimalConst';
import { GodAnimalCtrl } from './GodAnimalCtrl';
import { HELP } from './GodAnimalMeltUi';
import { MeltCell } from './MeltCell';

/** Before the fire. */
const PLACE = { x: 360, y: 604 };
/** Below the head of the list. */
const BAR_Y = 122;

const FragmentMeltSkin = group({}, [numberBar({ id: 'numberBar', x: 18 })]);

/** Fragments that the player gives up, as many of one kind as he likes. */
export class FragmentMeltUi extends skinned(ResolvePage<ItemShowData>, FragmentMeltSkin) {
  override name = 'FragmentMeltUi';
  protected override readonly words = { thing: '碎片', act: '分解', help: HELP };
  private piece: ItemShowData | undefined;

  protected override get choice() {
    return GodAnimalCtrl.getInstance().melting.pieces;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const others = [this.place1, this.place2, this.place3, this.place4, this.place5, this.place6, this.place7];
    for (const place of others) place.visible = false;
    this.place0.moveTo(PLACE.x, PLACE.y);
    this.choiceNumLabel.visible = false;
    this.goodsList.layout = { abreast: GodAnimalConst.GODANIMAL_RESOLVE_COLUMN_MAX_COUNT };
    this.goodsList.itemRenderer = MeltCell;
    this.numberBar.setMinNum(0);
    this.numberBar.setBackFun((count) => this.setCount(count));
    this.addClick(this.btn2, () => this.choice.openPieceRewardUi());
    this.addDataEventListener(GodAnimalConst.SET_GOD_ANIMAL_PIECES_DATA, this.showPieces, this);
    this.addDataEventListener(GodAnimalConst.SET_GOD_ANIMAL_RESOLVE_PIECE_DATA, this.choose, this);
    this.addDataEventListener(GodAnimalConst.GOD_PIECES_BACK_MSG, this.melted, this);
    this.choose(undefined);
  }

  override onShow(): void {
    super.onShow();
    this.choice.getPieces();
  }

  override onHide(): void {
    super.onHide();
    this.choose(undefined);
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.numberBar.top = (this.rosterGroup.top ?? 0) + BAR_Y;
  }

  private showPieces(pieces: readonly ItemShowData[]): void {
    this.goodsList.refresh(pieces);
    this.showNumber(pieces.length);
    const { piece } = this;
    if (piece && !pieces.some(({ id, quantity }) => id === piece.id && quantity === piece.quantity)) this.choose(undefined);
  }

  /** What is left of them must be chosen again. */
  private melted(): void {
    this.dissolve();
    if (this.piece && !this.choice.isResolveChoice(this.piece.id)) this.choose(undefined);
  }

  private choose(piece: ItemShowData | undefined): void {
    if (this.piece) this.remove(this.piece);
    this.piece = piece;
    if (piece) this.add(piece);
    const count = piece?.quantity ?? 0;
    this.numberBar.setMaxNum(count);
    this.numberBar.setCurNum(count);
  }

  private setCount(count: number): void {
    this.choice.choosePiece(this.piece, count);
    this.choiceChanged();
  }

  protected override choiceChanged(): void {
    this.goodsList.refresh();
    this.showRewards(this.choice.pieceReward());
  }

  protected override put(piece: ItemShowData, place: ResolvePlace, from: Point): void {
    place.showGoods(piece, from);
  }

  protected override cellOf(piece: ItemShowData): Component | undefined {
    return this.goodsList.getRenderer(this.goodsList.shown.indexOf(piece));
  }
}
