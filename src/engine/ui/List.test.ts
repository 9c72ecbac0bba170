import { beforeEach, describe, expect, it } from 'vitest';
import { Stage } from '../display/Stage';
import { Touch } from '../events/TouchEvent';
import { ticker } from '../time/Ticker';
import { Collection, RELEASE } from './Collection';
import { ItemRenderer } from './ItemRenderer';
import { Component } from './Component';
import { List } from './List';
import { SCROLL, Scroller } from './Scroller';

type Item = { n: number } | typeof RELEASE;

let shown: string[];

class Row extends ItemRenderer<Item> {
  constructor() {
    super();
    this.setSize(100, 20);
  }

  protected override dataChanged(): void {
    const { data } = this;
    shown.push(data === RELEASE || !data ? 'release' : String(data.n));
  }
}

let stage: Stage;
let scroller: Scroller;
let list: List<Item>;
let items: Collection<Item>;

beforeEach(() => {
  shown = [];
  stage = new Stage();
  scroller = new Scroller();
  scroller.setSize(100, 100);
  list = new List<Item>();
  list.itemRenderer = Row;
  items = new Collection<Item>(Array.from({ length: 1000 }, (_, n) => ({ n })));
  list.dataProvider = items;
  scroller.viewport = list;
  stage.addChild(scroller);
  stage.validateNow();
});

const liveRows = () => list.renderers.map(({ data }) => (data as { n: number }).n);

describe('List', () => {
  it('builds renderers only for the rows in sight and uses them again', () => {
    expect(liveRows().length).toBeLessThan(9);
    const children = list.numChildren;
    for (const position of [5000, 19_000, 300]) {
      scroller.scrollV = position;
      stage.validateNow();
    }
    expect(liveRows()).toContain(15);
    expect(list.numChildren).toBeLessThanOrEqual(children + 2);
    expect(list.getRenderer(900)).toBeUndefined();
  });

  it('keeps a renderer with its record when others come in front', () => {
    list.virtual = false;
    items.source = [{ n: 1 }, { n: 2 }];
    stage.validateNow();
    const second = list.getRenderer(1);
    shown = [];
    items.addItemAt({ n: 0 }, 0);
    stage.validateNow();
    expect([list.getRenderer(2) === second, second!.itemIndex, second!.y, shown]).toEqual([true, 2, 40, ['0']]);
    items.removeItemAt(0);
    expect(list.getRenderer(1)).toBe(second);
  });

  it('keeps the renderers in their rows when all records change', () => {
    const before = list.renderers;
    items.source = [{ n: 1 }, { n: 2 }, { n: 3 }];
    stage.validateNow();
    expect(list.renderers.map((row) => before.indexOf(row))).toEqual([0, 1, 2]);
  });

  it('tells renderers of replaced and refreshed records at once, and spare ones of the release', () => {
    shown = [];
    items.replaceItemAt({ n: -1 }, 0);
    expect(shown).toEqual(['-1']);
    shown = [];
    items.refresh();
    expect(shown).toHaveLength(liveRows().length);
    scroller.scrollV = 10_000;
    stage.validateNow();
    scroller.scrollV = 10_000 - 400;
    stage.validateNow();
    for (let i = 0; i < items.length; i++) items.replaceItemAt(RELEASE, i);
    items.removeAll();
    const held = list.children.map((row) => (row as Row).data);
    expect(held.every((data) => data === RELEASE)).toBe(true);
  });

  it('gives rows heights of their own', () => {
    list.layout = { unequal: true, gap: 2 };
    items.source = [{ n: 1 }, { n: 2 }, { n: 3 }];
    stage.validateNow();
    list.getRenderer(0)!.height = 50;
    stage.validateNow();
    expect(list.renderers.map(({ y }) => y)).toEqual([0, 52, 74]);
  });
});

describe('a talk of unequal lines', () => {
  class Line extends Row {
    protected override dataChanged(): void {
      super.dataChanged();
      this.height = 20 + (((this.data as { n: number }).n * 7) % 5) * 11;
    }
  }
  /** Where a line stands in the window. */
  const placeOf = (n: number) => list.getRenderer(n)!.y - scroller.scrollV;

  beforeEach(() => {
    list.layout = { unequal: true };
    list.itemRenderer = Line;
    scroller.scrollToEnd();
    stage.validateNow();
  });

  it('begins at its end, and stays there while lines come', () => {
    const bottom = () => placeOf(items.length - 1) + list.getRenderer(items.length - 1)!.height;
    expect(bottom()).toBe(100);
    items.addItem({ n: 1001 });
    stage.validateNow();
    expect(bottom()).toBe(100);
    expect(list.numChildren).toBeLessThan(20);
  });

  it('keeps whoever goes up through it at his line', () => {
    stage.touch.begin(1, 50, 20);
    for (const y of [40, 60]) stage.touch.move(1, 50, y);
    for (let y = 60; y < 3000; y += 15) {
      const read = list.renderers.find((row) => placeOf(row.itemIndex) >= 0 && placeOf(row.itemIndex) < 80)!;
      const [n, before] = [read.itemIndex, placeOf(read.itemIndex)];
      stage.touch.move(1, 50, y + 15);
      stage.validateNow();
      expect(placeOf(n)).toBe(before + 15);
    }
    stage.touch.end(1, 50, 3000);
  });
});

describe('Scroller', () => {
  const drag = (from: number, to: number) => {
    stage.touch.begin(1, 50, from);
    for (let i = 1; i <= 10; i++) stage.touch.move(1, 50, from + ((to - from) * i) / 10);
  };

  it('drags, tells of it, and lets go of what was pressed; a short touch stays a tap', () => {
    let taps = 0;
    let scrolls = 0;
    let cancels = 0;
    list.addEventListener(Touch.tap, () => taps++);
    list.addEventListener(Touch.cancel, () => cancels++);
    scroller.addEventListener(SCROLL, () => scrolls++);
    stage.touch.begin(1, 50, 50);
    stage.touch.end(1, 50, 52);
    expect([taps, scrolls]).toEqual([1, 0]);
    drag(80, 20);
    stage.touch.end(1, 50, 20);
    expect(scroller.scrollV).toBeGreaterThan(40);
    expect([taps, cancels]).toEqual([1, 1]);
    expect(scrolls).toBeGreaterThan(3);
  });

  it('takes no swipe for a tap where it has nowhere to go', () => {
    let taps = 0;
    list.addEventListener(Touch.tap, () => taps++);
    const counts = [30, 80].map((to) => {
      stage.touch.begin(1, 10, 50);
      stage.touch.move(1, to, 50);
      stage.touch.end(1, to, 50);
      return taps;
    });
    expect(counts).toEqual([1, 1]);
  });

  it('comes back from beyond its end', () => {
    drag(10, 90);
    expect(scroller.scrollV).toBeLessThan(0);
    stage.touch.end(1, 50, 90);
    for (let i = 0; i < 120; i++) ticker.tick(16);
    expect(scroller.scrollV).toBe(0);
  });

  it('comes to rest on whole units: texts between two pixels are blurred', () => {
    drag(80, 19.7);
    stage.touch.end(1, 50, 19.7);
    for (let i = 0; i < 400; i++) ticker.tick(16);
    expect([scroller.scrollV > 40, scroller.scrollV % 1]).toEqual([true, 0]);
  });

  it('goes no further than its content, also to rows that have just come', () => {
    scroller.scrollV = 99_999;
    expect(scroller.scrollV).toBe(19_900);
    items.addItem({ n: 1000 });
    scroller.scrollV = 99_999;
    stage.validateNow();
    expect(scroller.scrollV).toBe(19_920);
  });

  it('measures scaled content as it is seen', () => {
    const content = new Component();
    content.setSize(100, 300);
    content.scale = 0.5;
    scroller.viewport = content;
    expect(scroller.maxScrollV).toBe(50);
  });

  it('keeps a position set before its content is there, without telling', () => {
    const late = new Scroller();
    let told = 0;
    late.setSize(100, 100);
    const content = new List<Item>();
    content.itemRenderer = Row;
    late.viewport = content;
    late.scrollV = 300;
    late.addEventListener(SCROLL, () => told++);
    stage.addChild(late);
    stage.validateNow();
    content.dataProvider = items;
    stage.validateNow();
    expect([late.scrollV, late.maxScrollV, told]).toEqual([300, 19_900, 0]);
  });

  it('leaves the other direction to the scroller around it', () => {
    const outer = new Scroller();
    outer.setSize(100, 50);
    stage.removeChild(scroller);
    scroller.horizontal = true;
    scroller.vertical = false;
    scroller.height = 300;
    outer.viewport = scroller;
    stage.addChild(outer);
    stage.validateNow();
    drag(45, 5);
    expect([scroller.scrollH, outer.scrollV > 20]).toEqual([0, true]);
  });

  it('shows at which edges its content goes on', () => {
    const marks = () => scroller.view.children.filter(({ label, visible }) => label?.startsWith('more') && visible);
    const edges = [0, 300, 19_900].map((position) => {
      scroller.scrollV = position;
      return marks().map(({ label }) => label);
    });
    expect(edges).toEqual([['more at the bottom'], ['more at the bottom', 'more at the top'], ['more at the top']]);
  });

  it('follows the wheel as far as it was turned, and at its end leaves it to the scroller around it', () => {
    const outer = new Scroller();
    outer.setSize(100, 50);
    stage.removeChild(scroller);
    Object.assign(scroller, { horizontal: true, vertical: false, height: 300 });
    list.layout = { direction: 'across' };
    items.source = items.source.slice(0, 3);
    outer.viewport = scroller;
    stage.addChild(outer);
    stage.validateNow();
    const turn = (distance: number) => {
      stage.touch.wheel(50, 20, 0, distance);
      for (let i = 0; i < 60; i++) ticker.tick(16);
      return [scroller.scrollH, outer.scrollV];
    };
    expect([120, 120, 120, -40].map(turn)).toEqual([
      [120, 0],
      [200, 0],
      [200, 120],
      [160, 120],
    ]);
  });
});
