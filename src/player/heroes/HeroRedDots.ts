import { RedCtrl } from '../../core/RedCtrl';
import { HeroConst } from './HeroConst';
import type { HeroRecord } from './HeroRecord';

const {
  HERO_SYSTEM_RED_HERO_MAIN: MAIN,
  HERO_SYSTEM_RED_HERO_PAGE: PAGE,
  HERO_SYSTEM_RED_HERO_ITEM_: HERO,
  HERO_SYSTEM_RED_HERO_MAIN_INFO_PAGE_: INFO,
  HERO_SYSTEM_RED_HERO_MAIN_EQUIP_PAGE_: EQUIP,
} = HeroConst;

/** What can be done with a hero: its dot, the page that leads there, and the test. */
export interface HeroRedTest {
  dot: string;
  page: string;
  isRed(hero: HeroRecord): boolean;
}

/** Only dots that show exist. */
function set(name: string, parent: string, isRed: boolean): void {
  const red = RedCtrl.getInstance();
  if (isRed) red.setRedDotState(name, parent, true);
  else red.destroyRedDot(name, parent);
}

/** An inner dot stays while something below it shows. */
function keep(name: string, parent: string): void {
  const red = RedCtrl.getInstance();
  if (red.getRedDotIsShow(name)) red.setRedDotState(name, parent);
  else red.destroyRedDot(name, parent);
}

export function markHero(hero: HeroRecord, tests: readonly HeroRedTest[]): void {
  for (const { dot, page, isRed } of tests) set(dot + hero.id, page + hero.id, isRed(hero));
  keep(INFO + hero.id, HERO + hero.id);
  keep(EQUIP + hero.id, HERO + hero.id);
  keep(HERO + hero.id, PAGE);
}

/** Once all that have changed are marked. */
export function markRoster(): void {
  keep(PAGE, MAIN);
  if (!RedCtrl.getInstance().getRedDotIsShow(MAIN)) RedCtrl.getInstance().destroyRedDot(MAIN);
}

export function forgetHero(id: number): void {
  RedCtrl.getInstance().destroyRedDot(HERO + id, PAGE);
}
