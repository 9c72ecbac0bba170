import { CtrlBase } from '../../../core/CtrlBase';
import { RedCtrl } from '../../../core/RedCtrl';
import { ViewConst } from '../../../core/views/ViewConst';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { clock } from '../../../engine/time/clock';
import { NetMgr } from '../../../net/NetMgr';
import { HeroChoices } from '../../../player/heroes/HeroChoices';
import { HeroConst, starUpViewType } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { isMaterial, type StarUpNode, stockOf } from '../../../player/heroes/starUp';
import { GeneralOfficeCtrl } from '../../office/GeneralOfficeCtrl';
import { HeroFuseConst, type HeroFuseTarget } from './HeroFuseConst';
import { HeroFuseModel } from './HeroFuseModel';

/** The stars that heroes are raised to here. */
const STARS = [5, 6];
const HIGHEST = Math.max(...STARS);
/** The place of the hero who stays; the others are consumed. */
const RAISED = 0;

/** The terrace, and what lies above and below it on tall screens. */
export const TERRACE = [
  'common/tqt_bg_tongquetai.jpg',
  'common/tqt_bg_tongquetai_shang.jpg',
  'common/tqt_bg_tongquetai_xia.jpg',
] as const;

/** Stars from the other side: first the player says whom he wants, then who becomes it, and who is given for it. */
export class HeroFuseCtrl extends CtrlBase {
  protected override m_curModel = new HeroFuseModel();
  private targets: readonly HeroFuseTarget[] | undefined;
  /** When the player has called the one whom he wants. */
  private calledAt = 0;
  readonly choices = new HeroChoices((nodeIndex, num) =>
    this.sendEvent(HeroFuseConst.UPDATE_HERO_FUSE_STAR_UP_ITEM_NUM_DATA, { nodeIndex, num }),
  );

  override registerNetListener(): void {
    this.addEventListener(HeroFuseConst.GET_HERO_FUSE_DATA_BY_REALM, this.getHeroFuseData, this);
    const heroes = HeroCtrl.getInstance();
    heroes.addEventListener(HeroConst.SET_HERO_BAG_UI_DATA, this.rosterChanged, this);
    heroes.addEventListener(HeroConst.HERO_RED_CHANGE_EVENT, this.checkHeroFuseRed, this);
    heroes.addEventListener(HeroConst.BACK_20006_DATA, this.starGained, this);
  }

  override clearCtrlState(): void {
    this.targets = undefined;
    this.choices.clear();
  }

  openHeroFuseUi(): void {
    this.choices.clear();
    HeroCtrl.getInstance().stars.setViewType(starUpViewType.heroFuse);
    ViewMgr.getInstance().showView(ViewConst.heroFuseUi, ['heroFuse.json', ...TERRACE]);
  }

  closeHeroFuseUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.heroFuseUi);
  }

  // ---- Whom the player can have

  /** Everybody who can reach these stars, by number. */
  private getHeroFuseHeroBaseList(): readonly HeroFuseTarget[] {
    const rows = Object.entries(HeroCtrl.getInstance().getCurlModel().getHeroBaseData() ?? {});
    return (this.targets ??= rows.flatMap(([id, row]) =>
      STARS.filter((star) => row.star < star && star <= row.max_star).map((star) => ({
        base_id: Number(id),
        star,
        realm: row.realm,
      })),
    ));
  }

  /** Who becomes it, and who is given for it. */
  getHeroFuseMaterials({ base_id, star, realm }: HeroFuseTarget): StarUpNode[] {
    const heroes = HeroCtrl.getInstance();
    const name = heroes.getHeroBaseByBaseId(base_id)?.name ?? '';
    const raised = { base_id, num: 1, star: star - 1, realm, name };
    const given = heroes.getHeroStarUpDataListByStar(base_id, star - 1)?.nodes ?? [];
    return [raised, ...given].map((node, listIndex) => ({ ...node, listIndex }));
  }

  /** Tells whom a kingdom offers: first those for whom everybody is there. */
  private getHeroFuseData(realm: number): void {
    const stock = stockOf(HeroCtrl.getInstance().getHeroData() ?? []);
    const targets = this.getHeroFuseHeroBaseList()
      .filter((target) => !realm || target.realm === realm)
      .map((target) => {
        const used = new Set<number>();
        const nodes = this.getHeroFuseMaterials(target);
        const maxNum = nodes.reduce((sum, { num }) => sum + num, 0);
        return { ...target, curNum: nodes.reduce((sum, node) => sum + stock.take(node, used), 0), maxNum };
      });
    const isComplete = ({ curNum, maxNum }: (typeof targets)[number]) => Number(curNum === maxNum);
    targets.sort((a, b) => isComplete(b) - isComplete(a));
    this.sendEvent(HeroFuseConst.SET_HERO_FUSE_DATA_BY_REALM, targets);
  }

  clickHeroItem(target: HeroFuseTarget): void {
    this.calledAt = clock();
    this.choices.clear();
    this.sendEvent(HeroFuseConst.CLICK_HERO_FUSE_HERO_ITEM_SLOT, target);
  }

  /** Tells more of a hero whom the player can have. */
  clickGthBtn(target: HeroFuseTarget): void {
    const office = GeneralOfficeCtrl.getInstance();
    office.openHeroInfoTipsUi(office.getIHeroTipsData(target));
  }

  // ---- Who is chosen

  /** Only who stays may be needed elsewhere. */
  openHeroChoiceUiFunc(node: StarUpNode): void {
    HeroCtrl.getInstance().stars.openHeroChoiceUiFunc(node, this.choices, 0, node.listIndex !== RAISED);
  }

  /** There are enough heroes of this kind who aren't chosen yet. */
  checkStarUpItemRedByNode(node: StarUpNode): boolean {
    const chosen = new Set(this.choices.lists.flat());
    const free = HeroCtrl.getInstance()
      .getHeroDataByRealm(node.realm)
      .filter((hero) => !chosen.has(hero.id) && isMaterial(hero, node));
    return free.length >= node.num;
  }

  private rosterChanged(): void {
    this.choices.keep(HeroCtrl.getInstance().getHeroData() ?? []);
  }

  /** The server refuses what isn't complete. */
  send20006(): void {
    const { lists } = this.choices;
    HeroCtrl.getInstance().stars.send20006(lists[RAISED]?.[0] ?? 0, lists.slice(RAISED + 1));
  }

  private starGained(): void {
    if (NetMgr.getInstance().askedAt < this.calledAt) return;
    this.sendEvent(HeroFuseConst.HERO_FUSE_BACK_20006);
    this.choices.clear();
  }

  // ---- Red dots

  /** The heroes' own dots tell already who can gain a star. */
  private checkHeroFuseRed(): void {
    const red = RedCtrl.getInstance();
    const { HERO_FUSE_RED_ALL_REALM: all, HERO_FUSE_RED_REALM_: kingdom } = HeroFuseConst;
    red.destroyRedDot(all);
    for (const { id, realm, star } of HeroCtrl.getInstance().getHeroData() ?? []) {
      const canRise = star < HIGHEST && red.getRedDotIsShow(HeroConst.HERO_SYSTEM_RED_HERO_MAIN_STARUP_PAGE_ + id);
      if (canRise) red.setRedDotState(kingdom + realm, all, true);
    }
  }
}
