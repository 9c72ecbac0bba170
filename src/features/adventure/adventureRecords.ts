import type { Received } from '../../net/received';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import type { potionType } from './AdventureConst';
import type { KillChestRow } from './adventureTables';

type BoardReport = Received<11060>;
type SlabReport = BoardReport['grid_list'][number];
export type AdventureKillTarget = BoardReport['kill_process_list'][number];
export type AdventureBuffData = BoardReport['buff_list'][number];
export type FoundGoods = Received<11081>['list'][number];

/** One of the board's 25 slabs. */
export interface AdventureGridData extends Pick<SlabReport, 'id' | 'is_open' | 'eid' | 'is_fin' | 'auto_open' | 'etype'> {
  iconKey: number;
  /** Who stands there; 0 for nobody. */
  bossBaseId: number;
  isBossGrid: boolean;
  bossLev?: number;
  imgType: number;
  effectKey: number;
}

/** One of the team, or whom he meets, with the life that he has left. */
export interface AdventureHeroData {
  curHp: number;
  maxHp: number;
  pos?: number;
  hero_data: Omit<BoardReport['hero_list'][number], 'hp' | 'hp_max'>;
}

export interface AdventureBoardData extends Omit<BoardReport, 'grid_list' | 'hero_list'> {
  /** The kills that the next chest asks for. */
  kill_max_num: number;
  /** Every chest has been opened. */
  box_get_over: boolean;
  grid_list: AdventureGridData[];
  hero_list: AdventureHeroData[];
}

export interface AdventureFightData {
  grid_id: number;
  isSkip: boolean;
  heroList: AdventureHeroData[];
  bossData?: AdventureHeroData;
  myData?: AdventureHeroData;
}

export type PickSlots = readonly (HeroRecord | null)[];

export interface TargetAwardData {
  award: readonly KillChestRow[];
  info: readonly AdventureKillTarget[];
}

/** A potion, for whom it can be, and how often. */
export type PotionTold = [
  ...(
    | [type: potionType.life, targets: readonly AdventureHeroData[]]
    | [type: potionType.soul, targets: readonly AdventureGridData[]]
  ),
  held: number,
  usesLeft: number,
  fighter: number,
];
