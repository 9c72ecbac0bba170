import type { Received } from '../../net/received';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import type { AdventureBoardData, AdventureGridData, AdventureHeroData, AdventureKillTarget } from './adventureRecords';

const LEADER = 13;
const GUARD_LEVELS: Readonly<Record<number, number>> = { 7: 4, 9: 3, 17: 1, 19: 2 };
/** The middle row and the middle column are paved otherwise. */
const CROSS = [3, 8, 11, 12, 14, 15, 18, 23];

type SlabReport = Received<11064>['grid_list'][number];
type HeroReport = Received<11077>['hero_list'][number];

/** What can change of a slab. */
export const slabNews = ({ is_open, eid, is_fin, auto_open, etype, icon, unit_id }: SlabReport) => ({
  is_open,
  eid,
  is_fin,
  auto_open,
  etype,
  iconKey: icon,
  bossBaseId: (unit_id && RoleCtrl.getInstance().getCurlModel().getUnitConfig(unit_id)?.hero_base_id) || 0,
});

const slabOf = (report: SlabReport): AdventureGridData => {
  const { id } = report;
  const level = GUARD_LEVELS[id];
  return {
    id,
    ...slabNews(report),
    isBossGrid: id === LEADER,
    ...(level && { bossLev: level }),
    imgType: CROSS.includes(id) ? 2 : 1,
    effectKey: 0,
  };
};

export const memberOf = ({ hp: curHp, hp_max: maxHp, ...hero_data }: HeroReport): AdventureHeroData => ({
  curHp,
  maxHp,
  hero_data,
});

/** The kills that the next chest asks for; the last one's when all have been reached. */
const getTargetKillNum = (chests: readonly AdventureKillTarget[]): number =>
  (chests.find(({ status }) => status === 0) ?? chests.at(-1))?.num ?? 0;
const getTargetOver = (chests: readonly AdventureKillTarget[]): boolean => chests.every(({ status }) => status === 2);
export const getTargetRedPoint = (chests: readonly AdventureKillTarget[]): boolean => chests.some(({ status }) => status === 1);

export const chestsOf = (chests: readonly AdventureKillTarget[]) => ({
  kill_process_list: [...chests],
  kill_max_num: getTargetKillNum(chests),
  box_get_over: getTargetOver(chests),
});

export const boardOf = ({ grid_list, hero_list, kill_process_list, ...rest }: Received<11060>): AdventureBoardData => ({
  ...rest,
  ...chestsOf(kill_process_list),
  grid_list: grid_list.map(slabOf),
  hero_list: hero_list.map((hero, i) => ({ ...memberOf(hero), pos: i + 1 })),
});
