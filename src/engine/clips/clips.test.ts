import { beforeEach, describe, expect, it } from 'vitest';
import { texture } from '../../../test/texture';
import { Stage } from '../display/Stage';
import type { ClipFile } from '../formats/clip';
import type { SkeletonData } from '../formats/skeleton';
import { ticker } from '../time/Ticker';
import { SkeletonCompleteEvent, SkeletonFrameEvent } from './Armature';
import { CLIP_COMPLETE, FrameLabelEvent } from './Clip';
import { ClipFactory } from './ClipFactory';
import { SkeletonFactory } from './SkeletonFactory';

const pass = (...frames: number[]) => frames.forEach((elapsed) => ticker.tick(elapsed));

let stage: Stage;
beforeEach(() => {
  stage = new Stage();
});

describe('Clip', () => {
  const file: ClipFile = {
    pictures: { p: { x: 0, y: 0, w: 10, h: 10 } },
    clips: {
      action: {
        frameRate: 10,
        frames: Array.from({ length: 6 }, (_, i) => ({ picture: 'p', x: i, y: 0 })),
        labels: [{ name: 'run', first: 2, last: 4 }],
        events: [{ name: '@normal', frame: 3 }],
      },
    },
  };

  it.each([
    ['without end', -1, 0],
    ['once for a count of 0', 0, 1],
    ['as often as told', 2, 1],
  ])('plays a label %s', (_, count, ends) => {
    const clip = stage.addChild(new ClipFactory(file, texture()).create('action'));
    const told: string[] = [];
    clip.addEventListener(CLIP_COMPLETE, () => told.push('end'));
    clip.addEventListener(FrameLabelEvent.TYPE, (event) => told.push((event as FrameLabelEvent).frameLabel));
    clip.gotoAndPlay('run', count);
    expect(clip.currentFrame).toBe(2);
    pass(100, 100);
    expect(clip.currentFrame).toBe(4);
    expect(told).toEqual(['@normal']);
    pass(...Array.from({ length: 20 }, () => 100));
    expect(told.filter((one) => one === 'end')).toHaveLength(ends);
  });

  it('ends at once where there is nothing to play', () => {
    const clip = stage.addChild(new ClipFactory(file, texture()).create('missing'));
    let ended = 0;
    clip.addEventListener(CLIP_COMPLETE, () => ended++);
    clip.gotoAndPlay('run', 1);
    pass(16);
    expect(ended).toBe(1);
  });

  it('shows nothing once its texture is released', () => {
    const sheet = texture();
    const clip = stage.addChild(new ClipFactory(file, sheet).create('action'));
    sheet.release(true);
    clip.gotoAndPlay('run', -1);
    pass(100, 100);
    expect(clip.view.visible).toBe(false);
  });
});

describe('Skeleton', () => {
  const data: SkeletonData = {
    armatures: {
      Armature: {
        bones: [
          { name: 'hip', x: 10, y: 0 },
          { name: 'arm', parent: 'hip', x: 0, y: -10, rotation: 90 },
        ],
        slots: [{ name: 'hand', bone: 'arm', picture: 'hand', x: 5, y: 0 }],
        animations: {
          attack1: {
            duration: 200,
            playTimes: 1,
            bones: {
              hip: [
                { time: 0, x: 10 },
                { time: 200, x: 30 },
              ],
            },
            events: [{ time: 100, name: 'atk', ints: [1], strings: ['2'] }],
          },
        },
      },
    },
  };

  it('moves parts with their bones, tells of blows and of the end, and rests on the last frame', () => {
    const factory = new SkeletonFactory();
    factory.parseSkeleton(data, 'a');
    factory.parseAtlas({ file: 'a.png', frames: { hand: { x: 0, y: 0, w: 4, h: 4 } } }, texture(), 'a');
    expect(factory.build('Armature', 'b')).toBeUndefined();
    const armature = stage.addChild(factory.build('Armature', 'a')!);
    const told: unknown[] = [];
    armature.addEventListener(SkeletonFrameEvent.TYPE, ({ name, ints }: SkeletonFrameEvent) => told.push([name, ints]));
    armature.addEventListener(SkeletonCompleteEvent.TYPE, () => told.push('end'));
    armature.timeScale = 2;
    armature.play('attack1', 2);
    pass(50);
    expect(told).toEqual([['atk', [1]]]);
    pass(50, 50, 50, 50, 50);
    expect(told).toEqual([['atk', [1]], ['atk', [1]], 'end']);
    const [hand] = armature.view.children;
    expect([hand.localTransform.tx, hand.localTransform.ty].map(Math.round)).toEqual([30, -5]);
    // The hand is four pixels wide, and its bone lies on the side.
    expect(armature.reach).toEqual({ left: expect.closeTo(26), right: expect.closeTo(30) });
  });
});
