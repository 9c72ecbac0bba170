/*
 * Compares the game's own message codec with protobufjs on one and the same fight, both ways, and
 * counts good messages lost among broken ones. The fight is described twice, as a schema for
 * StreamParse and as proto3 text, and is encoded once with each so that the decoders have bytes to
 * read.
 */
import protobuf from 'protobufjs';
import { ByteArray } from '../src/engine/io/ByteArray';
import { fieldsOf } from '../src/net/schema';
import { StreamParse } from '../src/net/StreamParse';
import { lostAmongBadFrames } from '../test/badFrames';
import { ratio } from './ratio';

/** A fight of thirty rounds: four levels of lists, some 5,000 fields. */
const schema = {
  type: 'int8',
  result: 'int8',
  name: 'string',
  round_list: [
    {
      round: 'int8',
      skill_action_list: [
        {
          pos: 'int8',
          skill_id: 'int32',
          skill_play_list: [
            { target: 'int8', is_crit: 'uint8', change_effs: [{ key: 'int16', value: 'int32', left: 'uint32' }] },
          ],
        },
      ],
    },
  ],
} as const;

const range = <T>(count: number, make: (i: number) => T): T[] => Array.from({ length: count }, (_, i) => make(i));

/**
 * Makes 30 * 6 * 3 * 2 = 1,080 effects. Their values are negative and left falls from 128,000 to
 * 99,667, so signs and numbers beyond 16 bits are both met.
 */
const fight = {
  type: 3,
  result: 1,
  name: '虎牢关',
  round_list: range(30, (round) => ({
    round,
    skill_action_list: range(6, (pos) => ({
      pos,
      skill_id: 100_100 + pos * 7,
      skill_play_list: range(3, (target) => ({
        target,
        is_crit: target & 1,
        change_effs: range(2, (n) => ({ key: 11 + n, value: -(round * 977 + pos * 31 + n), left: 128_000 - round * 977 })),
      })),
    })),
  })),
};

/**
 * keepCase leaves names such as skill_id as they are; protobufjs would otherwise turn them into
 * skillId and miss those fields in the fight.
 */
const proto = protobuf
  .parse(
    `syntax = "proto3";
  message Eff { int32 key = 1; sint32 value = 2; uint32 left = 3; }
  message Play { int32 target = 1; uint32 is_crit = 2; repeated Eff change_effs = 3; }
  message Action { int32 pos = 1; int32 skill_id = 2; repeated Play skill_play_list = 3; }
  message Round { int32 round = 1; repeated Action skill_action_list = 2; }
  message Fight { int32 type = 1; int32 result = 2; string name = 3; repeated Round round_list = 4; }
`,
    { keepCase: true },
  )
  .root.lookupType('Fight');

const fields = fieldsOf(schema);
const stream = new ByteArray();
StreamParse.encode(fields, fight, stream);
/**
 * A copy, since the encoding bench clears and refills the stream whose bytes the decoding bench
 * would else be reading.
 */
const ours = stream.data.slice();
const theirs = proto.encode(fight).finish();

export const codec = () => [
  ratio(
    'decode a fight, against protobufjs',
    1,
    () => StreamParse.decode(fields, new ByteArray(ours)),
    () => proto.decode(theirs),
  ),
  ratio(
    'encode a fight, against protobufjs',
    1,
    () => {
      // One stream serves all runs, so it must be emptied or the fights would pile up in it.
      stream.clear();
      StreamParse.encode(fields, fight, stream);
    },
    () => proto.encode(fight).finish(),
  ),
  { name: 'good messages lost among a million broken ones', value: lostAmongBadFrames(1_000_000, 7), limit: 0 },
];
