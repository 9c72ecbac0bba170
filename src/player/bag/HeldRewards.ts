import type { AwardGoods } from './BackpackConst';

/** What the server has given and a feature shows later, after its own animation. */
export enum ERewardKind {
  fight = 4,
  summon = 5,
  resolve = 6,
  compose = 7,
  treasure = 8,
  endless = 10,
  festival = 11,
  adventure = 12,
}

const KINDS = new Set(Object.values(ERewardKind));

interface Reward {
  base_id: number;
  num: number;
}

/** One list of rewards for each kind; a new one replaces the old, but the endless trial's add up. */
export class HeldRewards {
  private readonly lists = new Map<ERewardKind, Reward[]>();

  /** False when the notice isn't one to be held. */
  hold(kind: number, list: readonly Reward[]): boolean {
    if (!KINDS.has(kind)) return false;
    const held = kind === ERewardKind.endless ? this.lists.get(kind) : undefined;
    if (held) addRewards(held, list);
    else
      this.lists.set(
        kind,
        list.map(({ base_id, num }) => ({ base_id, num })),
      );
    return true;
  }

  get(kind: ERewardKind): AwardGoods[] | null {
    return this.lists.get(kind) ?? null;
  }

  take(kind: ERewardKind): AwardGoods[] | null {
    const list = this.get(kind);
    this.lists.delete(kind);
    return list;
  }

  clear(): void {
    this.lists.clear();
  }
}

/** More of the same goods makes their number larger. */
export function addRewards(held: Reward[], list: readonly Reward[]): void {
  for (const { base_id, num } of list) {
    const same = held.find((entry) => entry.base_id === base_id);
    if (same) same.num += num;
    else held.push({ base_id, num });
  }
}
