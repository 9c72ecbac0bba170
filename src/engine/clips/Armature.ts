import { Container, Sprite, Texture as PixiTexture } from 'pixi.js';
import type { Texture, TextureUser } from '../display/Texture';
import { BaseEvent } from '../events/BaseEvent';
import type { FrameEvent } from '../formats/skeleton';
import { PlayedNode } from './PlayedNode';
import { type Animation, type Model, sample, STRIDE } from './skeletonModel';

/** Raised when a counted play has ended. */
export class SkeletonCompleteEvent extends BaseEvent {
  static readonly TYPE = 'skeletonComplete';

  constructor(readonly animation: string) {
    super(SkeletonCompleteEvent.TYPE);
  }
}

/** Raised when the play head passes an event of the animation: the blow of an attack. */
export class SkeletonFrameEvent extends BaseEvent {
  static readonly TYPE = 'skeletonFrame';

  constructor(
    readonly name: string,
    readonly ints: readonly number[],
    readonly strings: readonly string[],
  ) {
    super(SkeletonFrameEvent.TYPE);
  }
}

/** From one animation to the next the limbs glide this long instead of jumping. */
const BLEND_TIME = 90;

/** Stands where its bone has it; to take that apart into place, turn and scale would cost more than the rest. */
class Part extends Sprite {
  set(a: number, b: number, c: number, d: number, x: number, y: number): void {
    this.localTransform.set(a, b, c, d, x, y);
    this._onUpdate();
  }

  override updateLocalTransform(): void {}
}

/** A jointed figure. */
export class Armature extends PlayedNode implements TextureUser {
  timeScale = 1;
  private readonly sprites: Part[];
  private readonly bones: Int16Array;
  private readonly pose: Float32Array;
  private readonly blendFrom: Float32Array;
  /** a, b, c, d, tx, ty of every bone in the figure's space. */
  private readonly world: Float32Array;
  private blendLeft = 0;
  private animationName = '';
  private animation: Animation | undefined;
  private time = 0;
  private plays = 0;

  constructor(
    private readonly model: Model,
    pictures: ReadonlyMap<string, PixiTexture>,
    private readonly texture?: Texture,
  ) {
    super(new Container());
    texture?.addUser(this);
    const { data, rest } = model;
    this.pose = Float32Array.from(rest);
    this.blendFrom = Float32Array.from(rest);
    this.world = new Float32Array(data.bones.length * 6);
    this.bones = Int16Array.from(data.slots, ({ bone }) => data.bones.findIndex(({ name }) => name === bone));
    this.sprites = data.slots.map(({ picture, hidden }) => {
      const sprite = new Part(texture?.released ? undefined : pictures.get(picture));
      sprite.visible = !hidden;
      return this.view.addChild(sprite);
    });
    this.show();
  }

  hasAnimation(name: string): boolean {
    return this.model.animations.has(name);
  }

  /** From the leftmost point that is drawn to the rightmost one, as it stands now. */
  get reach(): { left: number; right: number } {
    const corners = this.sprites
      .filter(({ visible }) => visible)
      .flatMap(({ localTransform: { a, c, tx }, visualBounds: { minX, maxX, minY, maxY } }) =>
        [a * minX, a * maxX].flatMap((x) => [tx + x + c * minY, tx + x + c * maxY]),
      );
    return { left: Math.min(...corners), right: Math.max(...corners) };
  }

  get playing(): string | undefined {
    return this.running ? this.animationName : undefined;
  }

  /** Starts an animation from its beginning: `times` 0 without end, -1 as its data says. */
  play(name: string, times = -1): void {
    const { model } = this;
    const animation = model.animations.get(name);
    if (!animation) {
      // It stands still; whoever waits for the end of a counted play hears of it in the next frame.
      this.animation = undefined;
      this.animationName = name;
      this.run(times > 0);
      return;
    }
    if (this.animation) {
      this.blendFrom.set(this.pose);
      this.blendLeft = BLEND_TIME;
    }
    model.data.slots.forEach(({ hidden }, i) => {
      this.sprites[i].alpha = hidden ? 0 : 1;
      this.sprites[i].visible = !hidden;
    });
    this.animationName = name;
    this.animation = animation;
    this.time = 0;
    this.plays = times < 0 ? animation.data.playTimes : times;
    this.apply();
    this.run(true);
  }

  /** @internal */
  advance(elapsed: number): void {
    const { animation } = this;
    if (!animation) {
      this.end();
      return;
    }
    const { duration, events } = animation.data;
    const step = elapsed * this.timeScale;
    let before = this.time;
    this.time += step;
    this.blendLeft = Math.max(this.blendLeft - step, 0);
    while (this.time >= duration) {
      if (events) this.tellEvents(events, before, duration, animation);
      if (this.animation !== animation || !this.running) return;
      const isCounted = this.plays > 0;
      if ((isCounted && --this.plays === 0) || duration <= 0) {
        this.time = duration;
        this.apply();
        if (isCounted) this.end();
        else this.run(false);
        return;
      }
      this.time -= duration;
      before = -1;
    }
    if (events) this.tellEvents(events, before, this.time, animation);
    if (this.animation === animation && !this.destroyed) this.apply();
  }

  private end(): void {
    this.run(false);
    this.dispatchEvent(new SkeletonCompleteEvent(this.animationName));
  }

  private tellEvents(events: readonly FrameEvent[], after: number, until: number, animation: Animation): void {
    for (const { time, name, ints = [], strings = [] } of events) {
      if (time <= after && !(time === 0 && after === 0)) continue;
      if (time > until) continue;
      this.dispatchEvent(new SkeletonFrameEvent(name, ints, strings));
      if (this.animation !== animation || this.destroyed) return;
    }
  }

  /** Brings bones and pictures to where the current time has them. */
  private apply(): void {
    const { pose, model, animation, time } = this;
    pose.set(model.rest);
    if (animation) for (const one of animation.tracks) pose[one.slot] = sample(one, time);
    if (this.blendLeft > 0) {
      const share = this.blendLeft / BLEND_TIME;
      for (let i = 0; i < pose.length; i++) pose[i] += (this.blendFrom[i] - pose[i]) * share;
    }
    if (animation) {
      for (const one of animation.fades) {
        const alpha = sample(one, time);
        this.sprites[one.slot].alpha = alpha;
        this.sprites[one.slot].visible = alpha > 0;
      }
    }
    this.show();
  }

  private show(): void {
    const {
      pose,
      world,
      model: { parents, data },
    } = this;
    for (let i = 0, p = 0, w = 0; i < parents.length; i++, p += STRIDE, w += 6) {
      const radians = (pose[p + 2] * Math.PI) / 180;
      const cos = Math.cos(radians);
      const sin = Math.sin(radians);
      const a = cos * pose[p + 3],
        b = sin * pose[p + 3],
        c = -sin * pose[p + 4],
        d = cos * pose[p + 4];
      const x = pose[p],
        y = pose[p + 1];
      const up = parents[i] * 6;
      if (up < 0) {
        world[w] = a;
        world[w + 1] = b;
        world[w + 2] = c;
        world[w + 3] = d;
        world[w + 4] = x;
        world[w + 5] = y;
        continue;
      }
      const ua = world[up],
        ub = world[up + 1],
        uc = world[up + 2],
        ud = world[up + 3];
      world[w] = ua * a + uc * b;
      world[w + 1] = ub * a + ud * b;
      world[w + 2] = ua * c + uc * d;
      world[w + 3] = ub * c + ud * d;
      world[w + 4] = ua * x + uc * y + world[up + 4];
      world[w + 5] = ub * x + ud * y + world[up + 5];
    }
    for (let i = 0; i < this.sprites.length; i++) {
      const w = this.bones[i] * 6;
      if (w < 0) continue;
      const { x, y, scale = 1 } = data.slots[i];
      const a = world[w],
        b = world[w + 1],
        c = world[w + 2],
        d = world[w + 3];
      this.sprites[i].set(a * scale, b * scale, c * scale, d * scale, a * x + c * y + world[w + 4], b * x + d * y + world[w + 5]);
    }
  }

  /** @internal */
  textureReleased(): void {
    for (const sprite of this.sprites) sprite.texture = PixiTexture.EMPTY;
  }

  override destroy(): void {
    this.texture?.removeUser(this);
    super.destroy();
  }
}
