import { registerAacEncoder } from '@mediabunny/aac-encoder';
import {
  AudioSample,
  AudioSampleSource,
  BufferTarget,
  EncodedAudioPacketSource,
  EncodedPacket,
  Mp4OutputFormat,
  NullTarget,
  Output,
} from 'mediabunny';
import { filter, lowpass } from './synth/filter';
import { RATE, type Sound } from './synth/sound';

/** Samples in one AAC packet; a loop of whole packets comes back from the decoder without a gap. */
export const PACKET = 1024;

/** Packets encoded before the first one that is kept, so that the encoder is already settled there, and after the last. */
const BEFORE = 4;
const AFTER = 2;

/** Samples handed to the encoder at a time; it moves all that it still has whenever a packet is done. */
const PORTION = 16 * PACKET;

/** Sharpness of the four filters that together cut off steeply and evenly. */
const STEEP = [0.51, 0.601, 0.9, 2.563];

export interface Encoding {
  /** Bits per second. */
  bitrate: number;
  /** Hertz above which nothing is kept, so that all bits go to what matters. */
  highest?: number;
  /** The end runs on into the start: a player may repeat the file for ever. Needs a whole number of packets. */
  loop?: boolean;
  /**
   * The file becomes a chain of files that are about so many samples long, so that a player needs to unpack only what
   * is heard. Cut out of one stream, they follow each other without a gap.
   */
  piece?: number;
}

/**
 * Makes an .m4a file of each sound; all have the same number of channels. Starting the encoder takes longer than a
 * short sound, so it gets all of them in one go, each with what is heard before and after it (for a loop its own end
 * and start, else silence), because every packet overlaps its neighbours. The files are cut out of what comes back.
 */
export async function encode(sounds: Sound[], encoding: Encoding): Promise<Uint8Array[]> {
  const { packets, decoderConfig } = await encodePackets(
    sounds.map((sound) => surround(sound, encoding)),
    encoding.bitrate,
  );
  const files: Uint8Array[] = [];
  let first = BEFORE;
  for (const [{ length }] of sounds) {
    const count = Math.ceil(length / PACKET);
    const own = packets.slice(first, first + count + 2);
    // The packet across the seam of a loop serves both sides: coded anew, its small errors wouldn't meet.
    if (encoding.loop) [own[0], own[count + 1]] = [own[count], own[1]];
    const pieces = Math.max(Math.round(length / (encoding.piece ?? length)), 1);
    const cuts = Array.from({ length: pieces + 1 }, (_, i) => Math.round((i * count) / pieces));
    const chain = cuts.slice(1).map((end, i) => wrap(own.slice(cuts[i], end + 2), decoderConfig));
    files.push(Buffer.concat(await Promise.all(chain)));
    first += count + AFTER + BEFORE;
  }
  return files;
}

function surround(sound: Sound, { highest, loop }: Encoding): Sound {
  const { length } = sound[0];
  const count = Math.ceil(length / PACKET);
  if (loop && length % PACKET) throw new Error(`a loop of ${length} samples isn't a whole number of packets`);
  return sound.map((channel) => {
    const samples = new Float32Array((BEFORE + count + AFTER) * PACKET);
    samples.set(channel, BEFORE * PACKET);
    if (loop) {
      samples.set(channel.subarray(length - BEFORE * PACKET));
      samples.set(channel.subarray(0, AFTER * PACKET), (BEFORE + count) * PACKET);
    }
    return highest ? STEEP.reduce<Float32Array>((heard, q) => filter(heard, lowpass(highest, q)), samples) : samples;
  });
}

async function encodePackets(sounds: Sound[], bitrate: number) {
  registerAacEncoder();
  const packets: EncodedPacket[] = [];
  let decoderConfig: AudioDecoderConfig | undefined;
  const source = new AudioSampleSource({
    codec: 'aac',
    bitrate,
    onEncodedPacket(packet, meta) {
      packets.push(packet);
      decoderConfig ??= meta?.decoderConfig;
    },
  });
  const output = mp4(new NullTarget());
  output.addAudioTrack(source);
  await output.start();
  let time = 0;
  for (const sound of sounds) {
    for (let start = 0; start < sound[0].length; start += PORTION) {
      const portion = sound.map((channel) => channel.subarray(start, start + PORTION));
      const { length } = portion[0];
      const data = new Float32Array(portion.length * length);
      portion.forEach((channel, index) => data.set(channel, index * length));
      const sample = new AudioSample({
        data,
        format: 'f32-planar',
        numberOfChannels: portion.length,
        sampleRate: RATE,
        timestamp: time / RATE,
      });
      await source.add(sample);
      sample.close();
      time += length;
    }
  }
  await output.finalize();
  return { packets, decoderConfig };
}

/**
 * The first packet only helps to decode the second one and is marked as not to be heard. So does the last one, which some
 * decoders swallow: the player leaves it out.
 */
async function wrap(packets: EncodedPacket[], decoderConfig?: AudioDecoderConfig): Promise<Uint8Array> {
  const source = new EncodedAudioPacketSource('aac');
  const target = new BufferTarget();
  const output = mp4(target);
  output.addAudioTrack(source);
  await output.start();
  for (const [index, { data }] of packets.entries()) {
    await source.add(new EncodedPacket(data, 'key', ((index - 1) * PACKET) / RATE, PACKET / RATE), { decoderConfig });
  }
  await output.finalize();
  return new Uint8Array(target.buffer!);
}

function mp4(target: BufferTarget | NullTarget): Output {
  const output = new Output({ format: new Mp4OutputFormat({ fastStart: 'in-memory' }), target });
  // No date inside: the same sound gives the same bytes.
  output.setMetadataTags({ creationTime: null });
  return output;
}
