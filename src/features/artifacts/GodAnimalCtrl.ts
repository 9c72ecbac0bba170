import type { AttrEntry } from '../../common/global/AttrNameConst';
import { EFunOpenLevel, GlobalConst } from '../../common/global/GlobalConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { skillData } from '../../common/tables/battleTables';
import { CtrlBase } from '../../core/CtrlBase';
import { ResMgr } from '../../core/resources/ResMgr';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import type { Asked } from '../../net/schema';
import { BackpackConst, IEquipAttrType, sellGoodsType } from '../../player/bag/BackpackConst';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import type { ItemShowData } from '../../player/bag/ItemShowData';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { type RewardVo, rewardsIn } from '../../player/items/RewardVo';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { ArtifactDots } from './ArtifactDots';
import { animalList, debrisList, handbookList, posList } from './artifactLists';
import { ArtifactMelting } from './ArtifactMelting';
import type { GodAnimalListData, StarCost } from './artifactRecords';
import { type ArtifactGrowth, artifactAttrs, copiesFor, heroesBonus, resetRefund } from './artifactRules';
import { ArtifactSearch } from './ArtifactSearch';
import { EArtifactPage, EBtnIndex, EGodAnimalListUiType, GodAnimalConst } from './GodAnimalConst';
import { GodAnimalModel } from './GodAnimalModel';
import { ShownArtifact } from './ShownArtifact';

const PICTURES = ['godAnimal.json', 'godAnimal/ss_bg_cj.jpg'];
const RESULT_PICTURES = ['hero1.json', 'hero/wj_bg_sx.jpg'];
/** Goods of the bag that artifacts grow with. */
const MATERIAL_TYPE = 7;

const { myAnimal, animalList: forPlace } = EGodAnimalListUiType;

type Placement = Received<31301>['list'][number];

/** Artifacts: which of them stand where, what they are worth, how they grow; its parts search for them and melt them down. */
export class GodAnimalCtrl extends CtrlBase<GodAnimalModel> {
  protected override m_curModel = new GodAnimalModel();
  readonly dots = new ArtifactDots(this);
  readonly melting = new ArtifactMelting(this);
  readonly search = new ArtifactSearch(this);
  /** What its window shows. */
  readonly shown = new ShownArtifact(this);
  /** In the order in which the server has told them. */
  placed: readonly Placement[] = [];
  /** The server has told what stands where. */
  knowsPlaces = false;
  /** The place that the player is choosing an artifact for. */
  private m_select_pos: number | undefined;
  /** The first level that the role gains after a login asks once more. */
  private m_is_send = false;

  override registerNetListener(): void {
    this.onMessage(31301, this.on31301);
    this.onMessage(31302, this.on31302);
    this.onReply(31303, this.hasGrown);
    this.onReply(31304, this.on31304);
    this.onReply(31305, (_reply, asked) => this.melting.on31305(asked));
    this.onReply(31306, this.on31306);
    this.onReply(31307, this.on31307);
    this.onReply(31308, this.send31302);
    this.onReply(31309, this.on31309);
    this.onMessage(31401, (state) => this.search.on31401(state));
    this.onReply(31402, (found) => this.search.on31402(found));
    this.onMessage(17017, ({ type }, sale) => type === sellGoodsType.backpack && this.melting.pieces.piecesSold(sale?.list));
    RoleCtrl.getInstance().addEventListener(GlobalConst.update_role_attribute, this.updateRoleAttribute, this);
    this.hearBag();
  }

  private hearBag(): void {
    const backpack = BackpackCtrl.getInstance();
    const { BACKPACK_UPDATE, BACKPACK_UPDATE_ITEM, BACKPACK_DELETE_ITEM } = BackpackConst;
    const { GOD_ANIMAL_BAG_UPDATE, GOD_ANIMAL_BAG_UPDATE_ITEM, GOD_ANIMAL_BAG_DELETE_ITEM } = BackpackConst;
    const changes = [GOD_ANIMAL_BAG_UPDATE_ITEM, GOD_ANIMAL_BAG_DELETE_ITEM];
    for (const change of changes) backpack.addEventListener(change, this.goodsUpdateHandler, this);
    backpack.addEventListener(BACKPACK_DELETE_ITEM, this.goodsGone, this);
    backpack.addEventListener(BACKPACK_UPDATE, this.bagCame, this);
    backpack.addEventListener(BACKPACK_UPDATE_ITEM, this.bagChanged, this);
    backpack.addEventListener(GOD_ANIMAL_BAG_UPDATE, this.storageCame, this);
  }

  /** The bag has come anew: fragments may have been sold or composed by a request whose answer was lost. */
  private bagCame(): void {
    this.melting.pieces.getPieces();
    this.goodsUpdateHandler();
  }

  /** All artifacts have come anew: what was being melted may be gone, or the one whose window is open. */
  private storageCame(): void {
    this.melting.storageCame();
    if (this.shown.isGone) this.closeGodAnimalMainUi();
    this.getGodAnimalMyListData();
    this.goodsUpdateHandler();
    this.exeGodAnimalUi();
  }

  override reqDataBeforeEnter(): void {
    RoleCtrl.getInstance().onceLevel(0, this.askIfOpen);
  }

  override clearCtrlState(): void {
    this.placed = [];
    this.knowsPlaces = false;
    this.m_select_pos = undefined;
    this.m_is_send = false;
    for (const part of [this.dots, this.melting, this.search, this.shown]) part.clear();
  }

  private get isOpen(): boolean {
    return RoleCtrl.getInstance().level >= EFunOpenLevel.godAnimal;
  }

  /** For who has grown old enough. */
  private readonly askIfOpen = (): void => {
    if (!this.isOpen) return;
    this.send31301();
    this.send31302();
    this.search.send31401();
  };

  private updateRoleAttribute(field: string): void {
    if (field === 'lev' && this.isOpen && !this.m_is_send) {
      this.m_is_send = true;
      this.askIfOpen();
    }
    if (field === 'lev' || field === 'knife_stone') this.dots.checkAllPosRed();
    // It may have opened a place.
    if (field === 'lev') this.exeGodAnimalUi();
  }

  // ---- What there is

  find(id: number | undefined): ItemShowData | null {
    return id ? BackpackCtrl.getInstance().GetGodAnimalById(id) : null;
  }

  growthOf({ base_id, color, exattr }: ItemShowData): ArtifactGrowth {
    const extra = (type: IEquipAttrType) => BackpackCtrl.getInstance().getItemExattrValueByKey(exattr, type);
    const { ex_god_animal_streng: level, ex_god_animal_star: star } = IEquipAttrType;
    return { base_id, color, lev: extra(level), star: extra(star) };
  }

  /** The artifact stands in a place. */
  isShangZhen(id: number): boolean {
    return this.getPosById(id) !== undefined;
  }

  /** One of this kind does. */
  isShangZhenBaseId(baseId: number): boolean {
    return this.placed.some(({ id }) => this.find(id)?.base_id === baseId);
  }

  getPosById(artifactId: number): number | undefined {
    return this.placed.find(({ id }) => id === artifactId)?.pos;
  }

  getIdByPos(place: number): number | undefined {
    return this.placed.find(({ pos }) => pos === place)?.id;
  }

  getGodAnimalList(): number[] {
    return this.m_curModel.getGodAnimalList();
  }

  getArtifactModelPath(baseId: number): string | undefined {
    return this.m_curModel.getArtifactModelPath(baseId);
  }

  /** Artifacts or what they grow with have come, changed or gone. */
  goodsUpdateHandler(): void {
    this.dots.checkCombRed();
    this.dots.checkAllPosRed();
    this.sendEvent(GodAnimalConst.UPDATE_GOD_ANIMAL_BAG_NUM);
    if (ViewMgr.getInstance().viewIsVisible(ViewConst.godAnimalListUi)) this.tellCandidates();
  }

  /** What has gone can only put dots out. */
  private goodsGone(): void {
    if (this.dots.isAnyRed) this.goodsUpdateHandler();
    else this.sendEvent(GodAnimalConst.UPDATE_GOD_ANIMAL_BAG_NUM);
  }

  private bagChanged({ items }: Received<17001>): void {
    const props = PropsCtrl.getInstance();
    const isOurs = items.some(({ base_id }) => {
      const { group, type } = props.getItemDataConfigByBaseId(base_id) ?? {};
      return group === PropsConst.ITEM_GROUP_14 || (group === PropsConst.ITEM_GROUP_1 && type === MATERIAL_TYPE);
    });
    if (isOurs) this.goodsUpdateHandler();
  }

  // ---- What it is worth and costs

  getGodAnimalLevUpAttrList(growth: ArtifactGrowth): AttrEntry[] {
    return artifactAttrs(this.m_curModel.tables, growth) ?? [];
  }

  /** Empty at the highest level. */
  getGodAnimalLevUpCostList({ color, lev }: ArtifactGrowth): readonly RewardVo[] {
    return rewardsIn(this.m_curModel.getGodAnimalLevUpConfig(color, lev)?.item_cost);
  }

  /** Copies of itself, then materials. */
  getStarUpConstList({ base_id, color, star }: ArtifactGrowth): StarCost[] | undefined {
    const row = this.m_curModel.getGodAnimalStarUpConfig(color, star);
    if (!row) return undefined;
    return [...(row.loss ? [{ base_id, quantity: copiesFor(row.loss) }] : []), ...rewardsIn(row.item_loss)];
  }

  // ---- Places

  send31301(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S31301, {});
  }

  private on31301({ list }: Received<31301>): void {
    const { m_select_pos: pos = 0 } = this;
    const before = this.getIdByPos(pos);
    this.placed = list;
    this.knowsPlaces = true;
    // The answer to the choice was lost with the connection.
    if (this.getIdByPos(pos) !== before) this.closeAnimalListUi();
    this.dots.checkAllPosRed();
    this.exeGodAnimalUi();
    this.exeGodAnimalMainUi();
  }

  /** Puts it into the place that is being filled. */
  send31307(id: number): void {
    if (this.m_select_pos) NetMgr.getInstance().sendOnce(NProtoNum.S31307, { id, pos: this.m_select_pos });
    else GlobalCtrl.getInstance().showErrorMsg('请选择上阵的位置');
  }

  private on31307(_reply: Received<31307>, asked: Asked<31307>): void {
    if (!asked || asked.pos === this.m_select_pos) this.closeAnimalListUi();
    this.shown.followPlace();
    this.send31301();
  }

  send31309(id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S31309, { id });
  }

  private on31309(_reply: Received<31309>, asked: Asked<31309>): void {
    if (!asked || this.shown.is(asked.id)) this.closeGodAnimalMainUi();
    this.send31301();
  }

  // ---- Growth

  /** A held button asks on without waiting for the answer. */
  send31303(id: number): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S31303, { id });
  }

  send31304(id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S31304, { id });
  }

  /** The player may look at another one by now. */
  private hasGrown(): void {
    this.exeGodAnimalMainUi();
    this.exeGodAnimalUi();
  }

  private on31304({ id, lev: star }: Received<31304>): void {
    this.hasGrown();
    const artifact = this.find(id);
    if (!artifact) return;
    const { base_id, color } = artifact;
    const share = (of: number) => this.m_curModel.getGodAnimalStarUpConfig(color, of)?.attr_per ?? 0;
    const skill = this.m_curModel.getGodAnimalSkillData(base_id, star);
    this.shown.result = {
      base_id,
      last_star: star - 1,
      cur_star: star,
      last_add: share(star - 1),
      cur_add: share(star),
      name: (skill && this.skillRow(skill.skill_id)?.name) ?? '',
      tx_desc: skill?.skill_desc ?? '',
    };
    ViewMgr.getInstance().showView(ViewConst.godAnimalStarUpResultUi, RESULT_PICTURES, () => this.exeGodAnimalStarUpResultUi());
  }

  exeGodAnimalStarUpResultUi(): void {
    this.shown.tellResult();
  }

  closeGodAnimalStarUpResultUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.godAnimalStarUpResultUi);
    this.shown.result = undefined;
  }

  private skillRow(id: number) {
    return ResMgr.getInstance().getTable(skillData)?.skillData[id];
  }

  // ---- Reset

  /** Shows what would come back. */
  openResetUi(id: number): void {
    const artifact = this.find(id);
    const refund = artifact ? resetRefund(this.m_curModel.tables, this.growthOf(artifact)) : [];
    if (refund.length) this.openWith(ViewConst.godAnimalResetUi, GodAnimalConst.SET_GOD_ANIMAL_RESET_UI_DATA, refund, id);
  }

  send31306(id: number): void {
    if (id) NetMgr.getInstance().sendOnce(NProtoNum.S31306, { id });
    else GlobalCtrl.getInstance().showErrorMsg('请选择重生的神器');
  }

  private on31306(_reply: Received<31306>, asked: Asked<31306>): void {
    if (!asked || this.shown.is(asked.id)) this.closeGodAnimalMainUi();
    ViewMgr.getInstance().closeAnswered(ViewConst.godAnimaListSystemUi);
  }

  // ---- Pairs

  send31302(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S31302, {});
  }

  send31308(pair: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S31308, { id: pair });
  }

  private on31302({ handbook_list }: Received<31302>): void {
    const pairs = handbookList(this.m_curModel, handbook_list);
    this.dots.red_data.tj_red = pairs.some(({ status }) => status === 1);
    this.sendEvent(GodAnimalConst.SET_GOD_ANIMAL_HANDBOOK_UI_DATA, pairs);
    this.dots.checkRed();
  }

  // ---- The main screen and the windows behind it

  showGodAnimalUi(): void {
    if (!RoleCtrl.getInstance().getRoleInfo()) return;
    if (this.isOpen) ViewMgr.getInstance().showView(ViewConst.godAnimalUi, PICTURES);
    else GlobalCtrl.getInstance().showErrorMsg(`${EFunOpenLevel.godAnimal}级开启`);
  }

  exeGodAnimalUi(): void {
    if (!ViewMgr.getInstance().viewIsVisible(ViewConst.godAnimalUi)) return;
    this.sendEvent(GodAnimalConst.SET_GOD_ANIMAL_UI_DATA, posList(this));
  }

  clickAnimalBtnFun(button: EBtnIndex): void {
    if (button === EBtnIndex.myAnimal) this.openGodAnimalSysUi();
    else if (button === EBtnIndex.handBook) this.showGodAnimalHandBookUi();
    else if (button === EBtnIndex.jiacheng) this.showGodAnimalAdditionUi();
    else if (button === EBtnIndex.huishou) this.melting.showGodAnimalResolveUi();
    else this.showGodAnimalLottoUi();
  }

  openGodAnimalSysUi(): void {
    ViewMgr.getInstance().showView(ViewConst.godAnimaListSystemUi);
  }

  closeGodAnimalSysUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.godAnimaListSystemUi);
  }

  getAnimalListByUiType(type = myAnimal, pos?: number): GodAnimalListData {
    return animalList(this, type, pos);
  }

  getGodAnimalMyListData(): void {
    this.sendEvent(GodAnimalConst.SET_GOD_ANIMAL_MY_LIST_UI_DATA, this.getAnimalListByUiType());
  }

  getGodAnimalDebrisListData(): void {
    if (!ViewMgr.getInstance().viewIsVisible(ViewConst.godAnimaListSystemUi)) return;
    this.sendEvent(GodAnimalConst.SET_GOD_ANIMAL_DEBRIS_LIST_UI_DATA, debrisList());
  }

  /** Asks what is to stand in a place. */
  openAnimalListUi(pos: number): void {
    this.m_select_pos = pos;
    ViewMgr.getInstance().showView(ViewConst.godAnimalListUi, [], () => this.tellCandidates());
  }

  private tellCandidates(): void {
    this.sendEvent(GodAnimalConst.SET_GOD_ANIMAL_LIST_UI_DATA, this.getAnimalListByUiType(forPlace, this.m_select_pos));
  }

  closeAnimalListUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.godAnimalListUi);
    this.m_select_pos = undefined;
  }

  /** The answer fills the window. */
  showGodAnimalHandBookUi(): void {
    ViewMgr.getInstance().showView(ViewConst.godAnimalHandbookUi, [], () => this.send31302());
  }

  showGodAnimalAdditionUi(): void {
    const placed = this.placed.flatMap(({ id }) => this.find(id) ?? []).map((artifact) => this.growthOf(artifact));
    const bonus = heroesBonus(this.m_curModel.tables, placed);
    this.openWith(ViewConst.godAnimalAdditionUi, GodAnimalConst.SET_GOD_ANIMAL_ADDITION_UI_DATA, bonus);
  }

  /** What a kind can do at each of its stars. */
  openGodAnimalSkillUi(baseId: number): void {
    const stars = Array.from({ length: GodAnimalConst.MAX_STAR_LEV + 1 }, (_, star) => star);
    const skills = stars.flatMap((star) => {
      const row = this.m_curModel.getGodAnimalSkillData(baseId, star);
      const skill = row && this.skillRow(row.skill_id);
      return skill ? [{ name: skill.name, desc: skill.desc, lv: star }] : [];
    });
    this.openWith(ViewConst.godAnimalSkillUi, GodAnimalConst.SET_GOD_ANIMAL_SKILL_DATA, skills);
  }

  // ---- The window of one artifact

  /** `isFixed` keeps it there when another takes its place. */
  showGodAnimalMainUi(id: number, page = EArtifactPage.levels, isFixed = false): void {
    this.openMainUi(() => this.shown.select(id, page, isFixed));
  }

  /** Of a kind that the player may not have. */
  showGodAnimalMainUiByBaseId(baseId: number): void {
    this.openMainUi(() => this.shown.preview(baseId));
  }

  private openMainUi(select: () => void): void {
    if (ViewMgr.getInstance().viewIsVisible(ViewConst.godAnimalMainUi)) return;
    this.closeGodAnimalSysUi();
    select();
    ViewMgr.getInstance().showView(ViewConst.godAnimalMainUi, PICTURES);
  }

  exeGodAnimalMainUi(): void {
    if (ViewMgr.getInstance().viewIsVisible(ViewConst.godAnimalMainUi)) this.shown.tell();
  }

  closeGodAnimalMainUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.godAnimalMainUi);
    this.shown.clear();
  }

  // ---- Of its parts, what others know

  /** Of the altar: an artifact, or fragments. */
  resolveGodClickItem({ base_id, id = 0 }: { base_id: number; id?: number }): void {
    const isPiece = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id)?.group === PropsConst.ITEM_GROUP_14;
    (isPiece ? this.melting.pieces : this.melting).tap(id);
  }

  showGodAnimalLottoUi(): void {
    if (this.isOpen) this.search.showGodAnimalLottoUi();
    else ViewMgr.getInstance().showTips(`${EFunOpenLevel.godAnimal}级开启`);
  }

  /** A whole artifact was won. */
  showGodAnimalLottoResultUi(baseId: number): void {
    ViewMgr.getInstance().showView(ViewConst.godAnimalLottoResultUi, ['godAnimal.json'], () =>
      this.sendEvent(GodAnimalConst.SET_GOD_ANIMAL_LOTTO_RESULT_DATA, baseId),
    );
  }
}
