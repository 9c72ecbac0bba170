import { AttrNameConst } from '../../common/global/AttrNameConst';
import { attrResultUiType } from './HeroConst';
import type { AttrResultData, AttrResultRow, HeroRecord } from './HeroRecord';
import type { HeroTables } from './HeroTables';

const POWER = 999;
const LEVEL_LIMIT = 888;
/** The sixth stage brings no talent. */
const NO_TALENT_STAGE = 6;
const NO_TALENT = '无';

/** The talent that a stage brings, in words; nothing when the tables don't know the stage. */
export function stageTalent(tables: HeroTables, baseId: number, stage: number): string | undefined {
  const level = tables.getHeroTalentLevDataByStage(stage);
  if (!level) return undefined;
  if (level.stage === NO_TALENT_STAGE) return NO_TALENT;
  return tables.getHeroTalentDataByBaseIdAndTalentLev(baseId, level.level)?.dec ?? NO_TALENT;
}

/** Stars bring talents only once the stages have brought theirs: at whatever stage the hero is. */
function starTalent(tables: HeroTables, { base_id, star }: HeroRecord): string | undefined {
  const level = tables.getHeroTalentLevDataByStarAndStage(star, 0);
  return level ? (tables.getHeroTalentDataByBaseIdAndTalentLev(base_id, level.level)?.dec ?? '') : undefined;
}

/** What a new stage or star has changed: power, the highest level, then the four attributes. */
export function growthResult(tables: HeroTables, before: HeroRecord, now: HeroRecord): AttrResultData {
  const isStar = now.star > before.star;
  const limitOf = ({ star, stage }: HeroRecord) =>
    (isStar ? tables.getStarConfigByStar(star) : tables.getHeroLevLimitDataByStarAndStage(star, stage))?.lev_limit;
  const [last_value, cur_value] = [limitOf(before), limitOf(now)];
  const rows: Omit<AttrResultRow, 'index'>[] = [{ key: POWER, cur_value: now.fc, last_value: before.fc }];
  if (last_value !== undefined && cur_value !== undefined) rows.push({ key: LEVEL_LIMIT, cur_value, last_value });
  const attrs = now.attr_list.flatMap(({ key, value }) => {
    const keyIndex = AttrNameConst.ATTR_POS_INDEX.indexOf(key);
    const old = before.attr_list.find((attr) => attr.key === key)?.value ?? 0;
    return keyIndex < 0 ? [] : [{ key, keyIndex, cur_value: value, last_value: old }];
  });
  // The lines slide in after the title: the first one waits for it.
  const first = rows.length + 1;
  rows.push(...attrs.sort((a, b) => a.keyIndex - b.keyIndex));
  return {
    uitype: isStar ? attrResultUiType.shengxing : attrResultUiType.tupo,
    lastHeroData: before,
    curHeroData: now,
    list: rows.map((row, i) => ({ ...row, index: first + i })),
    tianfuLabel: isStar ? starTalent(tables, now) : stageTalent(tables, now.base_id, now.stage),
  };
}
