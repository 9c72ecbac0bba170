import { beforeEach, expect, it, vi } from 'vitest';

/** What sounds right now: "name" once, "name~" in a loop. */
let sounding: string[];
let state: 'suspended' | 'running';

class Source {
  buffer: { name: string } | undefined;
  loop = false;
  onended: (() => void) | null = null;

  connect(): void {}

  private get label(): string {
    return this.buffer!.name + (this.loop ? '~' : '');
  }

  start(): void {
    sounding.push(this.label);
    sources.push(this);
  }

  stop(): void {
    sounding.splice(sounding.indexOf(this.label), 1);
  }

  end(): void {
    this.stop();
    this.onended?.();
  }
}
let sources: Source[];

class Context {
  get state() {
    return state;
  }

  createGain = () => ({ gain: { value: 1 }, connect() {}, disconnect() {} });
  createBufferSource = () => new Source();
  decodeAudioData = (bytes: ArrayBuffer) => Promise.resolve({ name: new TextDecoder().decode(bytes), duration: 1 });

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
  state = 'suspended';
  vi.stubGlobal('AudioContext', Context);
  vi.resetModules();
  return () => vi.unstubAllGlobals();
});

const load = async () => {
  const { Sound, pauseAudio, unlockAudio } = await import('./Sound');
  const sound = (name: string) => Sound.decode(new TextEncoder().encode(name).buffer, name);
  return { pauseAudio, unlockAudio, effect: await sound('effect'), music: await sound('music') };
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
  await vi.waitFor(() => expect(sounding).toEqual(['music~']));
  effect.play(1, 1);
  expect(sounding).toEqual(['music~', 'effect']);
});

it('plays as often as told, over itself, and tells of each end', async () => {
  state = 'running';
  const { effect } = await load();
  const ended = vi.fn();
  const first = effect.play(2, 1, ended);
  effect.play(1, 1, ended).stop();
  expect(sounding).toEqual(['effect']);
  sources[0].end();
  expect([sounding, ended.mock.calls.length]).toEqual([['effect'], 0]);
  sources[2].end();
  expect([sounding, ended.mock.calls]).toEqual([[], [[first]]]);
});

it('is silent while the app is in the background, and plays on what was heard', async () => {
  state = 'running';
  const { pauseAudio, unlockAudio, effect, music } = await load();
  music.play(0, 1);
  pauseAudio();
  effect.play(1, 1);
  expect([state, sounding]).toEqual(['suspended', ['music~']]);
  unlockAudio();
  await Promise.resolve();
  expect([state, sounding]).toEqual(['running', ['music~']]);
});
