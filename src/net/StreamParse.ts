import { ByteArray } from '../engine/io/ByteArray';
import { int64 } from './int64';
import type { ProtoField } from './schema';

/** A decoded message: one property a field. */
export type NetData = Record<string, unknown>;

/** The payload is cut short in the middle of a field. */
export const OVERRUN = Symbol('overrun');
/** It ends where a field should begin. */
const ENDED = Symbol('ended');

const MAX_ELEMENTS = 0x7fff;

/** Turns messages into bytes and back, by their schema. */
export const StreamParse = {
  /** False when the message lacks a field or holds what the wire can't carry; what was written is then worthless. */
  encode(fields: readonly ProtoField[], data: object | undefined, stream: ByteArray): boolean {
    if (!fields.length) return true;
    return data !== undefined && data !== null && encodeRecord(fields, data as NetData, stream);
  },

  /**
   * Nothing for an empty schema and for a payload that ends where a field should begin. What the schema doesn't describe
   * is left in the stream.
   */
  decode(fields: readonly ProtoField[], stream: ByteArray): NetData | undefined | typeof OVERRUN {
    if (!fields.length) return undefined;
    reader.open(stream);
    try {
      const data = decoderOf(fields)(reader);
      stream.position = reader.position;
      return data;
    } catch (reason) {
      if (reason === ENDED) return undefined;
      if (reason === OVERRUN) return OVERRUN;
      throw reason;
    }
  },
};

function encodeRecord(fields: readonly ProtoField[], data: NetData, stream: ByteArray): boolean {
  for (let i = 0; i < fields.length; i++) {
    const field = fields[i];
    const value = data[field.name];
    if (value === undefined || value === null) return false;
    switch (field.type) {
      case 'int8':
      case 'uint8':
        stream.writeInt8(value as number);
        break;
      case 'int16':
      case 'uint16':
        stream.writeInt16(value as number);
        break;
      case 'int32':
      case 'uint32':
        stream.writeInt32(value as number);
        break;
      case 'int64':
        stream.writeInt32((value as int64).lowInt);
        stream.writeInt32((value as int64).highInt);
        break;
      case 'string':
        if (!stream.writeText(String(value))) return false;
        break;
      case 'byte': {
        const { data: bytes } = value as ByteArray;
        stream.writeInt32(bytes.length);
        stream.writeBytes(bytes);
        break;
      }
      case 'array':
        if (!Array.isArray(value) || !encodeList(field.fields!, value as (NetData | undefined)[], stream)) return false;
        break;
    }
  }
  return true;
}

function encodeList(fields: readonly ProtoField[], list: readonly (NetData | undefined)[], stream: ByteArray): boolean {
  if (list.length > MAX_ELEMENTS) return false;
  stream.writeInt16(list.length);
  for (let i = 0; i < list.length; i++) {
    const element = list[i];
    if (!element || !encodeRecord(fields, element, stream)) return false;
  }
  return true;
}

type Decoder = (reader: Reader) => NetData;

/** The payload being read: one method for each type of field. */
class Reader {
  private stream!: ByteArray;
  private view!: DataView;
  private at = 0;
  private end = 0;

  open(stream: ByteArray): void {
    const { data, position } = stream;
    this.stream = stream;
    this.view = new DataView(data.buffer, data.byteOffset, data.length);
    this.at = position;
    this.end = data.length;
  }

  get position(): number {
    return this.at;
  }

  private begin(width: number): number {
    if (this.at >= this.end) throw ENDED;
    return this.take(width);
  }

  private take(width: number): number {
    const from = this.at;
    this.at = from + width;
    if (this.at > this.end) throw OVERRUN;
    return from;
  }

  int8(): number {
    return this.view.getInt8(this.begin(1));
  }
  uint8(): number {
    return this.view.getUint8(this.begin(1));
  }
  int16(): number {
    return this.view.getInt16(this.begin(2), true);
  }
  uint16(): number {
    return this.view.getUint16(this.begin(2), true);
  }
  int32(): number {
    return this.view.getInt32(this.begin(4), true);
  }
  uint32(): number {
    return this.view.getUint32(this.begin(4), true);
  }

  int64(): int64 {
    const from = this.begin(8);
    return new int64(this.view.getInt32(from + 4, true), this.view.getUint32(from, true));
  }

  string(): string {
    const length = this.uint16();
    this.stream.position = this.take(length);
    return this.stream.readUtf8(length);
  }

  byte(): ByteArray | undefined {
    const length = this.int32();
    if (length < 0) throw OVERRUN;
    this.stream.position = this.take(length);
    return length ? new ByteArray(this.stream.readBytes(length)) : undefined;
  }

  array(element: Decoder): NetData[] {
    const count = this.int16();
    const list: NetData[] = [];
    for (let i = 0; i < count; i++) list.push(element(this));
    return list;
  }
}

/** One message at a time is read, and nothing but its record is allocated. */
const reader = new Reader();
const decoders = new WeakMap<readonly ProtoField[], Decoder>();

/**
 * Every schema gets a function of its own, `(reader) => ({ id: reader.int32(), name: reader.string() })`: the engine makes
 * such records several times faster than those that one loop fills for all schemas.
 */
function decoderOf(fields: readonly ProtoField[]): Decoder {
  let decoder = decoders.get(fields);
  if (!decoder) {
    const elements = fields.map(({ fields: inner }) => inner && decoderOf(inner));
    const parts = fields.map(({ name, type }, i) => `${JSON.stringify(name)}: reader.${type}(elements[${i}])`);
    decoder = new Function('elements', `return (reader) => ({ ${parts.join(', ')} })`)(elements) as Decoder;
    decoders.set(fields, decoder);
  }
  return decoder;
}
