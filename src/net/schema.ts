import type { ByteArray } from '../engine/io/ByteArray';
import type { int64 } from './int64';

/**
 * The field types of the wire. Numbers are little-endian, in as many bits as their names say. A string is UTF-8 behind the
 * number of its bytes (`uint16`), a list its elements behind their number (`int16`), and `byte` any bytes behind theirs (`int32`).
 */
export const GNetDataType = {
  B: 'byte',
  S: 'string',
  I8: 'int8',
  UI8: 'uint8',
  I16: 'int16',
  UI16: 'uint16',
  I32: 'int32',
  UI32: 'uint32',
  I64: 'int64',
  ARRAY: 'array',
} as const;

export type FieldType = (typeof GNetDataType)[keyof typeof GNetDataType];

/** A field as the codec reads it. */
export interface ProtoField {
  name: string;
  type: FieldType;
  /** Lists only: the fields of one element. */
  fields?: ProtoField[];
}

/**
 * A message as features write it: its fields in the order of the wire, a list as the schema of one element in brackets:
 * `{ res: 'uint8', list: [{ id: 'int64', num: 'int32' }] }`.
 */
export interface Schema {
  readonly [field: string]: Exclude<FieldType, 'array'> | readonly [Schema];
}

type Value<T> = T extends readonly [infer Element]
  ? Payload<Element>[]
  : T extends 'string'
    ? string
    : T extends 'int64'
      ? int64
      : T extends 'byte'
        ? ByteArray | undefined
        : number;

/** What a message carries, as it is sent and as it is read. */
export type Payload<S> = { -readonly [K in keyof S]: Value<S[K]> };

type Schemas = Readonly<Record<number, Schema>>;

/** A feature's messages by id. */
export interface MessageSet<
  Ask extends Schemas = Schemas,
  Do extends Schemas = Schemas,
  Recv extends Schemas = Schemas,
  Take extends Schemas = Schemas,
> {
  /** Questions: asked again when the line breaks before their answer. */
  readonly ask?: Ask;
  /** What changes, spends or tells something: sent once, whatever becomes of the answer. */
  readonly do?: Do;
  /** What is about one of many things, such as a reward to claim: sent once for each, and the next one needn't wait. */
  readonly take?: Take;
  readonly recv: Recv;
  /** Answers (or all of the set) whose `res` agrees with 1 alone; every other answer refuses with 0 alone. */
  readonly agreeWith1?: 'all' | readonly number[];
}

/** Keeps the exact types of a feature's messages. */
export const messages = <
  const Ask extends Schemas = {},
  const Do extends Schemas = {},
  const Recv extends Schemas = {},
  const Take extends Schemas = {},
>(
  set: MessageSet<Ask, Do, Recv, Take>,
) => set;

/**
 * All messages by id. Each feature adds its own:
 * `declare module './schema' { interface SendSchemas extends SendOf<typeof heroMessages> {} }`
 */
export interface SendSchemas {}
export interface RecvSchemas {}

/** What was asked for with message `Id`, unless its answer comes unasked. */
export type Asked<Id> = Id extends keyof SendSchemas ? Payload<SendSchemas[Id]> | undefined : undefined;

export type SendOf<Set extends MessageSet> = NonNullable<Set['ask']> & NonNullable<Set['do']> & NonNullable<Set['take']>;
export type RecvOf<Set extends MessageSet> = Set['recv'];

export function fieldsOf(schema: Schema): ProtoField[] {
  return Object.entries(schema).map(([name, type]) =>
    typeof type === 'string' ? { name, type } : { name, type: 'array', fields: fieldsOf(type[0]) },
  );
}

/** What the client sends and receives, by id; filled once, before the first connection. */
export const GProtoSendMsg = new Map<number, ProtoField[]>();
export const GProtoRecvMsg = new Map<number, ProtoField[]>();
/** Those of the sent ones that may be repeated. */
export const questions = new Set<number>();
/** Those of which several may be under way, each for another thing. */
export const takes = new Set<number>();
/** Those of the received ones whose `res` agrees with 1 alone. */
const agreeWith1 = new Set<number>();

/** Whether an answer's `res` says no. */
export const isRefusal = (id: number, res: number): boolean => (agreeWith1.has(id) ? res !== 1 : res === 0);

const assembled = new Set<MessageSet>();

export function assembleMessages(sets: readonly MessageSet[]): void {
  for (const set of sets) {
    if (assembled.has(set)) continue;
    assembled.add(set);
    for (const id of Object.keys(set.ask ?? {})) questions.add(Number(id));
    for (const id of Object.keys(set.take ?? {})) takes.add(Number(id));
    for (const id of set.agreeWith1 === 'all' ? Object.keys(set.recv) : (set.agreeWith1 ?? [])) agreeWith1.add(Number(id));
    for (const [schemas, table] of [
      [set.ask, GProtoSendMsg],
      [set.do, GProtoSendMsg],
      [set.take, GProtoSendMsg],
      [set.recv, GProtoRecvMsg],
    ] as const) {
      for (const [id, schema] of Object.entries(schemas ?? {})) {
        if (table.has(Number(id))) throw new Error(`Message ${id} is defined twice`);
        table.set(Number(id), fieldsOf(schema));
      }
    }
  }
}
