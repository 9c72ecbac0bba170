import type { Payload, SendSchemas } from '../../src/net/schema';
import type { DeedKind } from '../world/deeds';
import { merge, type Module, modulesIn } from '../modules';
import type { ChargeProduct } from '../../src/common/tables/playerTables';
import type { LineUpBonus } from './features/heroes/bonuses';
import type { Player } from './Player';
import type { Session } from './Session';
import type { World } from './World';

type Answers<Asker> = { [Id in keyof SendSchemas]?: (asker: Asker, data: Payload<SendSchemas[Id]>) => void };

/**
 * How a feature answers: a function for each message that it understands. It checks everything before it changes anything:
 * a refused request takes nothing. Most answers begin with `answerTo`, and `charge` takes prices.
 */
export type Replies = Answers<Player>;
/** Answers on the way into the game, where there may be no player yet. */
export type WayIn = Answers<Session>;

/** What an operator's word does with the numbers behind it; it gives the text of success, or nothing. */
export type Command = (player: Player, ...numbers: number[]) => string | undefined;

/** Gives what was paid for; false when it isn't on offer to the player now. */
export type Sale = (player: Player, product: ChargeProduct) => boolean;

/** Gives so many pieces of goods that don't lie in the bag. */
export type Keeper = (player: Player, num: number) => void;

/** What a ranking shows of somebody: the first value decides, then the second. */
export interface Standing {
  val1: number;
  val2?: number;
  val3?: number;
  val4?: number;
  desc?: string;
  /** Heroes with their stars and levels, or artifacts with their stars. */
  extra?: { extra1: number; extra2: number; extra3: number }[];
}
/** How far somebody was at a time; nothing for who has no place in the ranking. */
export type Ranking = (id: number, world: World, time: number) => Standing | undefined;

/**
 * All that the server must know of a feature: what its file in `features/` exports as `feature`. What a feature knows of
 * a player lies in a part of its own, see `partOf`.
 */
export interface ServerFeature {
  replies?: Replies;
  wayIn?: WayIn;
  /** Operators' commands by their words: `物品 1000180 5`. */
  words?: Readonly<Record<string, Command>>;
  /** Rankings that its deeds decide, by their `RankType`. */
  rankings?: Readonly<Record<number, Ranking>>;
  /** What is sold for money, by the product's `type`. */
  sales?: Readonly<Record<number, Sale>>;
  /** Goods that it counts itself, by base id: they never lie in the bag. */
  keeps?: Readonly<Record<number, Keeper>>;
  /** The player has paid so many yuan, whatever for. */
  paid?(player: Player, yuan: number): void;
  /** A privilege has come or gone: tell him what it changes. */
  privilege?(player: Player, id: number): void;
  /** An activity has begun or ended: tell him what it changes, and how far he is with it. */
  activity?(player: Player, id: number): void;
  /** The round of an activity that began then is over: give him what he has reached and not taken. */
  roundEnds?(player: Player, id: number, start: number): void;
  /** What it adds to every hero of a player's line-up. Whoever changes it calls `countPower`. */
  lineUpBonus?(player: Player): LineUpBonus;
  /** A role begins: give it what the feature is tried with, a veteran more than a newcomer. */
  begins?(player: Player): void;
  /** Tells a player who is back after a lost connection what his client doesn't ask for. */
  welcome?(player: Player): void;
  /** A day begins, for everybody who has a role here. */
  dayBegins?(player: Player): void;
  /** An artifact of this kind has come to the player. */
  gained?(player: Player, baseId: number): void;
  /** The player has done something that tasks may count. */
  deed?(player: Player, kind: DeedKind, value: number): void;
  /** The world begins: put into its clock what happens by itself. */
  start?(world: World): void;
}

/** What all features bring. */
export interface Features {
  readonly list: readonly ServerFeature[];
  readonly replies: Replies;
  readonly wayIn: WayIn;
  readonly words: ReadonlyMap<string, Command>;
  readonly rankings: ReadonlyMap<string, Ranking>;
  readonly sales: ReadonlyMap<string, Sale>;
  readonly keepers: ReadonlyMap<string, Keeper>;
}

export function featuresOf(modules: readonly Module<{ feature?: ServerFeature }>[]): Features {
  const features = modules.map(([file, { feature }]) => {
    if (!feature) throw new Error(`${file} exports no feature`);
    return [file, feature] as const;
  });
  const all = <Value>(what: string, part: (feature: ServerFeature) => Readonly<Record<string, Value>>) =>
    merge(
      what,
      features.map(([file, feature]) => [file, Object.entries(part(feature))]),
    );
  all<unknown>('The answer to', ({ wayIn, replies }) => ({ ...wayIn, ...replies }));
  return {
    list: features.map(([, feature]) => feature),
    replies: Object.assign({}, ...features.map(([, { replies }]) => replies)) as Replies,
    wayIn: Object.assign({}, ...features.map(([, { wayIn }]) => wayIn)) as WayIn,
    words: all('The word', ({ words = {} }) => words),
    rankings: all('The ranking', ({ rankings = {} }) => rankings),
    sales: all('The sale', ({ sales = {} }) => sales),
    keepers: all('The keeper of', ({ keeps = {} }) => keeps),
  };
}

/** Every file in `features/` is one; what a large one consists of may lie in a folder beside its file. */
export const findFeatures = async (): Promise<Features> =>
  featuresOf(await modulesIn(new URL('features/', import.meta.url), (file) => !/[\\/]/.test(file)));
