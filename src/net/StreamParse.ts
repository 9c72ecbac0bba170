import { ByteArray } from '../engine/io/ByteArray';
import { int64 } from './int64';
import type { ProtoField } from './schema';

/** A decoded message: one property a field. */
export type NetData = Record<string, unknown>;

/** The payload is cut short in the middle of a field. */
export const OVERRUN = Symbol('overrun');

const MAX_ELEMENTS = 0x7fff;

/** Turns messages into bytes and back, by their schema. */
export const StreamParse = {
  /** False when the message lacks a field or holds what the wire can't carry; what was written is then worthless. */
  encode(fields: readonly ProtoField[], data: object | undefined, stream: ByteArray): boolean {
    if (!fields.length) return true;
    return data !== undefined && data !== null && encodeRecord(fields, data as NetData, stream);
  },

  /** Nothing for an empty schema and for a payload that ends where a field should begin. */
  decode(fields: readonly ProtoField[], stream: ByteArray): NetData | undefined | typeof OVERRUN {
    if (!fields.length) return undefined;
    source = stream;
    const { data, position } = stream;
    view = new DataView(data.buffer, data.byteOffset, data.length);
    at = position;
    end = data.length;
    const record = decodeRecord(planOf(fields));
    stream.position = at;
    return record;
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

/** How a field is read: a number to switch on, and the bytes that must be there before it is touched. */
interface Step {
  name: string;
  code: number;
  width: number;
  inner: Step[];
}

const CODES: Record<ProtoField['type'], [code: number, width: number]> = {
  int8: [0, 1], uint8: [1, 1], int16: [2, 2], uint16: [3, 2], int32: [4, 4], uint32: [5, 4], int64: [6, 8],
  string: [7, 2], byte: [8, 4], array: [9, 2],
};

const plans = new WeakMap<readonly ProtoField[], Step[]>();

function planOf(fields: readonly ProtoField[]): Step[] {
  let plan = plans.get(fields);
  if (!plan) {
    plan = fields.map(({ name, type, fields: inner = [] }) => {
      const [code, width] = CODES[type];
      return { name, code, width, inner: planOf(inner) };
    });
    plans.set(fields, plan);
  }
  return plan;
}

/** The payload being read. One message at a time is decoded, and nothing but its record is allocated. */
let source: ByteArray;
let view: DataView;
let at = 0;
let end = 0;

function decodeRecord(plan: Step[]): NetData | undefined | typeof OVERRUN {
  const record: NetData = {};
  for (let i = 0; i < plan.length; i++) {
    const step = plan[i];
    if (at >= end) return undefined;
    const from = at;
    at = from + step.width;
    if (at > end) return OVERRUN;
    switch (step.code) {
      case 0:
        record[step.name] = view.getInt8(from);
        break;
      case 1:
        record[step.name] = view.getUint8(from);
        break;
      case 2:
        record[step.name] = view.getInt16(from, true);
        break;
      case 3:
        record[step.name] = view.getUint16(from, true);
        break;
      case 4:
        record[step.name] = view.getInt32(from, true);
        break;
      case 5:
        record[step.name] = view.getUint32(from, true);
        break;
      case 6:
        record[step.name] = new int64(view.getInt32(from + 4, true), view.getUint32(from, true));
        break;
      case 7: {
        const length = view.getUint16(from, true);
        if (length > end - at) return OVERRUN;
        source.position = at;
        record[step.name] = source.readUtf8(length);
        at += length;
        break;
      }
      case 8: {
        const length = view.getInt32(from, true);
        if (length < 0 || length > end - at) return OVERRUN;
        source.position = at;
        record[step.name] = length ? new ByteArray(source.readBytes(length)) : undefined;
        at += length;
        break;
      }
      default: {
        const count = view.getInt16(from, true);
        const list: NetData[] = [];
        for (let n = 0; n < count; n++) {
          const element = decodeRecord(step.inner);
          if (element === undefined || element === OVERRUN) return element;
          list.push(element);
        }
        record[step.name] = list;
      }
    }
  }
  return record;
}
