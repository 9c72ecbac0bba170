import { expect, it } from 'vitest';
import { contentOf } from '../../../sandbox/world/tables';
import { messageWith, receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { useViews } from '../../../test/views';
import { AttrNameConst } from '../../common/global/AttrNameConst';
import { RoleInfo } from '../../common/global/RoleInfo';
import { ViewConst } from '../../core/views/ViewConst';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { ownHeroSchema } from '../../player/heroes/heroMessages';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { HeroBagUi } from './HeroBagUi';
import type { HeroInfoUi } from './HeroInfoUi';
import type { HeroItemRemderer } from './HeroItemRemderer';
import { HeroMainUi } from './HeroMainUi';
import { HeroSystemUi } from './HeroSystemUi';

const heroes = HeroCtrl.getInstance();
useGame(
  Object.fromEntries(['hero_data', 'item_data', 'hero_talent_data'].map((name) => [name, contentOf(name)])),
  heroes,
  RoleCtrl.getInstance(),
);
const views = useViews();
const pass = useTime();

const hero = (id: number, values: object) =>
  messageWith(ownHeroSchema, { id, base_id: 205040, realm: 2, career: 1, star: 5, ...values });

it('levels that the player can pay have a dot, and no others, whoever was shown before', () => {
  const role = (RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev: 60 }));
  const atLimit = hero(1, { lev: 20 });
  const belowIt = hero(2, { lev: 10 });
  receive(20000, { list: [atLimit, belowIt], max_num: 100, buy_count: 0 });
  const window = views.show(HeroMainUi, ViewConst.heroMainUi);
  const isLit = (means: number) => {
    Object.assign(role, { coin: means, hero_exp: means });
    for (const { id } of [atLimit, belowIt]) heroes.sendEvent(HeroConst.SET_HERO_DATA_INFO, heroes.getHeroDataByHeroId(id)!);
    const { btnGroup, shengJiRed } = window.panelGroup.children[0] as HeroInfoUi;
    return [btnGroup.visible, shengJiRed.visible];
  };
  expect([isLit(0), isLit(1e9)]).toEqual([
    [true, false],
    [true, true],
  ]);
});

it('the dots of the roster come and go with the means', () => {
  const { Player_Coin, Player_Hero_Exp } = AttrNameConst;
  const own = (val: number) => {
    receive(12001, { attrs: [Player_Coin, Player_Hero_Exp].map((key) => ({ key, val })) });
    pass(16, 16);
  };
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev: 60 });
  receive(20000, { list: [hero(1, { lev: 1, stage: 1, field_list: [{ type: 1 }] })], max_num: 100, buy_count: 0 });
  const window = views.show(HeroSystemUi, ViewConst.heroSystemUi);
  const isLit = () => {
    window.stage!.validateNow();
    const page = window.uiGroup.children.find((child) => child instanceof HeroBagUi)!;
    const [card] = (page.goodsList.getRenderer(0) as unknown as HeroItemRemderer).cards;
    return card.redImg.visible;
  };
  expect(isLit()).toBe(false);
  own(900_000);
  expect(isLit()).toBe(true);
  own(0);
  expect(isLit()).toBe(false);
});
