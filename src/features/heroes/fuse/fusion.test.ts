import { beforeEach, expect, it } from 'vitest';
import { heard, messageWith, receive, useGame } from '../../../../test/game';
import { useTime } from '../../../../test/time';
import { tap, useViews } from '../../../../test/views';
import { RedCtrl } from '../../../core/RedCtrl';
import { ViewConst } from '../../../core/views/ViewConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { ownHeroSchema } from '../../../player/heroes/heroMessages';
import { addDoors } from '../../../player/main/doors';
import { feature } from './feature';
import { HeroFuseConst, type HeroFuseTarget } from './HeroFuseConst';
import { HeroFuseCtrl } from './HeroFuseCtrl';
import { HeroFuseUi } from './HeroFuseUi';
import type { HeroChoiceItemRenderer } from '../HeroChoiceItemRenderer';
import { HeroChoiceUi } from '../HeroChoiceUi';

const row = (name: string, realm: number, star: number, max_star: number) => ({
  name,
  realm,
  star,
  max_star,
  career: 1,
  attr: {},
});
const heroes = HeroCtrl.getInstance();
const fusion = HeroFuseCtrl.getInstance();
const log = useGame(
  {
    hero_data: {
      heroBase: {
        103010: row('于禁', 1, 3, 3),
        104010: row('徐晃', 1, 4, 6),
        205040: row('关羽', 2, 5, 10),
        304020: row('韩当', 3, 4, 5),
      },
      star: {
        4: { loss: '{self,1},{realm_rand,4,1},{rand,3,2}', item_loss: '', lev_limit: 100 },
        5: { loss: '{self,1}', item_loss: '', lev_limit: 120 },
      },
      heroQuality: {},
    },
  },
  heroes,
  fusion,
);
const views = useViews();
const pass = useTime();
addDoors(feature.doors!);

const hero = (id: number, base_id: number, star: number, values: object = {}) =>
  messageWith(ownHeroSchema, { id, base_id, star, realm: Math.floor(base_id / 100_000), career: 1, lev: 1, ...values });
const roster = (...list: ReturnType<typeof hero>[]) => receive(20000, { list, max_num: 100, buy_count: 0 });
const target = { base_id: 104010, star: 5, realm: 1 };

beforeEach(() =>
  roster(
    hero(1, 104010, 4),
    hero(2, 104010, 4),
    hero(3, 104010, 4),
    hero(4, 103010, 3),
    hero(5, 103010, 3),
    hero(6, 304020, 4, { lock_status: 1 }),
  ),
);

it('offers who can reach five and six stars: first those for whom everybody is there, nobody counted twice', () => {
  const offers = (realm: number) => {
    const told = heard(fusion, HeroFuseConst.SET_HERO_FUSE_DATA_BY_REALM);
    fusion.sendEvent(HeroFuseConst.GET_HERO_FUSE_DATA_BY_REALM, realm);
    return (told.at(-1)![1] as HeroFuseTarget[]).map(({ base_id, star, curNum, maxNum }) => [
      base_id,
      star,
      `${curNum}/${maxNum}`,
    ]);
  };
  expect(offers(0)).toEqual([
    [104010, 5, '5/5'],
    [104010, 6, '1/2'],
    [205040, 6, '0/2'],
    [304020, 5, '3/5'],
  ]);
  receive(20003, { ids: [{ id: 3 }] });
  receive(20002, { flag: 0, list: [hero(7, 205040, 5), hero(8, 205040, 5)] });
  expect(offers(0)[0]).toEqual([205040, 6, '2/2']);
  expect(offers(1)).toEqual([
    [104010, 5, '4/5'],
    [104010, 6, '1/2'],
  ]);
});

it('red dots name the kingdoms where somebody can rise', () => {
  const dots = () =>
    [HeroFuseConst.HERO_FUSE_RED_ALL_REALM, ...[1, 2, 3].map((realm) => HeroFuseConst.HERO_FUSE_RED_REALM_ + realm)].map((dot) =>
      RedCtrl.getInstance().getRedDotIsShow(dot),
    );
  expect(dots()).toEqual([true, true, false, false]);
  receive(20003, { ids: [{ id: 3 }] });
  expect(dots()).toEqual([false, false, false, false]);
});

it('cards show who is chosen through every change; the button lights up once all are, and asks for just them', () => {
  const window = views.show(HeroFuseUi, ViewConst.heroFuseUi);
  fusion.clickHeroItem({ base_id: 304020, star: 5, realm: 3 });
  pass(16, 400);
  fusion.clickHeroItem(target);
  tap(window.material0);
  expect(log.opened, 'the materials are still for the hero before').toEqual([]);
  pass(16, 400);
  expect(window.nameLabel.text).toBe('徐晃');
  const cards = [window.material0, window.material1, window.material2, window.material3];
  const choose = (card: number, ...ids: number[]) => {
    tap(cards[card]);
    for (const id of ids) heroes.stars.choiceHeroItem(id);
    heroes.stars.picking!.choices.confirm();
  };
  const badges = cards.map(({ card }) => card.realmGroup.visible && card.typeImg.source);
  expect(badges, 'any hero of a kingdom, and any hero at all').toEqual([...new Array(3).fill('sys_icon_zy1'), false]);
  const shown = () => [...cards.map(({ card }) => card.goodNum.text), window.red.visible];
  choose(0, 1, 2);
  choose(1, 2);
  choose(2, 3);
  choose(3, 4);
  expect(shown()).toEqual(['1/1', '1/1', '1/1', '1/2', false]);
  choose(3, 5);
  receive(20002, { flag: 1, list: [hero(5, 103010, 3, { lev: 2 })] });
  tap(window.typeGroup.item2.btnGroup);
  expect(shown()).toEqual(['1/1', '1/1', '1/1', '2/2', true]);

  tap(window.fuseBtn);
  const loss_list = [[2], [3], [4, 5]].map((ids) => ({ ids: ids.map((id) => ({ id })) }));
  expect(log.sent.at(-1)).toEqual([20006, { id: 1, loss_list }]);
  receive(20006, { res: 0, msg: '升星材料不足', id: 1, star: 4 });
  expect([log.tips, shown()]).toEqual([
    ['选择数量已满', '升星材料不足'],
    ['1/1', '1/1', '1/1', '2/2', true],
  ]);
});

it('who arrives while the player chooses can be chosen, too, and the ticks stay', () => {
  const window = views.show(HeroChoiceUi, ViewConst.heroChoiceUi);
  heroes.stars.openHeroChoiceUiFunc({ base_id: 0, num: 3, star: 3, realm: 1, name: '', listIndex: 2 });
  heroes.stars.choiceHeroItem(4);
  heroes.stars.choiceHeroItem(5);
  receive(20002, { flag: 0, list: [hero(9, 103010, 3)] });
  receive(20003, { ids: [{ id: 5 }] });
  window.stage!.validateNow();
  const { cards } = window.goodsList.getRenderer(0) as HeroChoiceItemRenderer;
  const ticks = cards.filter(({ visible }) => visible).map(({ gouGroup }) => gouGroup.visible);
  expect([window.numLabel.text, ticks]).toEqual(['已选择：1/3', [true, false]]);
});

it('a fusion is watched for a second before its result is told; then nobody is chosen any more', () => {
  fusion.openHeroFuseUi();
  const window = views.show(HeroFuseUi, ViewConst.heroFuseUi);
  fusion.clickHeroItem(target);
  pass(16, 400);
  fusion.openHeroChoiceUiFunc(fusion.getHeroFuseMaterials(target)[0]);
  heroes.stars.choiceHeroItem(1);
  heroes.stars.picking!.choices.confirm();
  fusion.send20006();
  receive(20002, { flag: 1, list: [hero(1, 104010, 5)] });
  const succeed = () => receive(20006, { res: 1, msg: '', id: 1, star: 5 });
  succeed();
  expect([window.tweenItemGroup.numChildren, window.material0.card.goodNum.text]).toEqual([4, '0/1']);
  succeed();
  expect(log.tips).toContain('操作过快');
  pass(16, 300, 300, 300);
  expect([window.tweenItemGroup.numChildren, log.opened.includes(ViewConst.heroAttributeResultUi)]).toEqual([0, false]);
  pass(100);
  expect(log.opened).toContain(ViewConst.heroAttributeResultUi);
});
