import { beforeEach, describe, expect, it } from 'vitest';
import { collectErrors } from '../../../test/errors';
import { texture } from '../../../test/texture';
import type { Node } from '../display/Node';
import { Stage } from '../display/Stage';
import { BitmapFont } from '../text/BitmapFont';
import { defineTextStyle } from '../text/TextStyle';
import { setAssetAdapter } from './assets';
import { BitmapLabel } from './BitmapLabel';
import { Button } from './Button';
import { Label } from './Label';
import { ProgressBar } from './ProgressBar';
import { Slider } from './Slider';
import { CHANGE, RadioGroup, Toggle } from './Toggle';

const errors = collectErrors();

let stage: Stage;
let changes: number;
/** What the game has, by name. */
let assets: Map<string, unknown>;

beforeEach(() => {
  stage = new Stage();
  stage.resize(720, 1280);
  changes = 0;
  assets = new Map(['up', 'down', 'off', 'on', 'thumb'].map((name) => [name, texture()]));
  setAssetAdapter({ getAsset: (source, callback, target) => callback.call(target, assets.get(source), source) });
});

/** On the stage, 100 x 40, at a place of its own. */
function put<T extends Button | Slider | ProgressBar>(control: T, y = 0): T {
  Object.assign(control, { width: 100, height: 40, y });
  stage.addChild<Node>(control);
  control.addEventListener(CHANGE, () => changes++);
  stage.validateNow();
  return control;
}
const tap = (x: number, y: number) => {
  stage.touch.begin(1, x, y);
  stage.touch.end(1, x, y);
};

describe('Button', () => {
  const look = { up: 'up', down: 'down', disabled: 'off', selected: 'on', labelStyle: 'a', disabledLabelStyle: 'b' };

  it.each<[string, () => void]>([
    ['is lifted', () => stage.touch.end(1, 10, 10)],
    ['is lifted elsewhere', () => stage.touch.end(1, 300, 300)],
    ['is taken away by the system', () => stage.touch.cancel(1)],
  ])('looks pressed until the finger %s', (_, letGo) => {
    const button = put(Object.assign(new Button(), { look }));
    stage.touch.begin(1, 10, 10);
    expect(button.background.source).toBe('down');
    letGo();
    expect(button.background.source).toBe('up');
  });

  it('shows that it is disabled, in its letters too', () => {
    const button = put(Object.assign(new Button(), { look, enabled: false }));
    expect([button.background.source, button.labelDisplay.styleName]).toEqual(['off', 'b']);
  });
});

describe('Toggle', () => {
  it('tells of the player’s changes only', () => {
    const toggle = put(new Toggle());
    toggle.selected = true;
    expect([changes, toggle.selected]).toEqual([0, true]);
    tap(10, 10);
    expect([changes, toggle.selected]).toEqual([1, false]);
  });

  it('is one choice of several in a group', () => {
    const radioGroup = new RadioGroup();
    const [first, second] = [0, 50].map((y) => put(Object.assign(new Toggle(), { radioGroup, value: y }), y));
    first.selected = true;
    tap(10, 60);
    tap(10, 60);
    expect([first.selected, second.selected, radioGroup.selection!.value, changes]).toEqual([false, true, 50, 1]);
  });
});

describe('Slider', () => {
  it('picks whole numbers within its ends, and tells of the player’s changes', () => {
    const slider = put(Object.assign(new Slider(), { minimum: 1, maximum: 5, thumb: 'thumb' }));
    slider.value = 2.6;
    expect([slider.value, changes]).toEqual([3, 0]);
    stage.touch.begin(1, 50, 20);
    for (const x of [60, 68, 400]) stage.touch.move(1, x, 20);
    stage.touch.end(1, 400, 20);
    expect([slider.value, changes]).toEqual([5, 2]);
    slider.maximum = 4;
    expect(slider.value).toBe(4);
  });
});

describe('ProgressBar', () => {
  it('fills its share, says it in its own words, and stands empty without a span', () => {
    const bar = put(Object.assign(new ProgressBar(), { minimum: 10, maximum: 20, value: 15, inset: 5 }));
    const seen = () => [bar.fillDisplay.width, bar.fillDisplay.visible, bar.labelDisplay.text];
    expect(seen()).toEqual([45, true, '15/20']);
    bar.labelFunction = (value) => `${value} left`;
    bar.value = 99;
    expect(seen()).toEqual([90, true, '99 left']);
    bar.maximum = 10;
    bar.labelFunction = undefined;
    expect([bar.fillDisplay.visible, bar.labelDisplay.visible]).toEqual([false, false]);
  });

  it('tells small shares apart, however long the ends of its fill are', () => {
    assets.set('round', Object.assign(texture(), { grid: { x: 20, y: 20, width: 24, height: 24 } }));
    const bar = put(Object.assign(new ProgressBar(), { fill: 'round' }));
    const lengthAt = (value: number) => {
      bar.value = value;
      return bar.fillDisplay.width * bar.fillDisplay.scaleX;
    };
    expect([5, 20, 60].map(lengthAt)).toEqual([5, 20, 60]);
  });
});

describe('BitmapLabel', () => {
  it('shows the letters that its font has, and takes another font while it runs', () => {
    const letters = new Map([...'0123'].map((letter) => [letter, texture()]));
    const font = (lineHeight: number, spacing: number) => new BitmapFont(letters, lineHeight, spacing);
    assets.set('small', font(30, 0)).set('large', font(50, 2));
    const label = Object.assign(new BitmapLabel(), { font: 'small' });
    label.text = 12;
    expect([label.width, label.height]).toEqual([128, 30]);
    label.text = '1x23';
    label.font = 'large';
    expect([label.width, label.height]).toEqual([196, 50]);
    label.text = '';
    expect(label.width).toBe(0);
  });
});

it('says who asked for a picture or a text style that isn’t there', () => {
  const button = put(Object.assign(new Button(), { name: 'buyBtn' }));
  button.icon = 'nothing';
  defineTextStyle('small', { size: 12 });
  const price = stage.addChild(Object.assign(new Label('12'), { name: 'price' }));
  price.styleName = 'smal';
  stage.validateNow();
  expect(errors).toEqual([
    'stage > buyBtn > Picture: there is no "nothing" to show',
    'stage > price: there is no text style "smal"',
  ]);
});
