import { RoleCtrl } from '../../player/role/RoleCtrl';
import type { HubRow } from './hubTables';

/** A mode as its hub offers it. */
export interface HubEntry extends HubRow {
  type: number;
  isOpen: boolean;
}

/** In the table's order; none before the role is known. */
export function hubEntries(rows: Readonly<Record<string, HubRow>> = {}): HubEntry[] {
  const level = RoleCtrl.getInstance().getRoleInfo()?.lev;
  if (level === undefined) return [];
  return Object.entries(rows).map(([type, { bgImg, desc, lev }]) => ({
    bgImg,
    desc,
    lev,
    type: Number(type),
    isOpen: level >= lev,
  }));
}

export const levelText = (level: number): string => `角色${level}级开启`;
