import { reportError } from '../errors';

/**
 * Browsers stay silent until the player's first touch. Effects asked for until then are dropped, music begins with
 * that touch.
 */
let context: AudioContext | undefined;
const waitingForTouch = new Set<SoundChannel>();

function audio(): AudioContext | undefined {
  if (!context && typeof AudioContext !== 'undefined') context = new AudioContext();
  return context;
}

/** The first touch calls this, and every one after a phone call took the sound away. */
export function unlockAudio(): void {
  const sound = audio();
  if (!sound || sound.state === 'running') return;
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

/** A loaded sound; every play is a channel of its own. */
export class Sound {
  private constructor(
    readonly buffer: AudioBuffer,
    readonly name: string,
  ) {}

  static async decode(bytes: ArrayBuffer, name: string): Promise<Sound> {
    const sound = audio();
    if (!sound) throw new Error('there is no sound output');
    return new Sound(await sound.decodeAudioData(bytes), name);
  }

  get duration(): number {
    return this.buffer.duration * 1000;
  }

  /** `times` 0 plays without end. */
  play(times: number, volume: number, ended?: (channel: SoundChannel) => void): SoundChannel {
    return new SoundChannel(this.buffer, times, volume, ended);
  }
}

/** One play of a sound. */
export class SoundChannel {
  private source: AudioBufferSourceNode | undefined;
  private readonly gain: GainNode | undefined;
  private left: number;
  private level: number;
  private stopped = false;

  constructor(
    private readonly buffer: AudioBuffer,
    times: number,
    volume: number,
    private readonly ended?: (channel: SoundChannel) => void,
  ) {
    this.left = times;
    this.level = volume;
    const sound = audio();
    if (!sound) return;
    this.gain = sound.createGain();
    this.gain.gain.value = volume;
    this.gain.connect(sound.destination);
    if (sound.state === 'running') this.begin();
    else if (times === 0) waitingForTouch.add(this);
    else queueMicrotask(() => this.finish());
  }

  /** @internal */
  begin(): void {
    if (this.stopped || !this.gain) return;
    const source = audio()!.createBufferSource();
    source.buffer = this.buffer;
    source.loop = this.left === 0;
    source.connect(this.gain);
    source.onended = () => {
      if (this.left > 1) {
        this.left--;
        this.begin();
      } else this.finish();
    };
    source.start();
    this.source = source;
  }

  get volume(): number {
    return this.level;
  }

  /** Muted means 0: the sound runs on. */
  set volume(value: number) {
    this.level = value;
    if (this.gain) this.gain.gain.value = value;
  }

  stop(): void {
    if (this.stopped) return;
    this.stopped = true;
    waitingForTouch.delete(this);
    if (this.source) {
      this.source.onended = null;
      this.source.stop();
    }
    this.gain?.disconnect();
  }

  private finish(): void {
    if (this.stopped) return;
    this.stop();
    this.ended?.(this);
  }
}
