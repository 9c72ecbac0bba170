import { expect, it, vi } from 'vitest';
import { contentOf } from '../../../sandbox/world/tables';
import { goods, receive, useGame } from '../../../test/game';
import { tap, useViews } from '../../../test/views';
import { RoleInfo } from '../../common/global/RoleInfo';
import { AnimationNode } from '../../core/anim/AnimationNode';
import type { TabData } from '../../core/views/TabData';
import { ViewConst } from '../../core/views/ViewConst';
import { IEquipAttrType } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import type { ComNumberBarUi } from '../../player/widgets/ComNumberBarUi';
import { CombAutoEquipUi } from './CombAutoEquipUi';
import { combBarType, combGuanIndex, type CombTargetEntry } from './CombConst';
import { CombCtrl } from './CombCtrl';
import { CombEquipUi } from './CombEquipUi';
import { CombSilkUi } from './CombSilkUi';
import { CombSystemUi } from './CombSystemUi';

const forge = CombCtrl.getInstance();
const tables = Object.fromEntries(['item_data', 'comb_data', 'effect_data'].map((name) => [name, contentOf(name)]));
const log = useGame(tables, forge, BackpackCtrl.getInstance());
const views = useViews();

const [SWORD, SEAL, BETTER_SEAL, SILK_BAG, SEWN] = [5001010, 6001010, 6002010, 9050010, 9060010];
const storagetype = 2;

/** The forge as a player of this level finds it, with these goods in the bag. */
function open(lev: number, ...items: ReturnType<typeof goods>[]): CombSystemUi {
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev });
  receive(17000, { storagetype, items });
  log.sent.length = 0;
  return views.show(CombSystemUi, ViewConst.combSystemUi);
}
const pageOf = <Page>(window: CombSystemUi, type: new () => Page): Page =>
  window.uiGroup.children.find((page) => page instanceof type) as Page;
const change = (...items: ReturnType<typeof goods>[]) => receive(17001, { storagetype, items });
const gone = (id: number) => receive(17002, { storagetype, items: [{ id }] });

it.each([
  [74, []],
  [75, ['装备合成', '宝器合成']],
  [90, ['装备合成', '宝器合成', '锦囊合成']],
])('a player of level %i sees the tabs %j', (lev, names) => {
  const { tabList } = open(lev);
  const tabs = (tabList.dataProvider?.source ?? []) as TabData[];
  expect(tabList.visible ? tabs.map(({ tabName }) => tabName) : []).toEqual(names);
});

it('the number that was chosen follows the bag only as far as it must', () => {
  const page = pageOf(open(68, goods(1, SWORD, 15)), CombEquipUi);
  const bar = page.numGroup.children[0] as ComNumberBarUi;
  const shown = () => [bar.getCurNumber(), page.moneyLabel.text];
  expect(shown()).toEqual([5, '5280']);
  change(goods(1, SWORD, 18));
  expect(shown()).toEqual([6, '6336']);
  for (let i = 0; i < 4; i++) tap(bar.btn2);
  change(goods(1, SWORD, 30));
  change(goods(2, BETTER_SEAL));
  expect(shown()).toEqual([2, '2112']);
  change(goods(1, SWORD, 5));
  expect(shown()).toEqual([1, '1056']);
  gone(1);
  expect(shown()).toEqual([0, '0']);
  tap(page.combBtn);
  expect([log.sent, log.tips]).toEqual([[], ['材料不足']]);
});

it('two quick taps forge once; a refusal and the end of the show make the button free again', () => {
  const page = pageOf(open(68, goods(1, SWORD, 15)), CombEquipUi);
  const request = [17050, { id: 1, num: 5, bind: 1 }];
  tap(page.combBtn);
  tap(page.combBtn);
  expect([log.sent, log.tips]).toEqual([[request], ['操作过快']]);
  receive(17050, { res: 0, err_code: 0 });
  tap(page.combBtn);
  expect(log.sent).toEqual([request, request]);

  const toldOfEnd = vi.spyOn(AnimationNode.prototype, 'setBackFun');
  receive(17021, { notice_type: 7, list: [{ base_id: 5002010, num: 5 }] });
  receive(17050, { res: 1, err_code: 0 });
  tap(page.combBtn);
  expect([log.sent.length, log.tips.length, log.opened]).toEqual([2, 2, []]);
  toldOfEnd.mock.lastCall![0]!();
  expect(log.opened).toEqual([ViewConst.backpackGetAwardTipsUi]);
  tap(page.combBtn);
  expect(log.sent).toHaveLength(3);
});

it('what is forged all at once is of the kind that the player was asked about', () => {
  const page = pageOf(open(68), CombEquipUi);
  const question = views.show(CombAutoEquipUi, ViewConst.combEquipAutoUi);
  page.selectTab(2);
  tap(page.autoBtn);
  receive(17052, { type: 3, coin: 1056, list: [{ base_id: 5002030, num: 1 }] });
  page.selectTab(0);
  tap(question.combBtn);
  expect(log.sent).toEqual([
    [17052, { type: 3 }],
    [17053, { type: 3 }],
  ]);
});

it('the first target is chosen once another one has been forged, but not if the player has chosen since', () => {
  const page = pageOf(open(68, goods(1, SWORD, 15)), CombEquipUi);
  const [first, second, third] = forge.getDataByBarIndex(1, combBarType.equip).map(({ base_id }) => base_id);
  const chosen = () => (page.goodsList.shown as CombTargetEntry[]).find(({ is_select }) => is_select)?.base_id;
  vi.spyOn(AnimationNode.prototype, 'setBackFun').mockImplementation((end) => end?.());
  const forgeAndChoose = (next: number) => {
    forge.selectItem(second);
    change(goods(2, second - 1000, 3));
    tap(page.combBtn);
    forge.selectItem(next);
    receive(17050, { res: 1, err_code: 0 });
    return chosen();
  };
  expect([forgeAndChoose(third), forgeAndChoose(second), log.tips]).toEqual([third, first, []]);
});

it('seals on which something was spent are no material', () => {
  const strengthened = [{ type: IEquipAttrType.ex_hero_seal_stren, target: 0, value: 2, desc: '' }];
  open(75, goods(1, SEAL, 4), goods(2, SEAL, 1, { exattr: strengthened }));
  const isRed = () => forge.getBarRedByIndex(combGuanIndex.wei, combBarType.seal);
  expect([forge.getCombEquipCostByTargetBaseId(BETTER_SEAL)?.hasNum, isRed()]).toEqual([4, true]);
  change(goods(1, SEAL, 3));
  expect(isRed()).toBe(false);
});

it('three silk bags are used up, those that the player sees, and none after he has left', () => {
  const bags = [1, 2, 3, 4].map((id) => goods(id, SILK_BAG));
  const window = open(90, ...bags);
  window.selectTab(2);
  const page = pageOf(window, CombSilkUi);
  const filled = () => [page.material0, page.material1, page.material2].filter(({ addImg }) => !addImg.visible).length;
  const choose = (...ids: number[]) => {
    tap(page.material0.upGroup);
    for (const id of ids) forge.clickSilkItem({ id });
  };
  choose(1, 2, 3, 4);
  expect([log.tips, filled()]).toEqual([['已达最大选择数量'], 0]);
  gone(3);
  forge.saveSelectSilk();
  forge.forgetTicks();
  expect(filled()).toBe(2);
  tap(page.combBtn);
  expect([log.sent, log.tips.at(-1)]).toEqual([[], '锦囊不足']);

  choose(4);
  forge.saveSelectSilk();
  tap(page.combBtn);
  expect(log.sent).toEqual([[17054, { aim_bid: SEWN, cost_items: [1, 2, 4].map((item_id) => ({ item_id })) }]]);
  receive(17054, { res: 0, msg: '铜钱不足' });
  expect(filled()).toBe(3);
  window.onDestroy();
  forge.send17054();
  expect([log.sent.length, log.tips.at(-1)]).toEqual([1, '锦囊不足']);
});

it('silk bags that were used up while the connection was lost no longer lie ready', () => {
  const bags = [1, 2, 3].map((id) => goods(id, SILK_BAG));
  const window = open(90, ...bags);
  window.selectTab(2);
  const { material0 } = pageOf(window, CombSilkUi);
  tap(material0.upGroup);
  for (const { id } of bags) forge.clickSilkItem({ id });
  forge.saveSelectSilk();
  expect(material0.addImg.visible).toBe(false);
  receive(17000, { storagetype, items: [] });
  expect(material0.addImg.visible).toBe(true);
});
