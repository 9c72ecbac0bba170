import type { SkillEffectRow } from '../tables/battleTables';
import { artifactData, effectData } from '../tables/battleTables';
import { ModelBase } from '../../core/ModelBase';
import { ResMgr } from '../../core/resources/ResMgr';
import { RectData } from '../../core/utils/geometry';
import type {
  HangupModelRow,
  HangupSkillRow,
  HeroBaseRow,
  HeroModelRow,
  HeroSkinRow,
  HeroStrategyRow,
  HeroTable,
} from '../tables/heroTables';
import { heroData } from '../tables/heroTables';
import type { ChargeProduct } from '../tables/playerTables';
import { chargeData } from '../tables/playerTables';
import { ECountryType, GlobalConst } from './GlobalConst';

/** The three files of a skeletal model. */
export interface ModelResPathGroup {
  bonesDataUrl: string;
  texUrl: string;
  texDataUrl: string;
}

/** A walking clip of the idle map. */
export interface McModelInfo {
  jsonPath: string;
  texPath: string;
  scale: number;
}

const { RES_PRE_PATH, BONES_POST_PATH, TEX_POST_PATH, DATA_POST_PATH, JSON_POST_PATH, PNG_POST_PATH } = GlobalConst;

/** The look that a hero has at its stars; other stars have none. */
function skinStep(star: number): number {
  if (star >= 0 && star <= 5) return 1;
  if (star >= 6 && star <= 9) return 2;
  return star === 10 ? 3 : 0;
}

export const wholeNumbers = (text: string | undefined): number[] =>
  text ? text.split(';').map((part) => parseInt(part, 10)) : [];

const modelFiles = (path: string): ModelResPathGroup => ({
  bonesDataUrl: RES_PRE_PATH + path + BONES_POST_PATH,
  texUrl: RES_PRE_PATH + path + TEX_POST_PATH,
  texDataUrl: RES_PRE_PATH + path + DATA_POST_PATH,
});

/** Reads the tables behind the global services. Rows that are missing or not loaded yet are simply absent. */
export class GlobalModel extends ModelBase {
  private get heroes(): HeroTable | undefined {
    return ResMgr.getInstance().getTable(heroData);
  }

  // ---- Products

  getChargeData(chargeId: number): ChargeProduct | undefined {
    return ResMgr.getInstance().getTable(chargeData)?.product[chargeId];
  }

  // ---- Heroes

  getHeroBaseData(heroId: number): HeroBaseRow | undefined {
    return this.heroes?.heroBase[heroId];
  }

  getHeroStageData(): HeroTable['stage'] | undefined {
    return this.heroes?.stage;
  }

  getHeroStrategy(heroId: number): HeroStrategyRow | undefined {
    return this.heroes?.heroStrategy[heroId];
  }

  getHeroCountry(heroId: number): ECountryType {
    return this.getHeroBaseData(heroId)?.realm ?? ECountryType.wei;
  }

  // ---- Skins

  getHeroQualityData(heroId: number, star: number): HeroSkinRow | undefined {
    return this.heroes?.heroQuality[heroId * 100 + skinStep(star)];
  }

  getModelData(modelId: number): HeroModelRow | undefined {
    return this.heroes?.model[modelId];
  }

  getModelResPath(modelId: number): ModelResPathGroup | null {
    const model = this.getModelData(modelId);
    return model ? modelFiles(model.filePath) : null;
  }

  /** Of an artifact. */
  getArtifactModelInfo(artifactId: number): ModelResPathGroup | null {
    const artifacts = ResMgr.getInstance().getTable(artifactData);
    const model = artifacts?.[7]?.[artifacts[1]?.[artifactId]?.modelId ?? 0];
    return model ? modelFiles(model.filePath) : null;
  }

  getModelResByHeroSkinId(skinId: number): ModelResPathGroup | null | undefined {
    const skin = this.heroes?.heroQuality[skinId];
    return skin && this.getModelResPath(skin.modelId);
  }

  getHeroModelRect(modelId: number): RectData {
    return new RectData(...wholeNumbers(this.getModelData(modelId)?.rect));
  }

  getHeroRectByBaseId(heroId: number, star: number): RectData {
    return this.getHeroModelRect(this.getHeroQualityData(heroId, star)?.modelId ?? 0);
  }

  // ---- The idle map

  getHangupModelData(modelId: number): HangupModelRow | undefined {
    return this.heroes?.hangupModel[modelId];
  }

  /** Front, then back. */
  getMcModelInfos(modelId: number): [McModelInfo, McModelInfo] | null {
    const model = this.getHangupModelData(modelId);
    if (!model) return null;
    const info = (path: string): McModelInfo => ({
      jsonPath: RES_PRE_PATH + path + JSON_POST_PATH,
      texPath: RES_PRE_PATH + path + PNG_POST_PATH,
      scale: model.scale,
    });
    return [info(model.front_path), info(model.back_path)];
  }

  getHangupModelInfos(heroId: number): [McModelInfo, McModelInfo] | null {
    const hero = this.getHeroBaseData(heroId);
    return hero ? this.getMcModelInfos(hero.hangup_modelId) : null;
  }

  getHeroHangupSkillId(heroId: number): number {
    return this.getHeroBaseData(heroId)?.hangup_skill ?? 0;
  }

  getHangupSkillData(skillId: number): HangupSkillRow | undefined {
    return this.heroes?.hangupSkill[skillId];
  }

  // ---- Effects

  getAniData(aniId: number): { res_path: string } | undefined {
    return ResMgr.getInstance().getTable(effectData)?.aniData[aniId];
  }

  /** The files of an animation. */
  getAniPath(aniId: number): { dataPath: string; texPath: string } | undefined {
    const ani = this.getAniData(aniId);
    if (!ani) return undefined;
    const path = GlobalConst.EFFECT_PRE_PATH + ani.res_path;
    return { dataPath: path + JSON_POST_PATH, texPath: path + PNG_POST_PATH };
  }

  getEffectData(effectId: number): SkillEffectRow | undefined {
    return ResMgr.getInstance().getTable(effectData)?.skillEffectData[effectId];
  }
}
