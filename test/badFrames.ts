/*
 * Feeds damaged frames to the frame reader and checks that it finds its way back to good ones.
 * Samples of each known message are written once, then copies of them are spoiled and appended in
 * two pieces; after every hundredth a numbered mark follows that must be read intact. One seeded
 * generator makes all the choices, so the same count and seed repeat a run exactly.
 */
import { ByteArray } from '../src/engine/io/ByteArray';
import { messageSets } from '../sandbox/messages';
import { BROKEN, FrameReader, writeFrame } from '../src/net/frames';
import { int64 } from '../src/net/int64';
import { fieldsOf, type ProtoField } from '../src/net/schema';
import { StreamParse } from '../src/net/StreamParse';

type Random = (below: number) => number;

/** Numbers that only look random: always the same ones for a seed. */
function randomFrom(seed: number): Random {
  let state = seed;
  return (below) => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    // `>>> 0` makes the number unsigned, so the remainder lies between 0 and `below` - 1; `below`
    // must not be 0.
    return ((mixed ^ (mixed >>> 14)) >>> 0) % below;
  };
}

/**
 * Empty text, and characters that take one, three and four bytes in UTF-8.
 */
const TEXTS = ['', 'abc', '虎牢关', '👑'];

function messageOf(fields: readonly ProtoField[], random: Random): Record<string, unknown> {
  const value = ({ type, fields: inner }: ProtoField): unknown => {
    if (type === 'string') return TEXTS[random(TEXTS.length)];
    if (type === 'int64') return new int64(random(9), random(9));
    if (type === 'byte') return new ByteArray(new Uint8Array(random(4)));
    return type === 'array' ? Array.from({ length: random(3) }, () => messageOf(inner!, random)) : random(2 ** 31);
  };
  return Object.fromEntries(fields.map((field) => [field.name, value(field)]));
}

const LENGTH_SIZE = 4;
const HEADER = 6;

/** Other bytes, fewer bytes, or a few bits turned; what the header announces stays true. */
function spoil(frame: Uint8Array, noise: Uint8Array, random: Random): Uint8Array {
  const size = frame.length - HEADER;
  // Without a body there is nothing to overwrite or flip, so such a frame passes through
  // unchanged.
  const kind = size ? random(3) : 0;
  if (kind === 0) {
    const shorter = frame.subarray(0, HEADER + random(size + 1));
    // The length doesn't count its own 4 bytes: a frame cut to 10 bytes announces 6. Writing at
    // the start of the buffer needs a frame that has a buffer to itself, which the caller's
    // `slice` provides.
    new DataView(shorter.buffer).setUint32(0, shorter.length - LENGTH_SIZE, true);
    return shorter;
  }
  const from = random(noise.length - size);
  if (kind === 1) frame.set(noise.subarray(from, from + size), HEADER);
  else for (let flips = 1 + random(4); flips > 0; flips--) frame[HEADER + random(size)] ^= 1 << random(8);
  return frame;
}

const SAMPLES = 20;
const MARK = 1;
const markFields = fieldsOf({ number: 'int32' });
const BAD_TO_A_MARK = 100;

/**
 * Reads so many broken frames of all messages that the client knows, each in two pieces, and gives how many of the good
 * ones between them were lost.
 */
export function lostAmongBadFrames(count: number, seed: number): number {
  const random = randomFrom(seed);
  const messages = messageSets.flatMap(({ recv }) => Object.entries(recv));
  const schemas = new Map(messages.map(([id, schema]) => [Number(id), fieldsOf(schema)]));
  const stream = new ByteArray();
  const frameOf = (id: number, fields: readonly ProtoField[], data: object) => {
    writeFrame(stream, id, fields, data);
    return stream.data;
  };
  // All frames are written through the same stream, so each sample is copied before the next is
  // written.
  const samples = [...schemas].flatMap(([id, fields]) =>
    Array.from({ length: SAMPLES }, () => frameOf(id, fields, messageOf(fields, random)).slice()),
  );
  const noise = Uint8Array.from({ length: 1 << 16 }, () => random(256));
  const reader = new FrameReader();
  let marks = 0;
  let found = 0;

  const readAll = () => {
    for (let frame = reader.next(); frame && frame !== BROKEN; frame = reader.next()) {
      const data = StreamParse.decode(schemas.get(frame.id) ?? markFields, frame.payload);
      // Only the newest mark counts; one that is read after its successor was sent remains lost.
      if (frame.id === MARK && typeof data === 'object' && data.number === marks) found++;
    }
  };
  for (let i = 1; i <= count; i++) {
    const frame = spoil(samples[random(samples.length)].slice(), noise, random);
    // The cut may fall at either end, which leaves one piece empty.
    const cut = random(frame.length + 1);
    reader.append(frame.subarray(0, cut));
    readAll();
    reader.append(frame.subarray(cut));
    if (i % BAD_TO_A_MARK) continue;
    reader.append(frameOf(MARK, markFields, { number: ++marks }));
    readAll();
  }
  // With 1000 frames there are 10 marks, and 9 found give 1. Fewer than 100 frames send no mark
  // and give 0.
  return marks - found;
}
