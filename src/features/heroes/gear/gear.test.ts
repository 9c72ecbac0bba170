import { expect, it, vi } from 'vitest';
import { goods, heard, messageWith, receive, useGame } from '../../../../test/game';
import { useTime } from '../../../../test/time';
import { tap, useViews } from '../../../../test/views';
import { contentOf } from '../../../../sandbox/world/tables';
import { AttrNameConst } from '../../../common/global/AttrNameConst';
import { RoleInfo } from '../../../common/global/RoleInfo';
import { ViewConst } from '../../../core/views/ViewConst';
import type { Label } from '../../../engine/ui/Label';
import { NetMgr } from '../../../net/NetMgr';
import { BackpackCtrl } from '../../../player/bag/BackpackCtrl';
import { IEquipAttrType } from '../../../player/bag/BackpackConst';
import { equipTypeList, HeroConst } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { ownHeroSchema } from '../../../player/heroes/heroMessages';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { TipsCtrl } from '../../../player/tips/TipsCtrl';
import { HeroMainUi } from '../HeroMainUi';
import { HeroChoiceEquipUi } from './HeroChoiceEquipUi';
import type { HeroChoiceEquipItemRenderer } from './HeroChoiceEquipItemRenderer';
import { HeroEquipUi } from './HeroEquipUi';
import { HeroSealCultivateUi } from './HeroSealCultivateUi';
import { ShenBingStrengthenUi } from './ShenBingStrengthenUi';

const heroes = HeroCtrl.getInstance();
const TABLES = ['item_data', 'hero_data', 'hero_eqm_data', 'hero_weapon_data', 'hero_seal_data', 'hero_talent_data', 'comb_data'];
const log = useGame(
  Object.fromEntries(TABLES.map((name) => [name, contentOf(name)])),
  heroes,
  BackpackCtrl.getInstance(),
  RoleCtrl.getInstance(),
);
const views = useViews();
const pass = useTime();

/** Swords of two qualities and a coat; 赵云's own weapon; weapons for any hero. */
const [POOR_SWORD, GOOD_SWORD, COAT, WEAPON, ANY_WEAPON] = [5001010, 5010010, 5002030, 11205010, 1000150];

const level = (value: number) => [{ type: IEquipAttrType.ex_hero_weapon_stren, target: 0, value, desc: '' }];
const worn = (id: number, base_id: number, pos: number, value = 0) => ({ id, base_id, pos, exattr: value ? level(value) : [] });
const hero = (id: number, gear: object = {}) =>
  messageWith(ownHeroSchema, { id, base_id: 205010, realm: 2, career: 1, star: 6, stage: 6, lev: 100, ...gear });

/** As the hero's window makes it. */
class FollowingPage extends HeroEquipUi {
  constructor() {
    super();
    this.follow(heroes);
  }
}

function play(roster: ReturnType<typeof hero>[], bag: ReturnType<typeof goods>[], role: Partial<RoleInfo> = {}): void {
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev: 80, coin: 1e9, ...role });
  receive(17000, { storagetype: 2, items: bag });
  receive(20000, { list: roster, max_num: 100, buy_count: 0 });
  receive(20001, roster[0]);
  log.sent.length = 0;
}

it('one key puts on what is better than what is worn, and nothing else', () => {
  const roster = [hero(1, { eqm_list: [worn(90, GOOD_SWORD, 1)] }), hero(2, { eqm_list: [worn(91, POOR_SWORD, 1)] })];
  play(roster, [goods(11, POOR_SWORD, 3), goods(12, COAT)]);
  heroes.gear.puOnEquipByHero(1);
  expect(log.sent).toEqual([[20010, { hero_id: 1, item_id: 12 }]]);
  const dots = () => heroes.getHeroData()!.map((one) => heroes.gear.getEquipRedByHero(one));
  expect(dots()).toEqual([true, true]);
  receive(17002, { storagetype: 2, items: [{ id: 12 }] });
  expect(dots()).toEqual([false, false]);
  receive(17001, { storagetype: 2, items: [goods(13, GOOD_SWORD)] });
  expect(dots()).toEqual([false, true]);
});

it.each([
  ['', 1],
  [', also when the last one was kept on', 0],
])('who undresses a hero and thinks better of it at once has him dressed again, piece by piece%s', (_, last) => {
  const clothes = [worn(90, GOOD_SWORD, 1), worn(91, COAT, 2)];
  play([hero(1, { eqm_list: clothes })], []);
  const net = NetMgr.getInstance();
  vi.spyOn(net, 'isConnecting').mockReturnValue(false);
  vi.mocked(net.sendMsg).mockRestore();
  const sendMsg = vi.spyOn(net, 'sendMsg');
  heroes.gear.puDownEquipByHero(1);
  heroes.gear.puOnEquipByHero(1);
  const answers = [1, last];
  clothes.forEach(({ base_id }, i) => {
    expect(sendMsg).toHaveBeenCalledTimes(2);
    if (answers[i]) {
      receive(17001, { storagetype: 2, items: [goods(11 + i, base_id)] });
      receive(20002, { flag: 1, list: [hero(1, { eqm_list: clothes.slice(i + 1) })] });
    }
    receive(20011, { res: answers[i], msg: '' });
  });
  const takenOff = last ? [11, 12] : [11];
  expect(sendMsg.mock.calls.slice(2)).toEqual(takenOff.map((item_id) => [20010, { hero_id: 1, item_id }]));
});

it('the equipment page names the very piece that its hero wears', () => {
  const roster = [hero(1, { eqm_list: [worn(90, GOOD_SWORD, 1)] }), hero(2, { eqm_list: [worn(91, GOOD_SWORD, 1)] })];
  play(roster, []);
  const page = views.show(FollowingPage, ViewConst.heroMainUi);
  const showEquipTips = vi.spyOn(TipsCtrl.getInstance(), 'showEquipTips');
  for (const id of [1, 2]) {
    heroes.sendEvent(HeroConst.SET_HERO_INFO_EQUIP_UI_DATA, heroes.getHeroDataByHeroId(id)!);
    tap(page.Equipitem0.upGroup);
  }
  expect(showEquipTips.mock.calls).toMatchObject([[{ id: 90, suitNum: 1 }], [{ id: 91, suitNum: 1 }]]);
});

it('what a hero gains from the gear of another one floats, and not what that one loses', () => {
  const strength = (value: number) => ({ attr_list: [{ key: AttrNameConst.Player_dmg, value }] });
  play([hero(1, strength(100)), hero(2, strength(100))], []);
  const floating = heard(heroes, HeroConst.SHOW_HERO_UP_ATTR_GROUP);
  receive(20002, { flag: 1, list: [hero(2, strength(70)), hero(1, strength(130))] });
  expect(floating.map(([, gains]) => gains)).toEqual([[{ key: AttrNameConst.Player_dmg, value: 30 }]]);
});

it('what pieces bring that are put on together floats as one gain, and what comes later by itself', () => {
  const { Player_dmg, Player_hp_max } = AttrNameConst;
  const strong = (attack: number, life: number) =>
    hero(1, {
      attr_list: [
        { key: Player_dmg, value: attack },
        { key: Player_hp_max, value: life },
      ],
    });
  play([strong(100, 1000), hero(2)], []);
  const { upAttrGroup } = views.show(HeroMainUi, ViewConst.heroMainUi);
  const gain = (attack: number, life: number, later: number) => {
    pass(later);
    receive(20002, { flag: 1, list: [strong(attack, life)] });
    return upAttrGroup.children.map((line) => (line as Label).text);
  };
  expect([gain(100, 1500, 1000), gain(130, 1500, 100), gain(135, 1600, 100), gain(140, 1600, 200)]).toEqual([
    ['生命：+500'],
    ['攻击：+30', '生命：+500'],
    ['攻击：+35', '生命：+600'],
    ['攻击：+5'],
  ]);
  heroes.sendEvent(HeroConst.SET_HERO_DATA_INFO, heroes.getHeroDataByHeroId(2)!);
  expect(upAttrGroup.children).toEqual([]);
});

it('the choice of another piece says how many there are, and which level a seal has', () => {
  const TREASURE = 6004030;
  const strengthened = [{ type: IEquipAttrType.ex_hero_seal_stren, target: 0, value: 5, desc: '' }];
  const bag = [
    goods(11, GOOD_SWORD, 10),
    goods(12, POOR_SWORD),
    goods(13, TREASURE, 1, { exattr: strengthened }),
    goods(14, TREASURE, 3),
  ];
  play([hero(1)], bag);
  const window = views.show(HeroChoiceEquipUi, ViewConst.heroChoiceEquipUi);
  const numbers = (place: number) => {
    heroes.gear.openHeroChoiceEquipUiFunc(place);
    window.stage!.validateNow();
    const rows = window.goodsList.renderers as unknown as HeroChoiceEquipItemRenderer[];
    return rows.map(({ goodsItem: { numLabel } }) => numLabel.visible && numLabel.text);
  };
  expect([numbers(equipTypeList.wuqi), numbers(equipTypeList.seal1)]).toEqual([
    ['10', false],
    ['+5', '3'],
  ]);
});

it('what the next level costs can be paid as soon as the means have come', () => {
  const [TREASURE, PEARL, REFINE] = [6004030, 1002060, 1];
  const wearing = hero(1, { weapon_list: [worn(90, WEAPON, 1, 5)], seal_list: [worn(91, TREASURE, 1)] });
  play([wearing], [goods(11, WEAPON), goods(12, TREASURE)], { coin: 0 });
  const weapon = views.show(ShenBingStrengthenUi, ViewConst.shenBingStrengthenUi);
  heroes.weapons.openShenBingStrengthenUi(
    TipsCtrl.getInstance().getShenBingTipsData(WEAPON, 1, 2, heroes.weapons.getHeroPutOnShenBing()),
  );
  const seal = views.show(HeroSealCultivateUi, ViewConst.heroSealCultivateUi);
  heroes.seals.showHeroSealCultivate(heroes.curHero!.seal_list[0], REFINE);
  const isPayable = () => [weapon.red, seal.redImg].map(({ visible }) => visible);
  expect(isPayable()).toEqual([false, false]);
  receive(12001, { attrs: [{ key: AttrNameConst.Player_Coin, val: 1e9 }] });
  receive(17001, { storagetype: 2, items: [goods(13, PEARL, 100)] });
  pass(16);
  expect(isPayable()).toEqual([true, true]);
  expect(seal.btnFace.refusedWhen!()).toBe(false);
  tap(seal.btn);
  expect(log.sent).toEqual([[20043, { hero_id: 1, pos: 1 }]]);
});

it('a weapon is strengthened once for each answer, and other weapons are only used up when the player agrees', () => {
  const roster = [hero(1, { weapon_list: [worn(90, WEAPON, 1, 5)] })];
  play(roster, [goods(11, WEAPON), goods(12, WEAPON, 1, { exattr: level(3) }), goods(13, ANY_WEAPON, 2)]);
  const window = views.show(ShenBingStrengthenUi, ViewConst.shenBingStrengthenUi);
  const weapon = heroes.weapons.getHeroPutOnShenBing();
  heroes.sendEvent(HeroConst.SET_SHENBING_STRENGTHEN_UI_DATA, TipsCtrl.getInstance().getShenBingTipsData(WEAPON, 1, 2, weapon));
  expect([window.item0.price.text, window.red.visible]).toEqual(['1/1', true]);
  tap(window.stengthenBtn);
  tap(window.stengthenBtn);
  expect(log.sent).toEqual([[20022, { hero_id: 1, pos: 1 }]]);

  // The one at +3 is no copy: a weapon for any hero would have to take its place.
  receive(17002, { storagetype: 2, items: [{ id: 11 }] });
  pass(16);
  log.opened.length = 0;
  tap(window.stengthenBtn);
  expect(log.opened).toEqual([]);
  receive(20002, { flag: 1, list: [hero(1, { weapon_list: [worn(90, WEAPON, 1, 10)] })] });
  receive(20022, { res: 1, msg: '', hero_id: 1 });
  expect(window.item0.price.text).toBe('0/2');
  tap(window.stengthenBtn);
  expect([log.sent.length, log.opened]).toEqual([1, [ViewConst.shenBingCostAlertUi]]);
  heroes.weapons.notTips = true;
  tap(window.stengthenBtn);
  expect(log.sent).toHaveLength(2);
  receive(20022, { res: 0, msg: '铜钱不足', hero_id: 1 });
  receive(17001, { storagetype: 2, items: [goods(13, ANY_WEAPON, 0)] });
  tap(window.stengthenBtn);
  expect([log.sent.length, log.tips]).toEqual([2, ['铜钱不足', '强化所需材料不足']]);
});

it('a seal tells what its next level brings and costs, and makes a master with its fellow', () => {
  const seal = (id: number, base_id: number, pos: number, value: number) => ({
    ...worn(id, base_id, pos),
    exattr: [{ type: IEquipAttrType.ex_hero_seal_stren, target: 0, value, desc: '' }],
  });
  const [TREASURE, DRUM] = [6004030, 6004040];
  const wearing = (drum: number) => hero(1, { seal_list: [seal(90, TREASURE, 1, 5), seal(91, DRUM, 2, drum)] });
  play([wearing(4)], [], { ware_soul: 500 });
  const { seals } = heroes;
  const now = seals.getSealCultivateUiData(heroes.getHeroDataByHeroId(1)!.seal_list[1]);
  expect(now).toMatchObject({ lev: 4, max_lev: 40, cost_list: [{ base_id: 20, curNum: 500, needNum: 900 }, { base_id: 4 }] });
  expect(now!.attr_list).toEqual([{ key: 13, curValue: 3398, nextValue: 3888, isMax: false, addValue: 490 }]);
  seals.showHeroSealCultivate(heroes.getHeroDataByHeroId(1)!.seal_list[1], 0);
  seals.send20042(1, 2);
  log.opened.length = 0;
  receive(20002, { flag: 1, list: [wearing(5)] });
  // A second tap before the answer is no step of its own.
  seals.send20042(1, 2);
  receive(20042, { res: 1, msg: '', hero_id: 1 });
  expect([log.opened, seals.getHeroSealStrengDsLev(1)]).toEqual([[ViewConst.heroSealDsLevUpUi], 1]);
  // The answer to the next step was lost, and everything is asked anew.
  const shown = heard(heroes, HeroConst.SHOW_SEAL_CULTIVATE_UI_DATA);
  play([wearing(6)], [], { ware_soul: 500 });
  expect(shown).toMatchObject([[HeroConst.SHOW_SEAL_CULTIVATE_UI_DATA, { lev: 6 }]]);
});
