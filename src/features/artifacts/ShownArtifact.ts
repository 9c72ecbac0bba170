/*
 * Keeps track of which artifact the open window is about, and sends that window and its pages
 * their content as events. `select` or `preview` sets the subject, `tell` works out the content
 * and sends it, and `turn` moves on to a neighbour. An owned artifact is known by its id, a kind
 * that is only looked at by its base id with an id of 0. If the artifact or a table row it needs
 * isn't found, nothing is sent.
 */
import { PropsCtrl } from '../../player/items/PropsCtrl';
import type { GodAnimalMainInfo, GodAnimalStarResultInfo } from './artifactRecords';
import type { GodAnimalCtrl } from './GodAnimalCtrl';
import { EArtifactPage, GodAnimalConst } from './GodAnimalConst';

/** The artifact whose window is open: one of the player's, or a kind that is only looked at. */
export class ShownArtifact {
  /** What the last star has brought, until its window has it. */
  result: GodAnimalStarResultInfo | undefined;
  /**
   * 0 means that no owned artifact is shown. When both this and `baseId` are set, `tell` goes by
   * this one.
   */
  private id = 0;
  private baseId = 0;
  private page = EArtifactPage.levels;
  /** Where it stands; whatever comes to stand there is shown next. */
  private pos: number | undefined;
  /**
   * While true, `tell` stays with the chosen artifact even when it has left its place.
   */
  private isFixed = false;

  constructor(private readonly artifacts: GodAnimalCtrl) {}

  clear(): void {
    // `page` is left alone, as both `select` and `preview` set it.
    this.id = this.baseId = 0;
    this.isFixed = false;
    this.pos = undefined;
  }

  /**
   * Without a third argument the present `isFixed` stays: the default is read at each call.
   */
  select(id: number, page: EArtifactPage, isFixed = this.isFixed): void {
    Object.assign(this, { id, page, isFixed });
  }

  /**
   * The id must be 0 here, or `tell` would show the owned artifact selected before.
   */
  preview(baseId: number): void {
    Object.assign(this, { id: 0, baseId, page: EArtifactPage.levels, isFixed: true });
  }

  is(id: number): boolean {
    return this.id === id;
  }

  get isGone(): boolean {
    // A preview has id 0 and so never counts as gone.
    return this.id > 0 && !this.artifacts.find(this.id);
  }

  followPlace(): void {
    this.isFixed = false;
  }

  tellResult(): void {
    // The result is dropped after sending, so a second call sends nothing until a new one has been
    // set.
    if (this.result) this.artifacts.sendEvent(GodAnimalConst.SET_GOD_ANIMAL_STAR_RESULT_UI_DATA, this.result);
    this.result = undefined;
  }

  // ---- Its neighbours

  private get index(): number {
    // -1 for an artifact that stands in no place, and for a preview.
    return this.artifacts.placed.findIndex(({ id }) => id === this.id);
  }

  /** To the one before it (-1) or behind it (1), among those that stand in places. */
  turn(by: -1 | 1): void {
    // The test for -1 is needed: stepping forward from it would land on index 0, the first
    // artifact. Past either end the lookup gives undefined and nothing changes.
    const next = this.index < 0 ? undefined : this.artifacts.placed[this.index + by];
    if (!next) return;
    this.id = next.id;
    this.artifacts.exeGodAnimalMainUi();
  }

  // ---- What its window hears

  tell(): void {
    const { artifacts } = this;
    // If artifact 7 stood in place 2 and 9 has taken over, the window goes on with 9. If the place
    // is empty the id becomes 0, and the next line falls back to the base id or sends nothing.
    if (!this.isFixed && this.pos && !artifacts.isShangZhen(this.id)) this.id = artifacts.getIdByPos(this.pos) ?? 0;
    const info = this.id ? this.owned() : this.baseId ? this.known() : undefined;
    if (!info) return;
    artifacts.sendEvent(GodAnimalConst.UPDATE_GOD_ANIMAL_MAIN_UI_DATA, info);
    artifacts.sendEvent(GodAnimalConst.SET_GOD_ANIMAL_SELECT_MAIN_UI_INDEX, this.page);
  }

  /**
   * Besides gathering the content this remembers the place, which `tell` relies on next time. The
   * arrows match `turn`: of three placed artifacts the first offers only right, the last only
   * left, and one without a place neither.
   */
  private owned(): GodAnimalMainInfo | undefined {
    const { artifacts, id, index } = this;
    const artifact = artifacts.find(id);
    const row = artifact && PropsCtrl.getInstance().getItemDataConfigByBaseId(artifact.base_id);
    if (!row) return undefined;
    const { lev, star } = artifacts.growthOf(artifact);
    this.pos = artifacts.getPosById(id);
    return {
      id,
      base_id: artifact.base_id,
      name: row.name,
      color: row.color,
      lev,
      star,
      pos: this.pos ?? 0,
      showLeft: index > 0,
      showRight: index >= 0 && index < artifacts.placed.length - 1,
      gh_red: artifacts.dots.checkBetterRed(id),
      sxRed: artifacts.dots.checkStarUpRed(id),
      sjRed: artifacts.dots.checkLevUpRed(id),
    };
  }

  /**
   * A kind that isn't owned is shown as a fresh one, at level 1 without stars, with no neighbours
   * and no red marks.
   */
  private known(): GodAnimalMainInfo | undefined {
    const { baseId: base_id } = this;
    const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id);
    const none = { pos: 0, showLeft: false, showRight: false, gh_red: false, sxRed: false, sjRed: false };
    return row && { id: 0, base_id, name: row.name, color: row.color, lev: 1, star: 0, ...none };
  }

  /** The page of levels asks for its content. */
  getCultivateData(id: number, baseId: number): void {
    const { artifacts } = this;
    const model = artifacts.getCurlModel();
    const artifact = artifacts.find(id);
    const base = model.getGodAnimalBaseInfo(baseId);
    // An id of 0 is a preview and goes on without an artifact; any other id must be found, or
    // nothing is sent.
    if (!base || (id && !artifact)) return;
    const color = PropsCtrl.getInstance().getItemDataConfigByBaseId(baseId)?.color ?? 0;
    const growth = artifact ? artifacts.growthOf(artifact) : { base_id: baseId, color, lev: 1, star: 0 };
    // Remembered so that the next `tell` names the same page again.
    this.page = EArtifactPage.levels;
    artifacts.sendEvent(GodAnimalConst.UPDATE_GOD_ANIMAL_CULTIVATE_DATA, {
      id,
      ...growth,
      maxLev: base.max_lev,
      attrList: artifacts.getGodAnimalLevUpAttrList(growth),
      costList: artifacts.getGodAnimalLevUpCostList(growth),
      skill: model.getGodAnimalSkillData(baseId, growth.star),
    });
  }

  /** The page of stars does; after the last star there is none. */
  getGodAnimalStarUpData(id: number): void {
    const { artifacts } = this;
    const artifact = artifacts.find(id);
    if (!artifact) return;
    const growth = artifacts.growthOf(artifact);
    const { base_id, color, star } = growth;
    const model = artifacts.getCurlModel();
    // At star 2 these are the skill's rows for stars 2 and 3.
    const [now, next] = [star, star + 1].map((one) => model.getGodAnimalSkillData(base_id, one));
    // Returns before `page` is set, so a request that can't be met leaves the window's remembered
    // page as it was.
    if (star >= GodAnimalConst.MAX_STAR_LEV || !now || !next) return;
    // The table counts in hundredths of a percent: 1500 becomes 15%. A star without a row gives
    // 0%.
    const share = (one: number) => `${(model.getGodAnimalStarUpConfig(color, one)?.attr_per ?? 0) / 100}%`;
    this.page = EArtifactPage.stars;
    artifacts.sendEvent(GodAnimalConst.UPDATE_GOD_ANIMAL_STAR_UP_DATA, {
      id,
      star,
      shares: [share(star), share(star + 1)],
      skills: [now, next],
      costList: artifacts.getStarUpConstList(growth) ?? [],
    });
  }
}
