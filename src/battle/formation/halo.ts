/** What six heroes gain from their kingdoms. The value is also the halo's row in the table, and its icon. */
export enum EEmbattleHaloType {
  none = 0,
  san = 1,
  tong = 2,
  dang = 3,
  ming = 4,
  an = 5,
  yi = 6,
}

const KINGDOMS = [1, 2, 3, 4];
/** One kingdom alone, by how many of its heroes there are. */
const ALONE: Readonly<Record<number, EEmbattleHaloType>> = {
  3: EEmbattleHaloType.tong,
  4: EEmbattleHaloType.ming,
  5: EEmbattleHaloType.an,
  6: EEmbattleHaloType.yi,
};

/** The halo of heroes of these kingdoms. */
export function haloOf(realms: readonly number[]): EEmbattleHaloType {
  const counts = KINGDOMS.map((kingdom) => realms.filter((realm) => realm === kingdom).length);
  const having = (count: number) => counts.filter((one) => one === count).length;
  if (having(3) === 2) return EEmbattleHaloType.dang;
  if (having(2) === 3) return EEmbattleHaloType.san;
  return ALONE[Math.max(...counts)] ?? EEmbattleHaloType.none;
}
