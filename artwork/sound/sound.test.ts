/*
 * Checks the path from score to encoded music: number notation is read into timed notes, a one-bar
 * piece is performed as a loop, and that loop is encoded and taken apart again. The loop is
 * rendered once while the tests are collected, and the later tests share it, so none may change
 * its samples.
 */
import { ALL_FORMATS, BufferSource, EncodedPacketSink, Input } from 'mediabunny';
import { describe, expect, it } from 'vitest';
import { piecesOf, secondsOf } from '../../src/engine/audio/pieces';
import { encode, PACKET } from './encode';
import { zheng } from './synth/strings';
import { perform, type Piece } from './synth/perform';
import { read as notesOf } from './synth/score';
import { RATE, seconds } from './synth/sound';

describe('number notation', () => {
  it.each([
    [
      "1 -5 6' 0",
      [
        [0, 1.5, '1'],
        [1.5, 0.5, '5'],
        [2, 1, '6+1'],
      ],
    ],
    [
      "[1,35']~ - 23 5",
      [
        [0, 2, '1-1 3 5+1'],
        [2, 0.5, '2'],
        [2.5, 0.5, '3'],
        [3, 1, '5'],
      ],
    ],
    [
      '1 0 - 2 | - - 3 -',
      [
        [0, 1, '1'],
        [3, 3, '2'],
        [6, 2, '3'],
      ],
    ],
  ])('%s', (score, expected) => {
    // Octaves become a signed suffix: `6'` gives `6+1`, `1,` gives `1-1`, and a plain degree gets
    // none.
    const notes = notesOf(score, 4).map(({ at, length, keys }) => [
      at,
      length,
      keys.map(({ key, octave }) => key + (octave > 0 ? `+${octave}` : octave || '')).join(' '),
    ]);
    expect(notes).toEqual(expected);
  });

  // The first two have the wrong number of beats for a bar of four; the third has a sign that the
  // notation doesn't know.
  it.each(['1 2 3', '1 2 3 4 5', '1 2 3 (4)'])('refuses %s', (score) => {
    expect(() => notesOf(score, 4)).toThrow();
  });
});

describe('a loop', () => {
  // The only note falls on the last beat, 1.5 s into a bar of 2 s, so what sounds at the start
  // must have rung over the seam.
  const piece: Piece = {
    tempo: 120,
    beatsInBar: 4,
    bars: 1,
    tonic: 60,
    echo: 0.8,
    parts: [{ instrument: zheng, level: 0, phrases: [{ bars: [1], loud: 0.6, score: '0 0 0 1' }] }],
  };
  const loop = perform(piece, { loop: { grain: PACKET } });

  it('rings on from its end into its start without a jump', () => {
    const [left] = loop;
    // At index 0, `at(-1)` takes the last sample, so `steps[0]` is the jump across the seam.
    const steps = left.map((value, index) => Math.abs(value - left.at(index - 1)!));
    expect(Math.max(...left.subarray(0, 2000))).toBeGreaterThan(0.02);
    expect(steps[0]).toBeLessThanOrEqual(Math.max(...steps.subarray(1, 400), ...steps.subarray(-400)));
  });

  // About 2 s of loop in pieces of 0.5 s makes 4.
  it.each([
    ['one file', undefined, 1],
    ['a chain of files', seconds(0.5), 4],
  ])('fills %s to the sample', async (_, piece, count) => {
    const encoding = { bitrate: 64000, loop: true, piece };
    const [[file], again] = await Promise.all([encode([loop], encoding), encode([loop], encoding)]);
    expect(again).toEqual([file]);
    const files = piecesOf(Uint8Array.from(file).buffer);
    expect(files).toHaveLength(count);
    expect(files.reduce((sum, one) => sum + secondsOf(one), 0)).toBeCloseTo(loop[0].length / RATE, 6);
    const pieces = await Promise.all(files.map(read));
    pieces.forEach(({ start, packets }, i) => {
      // Each begins behind a packet that is not heard, the one before the seam, and ends with the one after the next seam.
      expect(start).toBeCloseTo(-PACKET / RATE, 6);
      // For the first piece this wraps round to the last; a single file is compared with itself.
      const before = pieces.at(i - 1)!.packets;
      expect([packets[0], packets[1]]).toEqual([before.at(-2), before.at(-1)]);
    });
  });
});

async function read(file: ArrayBuffer) {
  const track = (await new Input({ source: new BufferSource(file), formats: ALL_FORMATS }).getPrimaryAudioTrack())!;
  const packets = [];
  for await (const { data } of new EncodedPacketSink(track).packets()) packets.push(data);
  return { start: await track.getFirstTimestamp(), packets };
}
