import { AdventureConst } from '../../../../src/features/adventure/AdventureConst';
import { mapFighting } from '../../../../src/common/global/combatPower';
import { PropsConst } from '../../../../src/player/items/PropsConst';
import type { RecvSchemas, Payload } from '../../../../src/net/schema';
import { ATTR } from '../../../world/awards';
import { HEROES } from '../../../world/heroes';
import { levelLimit, stageFor, topStage } from '../../../world/heroGrowth';
import { attributesOfGuard, findsOf, heapsOf, LEADER, TOMB_BUFFS } from '../../../world/tomb';
import { CHEST, eventsOn, type TombEvent } from '../../../world/tombEvents';
import { unitTable } from '../../../world/units';
import type { Reward } from '../../goodsRules';
import type { Profile } from '../../people';
import type { Lives } from '../fights/records';
import { teamProfile } from '../fights/teams';

const {
  NULL_EVENT,
  NEXT_TIER,
  NOT_FIGHT_HERO_LIST: HEALERS,
  EVENT_TYPE_5,
  EVENT_TYPE_7,
  EVENT_TYPE_23,
  EVENT_TYPE_100,
} = AdventureConst;
const SIDE = 5;
const MIDDLE = 13;
/** Guards by the slabs on which they stand. */
const LEVELS: Readonly<Record<number, number>> = { 17: 1, 19: 2, 9: 3, 7: 4, [MIDDLE]: LEADER };
const GUARDS = [7, 9, 17, 19];
const BUFFS = 3;
/** Slabs beside those of the guards. */
const PLACES = 20;
/** Levels that guards gain with each layer. */
const LEVELS_A_LAYER = 6;
/** Pictures of what lies there, in `icon/adventure`. */
const PICTURE = { coin: 1, souls: 2, heap: 23, buffs: 30 };

const UNITS = Object.values(unitTable().unit).filter(
  ({ id, hero_base_id }) => id < 400_000 && id >= 301_000 && !HEALERS.includes(hero_base_id),
);

export interface Guard {
  unit: number;
  level: number;
  team: Profile;
  lives: Lives;
  /** To the chest of this layer. */
  hasKey?: boolean;
}

/** What a slab covers. */
export interface Find extends TombEvent {
  goods?: Reward;
  buff?: number;
}

export interface Slab {
  id: number;
  isOpen: boolean;
  isDone: boolean;
  guard?: Guard;
  find?: Find;
}

/** Lies about: it is picked up as soon as the slab has broken. */
const isLoose = ({ type }: Find): boolean => type === EVENT_TYPE_5 || type === EVENT_TYPE_7;

const isBeside = (one: number, other: number): boolean => {
  const [x, y] = [(one - 1) % SIDE, Math.floor((one - 1) / SIDE)];
  return Math.abs(x - ((other - 1) % SIDE)) <= 1 && Math.abs(y - Math.floor((other - 1) / SIDE)) <= 1;
};

/** One who leads a team elsewhere, as strong as his layer wants him. */
export function guardOf(layer: number, level: number, { id: unit, hero_base_id: base_id, name }: (typeof UNITS)[number]): Guard {
  const { star } = HEROES.find(({ id }) => id === base_id)!;
  const lev = Math.min(layer * LEVELS_A_LAYER, levelLimit(star, topStage(star)));
  const team = teamProfile(name, lev, 1, [{ base_id, lev, stage: stageFor(star, lev), star, pos: 2 }]);
  const values = attributesOfGuard(layer, level);
  const keys: number[] = [ATTR.life, ATTR.attack, ATTR.physicalDefence, ATTR.spellDefence];
  const [hero] = team.hero_list;
  const rest = hero.attr_list.filter(({ key }) => !keys.includes(key));
  hero.attr_list = [...keys.map((key, i) => ({ key, value: values[i] })), ...rest];
  hero.fc = team.fc = mapFighting(Object.fromEntries(hero.attr_list.map(({ key, value }) => [key, value])));
  return { unit, level, team, lives: new Map() };
}

/** One board of the tomb. Four guards watch it, and their leader the way down. */
export class Layer {
  readonly slabs: Slab[];

  constructor(
    readonly depth: number,
    private readonly chance: () => number,
  ) {
    const pick = <T>(list: readonly T[]): T => list[Math.floor(chance() * list.length)];
    const events = eventsOn(depth);
    const full: Find[] = [
      ...findsOf(depth).map((goods) => ({
        type: EVENT_TYPE_5,
        icon: goods.base_id === PropsConst.BASE_ID_ICON ? PICTURE.coin : PICTURE.souls,
        goods,
      })),
      ...heapsOf(depth).map((goods) => ({ type: EVENT_TYPE_23, icon: PICTURE.heap, goods })),
      ...this.shuffled(TOMB_BUFFS)
        .slice(0, BUFFS)
        .map((buff) => ({ type: EVENT_TYPE_7, icon: PICTURE.buffs + TOMB_BUFFS.indexOf(buff), buff })),
      ...events,
    ];
    const finds = this.shuffled([...full, ...Array.from({ length: PLACES - full.length }, () => undefined)]);
    const keeper = events.some(({ type }) => type === CHEST) ? pick(GUARDS) : 0;
    this.slabs = Array.from({ length: SIDE * SIDE }, (_, i) => {
      const id = i + 1;
      const level = LEVELS[id];
      if (level) {
        const guard = { ...guardOf(depth, level, pick(UNITS)), hasKey: id === keeper };
        return { id, isOpen: id !== MIDDLE, isDone: false, guard };
      }
      const find = finds.pop();
      return { id, isOpen: false, isDone: false, ...(find && { find }) };
    });
  }

  private shuffled<T>(list: readonly T[]): T[] {
    return list
      .map((one) => ({ one, at: this.chance() }))
      .sort((a, b) => a.at - b.at)
      .map(({ one }) => one);
  }

  find(id: number): Slab | undefined {
    return this.slabs[id - 1];
  }

  /** The leader has fallen: here it goes down. */
  get isOver(): boolean {
    return this.find(MIDDLE)!.isDone;
  }

  /** Opened slabs whose finds wait to be picked up. */
  get waiting(): Slab[] {
    return this.slabs.filter(({ isOpen, isDone, find }) => isOpen && !isDone && find && isLoose(find));
  }

  /** Something else waits there now: if it can be, where nothing is left, and where the slab has broken. */
  lay(event: TombEvent): Slab {
    const worth = ({ isOpen, isDone, find }: Slab) => Number(isDone || !find) * 2 + Number(isOpen);
    const [slab] = this.slabs.filter(({ guard }) => !guard).sort((one, other) => worth(other) - worth(one));
    return Object.assign(slab, { isOpen: true, isDone: false, find: { ...event } });
  }

  /** Who can be fought now. */
  enemyOn(id: number): Guard | undefined {
    const slab = this.find(id);
    return slab?.isOpen && !slab.isDone ? slab.guard : undefined;
  }

  /** He has fallen, and the slabs around him break. Returns how many. */
  fell(id: number): number {
    this.find(id)!.isDone = true;
    if (id === MIDDLE) return 0;
    const opened = this.slabs.filter((slab) => !slab.guard && !slab.isOpen && isBeside(slab.id, id));
    for (const slab of opened) slab.isOpen = true;
    if (GUARDS.every((guard) => this.find(guard)!.isDone)) this.find(MIDDLE)!.isOpen = true;
    return opened.length;
  }

  tell({ id, isOpen, isDone, guard, find }: Slab): Payload<RecvSchemas[11064]>['grid_list'][number] {
    const [is_open, is_fin] = [Number(isOpen), Number(isDone)];
    const nothing = { id, is_open, is_fin, icon: 0, auto_open: 0, unit_id: 0 };
    if (id === MIDDLE && isDone) return { ...nothing, is_fin: 0, eid: NEXT_TIER, etype: NEXT_TIER };
    if (guard) {
      const etype = guard.level === LEADER ? EVENT_TYPE_100 : guard.level;
      return { ...nothing, eid: etype, etype, unit_id: guard.unit };
    }
    if (!find) return { ...nothing, is_fin: is_open, eid: NULL_EVENT, etype: NULL_EVENT };
    const auto_open = Number(isOpen && !isDone && isLoose(find));
    return { ...nothing, eid: find.type, etype: find.type, icon: find.icon, auto_open };
  }
}
