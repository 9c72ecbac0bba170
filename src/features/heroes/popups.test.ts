import { expect, it } from 'vitest';
import { catalogue, goods, messageWith, receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { tap, useViews } from '../../../test/views';
import { RoleInfo } from '../../common/global/RoleInfo';
import { ViewConst } from '../../core/views/ViewConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { ownHeroSchema } from '../../player/heroes/heroMessages';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { HeroAttributeResultUi } from './HeroAttributeResultUi';
import { HeroInstructionsUi } from './HeroInstructionsUi';
import { HeroPromotionUi } from './HeroPromotionUi';

const PILL = 1000050;
const heroes = HeroCtrl.getInstance();
const log = useGame(
  {
    item_data: catalogue({ 4: {}, [PILL]: {}, 205040: { group: 4 }, 205050: { group: 4 } }),
    hero_data: {
      heroQuality: {},
      careerstage: {
        1: { career: 1, stage: 3, loss: { a: { label: 'item', base_id: PILL, num: 10 }, b: { label: 'coin', num: 800 } } },
      },
      // Nothing says how high the fifth stage leads.
      lev_limit: { 1: { star: 5, stage: 3, lev_limit: 80 }, 2: { star: 5, stage: 4, lev_limit: 100 } },
    },
  },
  heroes,
  BackpackCtrl.getInstance(),
  RoleCtrl.getInstance(),
);
const views = useViews();
const pass = useTime();

const attrs = (...values: number[]) => [30, 11, 22, 13, 29].map((key, i) => ({ key, value: values[i] }));
const hero = (values: object = {}) =>
  heroes.get20001Data(
    messageWith(ownHeroSchema, {
      id: 7,
      base_id: 205040,
      career: 1,
      star: 5,
      stage: 3,
      attr_list: attrs(3, 1, 99, 0, 2),
      ...values,
    }),
  );

it('a promotion shows what it brings, and is asked for once the player can pay', () => {
  const role = (RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { coin: 799 }));
  const own = (count: number) => receive(17000, { storagetype: 2, items: [goods(1, PILL, count)] });
  const window = views.show(HeroPromotionUi, ViewConst.heroPromotionUi);
  const show = (stage: number) =>
    heroes.sendEvent(HeroConst.SET_HERO_PROMOTION_UI_DATA, { data: hero({ stage }), next_attr: attrs(30, 10, 99, 5, 20) });
  own(12_345);
  show(3);
  const lines = [window.item0, window.item1, window.item2, window.item3, window.item4];
  const texts = () =>
    lines.map(({ attrNameLabel, curValueLabel, nextValueLabel }) =>
      [attrNameLabel.text, curValueLabel.text, nextValueLabel.text].join(' '),
    );
  expect(texts()).toEqual(['等级上限： 80 100', '攻击： 0 5', '生命： 1 10', '物防： 2 20', '法防： 3 30']);
  expect([window.goodsNumLabel.text, window.moneyLabel.text]).toEqual(['1万/10', '799/800']);

  const tries = [() => {}, () => (role.coin = 150_000_000), () => own(9)].map((change) => {
    change();
    heroes.sendEvent(HeroConst.HERO_RED_CHANGE_EVENT);
    log.sent.length = log.opened.length = 0;
    pass(1000);
    tap(window.btn);
    receive(20005, { res: 0, msg: '', id: 7 });
    return [window.moneyLabel.text.split('/')[0], [...log.sent], [...log.opened]].flat(2);
  });
  expect(tries).toEqual([
    ['799', ViewConst.backpackNormalItemTips],
    ['1亿', 20005, { id: 7 }],
    ['1亿', ViewConst.backpackNormalItemTips],
  ]);

  show(4);
  expect(texts()[0]).toBe('等级上限： 100 ');
});

it('what a step of growth has brought stays for three seconds, unless the player taps beside it', () => {
  const open = () => {
    const window = views.show(HeroAttributeResultUi, ViewConst.heroAttributeResultUi);
    const result = { uitype: 0, lastHeroData: hero(), curHeroData: hero({ stage: 4 }), list: [], tianfuLabel: '攻击+8%' };
    heroes.sendEvent(HeroConst.SET_HERO_ATTR_RESULT_UI_DATA, result);
    return window;
  };
  const window = open();
  pass(16, 2900);
  tap(window.group);
  expect(log.closed).toEqual([]);
  pass(200);
  tap(window.group);
  expect(log.closed).toEqual([ViewConst.heroAttributeResultUi]);
  const mask = open().getChildByName('mask')!;
  tap(mask);
  expect(log.closed, 'the second half of a double tap').toHaveLength(1);
  pass(600);
  tap(mask);
  expect(log.closed).toHaveLength(2);
});

it('the guide to a hero has a block for each line-up, in grey whom the player lacks', () => {
  receive(20000, { list: [messageWith(ownHeroSchema, { id: 7, base_id: 205040, star: 5 })], max_num: 100, buy_count: 0 });
  const window = views.show(HeroInstructionsUi, ViewConst.heroInstructionsUi);
  heroes.sendEvent(HeroConst.SET_HERO_STRATEGY_DATA, {
    hero_loc: '输出',
    hero_fea: '近身',
    bat_1: '桃园;205040,关羽|205050,张飞;两人同上',
    bat_3: '不见',
  });
  window.stage!.validateNow();
  const rows = window.battleArrayList.renderers as unknown as Record<
    string,
    { visible: boolean; filters: unknown[]; text: string }
  >[];
  expect(rows.map(({ titleLabel }) => titleLabel.text)).toEqual(['武将特色', '桃园']);
  const cells = [rows[1].heroItem0, rows[1].heroItem1, rows[1].heroItem2];
  expect(cells.map(({ visible, filters }) => visible && filters.length)).toEqual([0, 1, false]);
});
