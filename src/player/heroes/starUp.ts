import type { HeroBaseRow } from '../../common/tables/heroTables';
import { oncePer } from '../../core/utils/oncePer';
import type { RewardVo } from '../items/RewardVo';
import type { HeroRecord } from './HeroRecord';

/** Heroes of one kind that a new star consumes. */
export interface StarUpNode {
  /** 0: whoever it is. */
  base_id: number;
  num: number;
  star: number;
  /** 0: of any kingdom. */
  realm: number;
  name: string;
  /** Its place among the kinds. */
  listIndex: number;
}

/** What the step to the next star consumes. */
export interface StarUpNeeds {
  need_item: RewardVo | null;
  nodes: StarUpNode[];
}

const MOST_KINDS = 3;
const KIND = /\{(\w+),(\d+)(?:,(\d+))?\}/g;

/** Reads what a row of the stars' table asks for: "{self,1},{realm_rand,5,2}". */
export function starUpNodes(text: string, baseId: number, rowOf: (baseId: number) => HeroBaseRow | null): StarUpNode[] {
  const own = rowOf(baseId)!;
  return [...text.matchAll(KIND)].slice(0, MOST_KINDS).map(([, kind, first, second], listIndex) => {
    if (kind === 'self') {
      return { base_id: baseId, num: Number(first), star: own.star, realm: own.realm, name: own.name, listIndex };
    }
    const wanted = { num: Number(second), star: Number(first), listIndex };
    if (kind === 'realm_point') {
      const base_id = Number(own.point_hero);
      const named = rowOf(base_id);
      return { ...wanted, base_id, realm: named?.realm ?? 0, name: named?.name ?? '指定英雄' };
    }
    return { ...wanted, base_id: 0, realm: kind === 'rand' ? 0 : own.realm, name: `${first}星随机卡` };
  });
}

type Material = Pick<HeroRecord, 'base_id' | 'realm' | 'star'>;

export const isMaterial = (hero: Material, node: StarUpNode): boolean =>
  hero.star === node.star && (!node.base_id || hero.base_id === node.base_id) && (!node.realm || hero.realm === node.realm);

const keyOf = (base_id: number, realm: number, star: number): string =>
  base_id ? `hero ${base_id} ${star}` : realm ? `realm ${realm} ${star}` : `any ${star}`;

/** A roster sorted by what new stars ask for, so that a look at every hero's needs doesn't walk it for each of them. */
export class MaterialStock {
  private readonly groups = new Map<string, HeroRecord[]>();
  private readonly answers = new Map<readonly StarUpNode[], boolean>();

  constructor(roster: readonly HeroRecord[]) {
    for (const hero of roster) {
      for (const key of [keyOf(hero.base_id, 0, hero.star), keyOf(0, hero.realm, hero.star), keyOf(0, 0, hero.star)]) {
        const group = this.groups.get(key);
        if (group) group.push(hero);
        else this.groups.set(key, [hero]);
      }
    }
  }

  /** Takes heroes for a kind that aren't used yet. Returns how many there were. */
  take({ base_id, realm, star, num }: StarUpNode, used: Set<number>): number {
    let taken = 0;
    for (const { id } of this.groups.get(keyOf(base_id, realm, star)) ?? []) {
      if (taken === num) break;
      if (used.has(id)) continue;
      used.add(id);
      taken++;
    }
    return taken;
  }

  /**
   * There is somebody else for everything that a hero's next star consumes. Heroes of a kind ask for the same others: one
   * answer serves them all.
   */
  suffices(heroId: number, nodes: readonly StarUpNode[]): boolean {
    const known = this.answers.get(nodes);
    if (known !== undefined) return known;
    const used = new Set([heroId]);
    const answer = nodes.every((node) => this.take(node, used) === node.num);
    this.answers.set(nodes, answer);
    return answer;
  }
}

/** A roster never changes: another one takes its place. */
export const stockOf = oncePer((roster: readonly HeroRecord[]) => new MaterialStock(roster));
