import { beforeEach, describe, expect, it } from 'vitest';
import { useTime } from '../../../test/time';
import { Touch } from '../events/TouchEvent';
import { clock } from '../time/clock';
import { Button } from '../ui/Button';
import { Component } from '../ui/Component';
import { Group } from '../ui/Group';
import type { Node } from './Node';
import { Stage } from './Stage';

let stage: Stage;
let heard: string[];

/** A component of 100 x 100 that tells what it hears. */
function box(name: string, x: number, parent: Node = stage, touchEnabled = true): Component {
  const one = new Group();
  Object.assign(one, { name, x, width: 100, height: 100, touchEnabled });
  for (const type of Object.values(Touch)) one.addEventListener(type, () => heard.push(`${name} ${type.slice(5)}`));
  parent.addChild(one);
  return one;
}

beforeEach(() => {
  stage = new Stage();
  stage.resize(720, 1280);
  heard = [];
});

const touch = (...points: [number, number][]) => {
  const [first, ...rest] = points;
  stage.touch.begin(1, ...first);
  for (const point of rest) stage.touch.move(1, ...point);
  stage.touch.end(1, ...points[points.length - 1]);
};

describe('touches', () => {
  it('are a tap where they began and ended on one node, however far they moved', () => {
    box('a', 0);
    touch([10, 10], [90, 90]);
    expect(heard).toEqual(['a Begin', 'a Move', 'a End', 'a Tap']);
  });

  it('tell the first node when they end on another', () => {
    box('a', 0);
    box('b', 100);
    touch([10, 10], [150, 10]);
    expect(heard).toEqual(['a Begin', 'b Move', 'b End', 'a ReleaseOutside']);
  });

  it('are a tap at the edge of what shrinks under the finger, too, and where it rolls off', () => {
    const card = box('card', 0);
    card.addEventListener(Touch.begin, () => (card.scale = 0.9));
    for (const type of [Touch.end, Touch.releaseOutside]) card.addEventListener(type, () => (card.scale = 1));
    touch([95, 50]);
    touch([95, 50], [102, 50]);
    touch([95, 50], [105, 50]);
    expect(heard.filter((one) => one.endsWith('Tap'))).toEqual(['card Tap', 'card Tap']);
  });

  it.each([
    ['the innermost node that takes them', true, true, ['inner Tap', 'outer Tap']],
    ['the node around one that takes none', true, false, ['outer Tap']],
    ['what lies below where neither takes any', false, false, ['below Tap']],
  ])('are meant for %s', (_, outerTakes, innerTakes, expected) => {
    box('below', 0);
    const outer = box('outer', 0, stage, outerTakes);
    box('inner', 0, outer, innerTakes);
    touch([50, 50]);
    expect(heard.filter((one) => one.endsWith('Tap'))).toEqual(expected);
  });

  it('find what was added since the last frame where it will stand', () => {
    const view = box('view', 0);
    Object.assign(box('mask', 0, view), { width: undefined, height: undefined, left: 0, right: 0, top: 0, bottom: 0 });
    Object.assign(box('button', 0, view), { width: 20, height: 20, right: 0, bottom: 0 });
    stage.touch.begin(1, 10, 10);
    stage.validateNow();
    stage.touch.end(1, 10, 10);
    touch([90, 90]);
    expect(heard.filter((one) => one.endsWith('Tap'))).toEqual(['mask Tap', 'view Tap', 'button Tap', 'view Tap']);
  });

  it('follow position, scale, rotation and anchor', () => {
    const turned = box('turned', 300);
    Object.assign(turned, { y: 300, anchorOffsetX: 50, anchorOffsetY: 50, rotation: 45, scale: 2 });
    touch([300 + 130, 300]);
    expect(heard).toContain('turned Tap');
    heard = [];
    touch([300 + 90, 300 + 90]);
    expect(heard).toEqual([]);
  });

  it('let go when somebody takes them over or the system does', () => {
    box('a', 0);
    const moves: number[] = [];
    stage.touch.begin(1, 10, 10);
    stage.touch.takeOver({ touchMoved: (x) => moves.push(x), touchReleased: (x) => moves.push(x), touchLost: () => {} });
    stage.touch.move(1, 20, 10);
    stage.touch.end(1, 30, 10);
    stage.touch.begin(1, 10, 10);
    stage.touch.begin(2, 50, 50);
    stage.touch.cancel(1);
    expect([heard, moves]).toEqual([
      ['a Begin', 'a Cancel', 'a Begin', 'a Cancel'],
      [20, 30],
    ]);
  });

  it('go on after one whose end the page never heard of', () => {
    box('a', 0);
    stage.touch.begin(2, 10, 10);
    touch([10, 10]);
    stage.touch.cancel();
    touch([10, 10]);
    expect(heard).toEqual(['a Begin', 'a Cancel', 'a Begin', 'a End', 'a Tap']);
  });

  it('never reach a disabled button', () => {
    const button = new Button();
    button.setSize(100, 100);
    button.enabled = false;
    stage.addChild(button);
    button.addEventListener(Touch.begin, () => heard.push('pressed'));
    touch([50, 50]);
    expect(heard).toEqual([]);
  });
});

describe('a second finger', () => {
  const pass = useTime();

  it.each([
    ['is ignored while the first one may still tap', [[10, 300]], ['a Begin', 'a End', 'a Tap']],
    [
      'is ignored while the first one drags',
      [
        [10, 900],
        [40, 300],
      ],
      ['a Begin', 'a Move', 'a End', 'a Tap'],
    ],
    ['taps while the first one only holds the phone', [[10, 900]], ['a Begin', 'a Cancel', 'b Begin', 'b End', 'b Tap']],
    ['taps also when that one had rolled there', [[40, 900]], ['a Begin', 'a Move', 'a Cancel', 'b Begin', 'b End', 'b Tap']],
  ])('%s', (_, stays, expected) => {
    box('a', 0);
    box('b', 100);
    stage.touch.begin(1, 10, 10);
    for (const [x, time] of stays) {
      if (x > 10) stage.touch.move(1, x, 10);
      pass(time);
    }
    stage.touch.begin(2, 150, 10);
    stage.touch.end(2, 150, 10);
    stage.touch.end(1, stays.at(-1)![0], 10);
    expect(heard).toEqual(expected);
  });
});

describe('the second half of a double tap', () => {
  const pass = useTime();

  it.each([
    [450, 0, false],
    [550, 0, true],
    [100, 60, true],
  ])('after %i ms, %i beside the first, presses what that one opened: %s', (time, distance, isPressed) => {
    box('opener', 0).addEventListener(Touch.tap, () => box('opened', 0));
    touch([20, 20]);
    pass(time);
    touch([20 + distance, 20]);
    expect(heard.includes('opened Tap')).toBe(isPressed);
  });

  it('presses the same button again', () => {
    box('plus', 0);
    touch([20, 20]);
    touch([25, 20]);
    expect(heard.filter((one) => one === 'plus Tap')).toHaveLength(2);
  });
});

describe('what no picture has shown yet', () => {
  const pass = useTime();
  const taps = () => heard.splice(0).filter((one) => one.endsWith('Tap'));

  it('takes no touches, and lets none through to what it will cover', () => {
    const view = box('view', 0);
    const page = box('page', 0, view);
    page.visible = false;
    stage.wasDrawn();
    touch([10, 10]);
    expect(taps()).toEqual(['view Tap']);
    page.visible = true;
    const before = clock();
    touch([10, 10]);
    pass(300);
    stage.wasDrawn();
    // The page was busy drawing when the finger came down.
    stage.touch.begin(1, 10, 10, before);
    stage.touch.end(1, 10, 10);
    expect(taps()).toEqual([]);
    touch([10, 10]);
    expect(taps()).toEqual(['page Tap', 'view Tap']);
  });

  it('is nothing that was only filled anew since the last one', () => {
    const rows = box('rows', 0);
    const row = box('row', 0, rows);
    stage.wasDrawn();
    row.visible = false;
    row.visible = true;
    touch([10, 10]);
    rows.addChild(row);
    rows.removeChild(row);
    rows.addChild(row);
    touch([10, 10]);
    expect(taps()).toEqual(['row Tap', 'rows Tap', 'row Tap', 'rows Tap']);
  });
});
