import { expect, it } from 'vitest';
import { contentOf } from '../../../sandbox/world/tables';
import { messageWith, receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { useViews } from '../../../test/views';
import { AttrNameConst } from '../../common/global/AttrNameConst';
import { RoleInfo } from '../../common/global/RoleInfo';
import { ViewConst } from '../../core/views/ViewConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import { ownHeroSchema } from '../../player/heroes/heroMessages';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { HeroBagUi } from './HeroBagUi';
import type { HeroItemRemderer } from './HeroItemRemderer';
import { HeroSystemUi } from './HeroSystemUi';

useGame(
  Object.fromEntries(['hero_data', 'item_data'].map((name) => [name, contentOf(name)])),
  HeroCtrl.getInstance(),
  RoleCtrl.getInstance(),
);
const views = useViews();
const pass = useTime();

it('the dots of the roster come and go with the means', () => {
  const { Player_Coin, Player_Hero_Exp } = AttrNameConst;
  const own = (val: number) => {
    receive(12001, { attrs: [Player_Coin, Player_Hero_Exp].map((key) => ({ key, val })) });
    pass(16, 16);
  };
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev: 60 });
  const hero = messageWith(ownHeroSchema, {
    id: 1,
    base_id: 205040,
    realm: 2,
    career: 1,
    lev: 1,
    star: 5,
    stage: 1,
    field_list: [{ type: 1 }],
  });
  receive(20000, { list: [hero], max_num: 100, buy_count: 0 });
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
