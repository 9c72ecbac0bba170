import { group, scroller } from '../../core/kit/elements';
import { removeTweens, tween } from '../../engine/time/Tween';
import type { Scroller } from '../../engine/ui/Scroller';
import type { AwardGoods } from '../bag/BackpackConst';
import { BackpackGetArwardItem } from './BackpackGetArwardItem';

/** In milliseconds. */
const TIME = { first: 400, next: 200, scrollDelay: 50, scroll: 100 };
export const COLUMNS = 4;
/** Where the middles of the goods stand below a result. */
export const RESULT = { left: 68, top: 79, width: 137, height: 160 };

interface AwardGridOptions {
  /** So high a window lets them grow; what is more scrolls, and the newest row is always seen whole. */
  most: number;
  places?: typeof RESULT;
  /** Some time after each of them has appeared. */
  onShown?: () => void;
  /** There is nothing more to come. */
  onEnd?: () => void;
}

/** The place for rewards that appear one after another; an `AwardGrid` fills it. */
export const awardScroll = (y: number) =>
  scroller({ id: 'awardScroll', bounces: false, horizontalCenter: 0, y, width: 548, height: 0 }, [
    group({ id: 'awardGroup', width: 548 }),
  ]);

/** Shows what was won, one thing after another, four abreast. */
export class AwardGrid {
  private awards: BackpackGetArwardItem[] = [];
  /** How many of them have appeared. */
  private index = 0;
  private readonly content;
  private readonly places;

  constructor(
    private readonly scroll: Scroller,
    private readonly options: AwardGridOptions,
  ) {
    this.content = scroll.viewport!;
    this.places = options.places ?? RESULT;
  }

  /** Returns the height that they take. Their window may need some time until it has opened. */
  show(rewards: readonly AwardGoods[], opening = 0): number {
    const { scroll, content, places } = this;
    this.clear();
    this.awards = rewards.map((goods, i) => {
      const award = content.addChild(new BackpackGetArwardItem(goods));
      award.setPos(places.left + (i % COLUMNS) * places.width, places.top + Math.floor(i / COLUMNS) * places.height);
      return award;
    });
    content.height = Math.ceil(rewards.length / COLUMNS) * places.height;
    scroll.height = Math.min(content.height, this.options.most);
    scroll.scrollToTop();
    tween(scroll)
      .wait(opening + TIME.first)
      .call(this.showNext, this);
    return scroll.height;
  }

  private showNext(): void {
    const { awards, index, options, scroll } = this;
    const award = awards[index];
    if (!award) {
      if (index) options.onEnd?.();
      return;
    }
    if (index && index % COLUMNS === 0) this.scrollTo(index / COLUMNS);
    award.startTween();
    this.index++;
    tween(scroll)
      .wait(TIME.next)
      .call(() => {
        this.showNext();
        options.onShown?.();
      });
  }

  private scrollTo(row: number): void {
    const scrollV = Math.max((row + 1) * this.places.height - this.options.most, 0);
    tween(this.scroll).wait(TIME.scrollDelay).to({ scrollV }, TIME.scroll);
  }

  private clear(): void {
    removeTweens(this.scroll);
    for (const award of this.awards) award.destroy();
    this.awards = [];
    this.index = 0;
  }
}
