import { beforeEach, expect, it, vi } from 'vitest';
import { catalogue, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { GameWorld } from '../../core/GameWorld';
import { ViewMgr } from '../../core/views/ViewMgr';
import { Stage } from '../../engine/display/Stage';
import { MainCtrl } from '../../player/main/MainCtrl';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { BagItemDropOutNode } from './BagItemDropOutNode';
import { FloatTips } from './FloatTips';
import { FloatTipsConst, floatTipsModel } from './floatTipsModel';
import type { MainStrTips } from './MainStrTips';

useGame({ item_data: catalogue({ 7: { name: '体力丹' } }) });
const pass = useTime();
const FRAME = 20;
const wait = (time: number) => pass(...Array<number>(time / FRAME).fill(FRAME));

let layer: FloatTips;
const closed = vi.fn<() => void>();
beforeEach(() => {
  closed.mockClear();
  layer = new FloatTips();
  vi.spyOn(ViewMgr.getInstance(), 'closeTips').mockImplementation(() => {
    closed();
    layer.destroy();
  });
  return () => layer.destroy();
});

const say = (text: string) => MainCtrl.getInstance().showStringTips(text);
const dropOf = (count: number) => ({ base_id: 7, count, propsVo: PropsCtrl.getInstance().getItemDataConfigByBaseId(7)! });
const drop = (count: number) => BackpackCtrl.getInstance().showFloatTips(dropOf(count));
const lineNodes = () => layer.strGroup.children as MainStrTips[];
const lines = () => lineNodes().map(({ lblTips }) => lblTips.text);

it('texts come one after the other, the newest below the others, and go in their order', () => {
  for (const text of ['one', "<font color='#ff0000'>two</font>", 'three']) say(text);
  expect(lines()).toEqual(['one']);
  wait(1200);
  expect(lines()).toEqual(['one', 'two', 'three']);
  const [one, two, three] = layer.strGroup.children as MainStrTips[];
  expect([one.y + one.height, two.y + two.height, three.y + three.height]).toEqual([two.y, three.y, 0]);
  wait(860);
  expect(lines()).toEqual(['two', 'three']);
});

it('an answer to a tap floats above the finger, and inside the screen', () => {
  const stage = new Stage();
  stage.addChild(layer);
  Object.assign(GameWorld, { winWidth: 720, winHeight: 1280 });
  say('nobody has asked');
  expect(layer.strGroup.y).toBeCloseTo(1280 * 0.42);
  wait(2200);
  const tapAt = (x: number, y: number) => {
    stage.touch.begin(1, x, y);
    stage.touch.end(1, x, y);
    say('done');
    const [line] = lineNodes();
    const place = { middle: layer.strGroup.x + line.x + line.width / 2, bottom: layer.strGroup.y };
    wait(2200);
    return place;
  };
  expect(tapAt(360, 700)).toEqual({ middle: 360, bottom: 642 });
  const { middle, bottom } = tapAt(700, 1200);
  expect([middle < 550, bottom < 1110]).toEqual([true, true]);
});

it('goods come five a second, with their name and number', () => {
  for (const count of [12, 1, 1]) drop(count);
  wait(440);
  expect(layer.dropOutGroup.numChildren).toBe(3);
  expect((layer.dropOutGroup.children[0] as unknown as { lblInfo: { text: string } }).lblInfo.text).toBe('体力丹x12');
  wait(1700);
  expect(layer.dropOutGroup.numChildren).toBe(0);
});

it('what floats leaves the middle of the screen to a popup that opens', () => {
  Object.assign(GameWorld, { winWidth: 720, winHeight: 1280 });
  const places = () => [layer.strGroup.y, layer.dropOutGroup.y].map((y) => y > 200 && y < 1080);
  say('done');
  drop(1);
  expect(places()).toEqual([true, true]);
  floatTipsModel.sendEvent(FloatTipsConst.MAKE_ROOM_EVT);
  drop(2);
  expect(places()).toEqual([false, false]);
});

it('the plate of goods is as wide as their name needs', () => {
  const { propsVo, ...drop } = dropOf(1);
  const [short, long] = ['M', 'M'.repeat(30)].map((name) => new BagItemDropOutNode({ ...drop, propsVo: { ...propsVo, name } }));
  expect(short.width).toBe(340);
  expect(long.width).toBeGreaterThan(Math.max(short.width, long.lblInfo.width + long.imgIcon.width));
});

it('the layer stays until two seconds after the last of both', () => {
  drop(1);
  for (let i = 0; i < 8; i++) say(String(i));
  wait(3200);
  expect(closed).not.toHaveBeenCalled();
  wait(1900);
  say('once more');
  wait(2300);
  expect(closed).not.toHaveBeenCalled();
  wait(200);
  expect(closed).toHaveBeenCalledOnce();
});
