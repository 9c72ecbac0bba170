import type { SkillEffectRow } from '../../common/tables/battleTables';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import type { WorldLayer } from '../../core/clientTables';
import { EResHttpItemType } from '../../core/resources/NResMgrConst';
import { ResMgr } from '../../core/resources/ResMgr';
import type { SizeData } from '../../core/utils/geometry';
import { LoadingWheel } from '../../core/views/LoadingWheel';
import { Node } from '../../engine/display/Node';
import { Texture } from '../../engine/display/Texture';
import { clock } from '../../engine/time/clock';
import { ticker } from '../../engine/time/Ticker';
import { removeTweens, tween } from '../../engine/time/Tween';
import { Picture } from '../../engine/ui/Picture';
import type { BonesActor } from '../actor/BonesActor';
import { EPlayerType } from '../../world/EntityConst';
import { FightHud } from './FightHud';
import { depthOf, placeOf } from './places';
import { SkillNameBanner, TotalCounter } from './StageSigns';

const SHADOW = 'assets/unpack/ui/bonesshadow.png';
/** The ground reaches over the edges: it shakes. */
const GROUND_SCALE = 1.1;
const SHAKE = 10;
const START = { effect: 100000201, scale: 2, time: 870 };
/** Heroes come running from so far from the window's middle. */
const ENTRY = 150;

const centrePicture = (picture: Picture, texture: Texture | undefined) => {
  picture.source = texture;
  picture.anchorOffsetX = (texture?.width ?? 0) / 2;
  picture.anchorOffsetY = (texture?.height ?? 0) / 2;
};

/** The stage on which fights are played. Everything on it is placed from the middle of the window. */
export class RoundFightNode extends Node implements WorldLayer {
  readonly total = new TotalCounter();
  readonly skillName = new SkillNameBanner(() => this.width / 2);
  /** Where words about heroes rise. */
  readonly sceneBelowUpNode = new Node();
  private m_hud: FightHud | undefined;

  private readonly scene = this.addChild(new Node());
  private readonly ground = new Picture();
  private readonly groundEffects = new Node();
  private readonly darkness = new Picture();
  private readonly effectsBelow = new Node();
  private readonly effectsAbove = new Node();
  private readonly actors = new Set<BonesActor>();
  private readonly artifacts = new Set<BonesActor>();
  /** Who is lit while the stage is dark, and who stands before all others. */
  private lit: ReadonlySet<BonesActor> | undefined;
  private front: BonesActor | undefined;
  private windowSize: SizeData = { width: 0, height: 0 };
  private sceneId = 0;
  private startEffect: AnimationNode | undefined;
  private wheel: LoadingWheel | undefined;
  private shaking = { until: 0, side: 1 };

  constructor(private readonly onPass: () => void) {
    super();
    this.name = 'roundFight';
    this.visible = false;
    this.darkness.visible = this.skillName.visible = false;
    for (const layer of [this.effectsBelow, this.effectsAbove, this.sceneBelowUpNode]) layer.touchChildren = false;
    this.arrange();
  }

  fit({ window }: { window: SizeData }): void {
    this.windowSize = window;
    this.scene.moveTo(window.width / 2, window.height / 2);
    this.m_hud?.setSize(window.width, window.height);
    this.darkness.setSize(window.width, window.height);
    this.darkness.moveTo(-window.width / 2, -window.height / 2);
    for (const actor of this.actors) this.placeActor(actor);
  }

  /** Its pictures come after the layers of the world. */
  get hud(): FightHud {
    if (!this.m_hud) {
      this.m_hud = this.addChild(new FightHud(this.onPass));
      this.m_hud.setSize(this.windowSize.width, this.windowSize.height);
    }
    return this.m_hud;
  }

  get width(): number {
    return this.windowSize.width;
  }

  // ---- The scene

  showFightScene(sceneId: number, effects: readonly SkillEffectRow[]): void {
    this.visible = true;
    this.total.hideAllFloat();
    if (sceneId === this.sceneId) return;
    this.sceneId = sceneId;
    ResMgr.getInstance().loadUrlRes(`assets/unpack/fightbg/roundfightbg${sceneId}.jpg`, 'image', (asset) => {
      if (this.sceneId !== sceneId) return;
      if (asset instanceof Texture) this.showGround(asset, effects);
      // The next fight there asks again.
      else this.sceneId = 0;
    });
  }

  private showGround(texture: Texture, effects: readonly SkillEffectRow[]): void {
    centrePicture(this.ground, texture);
    this.ground.scale = GROUND_SCALE;
    this.groundEffects.destroyChildren();
    for (const row of effects) {
      const effect = GlobalCtrl.getInstance().getAnimation(row.ani_id, EResHttpItemType.mapEft);
      if (!effect) continue;
      effect.rotation = row.angle;
      effect.setMcScale(row.scaleX, row.scaleY);
      effect.moveTo(row.offsetX, row.offsetY);
      effect.playAni(-1, row.delay);
      this.groundEffects.addChild(effect);
    }
  }

  /** Everything that played on it is over. */
  hideFightScene(): void {
    this.visible = false;
    removeTweens(this);
    this.showWheel(false);
    this.stopShaking();
    this.finishSkillShow();
    this.skillName.hide();
    this.total.hideAllFloat();
    this.effectsBelow.destroyChildren();
    this.effectsAbove.destroyChildren();
  }

  addSceneEffect(effect: Node, isOver: boolean): void {
    (isOver ? this.effectsAbove : this.effectsBelow).addChild(effect);
  }

  /** The ground shakes; a new shake takes the place of the running one. */
  fightShock(duration: number): void {
    if (!(duration > 0)) return;
    this.shaking.until = clock() + duration;
    ticker.add(this.shake, this);
  }

  private shake(): void {
    if (clock() >= this.shaking.until) {
      this.stopShaking();
      return;
    }
    this.shaking.side *= -1;
    this.ground.moveTo(SHAKE * this.shaking.side, -SHAKE * this.shaking.side);
  }

  private stopShaking(): void {
    ticker.remove(this.shake, this);
    this.ground.moveTo(0, 0);
  }

  // ---- Actors

  newShadowItem(): Node {
    const shadow = new Picture();
    ResMgr.getInstance().loadUrlRes(SHADOW, 'image', (asset) => {
      if (asset instanceof Texture && !shadow.destroyed) centrePicture(shadow, asset);
    });
    return shadow;
  }

  addBonesActor(actor: BonesActor): void {
    this.actors.add(this.scene.addChild(actor));
    this.placeActor(actor);
    this.arrange();
  }

  private placeActor(actor: BonesActor): void {
    const { group, pos } = actor.role;
    const { x, y } = placeOf(group, pos, this.width);
    Object.assign(actor.home, { x, y });
    actor.room = this.width / 2;
    actor.moveTo(x, y);
  }

  /** Artifacts are seen only while they act. */
  addArtifactActor(artifact: BonesActor): void {
    artifact.visible = false;
    this.artifacts.add(this.scene.addChild(artifact));
    this.arrange();
  }

  removeActor(actor: BonesActor): void {
    this.actors.delete(actor);
    this.artifacts.delete(actor);
    if (this.front === actor) this.front = undefined;
    this.scene.removeChild(actor);
  }

  /** Whether everybody can be seen. */
  get isReady(): boolean {
    return [...this.actors, ...this.artifacts].every((actor) => actor.isReady);
  }

  /** The field is empty as long as somebody is on his way. */
  showWheel(isShown: boolean): void {
    this.wheel?.destroy();
    this.wheel = isShown ? this.scene.addChild(new LoadingWheel()) : undefined;
  }

  /** Off the stage, until the fight begins. */
  setActorShowPos(actors: Iterable<BonesActor>): void {
    for (const actor of actors) {
      actor.visible = false;
      actor.x = actor.home.x - (this.width / 2 - ENTRY) * actor.direction;
    }
  }

  playRunIn(actors: Iterable<BonesActor>): void {
    for (const actor of actors) {
      actor.visible = true;
      actor.playRun(actor.home.x, actor.home.y, () => {});
    }
  }

  /** The word that begins the fight; it is left out while it isn't there yet. */
  playFightShow(then: () => void): void {
    const global = GlobalCtrl.getInstance();
    if (!this.startEffect && global.isAniExist(START.effect)) {
      this.startEffect = global.getAnimation(START.effect, EResHttpItemType.roundFightEft) ?? undefined;
      if (this.startEffect) {
        this.startEffect.scale = START.scale;
        this.scene.addChild(this.startEffect);
      }
    } else if (!this.startEffect) global.preLoadAniRes(START.effect, EResHttpItemType.roundFightEft, true);
    this.startEffect?.playAni(1);
    tween<Node>(this)
      .wait(this.startEffect ? START.time : 100)
      .call(then);
  }

  /** Before all others, while it strikes. */
  actorJump(actor: BonesActor | undefined): void {
    this.front = actor;
    this.arrange();
  }

  /** Darkness falls on everybody but the given ones. */
  startSkillShow(lit: ReadonlySet<BonesActor>, front?: BonesActor): void {
    this.lit = lit;
    this.front = front;
    this.darkness.source = 'sys_mask_hei1';
    this.arrange();
  }

  finishSkillShow(): void {
    this.lit = this.front = undefined;
    this.arrange();
  }

  private arrange(): void {
    const { lit, front } = this;
    this.darkness.visible = lit !== undefined;
    const heroes = [...this.actors].sort((a, b) => depthOf(a.role) - depthOf(b.role));
    const isLit = (actor: BonesActor) => actor !== front && (!lit || lit.has(actor));
    const order: (Node | undefined)[] = [
      this.ground,
      this.groundEffects,
      ...heroes.filter((actor) => actor !== front && !isLit(actor)),
      this.darkness,
      this.effectsBelow,
      ...heroes.filter(isLit),
      front,
      ...this.artifacts,
      this.effectsAbove,
      this.sceneBelowUpNode,
      this.total,
      this.skillName,
      this.startEffect,
    ];
    order.filter((node) => node !== undefined).forEach((node, i) => this.scene.addChildAt(node, i));
  }

  get heroes(): ReadonlySet<BonesActor> {
    return this.actors;
  }

  /** The heroes of one side. */
  sideOf(group: EPlayerType): BonesActor[] {
    return [...this.actors].filter(({ role }) => role.group === group);
  }
}
