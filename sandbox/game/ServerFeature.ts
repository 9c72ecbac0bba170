import type { Payload, SendSchemas } from '../../src/net/schema';
import { merge, type Module, modulesIn } from '../modules';
import type { Session } from './Session';

/** How a feature answers: a function for each message that it understands. */
export type Replies = { [Id in keyof SendSchemas]?: (session: Session, data: Payload<SendSchemas[Id]>) => void };

/** What an operator's word does with the numbers behind it; it gives the text of success, or nothing. */
export type Command = (session: Session, ...numbers: number[]) => string | undefined;

/** All that the server must know of a feature: what its file in `features/` exports as `feature`. */
export interface ServerFeature {
  /** Answers to those who play. */
  replies?: Replies;
  /** Answers on the way into the game, where there may be no player yet. */
  wayIn?: Replies;
  /** Operators' commands by their words: `物品 1000180 5`. */
  words?: Readonly<Record<string, Command>>;
}

/** What all features bring. */
export interface Features {
  /** By id, those of the way in among them. */
  readonly replies: Replies;
  readonly wayIn: ReadonlySet<number>;
  readonly words: ReadonlyMap<string, Command>;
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
  return {
    replies: Object.fromEntries(all<unknown>('The answer to', ({ wayIn, replies }) => ({ ...wayIn, ...replies }))) as Replies,
    wayIn: new Set(features.flatMap(([, { wayIn = {} }]) => Object.keys(wayIn).map(Number))),
    words: all('The word', ({ words = {} }) => words),
  };
}

/** Every file in `features/` is one; what a large one consists of may lie in a folder beside its file. */
export const findFeatures = async (): Promise<Features> =>
  featuresOf(await modulesIn(new URL('features/', import.meta.url), (file) => !/[\\/]/.test(file)));
