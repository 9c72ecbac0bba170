import { AnimationNode } from '../../core/anim/AnimationNode';
import { McMgr } from '../../core/anim/McMgr';
import { CtrlBase } from '../../core/CtrlBase';
import { GameConfig } from '../../core/GameConfig';
import { EResHttpItemType } from '../../core/resources/NResMgrConst';
import { ResMgr } from '../../core/resources/ResMgr';
import { serverText } from '../../core/serverText';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { PosData, type RectData } from '../../core/utils/geometry';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { restart } from '../../engine/app';
import { storage } from '../../engine/io/storage';
import type { SceneEffectRow } from '../tables/battleTables';
import type { HangupSkillRow, HeroSkinRow } from '../tables/heroTables';
import type { AttrMap, ItemDataConfig, OrEmpty } from '../tables/playerTables';
import type { AttrEntry } from './AttrNameConst';
import { attrCoefficient, attrFighting, mapFighting } from './combatPower';
import { FightSpeed } from './FightSpeed';
import { EAddSpeedType, EBlendType, type ECountryType, EFightShowType, GlobalConst } from './GlobalConst';
import { GlobalModel, type McModelInfo, type ModelResPathGroup, wholeNumbers } from './GlobalModel';

/** How far and how long a hero is thrown. */
export interface ModelFightShowInfo {
  pixel: number;
  /** In milliseconds. */
  time: number;
}

/** A product as the platform's payment takes it. */
export interface ProductInfo {
  id: string;
  name: string;
  describe: string;
  /** In yuan. */
  price: number;
  rechargeType: number;
  /** The store's own id of the price. */
  mapId: string;
}

/** One entry of a box preview. */
export interface BoxAwardItem {
  count: number;
  itemId: number;
  data: ItemDataConfig | undefined;
}

const DEFAULT_ICON = 'tubiao_1';
const CURRENCY_ICONS: Readonly<Record<string, string>> = {
  gold: 'tubiao_2',
  coin: 'tubiao_4',
  hero_soul: 'tubiao_5',
  prestige: 'tubiao_6',
  exploit: 'tubiao_7',
  explore: 'tubiao_8',
  contribution: 'tubiao_9',
  energy: 'tubiao_10',
  hero_exp: 'tubiao_13',
  travel: 'tubiao_14',
  artifact_soul: 'tubiao_16',
  strategy: 'tubiao_17',
  jade: 'tubiao_18',
  zl_score: 'tubiao_30',
  ancient_iron: 'tubiao_32',
};

const THROWS = {
  [EFightShowType.fly]: 'fly_params',
  [EFightShowType.air]: 'air_params',
  [EFightShowType.die]: 'die_params',
} as const;

/** Effects that lie under the hero. */
const FLOOR_DOWN = 2;

/** The client's own version, as the app left it on the device. */
const VERSION_KEY = 'parentVer';

/** Services that every feature needs: error lines, effects and models by id, combat power, fight speed, products. */
export class GlobalCtrl extends CtrlBase<GlobalModel> {
  protected override m_curModel = new GlobalModel();
  private readonly fightSpeed = new FightSpeed();
  private m_isScsmChannel = false;
  /** The players of this build log in by a typed account; the platform says so. */
  isInHouse = true;
  /** Nothing reads it: the heroes of the idle map move at one speed. */
  GHgMoveAddTime = 1;
  /** What the server last told of the world. */
  worldLev: number | undefined;
  crossWarlords: number | undefined;
  crossRanks: number | undefined;

  override clearCtrlState(): void {
    this.resetSpeedStatus();
  }

  // ---- Messages to the player

  /** A floating line: the server's text, or the text of its error code. An unknown code says nothing. */
  showErrorMsg(message: string | number): void {
    const text = this.getNetErrorMsg(message);
    if (text) ViewMgr.getInstance().showTips(text);
  }

  getNetErrorMsg(message: string | number): string | undefined {
    return serverText(message);
  }

  getAssetsImgByLabel(label: string): string {
    return CURRENCY_ICONS[label] ?? DEFAULT_ICON;
  }

  // ---- Effects

  /** An effect that loads by itself: place it and call `playAni`. */
  getAnimation(aniId: number, itemType: EResHttpItemType): AnimationNode | null {
    const files = this.m_curModel.getAniPath(aniId);
    if (!files) return null;
    const node = new AnimationNode();
    node.initAniByUrl(files.dataPath, files.texPath, GlobalConst.ANI_NAME, itemType);
    if (itemType === EResHttpItemType.roundFightEft) node.aniPlayScale = GameConfig.globalSpeed;
    return node;
  }

  /** Something that moves in a scene, at its place there. */
  getSceneEffect(
    { ani_id, offsetX, offsetY, scaleX, scaleY, angle, blend_type }: SceneEffectRow,
    itemType: EResHttpItemType,
  ): AnimationNode | null {
    const effect = this.getAnimation(ani_id, itemType);
    if (!effect) return null;
    effect.moveTo(offsetX, offsetY);
    effect.scaleX = scaleX;
    effect.scaleY = scaleY;
    effect.rotation = angle ?? 0;
    if (blend_type === EBlendType.add) CommonUtils.setAddBlendModel(effect);
    return effect;
  }

  /** It can be shown without loading. */
  isAniExist(aniId: number): boolean {
    const files = this.m_curModel.getAniPath(aniId);
    if (!files) return false;
    const clips = McMgr.getInstance();
    const resources = ResMgr.getInstance();
    return (
      clips.isMcInCache(files.dataPath) ||
      clips.isMcResInAlways(files.dataPath) ||
      (resources.isRemoteResExist(files.dataPath) && resources.isRemoteResExist(files.texPath))
    );
  }

  preLoadAniRes(aniId: number, itemType: EResHttpItemType, isAlways: boolean): void {
    const files = this.m_curModel.getAniPath(aniId);
    if (files) McMgr.getInstance().preLoadMcRes(files.dataPath, files.texPath, itemType, isAlways);
  }

  isEffectExist(effectId: number, isPreLoad = false): boolean {
    const effect = this.m_curModel.getEffectData(effectId);
    if (!effect) return false;
    const exists = this.isAniExist(effect.ani_id);
    if (!exists && isPreLoad) this.preLoadAniRes(effect.ani_id, EResHttpItemType.uiEft, false);
    return exists;
  }

  /** An effect that surrounds a hero; plays as soon as it is there. */
  getHeroFreeEffect(effectId: number): AnimationNode | null {
    const effect = this.m_curModel.getEffectData(effectId);
    const node = effect ? this.getAnimation(effect.ani_id, EResHttpItemType.uiEft) : null;
    if (!effect || !node) return null;
    node.rotation = effect.angle;
    node.playAni(1, effect.delay);
    node.setOffset(effect.offsetX, effect.offsetY);
    if (effect.blend_type === EBlendType.add) CommonUtils.setAddBlendModel(node);
    if (effect.floor_type === FLOOR_DOWN) node.isUpChild = false;
    return node;
  }

  getHeroFreeEffectIds(heroId: number, star = 5): number[] | null {
    const model = this.m_curModel.getModelData(this.getHeroModelId(heroId, star));
    return model?.free_effects ? wholeNumbers(model.free_effects) : null;
  }

  // ---- Heroes' models

  getHeroSkinData(heroId: number, star: number): HeroSkinRow | null {
    return this.m_curModel.getHeroQualityData(heroId, star) ?? null;
  }

  getHeroModelId(heroId: number, star = 5): number {
    return this.getHeroSkinData(heroId, star)?.modelId ?? 0;
  }

  getModelResPathGroup(heroId: number, star = 5): ModelResPathGroup | null | undefined {
    const skin = this.getHeroSkinData(heroId, star);
    return skin ? this.m_curModel.getModelResPath(skin.modelId) : undefined;
  }

  getArtifactModelInfo(artifactId: number): ModelResPathGroup | null {
    return this.m_curModel.getArtifactModelInfo(artifactId);
  }

  getModelResByHeroSkinId(skinId: number): ModelResPathGroup | null | undefined {
    return this.m_curModel.getModelResByHeroSkinId(skinId);
  }

  getModelFightShowInfo(heroId: number, star: number, type: EFightShowType): ModelFightShowInfo | null {
    const [pixel, time] = wholeNumbers(this.getHeroSkinData(heroId, star)?.[THROWS[type]]);
    return pixel === undefined ? null : { pixel, time };
  }

  getHeroRectByBaseId(heroId: number, star: number): RectData {
    return this.m_curModel.getHeroRectByBaseId(heroId, star);
  }

  getHeroCountry(heroId: number): ECountryType {
    return this.m_curModel.getHeroCountry(heroId);
  }

  // ---- The idle map

  getHangupModelInfos(heroId: number): [McModelInfo, McModelInfo] | null {
    return this.m_curModel.getHangupModelInfos(heroId);
  }

  getMcModelInfos(modelId: number): [McModelInfo, McModelInfo] | null {
    return this.m_curModel.getMcModelInfos(modelId);
  }

  getHeroHangupSkillId(heroId: number): number {
    return this.m_curModel.getHeroHangupSkillId(heroId);
  }

  getHangupSkillData(skillId: number): HangupSkillRow | undefined {
    return this.m_curModel.getHangupSkillData(skillId);
  }

  getHangupSkillDistance(skillId: number): number {
    return this.getHangupSkillData(skillId)?.distance ?? 0;
  }

  /** Effects that fly to the target. */
  getHgSkillFlyEffect(skillId: number): number[] | null {
    const text = this.getHangupSkillData(skillId)?.fly_effect;
    return text ? wholeNumbers(text) : null;
  }

  getHgSkillDownDifferPos(skillId: number): PosData | null {
    const text = this.getHangupSkillData(skillId)?.down_fix_pos;
    return text ? new PosData(...wholeNumbers(text)) : null;
  }

  /** 0 none, 1 close, 2 far. */
  getHangupLittleAtkType(heroId: number): number {
    return this.m_curModel.getHeroBaseData(heroId)?.hangup_atk ?? 0;
  }

  setAddSpeed(type: EAddSpeedType): void {
    this.GHgMoveAddTime = type === EAddSpeedType.ten ? 10 : 1;
  }

  // ---- Combat power

  getAttrCoef(attrId: number): number {
    return attrCoefficient(attrId);
  }

  getAttrFighting(attrId: number, value: number): number {
    return attrFighting(attrId, value);
  }

  getFighting(attrs: OrEmpty<AttrMap | Readonly<Record<number, number>>> | undefined): number {
    return mapFighting(attrs);
  }

  getFighting2(attrs: readonly AttrEntry[]): number {
    return attrs.reduce((sum, { key, value }) => sum + attrFighting(key, value), 0);
  }

  // ---- How fast fights are shown

  /** Without a wanted step the one in use stays. */
  initSpeedStatus(vipLevel: number, wanted?: number): void {
    this.fightSpeed.allow(vipLevel, wanted);
    this.saveCurSpeedIndex();
  }

  resetSpeedStatus(): void {
    this.fightSpeed.reset();
  }

  get curSpeedIndex(): number {
    return this.fightSpeed.step;
  }

  set curSpeedIndex(step: number) {
    this.fightSpeed.step = step;
  }

  saveCurSpeedIndex(): void {
    this.sendEvent(GlobalConst.SAVE_FIGHT_SPEED_EVT, this.curSpeedIndex);
  }

  get maxSpeedIndex(): number {
    return this.fightSpeed.count;
  }

  // ---- Payment

  getProductInfo(chargeId: number): ProductInfo | null {
    const product = this.m_curModel.getChargeData(chargeId);
    if (!product) return null;
    const { name, price, type, ios_id } = product;
    return { id: String(chargeId), name, describe: name, price, rechargeType: type, mapId: String(ios_id) };
  }

  getProductGiftMoney(chargeId: number): number {
    return this.m_curModel.getChargeData(chargeId)?.gift ?? 0;
  }

  // ---- Box preview

  showBoxPreviewAward(items?: BoxAwardItem[]): void {
    ViewMgr.getInstance().showView(
      ViewConst.comAwardPreUi,
      [],
      items && (() => this.sendEvent(GlobalConst.UPDATE_BOX_AWARDS_EVT, items)),
    );
  }

  closeBoxPreviewAward(): void {
    ViewMgr.getInstance().closeView(ViewConst.comAwardPreUi);
  }

  // ---- The client itself

  /** Starts the client anew. */
  flushGame(): void {
    restart();
  }

  get isScsmChannel(): boolean {
    return this.isInHouse || this.m_isScsmChannel;
  }

  set isScsmChannel(value: boolean) {
    this.m_isScsmChannel = value;
  }

  get baseClientVer(): string {
    return storage.getItem(VERSION_KEY) ?? 'none';
  }
}
