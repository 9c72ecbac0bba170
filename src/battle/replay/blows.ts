import type { SkillRow } from '../../common/tables/battleTables';
import { EFrameType } from '../FightConst';

/** How a skill shares what it does over its blows. */
export type Blows = Pick<SkillRow, 'frame_count' | 'frame_type' | 'frame_param'>;

/** The share of one blow, counted from 1. All shares of a skill add up to the total. */
export function shareOf(total: number, blow: number, { frame_count: count, frame_type, frame_param }: Blows): number {
  if (count <= 1) return total;
  const most = frame_type === EFrameType.maxLast ? Number(frame_param) / 100 : undefined;
  const equal = most === undefined ? Math.floor(total / count) : Math.floor((total * (1 - most)) / (count - 1));
  return blow < count ? equal : total - equal * (count - 1);
}
