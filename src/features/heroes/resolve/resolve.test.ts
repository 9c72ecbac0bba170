import { beforeEach, expect, it } from 'vitest';
import { catalogue, heard, messageWith, receive, useGame } from '../../../../test/game';
import { useTime } from '../../../../test/time';
import { tap, useViews } from '../../../../test/views';
import { ViewConst } from '../../../core/views/ViewConst';
import { BackpackCtrl } from '../../../player/bag/BackpackCtrl';
import { BackpackConst, IEquipAttrType } from '../../../player/bag/BackpackConst';
import { NetMgr } from '../../../net/NetMgr';
import { HeroConst } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { ownHeroSchema } from '../../../player/heroes/heroMessages';
import { PropsConst } from '../../../player/items/PropsConst';
import type { HeroResolveUi } from './HeroResolveUi';
import { ResolveSystemUi } from './ResolveSystemUi';

const WEAPON = 1100010;
const HELMET = 300010;
const coins = (num: number) => ({ a: { type: 'gain', label: 'coin', num } });

const heroes = HeroCtrl.getInstance();
const { resolve } = heroes;
const log = useGame(
  {
    item_data: catalogue({ [WEAPON]: { group: PropsConst.ITEM_GROUP_11 }, [HELMET]: { group: 3 } }),
    hero_data: {
      heroBase: {},
      heroQuality: {},
      star: { 3: { decompose: coins(5) } },
      careerstage: { 0: { career: 1, stage: 0, return: '' } },
      lev: { 10001: { return: coins(100) } },
    },
  },
  heroes,
  BackpackCtrl.getInstance(),
);
const views = useViews();
const pass = useTime();

const hero = (id: number, values: object = {}) =>
  messageWith(ownHeroSchema, { id, base_id: 100 + id, realm: 1, career: 1, lev: 1, star: 3, ...values });
const roster = (...list: ReturnType<typeof hero>[]) => receive(20000, { list, max_num: 100, buy_count: 0 });
const tapOn = (id: number) => resolve.resolveClickItem(heroes.getHeroDataByHeroId(id)!);
/** Whom a sacrifice would take. */
const chosen = () => {
  log.sent.length = 0;
  NetMgr.getInstance().forgetRequests();
  resolve.send20012();
  return log.sent.flatMap(([, data]) => (data as { ids: { id: number }[] }).ids.map(({ id }) => id));
};

beforeEach(() => void (log.tips.length = 0));

it('what a sacrifice has brought is shown, also when its answer finds the altar closed', () => {
  const shown = heard(BackpackCtrl.getInstance(), BackpackConst.SHOW_ARWARD_GOODS_UI);
  receive(17021, { notice_type: 6, list: [{ base_id: HELMET, num: 2 }] });
  receive(20012, { res: 1, msg: '' });
  expect(shown).toMatchObject([[BackpackConst.SHOW_ARWARD_GOODS_UI, { goodsList: [{ base_id: HELMET, num: 2 }] }]]);
});

it('the quick add fills eight places with the least heroes, and passes over all who are needed', () => {
  const needed = [
    ...[1, 6, 7].map((type) => ({ field_list: [{ type }] })),
    { lock_status: 1 },
    { replace_status: 1 },
    { arena_status: 1 },
    { star: 4 },
  ];
  const free = [9, 8, 7, 6, 5, 4, 3].map((id) => hero(id));
  roster(
    ...free,
    hero(20, { star: 1 }),
    hero(21, { star: 2 }),
    ...needed.map((values, i) => hero(30 + i, { base_id: i, ...values })),
  );
  resolve.quickAddResolve(0);
  expect(chosen()).toEqual([20, 21, 3, 4, 5, 6, 7, 8]);
  resolve.quickAddResolve(0);
  tapOn(9);
  tapOn(20);
  expect([log.tips, chosen()]).toEqual([
    ['当前没有可放入的武将', '每次最多可献祭8个武将'],
    [21, 3, 4, 5, 6, 7, 8],
  ]);
});

it('what comes back is told once for each kind, of divine weapons their levels', () => {
  const weapon = (value: number) => ({
    id: value,
    base_id: WEAPON,
    pos: 1,
    exattr: [{ type: IEquipAttrType.ex_hero_weapon_stren, target: 0, value, desc: '' }],
  });
  const helmet = { id: 9, base_id: HELMET, pos: 1, exattr: [] };
  roster(
    hero(1, { weapon_list: [weapon(0)] }),
    hero(2, { weapon_list: [weapon(2)], eqm_list: [helmet] }),
    hero(3, { weapon_list: [weapon(5)], star: 1 }),
  );
  for (const id of [1, 2, 3]) tapOn(id);
  const rewards = resolve.getResolveRewardData();
  const coin = PropsConst.TO_ID.coin;
  expect(rewards.map(({ base_id, quantity }) => [base_id, quantity])).toEqual(
    [
      [coin, 310],
      [HELMET, 1],
      [WEAPON, 7],
    ].sort(([a], [b]) => a - b),
  );
  expect(rewards.find(({ base_id }) => base_id === WEAPON)?.sbTipsData).toMatchObject({ hero_id: 2 });
});

it('a refusal changes nothing; once the heroes are gone nobody is chosen', () => {
  const events = heard(heroes, HeroConst.HERO_RESOLVE_BACK_MSG);
  roster(hero(1), hero(2));
  tapOn(2);
  receive(20012, { res: 0, msg: '武将无法献祭' });
  expect([log.tips, events.length, chosen()]).toEqual([['武将无法献祭'], 0, [2]]);
  receive(20003, { ids: [{ id: 2 }] });
  receive(20012, { res: 1, msg: '' });
  expect([events.length, chosen()]).toEqual([1, []]);
});

it('heroes come to the altar one after another; who is taken back before never shows', () => {
  roster(...['甲', '乙', '丙', '丁'].map((name, i) => hero(i + 1, { name })));
  const window = views.show(ResolveSystemUi, ViewConst.resolveSystemUi);
  const page = window.panelGroup.children[0] as HeroResolveUi;
  const places = [page.place0, page.place1, page.place2, page.place3];
  const shown = () => places.map(({ nameLabel }) => nameLabel.text);
  tap(page.btn1);
  expect(shown()).toEqual(['甲', '', '', '']);
  tapOn(3);
  pass(16, 150);
  expect(shown()).toEqual(['甲', '乙', '', '']);
  pass(300);
  expect([shown(), page.choiceNumLabel.text]).toEqual([['甲', '乙', '', '丁'], '已放入武将：3/8']);
  receive(20012, { res: 1, msg: '' });
  expect([shown(), page.choiceNumLabel.text]).toEqual([['', '', '', ''], '已放入武将：0/8']);
});

it('who is gone when the roster comes anew stands on the altar no more', () => {
  const heroesOf = (...ids: number[]) => roster(...ids.map((id) => hero(id, { name: `${id}` })));
  heroesOf(1, 2, 3);
  const page = views.show(ResolveSystemUi, ViewConst.resolveSystemUi).panelGroup.children[0] as HeroResolveUi;
  tapOn(1);
  tapOn(2);
  heroesOf(2, 3);
  expect([chosen(), page.choiceNumLabel.text, page.numLabel.text]).toEqual([[2], '已放入武将：1/8', '可献祭武将：2']);
});

it('whoever comes while the altar is open can be given, too', () => {
  roster(hero(1));
  const page = views.show(ResolveSystemUi, ViewConst.resolveSystemUi).panelGroup.children[0] as HeroResolveUi;
  receive(20002, { flag: 2, list: [hero(2)] });
  expect(page.numLabel.text).toBe('可献祭武将：2');
});
