import { randomFrom } from '../../../../artwork/kit/random';
import { EBoxType } from '../../../../src/features/guildWar/GuildWarConst';
import { PropsConst } from '../../../../src/player/items/PropsConst';
import { GOODS } from '../../../world/items';
import { COLOUR, GROUP } from '../../../world/items/goods';
import type { Reward } from '../../goodsRules';

const STAGE_PILL = 1000050;
/** Within so many seconds everybody has opened his box. */
const PATIENCE = 2 * 3600;

const kindOf = (wantedGroup: number, wantedColour: number): Reward[] =>
  GOODS.flatMap(({ id, group, color }) => (group === wantedGroup && color === wantedColour ? [{ base_id: id, num: 1 }] : []));

/** What lies in a box, and how likely; the last only in golden ones. */
const CONTENTS: readonly (readonly [chance: number, goods: readonly Reward[]])[] = [
  [0.4, [50_000, 80_000, 120_000].map((num) => ({ base_id: PropsConst.BASE_ID_ICON, num }))],
  [0.3, [40, 60, 100].map((num) => ({ base_id: STAGE_PILL, num }))],
  [0.15, kindOf(GROUP.silkBag, COLOUR.orange)],
  [0.1, kindOf(GROUP.equipment, COLOUR.red)],
  [0.05, kindOf(GROUP.silkBag, COLOUR.red)],
];

export interface Box {
  id: number;
  goods: Reward;
  /** Who has opened it. */
  owner?: number;
}

/** A box for each who has placed a team; members open theirs one after another. */
export class Boxes {
  readonly list: readonly Box[];
  private readonly comers: { id: number; at: number }[];

  constructor(
    readonly type: EBoxType,
    private readonly members: readonly number[],
    isPlayer: (id: number) => boolean,
    end: number,
  ) {
    const random = randomFrom(end + members[0]);
    const pick = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)];
    const contents = type === EBoxType.gold ? CONTENTS : CONTENTS.slice(0, -1);
    const goods = () => {
      let luck = random();
      return pick((contents.find(([chance]) => (luck -= chance) < 0) ?? contents[0])[1]);
    };
    this.list = members.map((_, i) => ({ id: i + 1, goods: goods() }));
    const others = members.filter((id) => !isPlayer(id));
    this.comers = others.map((id) => ({ id, at: end + Math.floor(random() * PATIENCE) })).sort((a, b) => a.at - b.at);
  }

  /** Whoever has come by now has taken one. */
  letOpen(now: number): void {
    while (this.comers[0]?.at <= now) {
      const { id } = this.comers.shift()!;
      const closed = this.list.filter(({ owner }) => owner === undefined);
      closed[id % closed.length].owner = id;
    }
  }

  waitsFor(id: number): boolean {
    return this.members.includes(id) && !this.list.some(({ owner }) => owner === id);
  }
}
