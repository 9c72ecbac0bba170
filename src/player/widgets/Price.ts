import { StringUtil } from '../../core/utils/StringUtil';
import type { Node } from '../../engine/display/Node';
import { ticker } from '../../engine/time/Ticker';
import { Label } from '../../engine/ui/Label';
import { element } from '../../engine/ui/skin';
import { PropsCtrl } from '../items/PropsCtrl';

const ON_DARK = { enough: '#8bff70', short: '#ff4a3a' };
const ON_PAPER = { enough: '#448822', short: '#c8301f' };

/** Light letters stand on dark ground. */
const isLight = (colour: string) => parseInt(colour.slice(3, 5), 16) > 0x80;

/**
 * What something costs: `this.cost.ask(500, PropsConst.BASE_ID_GOLD)`. It is red as long as the player has less, and sees by
 * itself when he has more. The button beside it: `this.buyBtn.refusedWhen = () => this.cost.isShort`.
 */
export class Price extends Label {
  /** Shows what the player has, too: "386万/140000". */
  showsOwned = false;
  /** That is written to the last digit as well: "3860000/140000". */
  ownedInFull = false;
  private wanted = 0;
  /** Not a number until a price is asked: then nothing is written yet. */
  private owned: () => number = () => NaN;
  private lastOwned = NaN;

  /** In goods or a currency, by their id; what isn't counted so has its own count. */
  ask(count: number, purse: number | (() => number)): void {
    this.wanted = count;
    this.owned = typeof purse === 'number' ? () => PropsCtrl.getInstance().ownedNum(purse) : purse;
    this.lastOwned = NaN;
    this.compare();
  }

  /** The player can't pay it. What isn't shown isn't asked for. */
  get isShort(): boolean {
    for (let at: Node | undefined = this; at; at = at.parent) if (!at.visible) return false;
    return this.owned() < this.wanted;
  }

  protected override addedToStage(): void {
    super.addedToStage();
    ticker.add(this.compare, this);
  }

  protected override removedFromStage(): void {
    super.removedFromStage();
    ticker.remove(this.compare, this);
  }

  private compare(): void {
    const owned = this.owned();
    if (!Object.is(owned, this.lastOwned)) this.tell((this.lastOwned = owned));
  }

  private tell(owned: number): void {
    const isShort = owned < this.wanted;
    const { enough, short } = isLight(this.colour) ? ON_DARK : ON_PAPER;
    if (this.showsOwned) {
      const has = this.ownedInFull ? String(owned) : StringUtil.shortNumber(owned);
      this.runs = [{ text: has, colour: isShort ? short : enough }, { text: `/${this.wanted}` }];
    } else this.runs = [{ text: String(this.wanted), colour: isShort ? short : undefined }];
  }
}

export const price = element(Price, { styleName: 'number' });
