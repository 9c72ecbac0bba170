import { expect, it, vi } from 'vitest';
import { goods, heard, messageWith, receive, useGame } from '../../../../test/game';
import { useTime } from '../../../../test/time';
import { useViews } from '../../../../test/views';
import { contentOf } from '../../../../sandbox/world/tables';
import { RoleInfo } from '../../../common/global/RoleInfo';
import { RedCtrl } from '../../../core/RedCtrl';
import type { TabData } from '../../../core/views/TabData';
import { ViewConst } from '../../../core/views/ViewConst';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { BackpackCtrl } from '../../../player/bag/BackpackCtrl';
import type { SilkChoiceEntry } from '../../../player/gear/silkRecords';
import { HeroConst } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { ownHeroSchema } from '../../../player/heroes/heroMessages';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { HeroMainUi } from '../HeroMainUi';
import { HeroChoiceSilkUi } from './HeroChoiceSilkUi';
import type { HeroSilkEquipItem } from './HeroSilkEquipItem';
import type { HeroSilkUi } from './HeroSilkUi';

const heroes = HeroCtrl.getInstance();
const { silks } = heroes;
const TABLES = ['item_data', 'hero_data', 'hero_jinnang_data', 'hero_talent_data'];
const log = useGame(
  Object.fromEntries(TABLES.map((name) => [name, contentOf(name)])),
  heroes,
  BackpackCtrl.getInstance(),
  RoleCtrl.getInstance(),
);
const views = useViews();
const pass = useTime();

/** Two equal in power, better ones, and one that only supporters can wear. */
const [ORANGE, ORANGE_TOO, RED, GOLD, FOR_SUPPORT] = [9040010, 9040160, 9050060, 9060030, 9050010];

const worn = (base_id: number, pos: number) => ({ id: pos, base_id, pos, exattr: [] });
const hero = (id: number, values: object = {}) =>
  messageWith(ownHeroSchema, { id, base_id: 205010, realm: 2, career: 1, star: 6, stage: 6, lev: 100, ...values });

function play(lev: number, roster: ReturnType<typeof hero>[], bag: number[] = []): void {
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev });
  receive(17000, { storagetype: 2, items: bag.map((baseId, i) => goods(i + 10, baseId)) });
  receive(20000, { list: roster, max_num: 100, buy_count: 0 });
  receive(20001, roster[0]);
  log.sent.length = 0;
}

const tabsOf = ({ tabList }: HeroMainUi) => tabList.dataProvider!.source as TabData[];
const tapSilks = (window: HeroMainUi) => tabsOf(window).find(({ tabKey }) => tabKey === 'silkui')!.clickCb!('silkui');
const show = (id: number) => heroes.sendEvent(HeroConst.SET_HERO_DATA_INFO, heroes.getHeroDataByHeroId(id)!);

/** The page of a hero's silk bags. */
function openSilks(id: number): HeroSilkUi {
  const window = views.show(HeroMainUi, ViewConst.heroMainUi);
  show(id);
  tapSilks(window);
  return window.panelGroup.children.at(-1) as HeroSilkUi;
}

it.each([
  [55, [56]],
  [56, [undefined, undefined, 70]],
  [189, [...Array<undefined>(9).fill(undefined), 190]],
  [190, Array<undefined>(10).fill(undefined)],
])('at level %i a hero has its open places and the next one', (lev, places) => {
  play(lev, [hero(1)]);
  expect(silks.getHeroSilkListByHeroData(heroes.curHero!).map(({ openLev }) => openLev)).toEqual(places);
});

it('a dot tells of something more powerful that this very hero may wear', () => {
  const dressed = { jinnang_list: [worn(ORANGE, 1), worn(RED, 2)] };
  const isRed = () => RedCtrl.getInstance().getRedDotIsShow(`${HeroConst.HERO_SYSTEM_RED_HERO_MAIN_SILK_PAGE_}1`);
  play(60, [hero(1, dressed)], [ORANGE_TOO, RED, FOR_SUPPORT]);
  const places = openSilks(1).ringGroup.children as HeroSilkEquipItem[];
  expect(isRed()).toBe(false);
  receive(17001, { storagetype: 2, items: [goods(20, GOLD)] });
  pass(16);
  expect([isRed(), places.map(({ redImg }) => redImg.visible)]).toEqual([true, [true, true, false]]);
  receive(20002, { flag: 1, list: [hero(1, { ...dressed, star: 5 })] });
  expect(isRed()).toBe(false);
});

it('the choice offers the best that fits first, and forgets an answer that nobody waits for', () => {
  const asked = heard(heroes, HeroConst.SET_HERO_CHOICE_SILK_UI_DATA);
  play(60, [hero(1, { jinnang_list: [worn(ORANGE, 1)] })], [ORANGE, ORANGE_TOO, FOR_SUPPORT, RED]);
  silks.openHeroChoiceSilkUi(2);
  const window = views.show(HeroChoiceSilkUi, ViewConst.heroChoiceSilkUi);
  const offered = () => asked.at(-1)![1] as SilkChoiceEntry[];
  const shown = () => offered().map(({ silk_base_id }) => silk_base_id);
  expect(shown()).toEqual([RED, ORANGE_TOO, FOR_SUPPORT, ORANGE]);
  silks.take(offered()[0]);
  window.tabs.selectTab(1);
  const other = { list: [{ pos: 3, base_id: GOLD, hero_id: 7, hero_name: '吕布' }] };
  receive(20033, other);
  expect(shown()).toEqual([GOLD]);
  silks.take(offered()[0]);
  window.tabs.selectTab(0);
  receive(20033, other);
  expect(shown()).toHaveLength(4);
  expect(log.sent.filter(([id]) => id !== 20033)).toEqual([
    [20030, { hero_id: 1, pos: 2, item_id: 13 }],
    [20032, { src_hero_id: 7, src_pos: 3, tar_hero_id: 1, tar_pos: 2 }],
  ]);
  receive(20032, { res: 0, msg: '该武将已穿戴相同的锦囊' });
  expect([log.tips, log.closed]).toEqual([['该武将已穿戴相同的锦囊'], []]);
  receive(20030, { res: 1, msg: '' });
  expect(log.closed).toEqual([ViewConst.heroChoiceSilkUi]);
});

it('after a lost connection the choice no longer offers what the hero has got', () => {
  vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockImplementation((id) => id === ViewConst.heroChoiceSilkUi);
  play(60, [hero(1)], [RED, GOLD]);
  silks.openHeroChoiceSilkUi(1);
  const { itemList, tabs } = views.show(HeroChoiceSilkUi, ViewConst.heroChoiceSilkUi);
  const back = () => receive(20000, { list: [hero(1, { jinnang_list: [worn(GOLD, 1)] })], max_num: 100, buy_count: 0 });
  receive(17000, { storagetype: 2, items: [goods(10, RED)] });
  back();
  expect(itemList.dataProvider!.source).toMatchObject([{ silk_base_id: RED }]);
  tabs.selectTab(1);
  log.sent.length = 0;
  back();
  expect(log.sent).toEqual([[20033, { hero_id: 1 }]]);
});

it('only heroes of six stars have the page of silk bags', () => {
  play(60, [hero(1, { star: 10 }), hero(2, { star: 5 })]);
  const window = views.show(HeroMainUi, ViewConst.heroMainUi);
  const chosen = () => tabsOf(window).find(({ isSelect }) => isSelect)?.tabKey;
  show(1);
  tapSilks(window);
  expect(chosen()).toBe('silkui');
  show(2);
  tapSilks(window);
  expect([chosen(), log.tips]).toEqual(['infoui', ['武将6星可穿戴锦囊']]);
});
