import { beforeEach, describe, expect, it } from 'vitest';
import { Stage } from '../display/Stage';
import { Component, COMPLETE } from './Component';
import { Group } from './Group';
import { Label } from './Label';
import { column, type Layout, row, tiles } from './layouts';

let stage: Stage;
let group: Group;

beforeEach(() => {
  stage = new Stage();
  group = stage.addChild(new Group());
});

const child = (props: Partial<Component>) => {
  const one = new Component();
  Object.assign(one, props);
  return group.addChild(one);
};
const placeOf = ({ x, y, width, height }: Component) => [x, y, width, height];

describe('places', () => {
  it.each([
    ['edges', { left: 10, right: 20, top: 5, bottom: 15 }, [10, 5, 170, 80]],
    ['one edge', { right: 10, bottom: 10, width: 30, height: 20 }, [160, 70, 30, 20]],
    ['centring', { horizontalCenter: 5, verticalCenter: 0, width: 50, height: 50 }, [80, 25, 50, 50]],
    ['centring, on whole units', { horizontalCenter: 0, verticalCenter: 0, width: 51, height: 33 }, [75, 34, 51, 33]],
    ['percentages', { percentWidth: 50, percentHeight: 10 }, [0, 0, 100, 10]],
  ])('by %s, also after the parent has changed', (_, props, expected) => {
    group.setSize(400, 400);
    const one = child(props);
    stage.validateNow();
    group.setSize(200, 100);
    stage.validateNow();
    expect(placeOf(one)).toEqual(expected);
  });

  it('keeps the top-left corner of what is anchored at its middle', () => {
    const one = child({ x: 10, y: 10, width: 40, height: 20 });
    one.centred = true;
    one.width = 60;
    expect([one.x, one.y, one.anchorOffsetX]).toEqual([40, 20, 30]);
  });

  it.each<[string, Layout, number[], [number, number]]>([
    ['row', row({ gap: 10, padding: 5 }), [5, 5, 45, 5, 85, 5], [120, 40]],
    ['column', column({ gap: 10 }), [0, 0, 0, 40, 0, 80], [30, 110]],
    ['tiles', tiles({ columns: 2, gapX: 4, gapY: 6 }), [0, 0, 34, 0, 0, 36], [64, 66]],
  ])('in a %s', (_, layout, expected, size) => {
    group.layout = layout;
    const children = [1, 2, 3].map(() => child({ width: 30, height: 30 }));
    stage.validateNow();
    expect(children.flatMap(({ x, y }) => [x, y])).toEqual(expected);
    expect([group.width, group.height]).toEqual(size);
  });

  it('follow a neighbour whose size is set anew', () => {
    group.layout = row();
    const [first, second] = [30, 30].map((width) => child({ width, height: 10 }));
    stage.validateNow();
    first.width = 50;
    stage.validateNow();
    expect([second.x, group.width]).toEqual([50, 80]);
    group.layout = undefined;
    second.height = 70;
    stage.validateNow();
    expect(group.height).toBe(70);
  });

  it('does nothing while nothing changes', () => {
    const label = new Label('军令');
    group.addChild(label);
    stage.validateNow();
    expect(stage.layoutPending).toBe(false);
    label.text = '军令';
    label.x = 20;
    expect(stage.layoutPending).toBe(false);
    label.text = '将令';
    expect(stage.layoutPending).toBe(true);
  });
});

describe('building', () => {
  it('runs parents before children, inside the add, and completes afterwards', () => {
    const steps: string[] = [];
    class Part extends Group {
      protected override childrenCreated(): void {
        steps.push(`build ${this.name}`);
        if (this.name === 'outer') this.addChild(part('added'));
      }
    }
    const part = (name: string) => {
      const one = new Part();
      one.name = name;
      one.addEventListener(COMPLETE, () => steps.push(`complete ${name}`));
      return one;
    };
    const outer = part('outer');
    outer.addChild(part('inner'));
    expect(steps).toEqual([]);
    stage.addChild(outer);
    expect(steps).toEqual(['build outer', 'build added', 'build inner', 'complete outer', 'complete added', 'complete inner']);
    stage.removeChild(outer);
    stage.addChild(outer);
    expect(steps).toHaveLength(6);
  });
});

describe('Label', () => {
  const label = (text: string, props: Partial<Label>) => {
    const one = Object.assign(new Label(text), props);
    group.addChild(one);
    stage.validateNow();
    return one;
  };

  it('wraps between characters and never begins a line with closing punctuation', () => {
    const one = label('桃园三结义，情深似海。', { size: 20, width: 64 });
    const { block } = one as unknown as { block: { lines: { fragments: { text: string }[] }[] } };
    const lines = block.lines.map(({ fragments }) => fragments.map(({ text }) => text).join(''));
    expect(lines.join('')).toBe('桃园三结义，情深似海。');
    expect(lines.length).toBeGreaterThan(1);
    for (const line of lines) expect(line).not.toMatch(/^[，。]/);
  });

  it('shrinks words that have a size of their own with the others before it cuts any', () => {
    const one = label('', {
      runs: [{ text: 'hit ' }, { text: '1234', size: 20 }, { text: ' x' }],
      size: 20,
      width: 56,
      height: 30,
      fits: true,
      wraps: false,
    });
    const { block } = one as unknown as { block: { lines: { fragments: { text: string }[] }[] } };
    expect(block.lines[0].fragments.map(({ text }) => text).join('')).toBe('hit 1234 x');
  });

  it('keeps texts of any length inside a fixed box', () => {
    const one = label('一二三四五六七八九十'.repeat(9), { size: 24, width: 120, height: 60, fits: true });
    expect(one.measuredHeight).toBeLessThanOrEqual(60);
    expect(one.measuredWidth).toBeLessThanOrEqual(121);
  });
});
