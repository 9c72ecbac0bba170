import { describe, expect, it } from 'vitest';
import { collectErrors } from '../../../test/errors';
import { useGame } from '../../../test/game';
import { GameConfig } from '../../core/GameConfig';
import { AttrNameConst } from './AttrNameConst';
import { EFightShowType } from './GlobalConst';
import { GlobalCtrl } from './GlobalCtrl';

const skin = (modelId: number) => ({ modelId, icon: 0, fly_params: '80;433', air_params: '', die_params: '90;433' });
const ctrl = GlobalCtrl.getInstance();
const log = useGame(
  {
    error_code_data: { 1001999: '参数错误' },
    charge_data: { product: { 7: { id: 7, price: 648, gift: 30, gold: 6480, name: '普通充值(648元)', type: 0, ios_id: 7 } } },
    hero_data: {
      heroBase: {},
      heroQuality: { 10501001: skin(1), 10501002: skin(2), 10501003: skin(3) },
      model: { 1: { filePath: 'hero/a', rect: '-60;10;120;200', free_effects: '5;6' } },
      hangupSkill: { 9: { distance: 80, fly_effect: '', down_fix_pos: '3;-4' } },
    },
    DynamicConfig: { scale1: 1.5, scale5: 1.8 },
  },
  ctrl,
);

describe('combat power', () => {
  it.each<[Record<number, number | string>, number]>([
    [{ 13: 240, 11: 1600, 29: 80, 30: 80 }, 960],
    [{ 13: '240', 11: '1600' }, 480],
    [{ 11: 7 }, 1],
    [{ 11: 6 }, 0],
    // Each attribute is rounded for itself.
    [{ 11: 6, 13: 1 }, 1],
    [{ 51: 2000, 77: 500 }, 0],
    [{}, 0],
  ])('of %j is %i', (attrs, power) => {
    expect(ctrl.getFighting(attrs as Record<number, number>)).toBe(power);
    expect(ctrl.getFighting2(AttrNameConst.GETATTRLISTBYATTR(attrs as Record<number, number>, true))).toBe(power);
  });
});

it('fights are shown as fast as the VIP level and the chosen step allow', () => {
  const speeds = (vipLevel: number, wanted: number) => {
    ctrl.initSpeedStatus(vipLevel);
    ctrl.curSpeedIndex = wanted;
    return [ctrl.maxSpeedIndex, ctrl.curSpeedIndex, GameConfig.globalSpeed];
  };
  expect([speeds(0, 3), speeds(4, 2), speeds(5, 3), speeds(9, 4)]).toEqual([
    [1, 1, 1.2],
    [2, 2, 1.5],
    [3, 3, 1.8],
    [3, 3, 1.8],
  ]);
  ctrl.initSpeedStatus(1);
  expect([ctrl.curSpeedIndex, GameConfig.globalSpeed]).toEqual([1, 1.2]);
  ctrl.initSpeedStatus(5);
  ctrl.curSpeedIndex = 3;
  ctrl.clearCtrlState();
  expect([ctrl.maxSpeedIndex, GameConfig.globalSpeed]).toEqual([1, 1.2]);
});

it('heroes change their model at six and at ten stars', () => {
  expect([0, 5, 6, 9, 10, 11].map((star) => ctrl.getHeroModelId(105010, star))).toEqual([1, 1, 2, 2, 3, 0]);
  expect(ctrl.getModelResPathGroup(105010)).toEqual({
    bonesDataUrl: 'assets/model/hero/a_ske.json',
    texUrl: 'assets/model/hero/a_tex.png',
    texDataUrl: 'assets/model/hero/a_tex.json',
  });
  expect([ctrl.getModelResPathGroup(105010, 11), ctrl.getModelResPathGroup(105010, 6)]).toEqual([undefined, null]);
  expect(ctrl.getHeroRectByBaseId(105010, 1)).toMatchObject({ orgX: -60, orgY: 10, width: 120, height: 200 });
  expect([ctrl.getHeroFreeEffectIds(105010), ctrl.getHeroFreeEffectIds(1)]).toEqual([[5, 6], null]);
});

it('texts of the tables become numbers, and empty ones nothing', () => {
  const thrown = (type: EFightShowType) => ctrl.getModelFightShowInfo(105010, 1, type);
  expect([thrown(EFightShowType.die), thrown(EFightShowType.air)]).toEqual([{ pixel: 90, time: 433 }, null]);
  expect(ctrl.getHgSkillDownDifferPos(9)).toEqual({ x: 3, y: -4 });
  expect([ctrl.getHgSkillFlyEffect(9), ctrl.getHgSkillFlyEffect(1)]).toEqual([null, null]);
});

describe('error codes', () => {
  const errors = collectErrors();

  it('show their text; an unknown one is told to the console, once', () => {
    for (const message of [1001999, 5, 5, '服务器繁忙']) ctrl.showErrorMsg(message);
    expect(log.tips).toEqual(['参数错误', '服务器繁忙']);
    expect(errors).toEqual(["the server's code 5: error_code_data has no text for it"]);
  });
});

it('a product as the payment takes it', () => {
  expect([ctrl.getProductInfo(7), ctrl.getProductInfo(8), ctrl.getProductGiftMoney(7)]).toEqual([
    { id: '7', name: '普通充值(648元)', describe: '普通充值(648元)', price: 648, rechargeType: 0, mapId: '7' },
    null,
    30,
  ]);
});
