import { group, scroller } from '../../core/kit/elements';
import { removeTweens, tween } from '../../engine/time/Tween';
import type { Group } from '../../engine/ui/Group';
import type { Scroller } from '../../engine/ui/Scroller';
import { BackpackGetArwardItem } from './BackpackGetArwardItem';

/** In milliseconds. */
const TIME = { first: 400, next: 200, scrollDelay: 50, scroll: 100 };
/** Where the middles of the rewards stand. */
const GRID = { columns: 4, left: 68, top: 79, width: 137, height: 160 };
/** With several rows the last one is seen whole, and how the one above it ends. */
const MOST_HEIGHT = 263;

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

  constructor(
    private readonly view: { readonly awardScroll: Scroller; readonly awardGroup: Group },
    private readonly most = MOST_HEIGHT,
  ) {}

  /** Returns the height that they take. */
  show(rewards: readonly { itemId: number; count: number }[]): number {
    const { awardGroup, awardScroll: scroll } = this.view;
    this.clear();
    this.awards = rewards.map(({ itemId, count }, i) => {
      const award = awardGroup.addChild(new BackpackGetArwardItem({ base_id: itemId, num: count }));
      award.setPos(GRID.left + (i % GRID.columns) * GRID.width, GRID.top + Math.floor(i / GRID.columns) * GRID.height);
      return award;
    });
    awardGroup.height = Math.ceil(rewards.length / GRID.columns) * GRID.height;
    scroll.height = Math.min(awardGroup.height, this.most);
    scroll.scrollToTop();
    this.stepLater(TIME.first);
    return scroll.height;
  }

  private stepLater(delay: number): void {
    tween<Scroller>(this.view.awardScroll).wait(delay).call(this.showNext, this);
  }

  private showNext(): void {
    const award = this.awards[this.index];
    if (!award) return;
    if (this.index && this.index % GRID.columns === 0) {
      const scrollV = GRID.height * (this.index / GRID.columns - 1) + (GRID.height * 2 - this.most);
      tween<Scroller>(this.view.awardScroll).wait(TIME.scrollDelay).to({ scrollV }, TIME.scroll);
    }
    award.startTween();
    this.index++;
    this.stepLater(TIME.next);
  }

  private clear(): void {
    removeTweens(this.view.awardScroll);
    for (const award of this.awards) award.destroy();
    this.awards = [];
    this.index = 0;
  }
}
