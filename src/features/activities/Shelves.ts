import { GameWorld } from '../../core/GameWorld';
import { group, image, label, list, scroller } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { row } from '../../engine/ui/layouts';
import type { RendererClass } from '../../engine/ui/List';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { inRows } from '../../player/heroes/heroRow';
import { OFFERS } from '../../player/widgets/OfferWindow';
import { ABREAST, ROW_HEIGHT } from '../../player/widgets/SaleCell';
import { timeLeft } from '../../player/widgets/timeLeft';

const LINE = 52;
const CLOSEST = 10;
const SHELVES = { left: 12, right: 12, top: OFFERS.top + LINE, bottom: OFFERS.bottom };

const ShelvesSkin = group({}, [
  label({ id: 'timeLab', styleName: 'name', size: 21, x: OFFERS.left + 8, y: OFFERS.top + 6 }),
  group({ id: 'assetGroup', right: OFFERS.right + 8, y: OFFERS.top - 2, height: 44, layout: row({ gap: 6, align: 'middle' }) }, [
    image({ id: 'moneyImg', width: 42, height: 42 }),
    label({ id: 'roleAssetLab', styleName: 'numberOnPaper', size: 28 }),
  ]),
  scroller({ id: 'content', ...SHELVES }, [list({ id: 'shopList' })]),
]);

/** A shop's page: goods on boards, what the player can pay with, and until when. */
export abstract class Shelves<Ware> extends skinned(ViewUiBase, ShelvesSkin) {
  /** A row of goods. */
  protected abstract readonly row: RendererClass<readonly Ware[]>;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.shopList.itemRenderer = this.row as RendererClass<unknown>;
  }

  protected showWares(wares: readonly Ware[]): void {
    this.shopList.refresh(inRows(wares, ABREAST));
    this.spreadShelves();
  }

  /** As it is now: it doesn't count down. */
  protected showEnd(end: number): void {
    const left = end - NetMgr.getInstance().getTime();
    this.timeLab.text = timeLeft(left);
  }

  /** On tall phones they hang further apart, or a little closer where that shows all of them. */
  private spreadShelves(): void {
    const rows = this.shopList.shown.length;
    const room = GameWorld.winHeight - SHELVES.top - SHELVES.bottom - rows * ROW_HEIGHT;
    const closer = room / Math.max(rows - 1, 1);
    const gap = room > 0 ? room / Math.max(rows, 1) : closer < -CLOSEST ? 0 : closer;
    if (gap !== this.shopList.layout.gap) this.shopList.layout = { gap };
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.spreadShelves();
  }
}
