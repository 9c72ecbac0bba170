import { beforeEach, describe, expect, it, vi } from 'vitest';
import { useDownloads } from '../../test/downloads';
import { useTime } from '../../test/time';
import { Sound } from '../engine/audio/Sound';
import { ResMgr } from './resources/ResMgr';
import { SoundMgr } from './SoundMgr';

const downloads = useDownloads();
const pass = useTime();

/** Everything that plays, by file: its volume, or "stopped". */
const playing: [file: string, state: { volume: number } | 'stopped'][] = [];
const heard = () => playing.map(([file, state]) => (state === 'stopped' ? `${file} stopped` : `${file} at ${state.volume}`));

/** A sound without an output. */
function soundOf(file: string): Sound {
  const play = (_times: number, volume: number) => {
    const entry: (typeof playing)[number] = [file, { volume }];
    playing.push(entry);
    return {
      set volume(level: number) {
        entry[1] = { volume: level };
      },
      stop: () => (entry[1] = 'stopped'),
    };
  };
  return Object.assign(Object.create(Sound.prototype) as Sound, { play });
}

const arrive = (kind: 'sound' | 'music', name: string) => downloads.arrive(`assets/audio/${kind}/${name}.m4a`, soundOf(name));

let sounds: SoundMgr;
/** Files that somebody besides the cache holds. */
const held = () =>
  Object.entries(ResMgr.getInstance().holds.remote)
    .filter(([, count]) => count > 1)
    .map(([path]) => path.replace(/.*\/|\.m4a/g, ''));

beforeEach(() => {
  playing.length = 0;
  sounds = Reflect.construct(SoundMgr, []) as SoundMgr;
  vi.spyOn(ResMgr, 'getInstance').mockReturnValue(Reflect.construct(ResMgr, []) as ResMgr);
});

describe('sounds', () => {
  it('are heard from the second request on, over each other, once they are switched on', () => {
    sounds.playSound('click');
    sounds.playSound('click');
    arrive('sound', 'click');
    expect(heard()).toEqual([]);
    sounds.playSound('click');
    sounds.playSound('click');
    expect(heard()).toEqual(['click at 0', 'click at 0']);
    sounds.resumeSound();
    expect(heard()).toEqual(['click at 1', 'click at 1']);
    sounds.removeSoundCache('click');
    expect([heard(), held()]).toEqual([['click stopped', 'click stopped'], []]);
  });

  it('of skills have a switch of their own and go with the fight, also those still loading', () => {
    sounds.loadSkillSound('slash');
    sounds.loadSkillSound('late');
    sounds.loadSound('click');
    for (const name of ['slash', 'click']) arrive('sound', name);
    sounds.playSkillSound('slash');
    sounds.playSound('click');
    sounds.resumeSound();
    expect(heard()).toEqual(['slash at 0', 'click at 1']);
    sounds.resumeAllSkillSound();
    expect(heard()).toEqual(['slash at 1', 'click at 1']);
    sounds.removeAllSkillSound();
    arrive('sound', 'late');
    expect([sounds.isSoundInCache('late'), held()]).toEqual([false, ['click']]);
  });
});

describe('music', () => {
  beforeEach(() => sounds.resumeMusic());

  it('is the track that was asked for last, whatever arrives first', () => {
    sounds.playMusic('city');
    sounds.playMusic('fight');
    arrive('music', 'fight');
    arrive('music', 'city');
    expect(heard()).toEqual(['fight at 1']);
    sounds.playMusic('city');
    sounds.playMusic('city');
    expect(heard()).toEqual(['fight stopped', 'city at 1']);
  });

  it('plays again after it was stopped, was removed or could not be loaded', () => {
    sounds.playMusic('city');
    downloads.fail('assets/audio/music/city.m4a');
    sounds.playMusic('city');
    arrive('music', 'city');
    sounds.stopMusic();
    sounds.playMusic('city');
    expect(heard()).toEqual(['city stopped', 'city at 1']);
    sounds.removeMusicCache('city');
    sounds.playMusic('city');
    expect(heard()).toEqual(['city stopped', 'city stopped', 'city at 1']);
  });

  it('that was stopped while it loaded stays silent', () => {
    sounds.playMusic('city');
    sounds.stopMusic();
    arrive('music', 'city');
    expect(heard()).toEqual([]);
  });
});

describe('voices of heroes', () => {
  const [first, second] = [{}, {}];
  beforeEach(() => sounds.resumeSound());

  it('speak when they have come, one at a time in a window, and go with it', () => {
    sounds.playHeroFreeSound(101, first);
    arrive('sound', 'hero/101_f');
    pass(16);
    sounds.playHeroFreeSound(102, first);
    expect(heard()).toEqual(['hero/101_f stopped']);
    arrive('sound', 'hero/102_f');
    pass(16);
    // The same voice again starts over.
    sounds.playHeroFreeSound(102, first);
    pass(16);
    expect(heard().slice(1)).toEqual(['hero/102_f stopped', 'hero/102_f at 1']);
    sounds.removeFreeSoundUse(first);
    expect([heard().at(-1), held()]).toEqual(['hero/102_f stopped', []]);
  });

  it('that come too late are given back, unless another window waits for them', () => {
    for (const window of [first, second]) sounds.playHeroFreeSound(101, window);
    sounds.playHeroFreeSound(102, first);
    sounds.removeFreeSoundUse(first);
    for (const id of [101, 102]) arrive('sound', `hero/${id}_f`);
    pass(16);
    expect([heard(), held()]).toEqual([['hero/101_f at 1'], ['101_f']]);
    sounds.removeFreeSoundUse(second);
    expect(held()).toEqual([]);
  });

  it('that were skipped while they loaded are given back with the window', () => {
    for (const id of [101, 102, 103, 104]) sounds.playHeroFreeSound(id, first);
    sounds.removeFreeSoundUse(first);
    for (const id of [101, 102, 103, 104]) arrive('sound', `hero/${id}_f`);
    pass(16);
    expect(held()).toEqual([]);
  });
});
