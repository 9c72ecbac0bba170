import { describe, expect, it } from 'vitest';
import { catalogue, goods, heard, useGame } from '../../../test/game';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import { TipsConst, tipsType } from './TipsConst';
import { TipsCtrl } from './TipsCtrl';

const tips = TipsCtrl.getInstance();
const ATTACK = 13;
const LIFE = 11;
const LIFE_PERCENT = 51;
const WEAPON = 30;
const SEAL = 20;
const extra = (type: number, value: number) => [{ type, target: 0, value, desc: '' }];

const log = useGame(
  {
    item_data: catalogue({
      10: { group: 3 },
      [WEAPON]: { group: 11, attr: { [LIFE]: '2000', [ATTACK]: '300', [LIFE_PERCENT]: '500' } },
      [SEAL]: { group: 22, type: 1, color: 3, attr: { [LIFE]: '1600' } },
    }),
    hero_weapon_data: {
      strengthen: { 24: { attr: { [ATTACK]: '240' } }, 25: { attr: { [ATTACK]: '250', 29: '99' } } },
      strengthen_talent: { [WEAPON]: { lev: 25, desc: 'its own' } },
      talent_info: { 5: { desc: 'first' }, 25: { desc: '' }, 30: { desc: 'later' } },
    },
    hero_seal_data: {
      1: { [SEAL]: { max_lev: 30, max_refine_lev: 18 } },
      2: { 13007: { attr: { [LIFE]: '70' } } },
      3: { 13002: { attr: { [LIFE]: '40', [LIFE_PERCENT]: '250' } } },
      4: { 1: { refine_lev: 3, attr: {} } },
      5: { 1: { stren_lev: 0, attr: { 22: '80' } }, 2: { stren_lev: 10, attr: {} } },
    },
    skill_data: { skillData: { 1: { name: 'plain', type: 2 }, 2: { name: 'shared', type: 3 }, 3: { name: 'alone', type: 3 } } },
    hero_data: {
      heroBase: {
        100: { name: 'a', star: 5, combo_skill: 2, combination: 101 },
        101: { name: 'b', star: 4, combo_skill: 1, combination: 100 },
        102: { combo_skill: 3, combination: 999 },
      },
    },
    hero_talent_data: { talent: { 10001: { level: 1 }, 10003: { level: 3 } } },
  },
  BackpackCtrl.getInstance(),
);

it('equipment: the record of one piece, none for an empty cell', () => {
  expect(tips.getEquipTipsDataByData({ ...goods(7, 10, 2), hero_id: 4 })).toMatchObject({
    id: 7,
    base_id: 10,
    quantity: 2,
    hero_id: 4,
    base_data: { name: 'goods 10' },
  });
  expect([tips.getEquipTipsDataByData([]), tips.getEquipTipsDataByData(undefined)]).toEqual([null, null]);
});

describe('divine weapons', () => {
  it.each([
    [0, 300, [false, false, false]],
    [24, 540, [true, false, false]],
    [25, 550, [true, true, false]],
  ])('at level %i', (level, attack, awake) => {
    const { attr_list, talent_list } = tips.getShenBingTipsData(WEAPON, 0, 1, { ...goods(1, WEAPON), exattr: extra(2, level) });
    expect(attr_list).toMatchObject([
      { key: ATTACK, value: attack },
      { key: LIFE, value: 2000 },
    ]);
    expect(talent_list.map(({ desc, isActivate }) => [desc, isActivate])).toEqual([
      ['first', awake[0]],
      ['its own', awake[1]],
      ['later', awake[2]],
    ]);
  });

  it('unknown ones have nothing to tell', () => {
    expect(tips.getShenBingTipsData(999)).toMatchObject({ attr_list: [], talent_list: [], itemShowData: null, wayType: 0 });
  });
});

describe('seals', () => {
  it("levels, what they bring, and the master's gain", () => {
    const seal = { base_id: SEAL, exattr: [...extra(3, 7), ...extra(4, 2)] };
    expect(tips.getSealTipsData(seal)).toMatchObject({
      streng_lev: 7,
      jl_lev: 2,
      streng_ds_lev: 1,
      jl_ds_lev: 0,
      pos: undefined,
      sealData: seal,
      arrtList: [
        {
          attrList: [
            { string: '强化等级：7/30', style: 2 },
            { string: '生命：1670', style: 2 },
          ],
          dsAttrList: [{ string: '伤害加成：0.8%', style: 28 }],
          is_show_line: true,
        },
        {
          attrList: [{ string: '精炼等级：2/18' }, { string: '生命：40' }, { string: '生命加成：2.5%' }],
          dsAttrList: [],
          ds_lev: 0,
          is_show_line: false,
        },
      ],
    });
  });

  it("masters are those of the seals' own wearer, whose number another player's hero may share", () => {
    const worn = [1, 2].map((pos) => ({ id: pos, pos, hero_id: 1, base_id: SEAL, exattr: extra(3, 10 + pos) }));
    expect(tips.getSealTipsData(worn[0], tipsType.normal, worn)?.streng_ds_lev).toBe(2);
    expect(tips.getSealTipsData(worn[0], tipsType.normal, [worn[0]])?.streng_ds_lev).toBe(1);
  });

  it('with buttons below, a line closes the last block; what is no seal has no tip', () => {
    expect(tips.getSealTipsData({ base_id: SEAL }, tipsType.heroEquip)?.arrtList[1].is_show_line).toBe(true);
    expect([tips.getSealTipsData(undefined), tips.getSealTipsData({ base_id: WEAPON })]).toEqual([null, null]);
  });
});

it('gear is told to its tip with the latest record; closing all tips forgets all but the seal', () => {
  const events = heard(tips, TipsConst.SHOW_SILK_TIPS, TipsConst.SHOW_SEAL_TIPS);
  const silk = tips.getSilkTipsData(5, 1, 0, 0);
  const seal = tips.getSealTipsData({ base_id: SEAL });
  tips.showSilkTips(silk);
  tips.showSealTips(seal);
  tips.showSealTips(null);
  tips.closeAllTips();
  tips.exeAfterSilkTipssUi();
  tips.exeAfterSealTipssUi();
  expect(log.opened).toEqual(['silkTips', 'sealTips']);
  expect(events).toEqual([
    [TipsConst.SHOW_SILK_TIPS, silk],
    [TipsConst.SHOW_SEAL_TIPS, seal],
    [TipsConst.SHOW_SEAL_TIPS, seal],
  ]);
  expect(log.closed).not.toContain('sealTips');
});

it('a shared skill shows both heroes, and is a plain one when one of them is missing', () => {
  const events = heard(tips, TipsConst.SHOW_SKILL_TIPS, TipsConst.SHOW_COMBINATION_SKILL_TIPS);
  for (const skill of [1, 2, 3, 4]) tips.showSkillTips(skill);
  expect(log.opened).toEqual(['skillTips', 'combinationSkillTips', 'skillTips']);
  expect(events[1][1]).toMatchObject({
    skill_id: 2,
    leftHero: { base_id: 100, star: 5, lev: 0, name: 'a' },
    rightHero: { base_id: 101, star: 4 },
  });
});

it('talents of a hero, or a line that says that there are none', () => {
  const events = heard(tips, TipsConst.SHOW_HERO_TALENT_TIPS);
  tips.showTalentTips({ base_id: 100, talentLevList: [{ level: 3 }] });
  tips.showTalentTips({ base_id: 101, talentLevList: [] });
  const talents = [
    { talent_data: { level: 1 }, isActivate: false },
    { talent_data: { level: 3 }, isActivate: true },
  ];
  expect(events).toEqual([[TipsConst.SHOW_HERO_TALENT_TIPS, talents]]);
  expect(log.tips).toEqual(['该武将没有配置天赋']);
});
