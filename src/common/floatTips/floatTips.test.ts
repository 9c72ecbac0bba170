import { beforeEach, expect, it, vi } from 'vitest';
import { catalogue, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { ViewMgr } from '../../core/views/ViewMgr';
import { MainCtrl } from '../../player/main/MainCtrl';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { BagItemDropOutNode } from './BagItemDropOutNode';
import { FloatTips } from './FloatTips';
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
const lines = () => (layer.strGroup.children as MainStrTips[]).map(({ lblTips }) => lblTips.text);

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

it('goods come five a second, with their name and number', () => {
  for (const count of [12, 1, 1]) drop(count);
  wait(440);
  expect(layer.dropOutGroup.numChildren).toBe(3);
  expect((layer.dropOutGroup.children[0] as unknown as { lblInfo: { text: string } }).lblInfo.text).toBe('体力丹x12');
  wait(1700);
  expect(layer.dropOutGroup.numChildren).toBe(0);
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
