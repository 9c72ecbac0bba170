import { beforeEach, expect, it, vi } from 'vitest';

/** What sounds or is about to: its name and when it begins, in seconds. */
let sounding: string[];
let sources: Source[];
/** How loud each play begins, and what it fades to. */
let volumes: number[][];
let state: 'suspended' | 'running';

class Source {
  buffer: { name: string } | undefined;
  onended: (() => void) | null = null;
  private label = '';
  stopsAt: number | undefined;

  connect(): void {}

  /** The decoder gives more than is to be heard. */
  start(time: number, from: number, seconds: number): void {
    expect([from, seconds]).toEqual([0, SECONDS]);
    this.label = `${this.buffer!.name} ${time}`;
    sounding.push(this.label);
    sources.push(this);
  }

  stop(time?: number): void {
    this.stopsAt = time;
    sounding.splice(sounding.indexOf(this.label), 1);
  }

  end(): void {
    this.stop();
    this.onended?.();
  }
}

/** Every piece counts 377 packets, of which the first and the last aren't heard. */
const COUNT = `\0\0\0\x14stsz${'\0'.repeat(10)}\x01\x79`;
const SECONDS = 8;

const decodeAudioData = vi.fn(async (file: ArrayBuffer) => ({ name: new TextDecoder().decode(file).slice(8).split('\0')[0] }));

class Context {
  readonly currentTime = 1;

  get state() {
    return state;
  }

  createGain() {
    const heard: number[] = [];
    volumes.push(heard);
    const gain = {
      set value(volume: number) {
        heard.push(volume);
      },
      setTargetAtTime: (volume: number) => heard.push(volume),
    };
    return { gain, connect() {} };
  }

  createBufferSource = () => new Source();
  decodeAudioData = decodeAudioData;

  async resume(): Promise<void> {
    state = 'running';
  }

  async suspend(): Promise<void> {
    state = 'suspended';
  }
}

beforeEach(() => {
  sounding = [];
  sources = [];
  volumes = [];
  state = 'suspended';
  vi.stubGlobal('AudioContext', Context);
  vi.resetModules();
  return () => vi.unstubAllGlobals();
});

/** The file of a sound, or of one in pieces. */
const fileOf = (...names: string[]) => {
  const files = names.map((name) => `\0\0\0${String.fromCharCode(8 + name.length)}ftyp${name}${COUNT}`);
  return new TextEncoder().encode(files.join('')).buffer;
};

const load = async () => {
  const { Sound, pauseAudio, unlockAudio } = await import('./Sound');
  const decode = (file: ArrayBuffer) => Sound.decode(file, '');
  return { pauseAudio, unlockAudio, decode, effect: await decode(fileOf('effect')), music: await decode(fileOf('music')) };
};

it('begins its music with the first touch and drops the effects that came before', async () => {
  const { unlockAudio, effect, music } = await load();
  const ended = vi.fn();
  const stopped = music.play(0, 1);
  music.play(0, 0);
  effect.play(1, 1, ended);
  stopped.stop();
  await Promise.resolve();
  expect([sounding, ended.mock.calls.length]).toEqual([[], 1]);
  unlockAudio();
  await vi.waitFor(() => expect(sounding).toEqual(['music 1.25', 'music 9.25']));
  effect.play(1, 1);
  expect(sounding).toEqual(['music 1.25', 'music 9.25', 'effect 1']);
});

it('begins its music with the next touch, too, when the system has given the sound back by itself', async () => {
  const { unlockAudio, music } = await load();
  music.play(0, 1);
  state = 'running';
  unlockAudio();
  await vi.waitFor(() => expect(sounding).toHaveLength(2));
});

it('plays as often as told, over itself, and tells of each end', async () => {
  state = 'running';
  const { effect } = await load();
  const ended = vi.fn();
  const first = effect.play(2, 1, ended);
  effect.play(1, 1, ended).stop();
  await vi.waitFor(() => expect(sounding).toEqual(['effect 1.25', 'effect 9.25']));
  for (const source of sources.filter(({ onended }) => onended)) source.end();
  await vi.waitFor(() => expect([sounding, ended.mock.calls]).toEqual([[], [[first]]]));
});

it('is half as loud where it already sounds, and fades when it is muted or stopped', async () => {
  state = 'running';
  const { effect } = await load();
  const [first, second] = [effect.play(1, 0.8), effect.play(1, 0.8)];
  second.volume = 0;
  second.volume = 1;
  second.stop();
  expect(sources[1].stopsAt).toBeGreaterThan(1);
  first.stop();
  effect.play(1, 0.8);
  expect(volumes).toEqual([[0.8, 0], [0.4, 0, 0.5, 0], [0.8]]);
});

it('plays long sounds in pieces without a gap, and decodes each while the one before is heard', async () => {
  state = 'running';
  const { decode } = await load();
  const file = fileOf('a', 'b', 'c');
  const music = await decode(file);
  decodeAudioData.mockClear();
  const channel = music.play(0, 1);
  const heard = [
    ['a 1.25', 'b 9.25'],
    ['b 9.25', 'c 17.25'],
    ['c 17.25', 'a 25.25'],
  ];
  for (const [i, pieces] of heard.entries()) {
    await vi.waitFor(() => expect(sounding).toEqual(pieces));
    expect(decodeAudioData).toHaveBeenCalledTimes(i + 2);
    sources[i].end();
  }
  channel.stop();
  await new Promise((done) => setTimeout(done));
  expect(sounding).toEqual([]);
  await expect(decode(file.slice(0, -1))).rejects.toThrow('cut off');
});

it('is silent while the app is in the background, and plays on what was heard', async () => {
  state = 'running';
  const { pauseAudio, unlockAudio, effect, music } = await load();
  music.play(0, 1);
  await vi.waitFor(() => expect(sounding).toHaveLength(2));
  const heard = [...sounding];
  pauseAudio();
  effect.play(1, 1);
  expect([state, sounding]).toEqual(['suspended', heard]);
  unlockAudio();
  await Promise.resolve();
  expect([state, sounding]).toEqual(['running', heard]);
});
