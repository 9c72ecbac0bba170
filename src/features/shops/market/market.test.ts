import { beforeEach, expect, it } from 'vitest';
import { contentOf } from '../../../../sandbox/world/tables';
import '../../../../test/doors';
import { heard, messageWith, receive, useGame } from '../../../../test/game';
import { useTime } from '../../../../test/time';
import { tap, useViews } from '../../../../test/views';
import { AlertConst, type NormalAlertData } from '../../../common/alert/AlertConst';
import { AlertCtrl } from '../../../common/alert/AlertCtrl';
import { RoleInfo } from '../../../common/global/RoleInfo';
import type { GuideStep } from '../../../core/views/GuideStep';
import { ViewConst } from '../../../core/views/ViewConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { MainConst } from '../../../player/main/MainConst';
import { MainCtrl } from '../../../player/main/MainCtrl';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { marketTab, refreshShopType } from '../ShopConst';
import { ShopCtrl } from '../ShopCtrl';
import { shopMessages } from '../shopMessages';
import type { MarketItemUi } from './MarketItemUi';
import { MarketUi } from './MarketUi';

const RED_SILK = 9050050;
const SILK = 9030020;
const WEAPON = 11205010;

const shops = ShopCtrl.getInstance();
const NAMES = ['item_data', 'shop_data', 'hero_data', 'hero_weapon_data', 'effect_data'];
const log = useGame(Object.fromEntries(NAMES.map((name) => [name, contentOf(name)])), shops, HeroCtrl.getInstance());
const views = useViews();
const pass = useTime();

const slot = (pos: number, values: object = {}) =>
  messageWith(shopMessages.recv[12110].list[0], { pos, base_id: SILK, num: 1, lable: 'strategy', price: 600, ...values });
const laid = (type: refreshShopType, ...list: ReturnType<typeof slot>[]) =>
  receive(12110, messageWith(shopMessages.recv[12110], { type, list, total_refresh: 50, refresh_count_left: 47 }));
const sent = (id: number) => log.sent.filter(([one]) => one === id).length;
const cellsOf = (view: MarketUi) => {
  view.stage!.validateNow();
  return view.goodsList.renderers.flatMap((row) => {
    const { item1, item2, item3 } = row as unknown as Record<string, MarketItemUi>;
    return [item1, item2, item3];
  });
};

beforeEach(() => {
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev: 56 });
});

it('the hall of silk bags opens at level 56', () => {
  RoleCtrl.getInstance().roleData!.lev = 55;
  shops.openMarketUi(marketTab.Kit);
  shops.openMarketUi();
  const view = views.show(MarketUi, ViewConst.marketUi);
  tap(view.tabGroup.children[marketTab.Kit]);
  expect([log.opened, log.tips]).toEqual([[ViewConst.marketUi], ['锦囊集市56级解锁', '56级解锁']]);
  RoleCtrl.getInstance().roleData!.lev = 56;
  log.sent.length = 0;
  tap(view.tabGroup.children[marketTab.Kit]);
  expect(log.sent).toEqual([[12110, { type: refreshShopType.Kit }]]);
});

it('a red silk bag holds up the refresh until it is bought, or given up', () => {
  const questions = heard(AlertCtrl.getInstance(), AlertConst.SET_NORMAL_ALERT_DATA);
  shops.openMarketUi(marketTab.Kit);
  const { refreshBtn, countLabel } = views.show(MarketUi, ViewConst.marketUi);
  tap(refreshBtn);
  laid(refreshShopType.Kit, slot(1), slot(2, { base_id: RED_SILK }));
  pass(600);
  tap(refreshBtn);
  expect([questions.length, sent(12112), countLabel.text]).toEqual([1, 0, '刷新次数：3/50']);
  (questions[0][1] as NormalAlertData).backFun!();
  expect(sent(12112)).toBe(1);
  receive(12112, { res: 1, code: 0 });
  laid(refreshShopType.Kit, slot(1), slot(2, { base_id: RED_SILK, is_buy: 1 }));
  pass(400);
  tap(refreshBtn);
  expect([questions.length, sent(12112)]).toEqual([1, 2]);
});

it('only what was laid out while the player looks sparkles', () => {
  laid(refreshShopType.Spirit, slot(1));
  shops.openMarketUi();
  const view = views.show(MarketUi, ViewConst.marketUi);
  const sparkles = () => cellsOf(view)[0].effectGroup.numChildren > 0;
  const seen = [sparkles()];
  for (const type of [refreshShopType.Spirit, refreshShopType.Weapon, refreshShopType.Spirit]) {
    laid(type, slot(1));
    seen.push(sparkles());
  }
  receive(12111, { res: 1, code: 0, type: refreshShopType.Spirit, pos: 1 });
  expect([...seen, sparkles()]).toEqual([false, false, false, true, false]);
});

it('a weapon is told by its hero, and its price in full', () => {
  shops.openMarketUi(marketTab.Weapon);
  const view = views.show(MarketUi, ViewConst.marketUi);
  laid(refreshShopType.Weapon, slot(1, { base_id: WEAPON, price: 20_000 }));
  const [{ nameLabel, priceLabel }] = cellsOf(view);
  expect([nameLabel.text, priceLabel.text]).toEqual(['赵云专属', '20000']);
});

it('the tutorial points at the price of the fourth good, once it lies there', () => {
  shops.openMarketUi();
  const view = views.show(MarketUi, ViewConst.marketUi);
  const step = (targetPath: string) => ({ targetPath }) as GuideStep;
  laid(refreshShopType.Spirit, ...[1, 2, 3, 4].map((pos) => slot(pos)));
  const { buyGroup } = cellsOf(view)[3];
  expect(view.guideTarget(step('itemGroup_item1')) === buyGroup).toBe(true);
  expect(view.guideTarget(step('group_backBtn')) === view.backBtn).toBe(true);
});

it('the top bar shows coins and gold as long as the bazaar is open', () => {
  const { SET_MAIN_UP_MONEY_TYPE, RESTORE_MAIN_UP_MONEY_TYPE } = MainConst;
  const events = heard(MainCtrl.getInstance(), SET_MAIN_UP_MONEY_TYPE, RESTORE_MAIN_UP_MONEY_TYPE);
  shops.openMarketUi();
  views.show(MarketUi, ViewConst.marketUi).onDestroy();
  expect(events).toEqual([[SET_MAIN_UP_MONEY_TYPE, 4, 2], [RESTORE_MAIN_UP_MONEY_TYPE]]);
});
