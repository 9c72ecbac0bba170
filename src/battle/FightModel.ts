/*
 * Looks up skills, buffs, effects and scenes by id and unpacks the text cells of their rows.
 * Nothing is cached here: a lookup asks ResMgr for its table when called, and a missing table or
 * row ends as undefined, null or a neutral default. Lists of effects are ids joined by ';', which
 * are split first and then resolved to rows.
 */
import {
  buffData,
  type BuffRow,
  effectData,
  fightSceneData,
  type FightSceneTable,
  skillData,
  type SkillEffectRow,
  type SkillRow,
} from '../common/tables/battleTables';
import { ModelBase } from '../core/ModelBase';
import { ResMgr } from '../core/resources/ResMgr';
import { EBuffActType, ECasterEffectType, type EEftTweenType } from './FightConst';

/** What a skill shows, by the ids of effects. */
export interface SkillEffectInfo {
  atkGroup?: string[];
  hitGroup?: string[];
}

/** One movement of an effect, as its row tells it: "type#delay#duration#param". */
export interface EffectTweenInfo {
  type: EEftTweenType;
  delayTime: number;
  tweenTime: number;
  param: string;
}

/**
 * An empty cell must not reach split: ''.split(';') is [''], and Number('') would then look up
 * effect 0.
 */
const listOf = (text: string): string[] | undefined => (text ? text.split(';') : undefined);

/** Knows what fights are told with: the tables of skills, buffs, effects and scenes. */
export class FightModel extends ModelBase {
  getSkillData(skillId: number): SkillRow | undefined {
    return ResMgr.getInstance().getTable(skillData)?.skillData[skillId];
  }

  getBuffData(buffId: number): BuffRow | undefined {
    return ResMgr.getInstance().getTable(buffData)?.buffData[buffId];
  }

  getEffectData(effectId: number): SkillEffectRow | undefined {
    return ResMgr.getInstance().getTable(effectData)?.skillEffectData[effectId];
  }

  /**
   * An id without a row drops out, because flatMap flattens the empty array, so the result can be
   * shorter than `ids`.
   */
  private effectRows(ids: readonly string[]): SkillEffectRow[] {
    return ids.flatMap((id) => this.getEffectData(Number(id)) ?? []);
  }

  /**
   * Null means an unknown skill; a known one without effects gives an empty object, as absent
   * groups leave no key.
   */
  getSkillEffectData(skillId: number, isAttackOnly = false): SkillEffectInfo | null {
    const skill = this.getSkillData(skillId);
    if (!skill) return null;
    const [atkGroup, hitGroup] = [listOf(skill.atk_eft_group), isAttackOnly ? undefined : listOf(skill.hit_eft_group)];
    return { ...(atkGroup && { atkGroup }), ...(hitGroup && { hitGroup }) };
  }

  /** The last one first. */
  getBuffEffectDatas(buffId: number): SkillEffectRow[] | null {
    const ids = listOf(this.getBuffData(buffId)?.eft_group ?? '');
    // Reversing in place is fine, since split has just made this array.
    return ids ? this.effectRows(ids.reverse()) : null;
  }

  getBuffName(buffId: number): string {
    return this.getBuffData(buffId)?.name ?? '';
  }

  getBuffActType(buffId: number): EBuffActType {
    return this.getBuffData(buffId)?.eff_type ?? EBuffActType.none;
  }

  getBuffCasterType(buffId: number): ECasterEffectType {
    return this.getBuffData(buffId)?.caster_eff ?? ECasterEffectType.none;
  }

  getEffectTweenInfos(effectId: number): EffectTweenInfo[] | null {
    return this.tweensOf(this.getEffectData(effectId));
  }

  /**
   * '1#0#200#2;3#100#50' gives two movements, the second with an empty `param`; a missing number
   * becomes NaN.
   */
  tweensOf(row: SkillEffectRow | undefined): EffectTweenInfo[] | null {
    const entries = listOf(row?.tween ?? '')?.map((entry) => entry.split('#'));
    return (
      entries?.map(([type, delay, duration, param = '']) => ({
        type: Number(type),
        delayTime: Number(delay),
        tweenTime: Number(duration),
        param,
      })) ?? null
    );
  }

  getFightSceneConfig(): FightSceneTable['fight_scene'] | undefined {
    return ResMgr.getInstance().getTable(fightSceneData)?.fight_scene;
  }

  getFightSceneEftDataGroup(sceneId: number): SkillEffectRow[] | null {
    const ids = listOf(this.getFightSceneConfig()?.[sceneId]?.effect ?? '');
    // Null when the scene lists no effects, but an empty array when none of the listed ids has a
    // row.
    return ids ? this.effectRows(ids) : null;
  }
}
