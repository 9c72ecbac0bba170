import { AttrNameConst } from '../../../../src/common/global/AttrNameConst';
import { type UnitTable, unitData } from '../../../../src/common/tables/playerTables';
import { ERoundFightType } from '../../../../src/battle/FightConst';
import { embattleType } from '../../../../src/battle/formation/EmbattleConst';
import { dailyDungeonType } from '../../../../src/features/dungeons/DailyDungeonConst';
import type { DungeonBaseConfig } from '../../../../src/features/dungeons/dungeonTables';
import { AREA_DAMAGE, AREAS } from '../../../world/areaSkills';
import { cityAt, cityOfStage } from '../../../world/dungeons';
import { sceneFor } from '../../../world/fightScenes';
import { hasteOfCity } from '../../../world/strengths';
import { contentOf } from '../../../world/tables';
import type { Profile } from '../../people';
import { cityProfile } from '../campaign/cities';
import { type FightStart, recordOf } from '../fights/records';
import { strengthenedTeam, teamProfile } from '../fights/teams';
import { MAIN_LINE_UP } from '../heroes/roster';
import { areaOf, isDaily, levelOf } from './progress';

const { runningMan, fairyland } = dailyDungeonType;
const { unit: UNITS, hero: UNIT_HEROES } = contentOf(unitData) as UnitTable;
const GUARDS = Object.values(UNIT_HEROES);

/** With which line-up the player fights for a stage. */
export function lineUpFor({ id, type }: DungeonBaseConfig): number {
  if (type === runningMan) return embattleType.runningMan;
  return type === fairyland ? embattleType.fairyland_wei + areaOf(id) - 1 : MAIN_LINE_UP;
}

function defendersOf({ type, name, unit_id, fc, pass, enter_conds }: DungeonBaseConfig): Profile {
  if (type !== runningMan) {
    const city = type === fairyland ? cityOfStage(pass) : cityAt(levelOf(enter_conds));
    return { ...cityProfile(city, fc), name };
  }
  const team = GUARDS.filter(({ id }) => id === unit_id).map(({ hero_base_id: base_id, lev, stage, star }, i) => ({
    pos: i + 1,
    base_id,
    lev,
    stage,
    star,
  }));
  return teamProfile(UNITS[unit_id].name, pass, fc, team);
}

/** An area favours the heroes of one kingdom. */
function favoured(profile: Profile, area: number): Profile {
  const { Player_dmg_enhance: key } = AttrNameConst;
  const { favoured: realm } = AREAS[area - 1];
  const hero_list = profile.hero_list.map((hero) => {
    if (hero.realm !== realm) return hero;
    const value = AREA_DAMAGE + (hero.attr_list.find((attr) => attr.key === key)?.value ?? 0);
    return { ...hero, attr_list: [...hero.attr_list.filter((attr) => attr.key !== key), { key, value }] };
  });
  return { ...profile, hero_list };
}

/** The fight for a stage. */
export function battle(stage: DungeonBaseConfig, attacker: Profile, seed: number, startTime: number): FightStart {
  const area = stage.type === fairyland ? areaOf(stage.id) : 0;
  const times = isDaily(stage.type) ? { attack: hasteOfCity(cityAt(levelOf(stage.enter_conds))) } : {};
  return {
    type: area ? ERoundFightType.fairyland_wei + area - 1 : ERoundFightType.dungeon,
    scene: sceneFor(stage.pass),
    attacker: strengthenedTeam(area ? favoured(attacker, area) : attacker, { times }),
    defender: strengthenedTeam(defendersOf(stage), { times }),
    seed,
    startTime,
    rounds: stage.round,
  };
}

const MOST_SEEDS = 500;

/** As somebody has won it, whenever that was; nothing for who can't. */
export function victory(stage: DungeonBaseConfig, attacker: Profile, startTime: number): FightStart | undefined {
  for (let seed = 1; seed <= MOST_SEEDS; seed++) {
    const start = battle(stage, attacker, seed, startTime);
    if (recordOf(start).result === 1) return start;
  }
  return undefined;
}
