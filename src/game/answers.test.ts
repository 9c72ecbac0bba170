import { expect, it } from 'vitest';
import { campaignOf } from '../../sandbox/game/features/campaign';
import type { HeadlessClient } from '../../sandbox/game/HeadlessClient';
import { placeTwoArtifacts } from '../../test/artifacts';
import { playOnSlowLine } from '../../test/slowLine';
import { useTime } from '../../test/time';
import { tap } from '../../test/views';
import { useWholeClient } from '../../test/wholeClient';
import { ViewConst } from '../core/views/ViewConst';
import { ViewMgr } from '../core/views/ViewMgr';
import type { SwingGiftEffectNewUi } from '../features/activities/festivals/draws/heroShows';
import { SwingGiftCtrl } from '../features/activities/festivals/SwingGiftCtrl';
import { GodAnimalCtrl } from '../features/artifacts/GodAnimalCtrl';
import type { GodAnimalMainUi } from '../features/artifacts/GodAnimalMainUi';
import { HeroFuseCtrl } from '../features/heroes/fuse/HeroFuseCtrl';
import type { HeroMainUi } from '../features/heroes/HeroMainUi';
import type { HangupUi } from '../features/idle/HangupUi';
import type { ShopBatchBuyUi } from '../features/shops/ShopBatchBuyUi';
import { shopType } from '../features/shops/ShopConst';
import { ShopCtrl } from '../features/shops/ShopCtrl';
import { TravelCtrl } from '../features/travel/TravelCtrl';
import type { TravelDispatchUi } from '../features/travel/TravelDispatchUi';
import type { ResolvePage } from '../player/altar/ResolvePage';
import { BackpackCtrl } from '../player/bag/BackpackCtrl';
import type { ItemShowData } from '../player/bag/ItemShowData';
import { HeroCtrl } from '../player/heroes/HeroCtrl';
import { PropsCtrl } from '../player/items/PropsCtrl';
import { funcGroup } from '../player/main/MainConst';
import { MainCtrl } from '../player/main/MainCtrl';

useWholeClient();
const pass = useTime();
const views = ViewMgr.getInstance();
const windowOf = <Window>(id: string) => views.getViewByName(id) as unknown as Window;
const heroes = HeroCtrl.getInstance();

it('what comes to the altar while others are being given stays there', async () => {
  const { play } = await playOnSlowLine(pass);
  heroes.openHeroResolveUi();
  play(500);
  const [one, other, later] = heroes.getHeroDataByRealm(0).filter(({ star }) => star <= 3);
  for (const hero of [one, other]) heroes.resolve.resolveClickItem(hero);
  heroes.resolve.send20012();
  play(300);
  heroes.resolve.resolveClickItem(later);
  heroes.resolve.openHeroResolveRewardUi();
  play(1000);
  expect(windowOf(ViewConst.heroResolveRewardUi), 'it would name what has gone').toBeUndefined();
  const { panelGroup } = windowOf<{ panelGroup: { children: ResolvePage<{ id: number }>[] } }>(ViewConst.resolveSystemUi);
  const [{ place0, place1, place2, choiceNumLabel }] = panelGroup.children;
  expect([place0.heldId, place1.heldId, place2.heldId]).toEqual([undefined, undefined, later.id]);
  expect([choiceNumLabel.text, heroes.getHeroDataByHeroId(one.id)]).toEqual(['已放入武将：1/8', null]);
});

it('whoever leaves the campaign while its next chapter opens stays where he went', async () => {
  const beforeIt = ({ player }: HeadlessClient) => Object.assign(campaignOf(player), { stage: 60, waiting: 7 });
  const { play } = await playOnSlowLine(pass, { prepare: beforeIt });
  const main = MainCtrl.getInstance();
  main.selectMainFunc(funcGroup.fight);
  play(500);
  tap(windowOf<HangupUi>(ViewConst.hangupUi).chapterBtn);
  await Promise.resolve();
  main.selectMainFunc(funcGroup.city);
  play(1000);
  expect(views.viewIsVisible(ViewConst.hgChapterUi)).toBe(false);
});

it('a fusion leaves alone whoever was called since', async () => {
  const { play } = await playOnSlowLine(pass);
  const fusion = HeroFuseCtrl.getInstance();
  const choose = (target: Parameters<typeof fusion.clickHeroItem>[0], kinds: number) => {
    fusion.clickHeroItem(target);
    for (const node of fusion.getHeroFuseMaterials(target).slice(0, kinds)) {
      fusion.openHeroChoiceUiFunc(node);
      for (const { id } of heroes.stars.candidates.slice(0, node.num)) fusion.choices.toggle(id);
      fusion.choices.confirm();
    }
  };
  fusion.openHeroFuseUi();
  play(500);
  choose({ base_id: 104_010, star: 5, realm: 1 }, 4);
  play(100);
  const [[raised]] = fusion.choices.lists;
  fusion.send20006();
  play(300);
  choose({ base_id: 104_020, star: 5, realm: 1 }, 1);
  const chosen = structuredClone(fusion.choices.lists);
  play(1000);
  expect([heroes.getHeroDataByHeroId(raised)?.star, fusion.choices.lists]).toEqual([5, chosen]);
  expect(chosen[0]).toHaveLength(1);
});

it('three quick taps lead to the third hero, and what lies open over one stays his', async () => {
  const { play } = await playOnSlowLine(pass);
  const ids = heroes.listed.map(({ id }) => id);
  heroes.send20001(ids[0]);
  play(1000);
  const window = windowOf<HeroMainUi>(ViewConst.heroMainUi);
  for (let i = 0; i < 3; i++) {
    tap(window.rightBtn);
    play(150);
  }
  play(1000);
  expect(heroes.curHero?.id).toBe(ids[3]);
  tap(window.leftBtn);
  heroes.gear.openHeroChoiceEquipUiFunc(1);
  play(1000);
  expect(heroes.curHero?.id).toBe(ids[3]);
});

it('who leaves the show of a draw that he has repeated sees the next one all the same', async () => {
  const { play } = await playOnSlowLine(pass);
  const heroes = SwingGiftCtrl.getInstance();
  const { swingGiftMainUi, swingGiftEffectNewUi } = ViewConst;
  heroes.showSwingGiftMainUi(2);
  play(1000);
  heroes.send19079(1);
  // Where the player is shows when his tap is over.
  await Promise.resolve();
  play(1000);
  const show = windowOf<SwingGiftEffectNewUi>(swingGiftEffectNewUi);
  heroes.send19079(1);
  await Promise.resolve();
  play(100);
  tap(show.confirmBtn);
  await Promise.resolve();
  const left = views.viewIsVisible(swingGiftEffectNewUi);
  play(1000);
  expect([left, views.viewIsVisible(swingGiftEffectNewUi), views.viewIsVisible(swingGiftMainUi)]).toEqual([false, true, true]);
});

it('what is done with an artifact changes nothing about the next one', async () => {
  const { play, player } = await playOnSlowLine(pass);
  player.role.lev = 120;
  const artifacts = GodAnimalCtrl.getInstance();
  const [first, second] = placeTwoArtifacts(play);
  const window = windowOf<GodAnimalMainUi>(ViewConst.godAnimalMainUi);
  artifacts.send31303(first);
  tap(window.rightBtn);
  play(1000);
  expect(artifacts.shown.is(second)).toBe(true);
  tap(window.leftBtn);
  tap(window.xxBtn);
  tap(window.rightBtn);
  play(1500);
  expect([artifacts.placed.length, views.viewIsVisible(ViewConst.godAnimalMainUi), artifacts.shown.is(second)]).toEqual([
    1,
    true,
    true,
  ]);
});

it('heroes leave for one event while the player chooses for the next, which closes for nobody', async () => {
  const { play, sent } = await playOnSlowLine(pass);
  const travel = TravelCtrl.getInstance();
  const [one, other] = travel.getCurlModel().scmd30201Data!.event_list.filter(({ finish_time }) => !finish_time);
  const [hero] = travel.getHeroList(one);
  const choose = (event: typeof one) => {
    travel.openDispatch(event);
    travel.clickHeroItem(hero);
    return windowOf<TravelDispatchUi>(ViewConst.travelDispatchUi);
  };
  tap(choose(one).excuteBtn);
  play(100);
  views.closeView(ViewConst.travelDispatchUi);
  play(100);
  const next = choose(other);
  play(1000);
  expect([travel.getCurlModel().isAway(hero.id), windowOf(ViewConst.travelDispatchUi)]).toEqual([true, next]);
  tap(next.excuteBtn);
  expect(sent.filter(({ id }) => id === 30202)).toHaveLength(1);
});

it('what was chosen of one gift changes nothing about the next one', async () => {
  const { play, sent } = await playOnSlowLine(pass);
  const bag = BackpackCtrl.getInstance();
  const [one, other] = bag.getBackpackData().filter(({ base_id }) => PropsCtrl.getInstance().getIsChoiceGift(base_id));
  const open = ({ base_id, id }: ItemShowData) => {
    bag.useGoods(base_id, id, 1);
    return windowOf(ViewConst.backpackGiftSelectUi);
  };
  const choose = ({ base_id, id }: ItemShowData) => bag.send17037(id, bag.getIGiftData(id, base_id)!.goods_list[0].base_id, 1);
  open(one);
  choose(one);
  views.closeView(ViewConst.backpackGiftSelectUi);
  play(100);
  const next = open(other);
  choose(other);
  play(550);
  expect([windowOf(ViewConst.backpackGiftSelectUi), sent.filter(({ id }) => id === 17037).length]).toEqual([next, 2]);
  play(500);
  expect(views.viewIsVisible(ViewConst.backpackGiftSelectUi)).toBe(false);
});

it('whoever asks again before his purchase is answered reads then what is left', async () => {
  const { play } = await playOnSlowLine(pass);
  const shop = ShopCtrl.getInstance();
  shop.send12100(shopType.Normal);
  play(1000);
  const [goods] = shop.getCurlModel().getCfgShopList(shopType.Normal)!;
  const open = () => {
    shop.openBatchBuyUi(goods);
    return windowOf<ShopBatchBuyUi>(ViewConst.shopBatchBuyUi);
  };
  tap(open().okBtn);
  play(300);
  const { limitLabel, numberBar } = open();
  numberBar.setCurNum(2);
  const told = () => [limitLabel.text, numberBar.getCurNumber()];
  const before = told();
  play(1000);
  expect([before, told()]).toEqual([
    ['限购10个', 2],
    ['限购9个', 2],
  ]);
});
