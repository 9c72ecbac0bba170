/** Rows of the tables about skills and effects, as the files hold them. */
import { tableOf } from '../../core/table';

export interface SkillRow {
  name: string;
  /** 1 normal, 2 anger, 3 combination. */
  type: number;
  /** Where the actor strikes from: 1 its place, 2 the middle, 3 the target, 4 its row, 5 its column, 7 any target. */
  act_type: number;
  act_offset: number;
  /** Effect ids joined by ";". */
  atk_eft_group: string;
  hit_eft_group: string;
  skill_act: string;
  voice_time: number;
  frame_count: number;
  /** How the damage is split over the hit frames: 1 evenly, 2 most of it in the last. */
  frame_type: number;
  frame_param: number | '';
  icon: number;
  desc: string;
}

export interface SkillTable {
  skillData: Record<string, SkillRow>;
}

/** An effect and how it is placed and moved. */
export interface SkillEffectRow {
  ani_id: number;
  scaleX: number;
  scaleY: number;
  /** 1 a hero, 2 the scene. */
  bind_type: number;
  /** 1 above the actors, 2 below. */
  floor_type: number;
  delay: number;
  offsetX: number;
  offsetY: number;
  /** 1 head, 2 middle, 3 foot; from 101 on places of the scene. */
  node_type: number;
  angle: number;
  tween: string;
  attack_type: number;
  /** 1 normal, 2 additive. */
  blend_type: number;
}

/** An effect that stands in the town or on the idle map. */
export interface SceneEffectRow {
  ani_id: number;
  offsetX: number;
  offsetY: number;
  scaleX: number;
  scaleY: number;
  angle?: number;
  blend_type: number;
}

export interface EffectTable {
  /** Animation id to the path of its files below assets/effect/, without their endings. */
  aniData: Record<string, { res_path: string }>;
  skillEffectData: Record<string, SkillEffectRow>;
  cityEffectData: Record<string, SceneEffectRow>;
  hangupmapEffectData: Record<string, SceneEffectRow>;
}

export const effectData = tableOf<EffectTable>('effect_data');

export const skillData = tableOf<SkillTable>('skill_data');

export interface BuffRow {
  name: string;
  /** Effect ids joined by ";". */
  eft_group: string;
  /** 1 stun, 2 poison, 3 less damage, 4 healing, 5 palsy, 6 silence, 7 invincible, 8 burn, 15 shield, 16 more damage. */
  eff_type: number;
  /** What its caster shows: 0 nothing, 1 charm, 2 fire. */
  caster_eff: number;
  desc: string;
}

export interface BuffTable {
  buffData: Record<string, BuffRow>;
}

export const buffData = tableOf<BuffTable>('skill_buff_data');

export interface FightSceneTable {
  fight_scene: Record<
    string,
    {
      id: number;
      /** Effect ids joined by ";". */
      effect: string;
    }
  >;
}

export const fightSceneData = tableOf<FightSceneTable>('fight_scene_data');

/** Artifacts: "1" by their own id, "7" by the id of their model. */
export interface ArtifactTable {
  1: Record<string, { modelId: number }>;
  7: Record<string, { filePath: string }>;
}

export const artifactData = tableOf<ArtifactTable>('god_animal_data');
