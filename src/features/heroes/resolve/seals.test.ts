import { expect, it } from 'vitest';
import { receive, useGame } from '../../../../test/game';
import { useViews } from '../../../../test/views';
import { HeadlessClient } from '../../../../sandbox/game/HeadlessClient';
import { useServer } from '../../../../test/server';
import { setRole } from '../../../../sandbox/game/wealth';
import { sealId } from '../../../../sandbox/world/seals';
import { contentOf } from '../../../../sandbox/world/tables';
import { RoleInfo } from '../../../common/global/RoleInfo';
import { ViewConst } from '../../../core/views/ViewConst';
import { BackpackCtrl } from '../../../player/bag/BackpackCtrl';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { ResolveSystemUi } from './ResolveSystemUi';
import type { SealResolveUi } from './SealResolveUi';

const server = await useServer();

const { sealResolve } = HeroCtrl.getInstance();
const backpack = BackpackCtrl.getInstance();
const TABLES = ['item_data', 'hero_data', 'hero_seal_data'];
const log = useGame(Object.fromEntries(TABLES.map((name) => [name, contentOf(name)])), HeroCtrl.getInstance(), backpack);
const views = useViews();
const HERO = 1;

it('the player is promised exactly what the server gives back', () => {
  const client = new HeadlessClient(server);
  const { bag } = client.player.storages;
  setRole(client.player, { lev: 75, coin: 1e9, ware_soul: 1e6 });
  client.ask(20040, { hero_id: HERO, item_id: bag.findLast(({ base_id }) => base_id === sealId(5, 3))!.id });
  for (const id of [20042, 20043, 20042, 20043, 20043] as const) client.ask(id, { hero_id: HERO, pos: 1 });
  client.ask(20041, { hero_id: HERO, pos: 1 });
  receive(17000, { storagetype: 2, items: bag });
  const plain = bag.find(({ base_id }) => base_id === sealId(2, 4))!;
  expect(plain.quantity).toBeGreaterThan(1);
  // Two of the stack, and the one that is worth the most.
  for (const id of [bag.at(-1)!.id, plain.id, plain.id + 0.0001]) sealResolve.tap(id);
  const promised = sealResolve.getResolveSealRewardData().map(({ base_id, quantity }) => ({ base_id, num: quantity }));
  sealResolve.send20044();
  const [[, request]] = log.sent as [number, { list: { id: number; num: number }[] }][];
  const notice = client.ask(20044, request).find(({ id }) => id === 17021)!.data as { notice_type: number; list: object[] };
  const byId = (list: object[]) => [...(list as typeof promised)].sort((a, b) => a.base_id - b.base_id);
  expect([notice.notice_type, byId(notice.list)]).toEqual([6, promised]);
  expect(promised.length).toBeGreaterThan(3);
});

it('after the answer nothing is chosen any more, not even of a stack that goes on', () => {
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev: 75 });
  const items = new HeadlessClient(server).player.storages.bag;
  receive(17000, { storagetype: 2, items });
  const window = views.show(ResolveSystemUi, ViewConst.resolveSystemUi);
  window.selectTab(1);
  const page = window.panelGroup.children[1] as SealResolveUi;
  const seals = page.goodsList.dataProvider!.source as { id: number }[];
  const tapOn = (...places: number[]) => {
    for (const at of places) sealResolve.tap(seals[at].id);
  };
  tapOn(0, 1, 2, 3, 4, 5, 6, 7, 8);
  expect([log.tips, page.choiceNumLabel.text]).toEqual([['每次最多可分解8个宝器'], '已放入宝器：8/8']);
  tapOn(0, 2, 3, 4, 5, 6, 7);
  receive(20044, { res: 0, msg: '宝器不存在' });
  expect([sealResolve.isResolveChoice(seals[1].id), page.choiceNumLabel.text]).toEqual([true, '已放入宝器：1/8']);
  // Of the stack one is left.
  const stack = Math.trunc(seals[1].id);
  receive(17000, { storagetype: 2, items: items.map((item) => (item.id === stack ? { ...item, quantity: 1 } : item)) });
  expect(page.choiceNumLabel.text).toBe('已放入宝器：0/8');
  receive(17000, { storagetype: 2, items });
  tapOn(1);
  receive(20044, { res: 1, msg: '' });
  expect([sealResolve.isResolveChoice(seals[1].id), page.choiceNumLabel.text]).toEqual([false, '已放入宝器：0/8']);
  sealResolve.openSealResolveRewardUi();
  expect(log.tips.at(-1)).toBe('请放入需要分解的宝器');
});
