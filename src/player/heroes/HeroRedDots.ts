import { RedCtrl } from '../../core/RedCtrl';
import { Schedule } from '../../core/Schedule';
import { funcGroup } from '../main/MainConst';
import { MainCtrl } from '../main/MainCtrl';
import { HeroConst } from './HeroConst';
import type { HeroCtrl } from './HeroCtrl';
import type { HeroRecord } from './HeroRecord';

const {
  HERO_SYSTEM_RED_HERO_MAIN: MAIN,
  HERO_SYSTEM_RED_HERO_PAGE: PAGE,
  HERO_SYSTEM_RED_HERO_ITEM_: HERO,
  HERO_SYSTEM_RED_HERO_MAIN_INFO_PAGE_: INFO,
  HERO_SYSTEM_RED_HERO_MAIN_EQUIP_PAGE_: EQUIP,
} = HeroConst;

/** Something that can be done with a hero: its dot, the one above it, and the test. */
type HeroRedTest = readonly [dot: string, above: string, isRed: (hero: HeroRecord) => boolean];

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

/** Tells what can be done with the player's heroes. */
export class HeroRedDots {
  private nextLook = 0;

  /** Every kind of growth adds its own test. */
  private readonly tests: readonly HeroRedTest[] = [
    [HeroConst.HERO_SYSTEM_RED_HERO_MAIN_LEVUP_PAGE_, INFO, (hero) => this.heroes.growth.getLevUpRedByHero(hero)],
    [HeroConst.HERO_SYSTEM_RED_HERO_MAIN_STAGEUP_PAGE_, INFO, (hero) => this.heroes.growth.getHeroIsCanStageUp(hero)],
    [HeroConst.HERO_SYSTEM_RED_HERO_MAIN_STARUP_PAGE_, HERO, (hero) => this.heroes.stars.getStarUpRedByHero(hero)],
    [HeroConst.HERO_SYSTEM_RED_HERO_MAIN_EQUIP_ITEM_, EQUIP, (hero) => this.heroes.gear.getEquipRedByHero(hero)],
    [HeroConst.HERO_SYSTEM_RED_HERO_MAIN_SEAL_ITEM_, EQUIP, (hero) => this.heroes.seals.getSealRedByHero(hero)],
    [HeroConst.HERO_SYSTEM_RED_HERO_MAIN_SB_PAGE_, EQUIP, (hero) => this.heroes.weapons.getShenBingRed(hero)],
    [HeroConst.HERO_SYSTEM_RED_HERO_MAIN_SILK_PAGE_, HERO, (hero) => this.heroes.silks.getSilkRed(hero)],
  ];

  constructor(private readonly heroes: HeroCtrl) {}

  /** No look is due any more. */
  clear(): void {
    Schedule.getInstance().removeTimesCall(this.nextLook);
    this.nextLook = 0;
  }

  /** The player's means have changed. An answer changes many at once: all heroes are looked at in the next frame. */
  meansChanged(): void {
    this.nextLook ||= Schedule.getInstance().onceCall(0, this.checkHeroSysRed, this);
  }

  /** Looks at everything that can be done with every hero. */
  checkHeroSysRed(): void {
    this.clear();
    const roster = this.heroes.getHeroData();
    if (!roster) return;
    for (const hero of roster) this.mark(hero);
    this.markRoster();
    MainCtrl.getInstance().setFuncRedPointVisible(funcGroup.hero, this.getShangZhenRed());
    this.heroes.sendEvent(HeroConst.HERO_RED_CHANGE_EVENT);
  }

  checkHeroRed(hero: HeroRecord | undefined): void {
    if (!hero) return;
    this.mark(hero);
    this.markRoster();
  }

  /** Only heroes of the main line-up are worth a dot outside their own window. */
  getShangZhenRed(): boolean {
    return this.heroes.mainSzHeroList.some(({ id }) => RedCtrl.getInstance().getRedDotIsShow(HERO + id));
  }

  private mark(hero: HeroRecord): void {
    for (const [dot, above, isRed] of this.tests) set(dot + hero.id, above + hero.id, isRed(hero));
    keep(INFO + hero.id, HERO + hero.id);
    keep(EQUIP + hero.id, HERO + hero.id);
    keep(HERO + hero.id, PAGE);
  }

  /** Once all that have changed are marked. */
  private markRoster(): void {
    keep(PAGE, MAIN);
    if (!RedCtrl.getInstance().getRedDotIsShow(MAIN)) this.forgetAll();
  }

  forget(id: number): void {
    RedCtrl.getInstance().destroyRedDot(HERO + id, PAGE);
  }

  forgetAll(): void {
    RedCtrl.getInstance().destroyRedDot(MAIN);
  }
}
