import { AttrNameConst } from '../../common/global/AttrNameConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { PropsConst } from '../items/PropsConst';
import { MainConst } from '../main/MainConst';
import { MainCtrl } from '../main/MainCtrl';
import { HeroConst } from './HeroConst';
import type { HeroCtrl } from './HeroCtrl';
import type { HeroRecord } from './HeroRecord';

const PICTURES = ['hero.json', 'hero1.json', 'hero/wj_pic_bj01.png'];

/** The hero whose window is open, and those whom it pages through. */
export class ShownHero {
  private cur_hero_data: HeroRecord | undefined;
  private hero_id_list: readonly number[] = [];
  /** Those to whom the player has paged, while the server hasn't told them yet. */
  private coming: readonly number[] = [];

  constructor(private readonly heroes: HeroCtrl) {}

  listen(): void {
    this.heroes.addEventListener(HeroConst.CLICK_HERO_MAIN_LEFT_BTN, this.clickLeft, this);
    this.heroes.addEventListener(HeroConst.CLICK_HERO_MAIN_RIGHT_BTN, this.clickRight, this);
  }

  clear(): void {
    this.cur_hero_data = undefined;
    this.hero_id_list = this.coming = [];
  }

  /** As the server last told it. */
  get record(): HeroRecord | undefined {
    return this.cur_hero_data;
  }

  /** These heroes are no longer what they were. What this one's main attributes have gained or lost floats over it. */
  update(changed: readonly HeroRecord[]): void {
    const before = this.cur_hero_data;
    const now = changed.find(({ id }) => id === before?.id);
    if (!before || !now) return;
    this.cur_hero_data = now;
    const valueOf = ({ attr_list }: HeroRecord, attr: number) => attr_list.find(({ key }) => key === attr)?.value ?? 0;
    const changes = AttrNameConst.ATTR_POS_INDEX.map((key) => ({ key, value: valueOf(now, key) - valueOf(before, key) }));
    const gains = changes.filter(({ value }) => value !== 0);
    if (gains.length) this.heroes.sendEvent(HeroConst.SHOW_HERO_UP_ATTR_GROUP, gains);
  }

  /** Nobody pages to who has left the player. */
  forget(gone: ReadonlySet<number>): void {
    this.hero_id_list = this.hero_id_list.filter((id) => !gone.has(id));
    this.showArrows();
  }

  // ---- The window

  /** While the window is open the heroes that it pages through stay the same. */
  scmd20001Handler(message: Received<20001>): void {
    const views = ViewMgr.getInstance();
    const isNext = this.coming.includes(message.id);
    this.coming = this.coming.filter((id) => id !== message.id);
    // What lies open over the window belongs to the hero for whom it was opened.
    if (isNext && views.isCovered(ViewConst.heroMainUi)) return;
    if (!views.viewIsVisible(ViewConst.heroMainUi)) this.hero_id_list = this.heroes.listed.map(({ id }) => id);
    this.openHeroMainFunc(this.heroes.get20001Data(message));
  }

  openHeroMainFunc(hero: HeroRecord): void {
    this.cur_hero_data = hero;
    ViewMgr.getInstance().showView(ViewConst.heroMainUi, PICTURES, () => this.exeAfterHeroMainUi());
    this.showMoney(PropsConst.BASE_ID_ICON, PropsConst.BASE_ID_HERO_EXP);
  }

  exeAfterHeroMainUi(): void {
    const hero = this.cur_hero_data;
    if (!hero) return;
    this.heroes.sendEvent(HeroConst.SET_HERO_DATA_INFO, hero);
    this.showArrows();
  }

  private showArrows(): void {
    const at = this.hero_id_list.indexOf(this.cur_hero_data?.id ?? 0);
    this.heroes.sendEvent(HeroConst.CLICK_HERO_MAIN_LEFT_BTN_BACK, at <= 0);
    this.heroes.sendEvent(HeroConst.CLICK_HERO_MAIN_RIGHT_BTN_BACK, at >= this.hero_id_list.length - 1);
  }

  /** The window has closed. */
  closeHeroUi(): void {
    this.heroes.stars.choices.clear();
    this.showMoney(PropsConst.BASE_ID_ICON, PropsConst.BASE_ID_GOLD);
  }

  private showMoney(...baseIds: number[]): void {
    MainCtrl.getInstance().sendEvent(MainConst.SET_MAIN_UP_MONEY_TYPE, ...baseIds);
  }

  // ---- Its neighbours

  private clickLeft(): void {
    this.page(-1);
  }

  private clickRight(): void {
    this.page(1);
  }

  /** From whoever comes last. */
  private page(step: 1 | -1): void {
    if (!NetMgr.getInstance().isAsked(NProtoNum.S20001)) this.coming = [];
    const at = this.hero_id_list.indexOf(this.coming.at(-1) ?? this.cur_hero_data?.id ?? 0);
    const id = at < 0 ? undefined : this.hero_id_list[at + step];
    if (!id) return;
    this.coming = [...this.coming, id];
    this.heroes.send20001(id);
  }

  // ---- Its buttons

  /** The mark comes with the hero itself, in a push before the answer. */
  send20014(hero_id: number, status: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S20014, { hero_id, status });
  }

  scmd20014Handler({ hero_id, status }: Received<20014>): void {
    GlobalCtrl.getInstance().showErrorMsg(status === 1 ? '锁定成功' : '解锁成功');
    this.heroes.sendEvent(HeroConst.BACK_20014_DATA, { hero_id, status });
  }

  openHeroInstructionsUi(baseId: number): void {
    const guide = GlobalCtrl.getInstance().getCurlModel().getHeroStrategy(baseId);
    if (guide) this.heroes.openWith(ViewConst.heroInstructionsUi, HeroConst.SET_HERO_STRATEGY_DATA, guide);
  }

  closeHeroInstructionsUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.heroInstructionsUi);
  }
}
