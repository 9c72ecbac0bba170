import { beforeEach, expect, it, vi } from 'vitest';
import { adventureTable } from '../../../sandbox/world/tomb';
import { heard, messageWith, receive, useGame } from '../../../test/game';
import { tap, useViews } from '../../../test/views';
import { AlertCtrl } from '../../common/alert/AlertCtrl';
import { EntityMgr } from '../../battle/EntityMgr';
import { FightCtrl } from '../../battle/FightCtrl';
import { RoleInfo } from '../../common/global/RoleInfo';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { Button } from '../../engine/ui/Button';
import type { Payload, RecvSchemas } from '../../net/schema';
import { woundedHeroSchema } from '../../net/sharedSchemas';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { AdventureBatchBuyUi } from './AdventureBatchBuyUi';
import { AdventureBuffUi } from './AdventureBuffUi';
import { AdventureConst, btnType, potionType } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';
import { adventureMessages } from './adventureMessages';
import { feature } from './feature';
import { AdventureTarAwardUi } from './AdventureTarAwardUi';
import { AdventureUseSpecialUi } from './AdventureUseSpecialUi';

const tomb = AdventureCtrl.getInstance();
const units = { unit: Object.fromEntries([1, 2, 3, 4, 5].map((id) => [id, { id, hero_base_id: 205_000 + id }])) };
const log = useGame({ adventure_data: adventureTable(), unit_data: units }, tomb);
const views = useViews();

type Board = Payload<RecvSchemas[11060]>;
const slab = (id: number, values: Partial<Board['grid_list'][number]> = {}): Board['grid_list'][number] => ({
  id,
  is_open: 0,
  eid: 0,
  is_fin: 0,
  etype: AdventureConst.NULL_EVENT,
  icon: 0,
  auto_open: 0,
  unit_id: 0,
  ...values,
});
const guard = (id: number, unit_id: number, is_fin = 0) => slab(id, { is_open: 1, is_fin, etype: 1, unit_id });
const member = (id: number, hp: number) => messageWith(woundedHeroSchema, { id, base_id: id, fc: id * 100, hp, hp_max: 10 });
const told = (values: Partial<Board> = {}) =>
  receive(11060, messageWith(adventureMessages.recv[11060], { sign: 2, hero_list: [member(1, 0), member(2, 4)], ...values }));
const sent = (id: number) => log.sent.filter(([message]) => message === id).map(([, data]) => data);

const heroes = [
  ...[1, 2, 3, 4, 5, 6].map((id) => ({ id, base_id: id, realm: (id % 4) + 1, star: 5, fc: 1000 - id })),
  { id: 7, base_id: 1, realm: 2, star: 4, fc: 1 },
  { id: 8, base_id: AdventureConst.NOT_FIGHT_HERO_LIST[0], realm: 1, star: 10, fc: 9999 },
] as HeroRecord[];
const [one, two, three, four, five, six, oneAgain, healer] = heroes;

beforeEach(() => {
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev: 55 });
  vi.spyOn(HeroCtrl.getInstance(), 'getHeroDataByRealm').mockImplementation((realm) =>
    heroes.filter((hero) => !realm || hero.realm === realm),
  );
});

it.each([
  ['five, and nobody else', [one, two, three, four, five, six], [1, 2, 3, 4, 5], '上阵人数已满'],
  ['who was in the way gives his place to the next', [one, two, three, four, five, two, six], [1, 6, 3, 4, 5], undefined],
  ['nobody twice', [one, oneAgain], [1], '不能同时上阵2个相同武将'],
  ['no healers', [healer, one], [1], '不能上阵治疗武将'],
  ['nobody at all', [one, one], undefined, '请先选择探索皇陵武将'],
])('the team: %s', (_, taps, team, refusal) => {
  for (const hero of taps) tomb.clickCzHeroItem(hero);
  tomb.send11065();
  expect(sent(11065)).toEqual(team ? [{ list: team.map((id) => ({ id })) }] : []);
  expect(log.tips).toEqual(refusal ? [refusal] : []);
});

it('the strongest of a kingdom fill the free places, and then those of all', () => {
  tomb.clickCzHeroItem(six);
  for (const realm of [2, 0]) tomb.clickAutoBattle(realm);
  tomb.send11065();
  expect(sent(11065)).toEqual([{ list: [6, 1, 5, 2, 3].map((id) => ({ id })) }]);
});

it('whoever leaves the pick, however he does it, begins anew', () => {
  for (const hero of heroes.slice(0, 5)) tomb.clickCzHeroItem(hero);
  feature.afterClose![ViewConst.adventureHeroMainUi]();
  tomb.send11065();
  expect([sent(11065), log.tips]).toEqual([[], ['请先选择探索皇陵武将']]);
});

it('the tomb knows the potion that it sells, whatever the catalogue says', () => {
  const window = views.show(AdventureBatchBuyUi, ViewConst.adventureBatchBuyUi);
  expect([window.nameLabel.text, window.goodsItem.iconImg.icon, window.totalLabel.text]).toEqual([
    '追魂散',
    'adventure/20.png',
    '30',
  ]);
  window.numberBar.setCurNum(3);
  tap(window.okBtn);
  expect(log.sent.at(-1)).toEqual([11080, { num: 3 }]);
});

it('without a team the tomb asks for one, and a new round closes the old board', () => {
  tomb.clickAdventure();
  told({ sign: 1, hero_list: [] });
  expect([sent(11060), log.opened]).toEqual([[{ sign: 1 }], [ViewConst.adventureHeroMainUi]]);
  expect(tomb.getRedPoint()).toBe(true);
  told();
  expect(tomb.getRedPoint()).toBe(false);
  tomb.clickAdventure();
  vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockImplementation((id) => id === ViewConst.adventureMainUi);
  told({ hero_list: [] });
  expect(sent(11060).at(-1)).toEqual({ sign: 2 });
  expect(log.closed).toEqual(expect.arrayContaining([ViewConst.adventureMainUi, ViewConst.adventureUseSpecialUi]));
  expect(log.opened.at(-1)).toBe(ViewConst.aletNormalUi);
});

it('who has chosen his team and lost the answer is in the tomb when he is back', () => {
  vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockImplementation((id) => id === ViewConst.adventureHeroMainUi);
  told();
  expect([log.closed[0], log.opened]).toEqual([ViewConst.adventureHeroMainUi, [ViewConst.adventureMainUi]]);
});

it.each([
  ['nobody was chosen', 0, [0, 4, 10], [2]],
  ['the chosen one has fallen', 1, [0, 4, 10], [2]],
  ['he lives', 3, [0, 4, 10], []],
  ['all have fallen', 1, [0, 0, 0], []],
])('who fights next, when %s', (_, select_hero_id, lives, chosen) => {
  told({ select_hero_id, hero_list: lives.map((hp, i) => member(i + 1, hp)) });
  expect(sent(11075)).toEqual(chosen.map((hero_id) => ({ hero_id })));
});

it('slabs whose finds are picked up by themselves are asked for with each report', () => {
  told({ grid_list: [slab(1, { auto_open: 1, is_open: 1 }), slab(2), slab(3, { auto_open: 1, is_open: 1 })] });
  expect(sent(11063)).toEqual([{ grid_id: 1 }, { grid_id: 3 }]);
});

it('nobody leaves a layer for ever who hasn’t agreed to it', () => {
  const asked = vi.spyOn(AlertCtrl.getInstance(), 'showAlert').mockImplementation(() => {});
  tomb.clickBossGridItem({ ...slab(7), etype: AdventureConst.NEXT_TIER } as never);
  expect(sent(11063)).toEqual([]);
  asked.mock.calls[0][0].backFun!();
  expect(sent(11063)).toEqual([{ grid_id: 7 }]);
});

it('a duel begins once, however often it is asked for, and can be tried again', () => {
  told({ grid_list: [guard(7, 1)], select_hero_id: 2 });
  const duels = heard(tomb, AdventureConst.SET_ADVENTURE_FIGHT_UI_DATA);
  tomb.clickBossGridItem({ id: 7, is_open: 1, eid: 1, is_fin: 0, auto_open: 0, etype: 4 } as never);
  receive(11077, { grid_id: 7, hero_list: [member(9, 3)] });
  expect(sent(11077)).toEqual([{ grid_id: 7 }]);
  expect(duels[0][1]).toMatchObject({ grid_id: 7, bossData: { curHp: 3 }, myData: { hero_data: { id: 2 } } });
  for (let i = 0; i < 2; i++) tomb.duels.send11066(7);
  expect(sent(11066)).toEqual([{ grid_id: 7, hero_id: 2, is_skip: 0 }]);
  receive(11066, { res: 1, msg: '', grid_id: 7 });
  expect(log.closed.at(-1)).toBe(ViewConst.adventureFightUi);
  tomb.duels.send11089(1);
  tomb.duels.againHandler();
  expect(sent(11066).at(-1)).toEqual({ grid_id: 7, hero_id: 2, is_skip: 1 });
});

it('what a guard has left is shown when the duel has been', () => {
  const stage = vi.spyOn(EntityMgr.getInstance(), 'getIsFighting').mockReturnValue(true);
  const fights = FightCtrl.getInstance();
  vi.spyOn(fights, 'isJudgeFightType').mockReturnValue(true);
  vi.spyOn(fights, 'getIsFightSuccess').mockReturnValue(true);
  receive(11081, { list: [{ base_id: 4, num: 10 }] });
  expect(log.opened).toEqual([]);
  stage.mockReturnValue(false);
  for (let i = 0; i < 2; i++) {
    tomb.endFight();
    feature.afterClose![ViewConst.adventureResultUi]();
  }
  expect(log.opened).toEqual([ViewConst.adventureResultUi]);
});

it('whoever goes on to the next guard sees after him what both have left, also when he had just begun to read', () => {
  told({ grid_list: [guard(7, 1)], select_hero_id: 2 });
  const shown = heard(tomb, AdventureConst.SET_ADVENTURE_RESULT_UI_DATA);
  const visible = vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockReturnValue(false);
  const stage = vi.spyOn(EntityMgr.getInstance(), 'getIsFighting').mockReturnValue(false);
  vi.spyOn(FightCtrl.getInstance(), 'isJudgeFightType').mockReturnValue(true);
  const find = (base_id: number, num: number) => receive(11081, { list: [{ base_id, num }] });
  visible.mockImplementation((id) => id === ViewConst.adventureFightUi);
  find(4, 10);
  visible.mockReturnValue(false);
  tomb.duels.send11066(7);
  find(16, 1);
  expect(shown).toEqual([]);
  receive(11066, { res: 1, msg: '', grid_id: 7 });
  find(4, 5);
  stage.mockReturnValue(true);
  feature.afterClose![ViewConst.adventureResultUi]();
  stage.mockReturnValue(false);
  tomb.endFight();
  expect(shown.at(-1)![1]).toEqual([
    { base_id: 4, num: 15 },
    { base_id: 16, num: 1 },
  ]);
});

it('who tries again before it is known who is left sends one who lives', () => {
  told({ select_hero_id: 2 });
  tomb.duels.send11066(7);
  receive(11066, { res: 1, msg: '', grid_id: 7 });
  tomb.endFight();
  for (let i = 0; i < 2; i++) tomb.duels.againHandler();
  expect(sent(11066)).toHaveLength(1);
  told({ select_hero_id: 2, hero_list: [member(2, 0), member(3, 5)] });
  expect(sent(11066).slice(1)).toEqual([{ grid_id: 7, hero_id: 3, is_skip: 0 }]);
});

it('the pick stays until the tomb stands: a second tap must not meet what lies below', () => {
  const pick = ViewConst.adventureHeroMainUi;
  vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockImplementation((id) => id === pick);
  tomb.clickCzHeroItem(one);
  tomb.send11065();
  receive(11065, { res: 1, msg: '' });
  expect(log.closed).toEqual([]);
  told();
  expect([log.opened, log.closed]).toEqual([[ViewConst.adventureMainUi], [pick]]);
});

it('who leaves before his team is accepted, or a merchant has come, is not called back', () => {
  tomb.clickCzHeroItem(one);
  tomb.send11065();
  receive(11065, { res: 1, msg: '' });
  expect([log.opened, sent(11060)]).toEqual([[], [{ sign: 2 }]]);
  told({ call_shop: 1 });
  vi.spyOn(ViewMgr.getInstance(), 'fromHere').mockReturnValue(() => false);
  tomb.merchants.call();
  receive(11082, { res: 1, msg: '', num: 0, list: [] });
  expect([sent(11082), log.opened]).toEqual([[{}], []]);
});

it('who watches a duel while a new round begins is told so when he is back and has seen what he won', () => {
  const stage = vi.spyOn(EntityMgr.getInstance(), 'getIsFighting').mockReturnValue(true);
  vi.spyOn(FightCtrl.getInstance(), 'isJudgeFightType').mockReturnValue(true);
  const asked = vi.spyOn(AlertCtrl.getInstance(), 'showAlert').mockImplementation(() => {});
  told();
  receive(11081, { list: [{ base_id: 4, num: 10 }] });
  told({ hero_list: [] });
  stage.mockReturnValue(false);
  tomb.clickAdventure();
  vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockReturnValue(true);
  expect([log.opened, sent(11060).at(-1)]).toEqual([[ViewConst.adventureMainUi], { sign: 2 }]);
  told({ hero_list: [] });
  expect(log.closed).toContain(ViewConst.adventureMainUi);
  expect(log.closed).not.toContain(ViewConst.adventureResultUi);
  expect(asked).not.toHaveBeenCalled();
  for (let i = 0; i < 2; i++) feature.afterClose![ViewConst.adventureResultUi]();
  expect(asked.mock.calls.map(([{ str }]) => str)).toEqual(['皇陵已重置，请重新进入']);
});

it('a potion heals who lives: first of all who fights next', () => {
  told({ select_hero_id: 2, life_potion: 3, left_life_potion: 5 });
  const window = views.show(AdventureUseSpecialUi, ViewConst.adventureUseSpecialUi);
  tomb.clickMainUiFunBtn(btnType.funbtn2);
  expect([window.remainLabel.text, window.numLabel.text]).toEqual(['金疮药剩余：3', '本轮剩余使用次数：5']);
  for (let i = 0; i < 2; i++) tap(window.okBtn);
  expect(sent(11078)).toEqual([{ hero_id: 2 }]);
  receive(11078, { res: 0, msg: '该武将生命已满', hero_id: 2 });
  expect([log.tips, log.closed.at(-1)]).toEqual([['该武将生命已满'], ViewConst.adventureUseSpecialUi]);

  told({ hero_list: [member(1, 0)] });
  tomb.clickMainUiFunBtn(btnType.funbtn2);
  tap(window.okBtn);
  tomb.potions.clickUseUiHeroItem({ curHp: 0 } as never);
  expect(log.tips.slice(1)).toEqual(['请选择使用目标', '死亡武将无法选择']);
  expect(sent(11078)).toHaveLength(1);
});

it('a potion kills one of the guards who can be reached, the weakest first', () => {
  const guards = [guard(7, 1), guard(9, 2), slab(13, { etype: 100, unit_id: 3 }), guard(17, 4), guard(19, 5, 1)];
  told({ grid_list: [slab(1, { is_open: 1 }), ...guards], soul_potion: 1 });
  const window = views.show(AdventureUseSpecialUi, ViewConst.adventureUseSpecialUi);
  tomb.potions.openAdventureUseSpecialUi(potionType.soul);
  expect(window.bossGroup.children.map((target) => (target as unknown as { slab: { id: number } }).slab.id)).toEqual([17, 9, 7]);
  tap(window.okBtn);
  tomb.potions.clickUseUiSpecialBossItem(9);
  tap(window.okBtn);
  expect([log.tips, sent(11079)]).toEqual([['请选择击杀目标'], [{ grid_id: 9 }]]);
  receive(11086, { life_potion: 9, soul_potion: 8, call_shop: 7, left_life_potion: 6, left_soul_potion: 5 });
  expect([window.remainLabel.text, window.numLabel.text]).toEqual(['追魂散剩余：8', '本轮剩余使用次数：5']);
});

it('buffs tell what they add', () => {
  told();
  tomb.clickMainUiFunBtn(btnType.funbtn6);
  expect([log.tips, log.opened]).toEqual([['当前无属性加成'], []]);
  receive(11087, {
    buff_list: [
      { buff_id: 21101, num: 3 },
      { buff_id: 1, num: 1 },
      { buff_id: 21601, num: 4 },
    ],
  });
  const window = views.show(AdventureBuffUi, ViewConst.adventureBuffUi);
  tomb.clickMainUiFunBtn(btnType.funbtn6);
  window.stage!.validateNow();
  const lines = [0, 1, 2].map(
    (i) => window.itemList.getRenderer(i) as unknown as { line: { visible: boolean }; label1: { text: string } },
  );
  expect(lines.map(({ line, label1 }) => (line.visible ? label1.text : ''))).toEqual(['伤害加成提升1.5%', '', '防御加成提升2%']);
});

it.each([
  ['no chests', [], 0, true, false],
  ['one waits', [2, 2, 1, 0, 0], 20, false, true],
  ['all are open', [2, 2, 2, 2, 2], 30, true, false],
])('chests for guards that were killed, when %s', (_, states, next, isOver, hasDot) => {
  told();
  const shown = heard(tomb, AdventureConst.UPDATE_ADVENTURE_MAIN_UI_KILL_BOSS_DATA);
  const kill_process_list = states.map((status, i) => ({ num: [5, 10, 15, 20, 30][i], status }));
  const { itemArrayList } = views.show(AdventureTarAwardUi, ViewConst.adventureTarAwardUi);
  tomb.exeTarAwardUi();
  receive(11085, { kill_process_list, kill_num: 16 });
  expect(shown[0].slice(1)).toEqual([16, next, isOver]);
  expect(tomb.getRedPoint()).toBe(hasDot);
  itemArrayList.validateNow();
  for (const row of itemArrayList.renderers as unknown as { getBtn: Button }[]) if (row.getBtn.visible) tap(row.getBtn);
  expect(sent(11084)).toEqual(hasDot ? [{ num: 15 }] : []);
});
