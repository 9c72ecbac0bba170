import { beforeEach, expect, it, vi } from 'vitest';
import { catalogue, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { SoundMgr } from '../../core/SoundMgr';
import { Stage } from '../../engine/display/Stage';
import { Touch, TouchEvent } from '../../engine/events/TouchEvent';
import { getAwardTipsType } from '../bag/BackpackConst';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { PropsCtrl } from '../items/PropsCtrl';
import { BackpackGetArwardItem } from './BackpackGetArwardItem';
import { BackpackGetArwardItemRemderer, BackpackGetArwardItemRemderer2 } from './BackpackGetArwardItemRemderer';
import { BackpackGetAwardTipsUi } from './BackpackGetAwardTipsUi';
import { GoodsItemRenderer } from '../widgets/GoodsItemRenderer';
import { ComAwardPreUi } from './ComAwardPreUi';

const log = useGame({
  item_data: catalogue({ 1: {}, 2: {}, 100: { group: 4 } }),
  hero_data: { heroBase: { 100: { name: '关羽' } } },
});
const pass = useTime();
const FRAME = 10;
const wait = (time: number) => pass(...Array<number>(time / FRAME).fill(FRAME));

let sounds: string[];
let stage: Stage;
beforeEach(() => {
  sounds = [];
  stage = new Stage();
  vi.spyOn(SoundMgr.getInstance(), 'playSound').mockImplementation((name) => void sounds.push(name));
});

const items = (popup: BackpackGetAwardTipsUi) => popup.goodsGroup.children as BackpackGetArwardItem[];
const arrived = (popup: BackpackGetAwardTipsUi) => items(popup).filter(({ visible }) => visible).length;
const goods = (count: number) => Array.from({ length: count }, () => ({ base_id: 1, num: 3 }));

it('rewards arrive one after the other; a new list starts again', () => {
  const popup = stage.addChild(new BackpackGetAwardTipsUi());
  const bag = BackpackCtrl.getInstance();
  bag.showAwardGoodsUi(goods(9), getAwardTipsType.general);
  expect([items(popup)[4].x, items(popup)[4].y, popup.goodsGroup.width]).toEqual([73.5, 79 + 168, 557.5]);
  wait(620);
  expect([arrived(popup), sounds]).toEqual([1, ['ui/gainsound1']]);
  wait(800);
  expect([arrived(popup), popup.btnGroup.visible]).toEqual([5, false]);
  bag.showAwardGoodsUi(goods(1), getAwardTipsType.general);
  wait(380);
  expect(arrived(popup)).toBe(0);
  wait(260);
  expect([arrived(popup), popup.btnGroup.visible]).toEqual([1, true]);
  popup.onDestroy();
  popup.destroy();
});

it('offers another call of heroes in gold only to who can pay it', () => {
  const tokens = vi.spyOn(PropsCtrl.getInstance(), 'findGoodsNum').mockReturnValue(1);
  const popup = stage.addChild(new BackpackGetAwardTipsUi());
  BackpackCtrl.getInstance().showAwardGoodsUi(goods(1), getAwardTipsType.general);
  const looks = [1, 0].map((count) => {
    tokens.mockReturnValue(count);
    wait(50);
    return popup.rightBtn.background.source;
  });
  expect(looks).toEqual(['btn_gold', 'btn_off']);
  popup.onDestroy();
  popup.destroy();
});

it('the paper grows with the goods, up to four rows; beyond, the newest row is seen whole', () => {
  const popup = stage.addChild(new BackpackGetAwardTipsUi());
  const seen = [4, 9, 16, 24].map((count) => {
    BackpackCtrl.getInstance().showAwardGoodsUi(goods(count));
    wait(800 + count * 200);
    return [arrived(popup), popup.itemScroll.height / 168, popup.itemScroll.scrollV / 168];
  });
  const air = 30 / 168;
  expect(seen).toEqual([
    [4, 1, 0],
    [9, 3, 0],
    [16, 4, 0],
    [24, 4 + air, 2 - air],
  ]);
  popup.onDestroy();
  popup.destroy();
});

it('shows names, heroes by their own; goods that nobody knows keep their place; a tap beside the goods closes', () => {
  const popup = stage.addChild(new BackpackGetAwardTipsUi());
  BackpackCtrl.getInstance().showAwardGoodsUi([
    { base_id: 999, num: 1 },
    { base_id: 100, is_hero: true },
    { base_id: 100, num: 5 },
  ]);
  wait(1600);
  const names = items(popup).map(({ item, nameLabel }) => [item.visible, nameLabel.text]);
  expect(names).toEqual([
    [false, ''],
    [true, '关羽'],
    [true, 'goods 100'],
  ]);
  items(popup)[2].item.upGroup.dispatchEvent(new TouchEvent(Touch.tap, 0, 0));
  expect(log.closed).toEqual([]);
  popup.group.dispatchEvent(new TouchEvent(Touch.tap, 0, 0));
  expect(log.closed).toEqual(['backpackGetAwardTipsUi']);
  popup.onDestroy();
  popup.destroy();
});

it.each([true, false])('a cell keeps its name: %s', (isShown) => {
  const cell = stage.addChild(new BackpackGetArwardItem({ base_id: 1 }));
  cell.showName(isShown);
  cell.startTween();
  const seen = () => [cell.item.visible, cell.nameLabel.visible];
  expect(seen()).toEqual([false, false]);
  wait(120);
  expect(seen()).toEqual([true, isShown]);
  cell.destroy();
});

it('a box shows what is inside, side by side', () => {
  const preview = stage.addChild(new ComAwardPreUi());
  const data = PropsCtrl.getInstance().getItemDataConfigByBaseId(1);
  GlobalCtrl.getInstance().showBoxPreviewAward([1, 20, 300].map((count) => ({ itemId: 1, count, data })));
  stage.validateNow();
  const cells = preview.itemGroup.children as BackpackGetArwardItem['item'][];
  const counts = cells.map(({ x, numGroup, goodNum }) => [x, numGroup.visible && goodNum.text]);
  expect(counts).toEqual([
    [0, false],
    [157, '20'],
    [314, '300'],
  ]);
  // The button closes it, and so does a tap beside it.
  for (const way of [preview.okBtn, preview.getChildByName('mask')!]) way.dispatchEvent(new TouchEvent(Touch.tap, 0, 0));
  expect(log.closed).toEqual(['comAwardPreUi', 'comAwardPreUi']);
});

it.each([
  ['double', BackpackGetArwardItemRemderer, { is_show_double: true }, 'doubleGroup'],
  ['of a first victory', BackpackGetArwardItemRemderer2, { is_special_goods: 1 }, 'firstPassGroup'],
] as const)('a row marks what is %s, and lets go of it when it is used again', (_, Renderer, mark, part) => {
  const row = new Renderer();
  const seen = [[{ base_id: 1, num: 1, ...mark }], 'release', [{ base_id: 2, quantity: 5 }], []].map((data) => {
    row.data = data;
    return [row.item.visible, row.item.visible && row.item[part].visible];
  });
  expect(seen).toEqual([
    [true, true],
    [false, false],
    [true, false],
    [false, false],
  ]);
  row.destroy();
});

it('a row of plain rewards takes them as they come, and keeps them when it is told nothing', () => {
  const row = new GoodsItemRenderer();
  const seen = [[{ base_id: 1, quantity: 4 }], [], { base_id: 2, quantity: 5 }, 'release' as const].map((data) => {
    row.data = data;
    return row.item.visible && row.item.goodNum.text;
  });
  expect(seen).toEqual(['4', '4', '5', false]);
});
