import { reportError } from '../errors';
import { piecesOf, SAMPLE_RATE, secondsOf } from './pieces';

/**
 * Browsers stay silent until the player's first touch. Effects asked for until then are dropped, music begins with
 * that touch.
 */
let context: AudioContext | undefined;
const waitingForTouch = new Set<SoundChannel>();

function audio(): AudioContext | undefined {
  if (!context && typeof AudioContext !== 'undefined') context = new AudioContext({ sampleRate: SAMPLE_RATE });
  return context;
}

/** The first touch calls this, and every one after a phone call took the sound away. */
export function unlockAudio(): void {
  const sound = audio();
  // After a call the system may have given the sound back by itself.
  if (!sound || (sound.state === 'running' && !waitingForTouch.size)) return;
  sound.resume().then(
    () => {
      for (const channel of [...waitingForTouch]) channel.begin();
      waitingForTouch.clear();
    },
    (error) => reportError(error, 'audio'),
  );
}

/** Everything that sounds stops where it is, until `unlockAudio`. */
export function pauseAudio(): void {
  context?.suspend().catch((error) => reportError(error, 'audio'));
}

/**
 * What another piece will follow begins so many seconds after it was ordered. At once would be late, for the browser plays
 * on until it hears of it, and the piece would still sound when the next one begins.
 */
const LEAD = 0.25;

/** What is cut off or muted fades for so many seconds: a wave that breaks off is heard as a click. */
const FADE = 0.25;

/** What joins a play of the same sound is so much fainter: ten cards that turn within a second would drown everything. */
const JOINING = 0.5;

/** Takes the file away from whoever hands it over. */
async function decode(file: ArrayBuffer): Promise<AudioBuffer> {
  const sound = audio();
  if (!sound) throw new Error('there is no sound output');
  return sound.decodeAudioData(file);
}

/** A loaded sound; every play is a channel of its own. A long one stays packed, and is decoded piece by piece as it plays. */
export class Sound {
  /** @internal How many of its plays have begun and not ended. */
  plays = 0;

  private constructor(
    private readonly pieces: readonly (AudioBuffer | ArrayBuffer)[],
    /** @internal How long each of them sounds: what comes from the decoder is longer, in some browsers more than in others. */
    readonly seconds: readonly number[],
    readonly name: string,
  ) {}

  static async decode(file: ArrayBuffer, name: string): Promise<Sound> {
    const pieces = piecesOf(file);
    const seconds = pieces.map(secondsOf);
    return new Sound(pieces.length > 1 ? pieces : [await decode(file)], seconds, name);
  }

  get length(): number {
    return this.pieces.length;
  }

  /** @internal One of its pieces, ready to be heard. */
  piece(index: number): AudioBuffer | Promise<AudioBuffer> {
    const piece = this.pieces[index];
    return piece instanceof ArrayBuffer ? decode(piece.slice(0)) : piece;
  }

  /** `times` 0 plays without end. */
  play(times: number, volume: number, ended?: (channel: SoundChannel) => void): SoundChannel {
    return new SoundChannel(this, times, volume, ended);
  }
}

/** One play of a sound. */
export class SoundChannel {
  private readonly sources = new Set<AudioBufferSourceNode>();
  private readonly gain: GainNode | undefined;
  private readonly share: number;
  private level: number;
  private stopped = false;

  constructor(
    private readonly sound: Sound,
    private readonly times: number,
    volume: number,
    private readonly ended?: (channel: SoundChannel) => void,
  ) {
    this.level = volume;
    this.share = sound.plays++ ? JOINING : 1;
    const output = audio();
    if (!output) return;
    this.gain = output.createGain();
    this.gain.gain.value = volume * this.share;
    this.gain.connect(output.destination);
    if (output.state === 'running') this.begin();
    else if (times === 0) waitingForTouch.add(this);
    else queueMicrotask(() => this.finish());
  }

  /** @internal */
  begin(): void {
    this.playAll()
      .catch((error) => reportError(error, `sound "${this.sound.name}"`))
      .finally(() => this.finish());
  }

  /** While one piece is heard the next one is made ready, and never a third. */
  private async playAll(): Promise<void> {
    const { sound, times } = this;
    const count = times * sound.length || Infinity;
    const lead = count > 1 ? LEAD : 0;
    let next = 0;
    let heard: Promise<void> | undefined;
    for (let i = 0; i < count; i++) {
      const piece = sound.piece(i % sound.length);
      const seconds = sound.seconds[i % sound.length];
      const buffer = piece instanceof Promise ? await piece : piece;
      if (this.stopped) return;
      const before = heard;
      const now = context!.currentTime;
      const from = next > now ? next : now + lead;
      heard = this.playAt(from, buffer, seconds);
      next = from + seconds;
      await before;
    }
    await heard;
  }

  /** Ends with the sound. */
  private playAt(time: number, buffer: AudioBuffer, seconds: number): Promise<void> {
    const source = context!.createBufferSource();
    source.buffer = buffer;
    source.connect(this.gain!);
    source.start(time, 0, seconds);
    this.sources.add(source);
    return new Promise((done) => {
      source.onended = () => {
        this.sources.delete(source);
        done();
      };
    });
  }

  get volume(): number {
    return this.level;
  }

  /** Muted means 0: the sound runs on. */
  set volume(value: number) {
    this.level = value;
    this.fadeTo(value);
  }

  /** What fades so comes ever nearer: after five of these times nothing is left to hear. */
  private fadeTo(volume: number): void {
    this.gain?.gain.setTargetAtTime(volume * this.share, context!.currentTime, FADE / 5);
  }

  stop(): void {
    if (this.stopped) return;
    this.stopped = true;
    this.sound.plays--;
    waitingForTouch.delete(this);
    this.fadeTo(0);
    for (const source of this.sources) {
      source.onended = null;
      source.stop(context!.currentTime + FADE);
    }
  }

  private finish(): void {
    if (this.stopped) return;
    this.stop();
    this.ended?.(this);
  }
}
