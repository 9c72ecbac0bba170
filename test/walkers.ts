import { beforeEach, vi } from 'vitest';
import { McAni } from '../src/core/anim/McAni';
import { McMgr } from '../src/core/anim/McMgr';
import { EResHttpItemType } from '../src/core/resources/NResMgrConst';
import { ClipFactory } from '../src/engine/clips/ClipFactory';
import { texture } from './texture';

/** Each lasts 200 ms and lands its blow after 100; it is 40 wide and 80 high, and its feet are 10 above the lower edge. */
const CLIP = {
  frameRate: 10,
  frames: [0, 1].map(() => ({ picture: 'p', x: -10, y: -70 })),
  labels: [{ name: 'action', first: 1, last: 2 }],
  events: [{ name: '@normal', frame: 2 }],
};

/** Clips of figures without files. One called "missing" stands for a file that can't be had. */
export function useClips(): (name: string) => McAni {
  beforeEach(() => {
    const names = ['stand', 'move', 'hit', 'attack', 'dead', 'new'];
    const clips = Object.fromEntries(names.map((name) => [name, CLIP]));
    const factory = new ClipFactory({ pictures: { p: { x: 0, y: 0, w: 40, h: 80 } }, clips }, texture());
    const manager = McMgr.getInstance();
    vi.spyOn(manager, 'createMcByUrl').mockImplementation((_data, _picture, _type, name, answer, _owner, into) =>
      answer!(name === 'missing' ? undefined : factory.create(name, into)),
    );
    vi.spyOn(manager, 'returnMc').mockReturnValue();
  });
  return (name) => Object.assign(new McAni('a.json', 'a.png', name, EResHttpItemType.mc), { name });
}
