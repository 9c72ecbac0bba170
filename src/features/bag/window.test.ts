import { beforeEach, expect, it, vi } from 'vitest';
import { catalogue, goods, heard, receive, useGame } from '../../../test/game';
import { GameWorld } from '../../core/GameWorld';
import { Stage } from '../../engine/display/Stage';
import { HeroConst } from '../../player/heroes/HeroConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { RoleInfo } from '../../common/global/RoleInfo';
import { BackpackConst, EItemType } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { BackpackSystemUi } from './BackpackSystemUi';
import { type BagRow, isGoods } from '../../player/bag/bagCells';
import type { BagPage } from './BagPage';

const bag = BackpackCtrl.getInstance();
useGame({ item_data: catalogue({ 100: {}, 300: { group: 3 } }) }, bag);

let bagWindow: BackpackSystemUi;

function openAt(lev: number): void {
  vi.spyOn(RoleCtrl.getInstance(), 'getRoleInfo').mockReturnValue(Object.assign(new RoleInfo(), { lev }));
  bagWindow = new Stage().addChild(new BackpackSystemUi());
}

beforeEach(() => {
  Object.assign(GameWorld, { winWidth: 720, winHeight: 1280 });
  return () => {
    bagWindow.onDestroy();
    bagWindow.destroy();
  };
});

const fill = (baseId: number, count: number) =>
  receive(17000, { storagetype: 2, items: Array.from({ length: count }, (_, i) => goods(i + 1, baseId)) });

/** The page that is shown, in the next frame. */
function rows(): BagRow[] {
  bagWindow.validateNow();
  const page = bagWindow.uiGroup.children.find(({ visible }) => visible) as BagPage;
  return page.goodsList.dataProvider!.source as BagRow[];
}

/** How many goods lie in each of its rows. */
const shownRows = () => rows().map((row) => row.filter(isGoods).length);

const { HERO_SILK_OPEN_LEV } = HeroConst;
it.each([
  [HERO_SILK_OPEN_LEV - 1, 4],
  [HERO_SILK_OPEN_LEV, 5],
])('at level %i there are %i pages', (level, pages) => {
  openAt(level);
  expect(bagWindow.tabList.dataProvider!.length).toBe(pages);
});

it('follows the bag, five abreast, in as many rows as fill the page or more', () => {
  openAt(1);
  expect(shownRows()).toEqual([0, 0, 0, 0, 0, 0]);
  fill(100, 31);
  expect(shownRows()).toEqual([5, 5, 5, 5, 5, 5, 1]);
  receive(17002, { storagetype: 2, items: [{ id: 31 }] });
  expect(shownRows()).toHaveLength(6);
  bagWindow.resize(720, 1560);
  expect(shownRows()).toEqual([5, 5, 5, 5, 5, 5, 0, 0]);
  // Fragments have no frame where there is no cell.
  expect(rows().flat()).toHaveLength(40);
});

it('builds its page once a frame, however much happens', () => {
  const built = heard(bag, BackpackConst.SHOW_GOODS_ITEM);
  openAt(1);
  fill(100, 4);
  receive(17001, { storagetype: 2, items: [goods(1, 100, 5), goods(5, 100)] });
  receive(17002, { storagetype: 2, items: [{ id: 2 }, { id: 3 }] });
  expect([shownRows()[0], built.length]).toEqual([3, 1]);
});

it('shows the goods of the chosen page, also when somebody else asks for others', () => {
  openAt(1);
  fill(300, 2);
  bag.selectBagType(EItemType.equip);
  expect(shownRows()[0]).toBe(0);
  bagWindow.selectTab(EItemType.equip);
  expect(shownRows()[0]).toBe(2);
});
