import { playEffect } from '../../common/global/playEffect';
import type { AnimationNode } from '../../core/anim/AnimationNode';
import { goldButton, group, helpButton, image, label, list, panel, scroller } from '../../core/kit/elements';
import { SoundMgr } from '../../core/SoundMgr';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Node, Point } from '../../engine/display/Node';
import { ease } from '../../engine/time/ease';
import { tween } from '../../engine/time/Tween';
import type { Component } from '../../engine/ui/Component';
import { skinned } from '../../engine/ui/skin';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import { HeroConst } from '../heroes/HeroConst';
import type { ResolveRewardEntry } from '../heroes/resolveRewards';
import { TipsCtrl } from '../tips/TipsCtrl';
import { type ResolvePlace, resolvePlace } from './ResolvePlace';
import { ResolveStripRenderer } from './resolveRewardRenderers';
import { pageScroller } from '../widgets/pageScroller';

/** The scenery's middle, which the places stand in, and where it ends for the player. */
const STAGE = { width: 720, height: 1280, foot: 630 };
/** The mouth of the bronze tripod, to which all light draws. */
const FIRE = { x: 360, y: 392 };
/** Things that are chosen at once follow each other at this distance. */
const STEP = 100;
const EFFECTS = { fire: 3_000_005, dissolves: 1_000_062, meets: 1_000_014 };
/** When all have become light, this draws away, smaller and smaller; milliseconds. */
const LIGHT = { rests: 780, flies: 340, scale: 0.8, height: 40 };

const ResolvePageSkin = group({}, [
  group({ id: 'rosterGroup', left: 0, right: 0, top: STAGE.foot, bottom: 100 }, [
    image({ source: 'panel_dark', left: 4, right: 4, top: 0, height: 112 }),
    label({ id: 'rewardHint', styleName: 'smallOnDark', x: 30, y: 44 }),
    scroller({ id: 'rewardScroll', x: 14, y: 5, width: 506, height: 102, horizontal: true, vertical: false }, [
      list({ id: 'rewardList', layout: { direction: 'across' } }),
    ]),
    goldButton({ id: 'btn2', width: 168, height: 76, right: 18, top: 18 }),
    panel({ left: 4, right: 4, top: 110, bottom: 0 }),
    label({ id: 'choiceNumLabel', styleName: 'name', size: 21, align: 'right', right: 28, y: 130 }),
    label({ id: 'numLabel', styleName: 'bodySmall', align: 'right', right: 28, y: 166 }),
    pageScroller({ id: 'itemScroll', left: 18, right: 18, top: 208, bottom: 18 }, [list({ id: 'goodsList' })]),
    label({ id: 'noneLabel', styleName: 'body', horizontalCenter: 0, top: 300, visible: false }),
  ]),
  group({ id: 'stageGroup', horizontalCenter: 0, verticalCenter: 0, width: STAGE.width, height: STAGE.height }, [
    group({ id: 'fireGroup', ...FIRE, width: 0, height: 0 }),
    resolvePlace({ id: 'place1', x: 256, y: 346 }),
    resolvePlace({ id: 'place2', x: 464, y: 346 }),
    resolvePlace({ id: 'place0', x: 100, y: 382 }),
    resolvePlace({ id: 'place3', x: 620, y: 382 }),
    resolvePlace({ id: 'place4', x: 88, y: 564 }),
    resolvePlace({ id: 'place7', x: 632, y: 564 }),
    resolvePlace({ id: 'place5', x: 262, y: 590 }),
    resolvePlace({ id: 'place6', x: 458, y: 590 }),
    group({ id: 'effectGroup', width: 0, height: 0 }),
  ]),
  helpButton({ id: 'wenhaoBtn', right: 202, y: 141 }),
]);

/** What the page calls the things that are given up there. */
interface AltarWords {
  thing: string;
  act: string;
  /** The act as the list's heading has it, where that is another word. */
  listAct?: string;
  help: string;
}

/** The altar: things are chosen below, stand on it, and become light. */
export abstract class ResolvePage<Thing extends { id: number }> extends skinned(ViewUiBase, ResolvePageSkin) {
  protected abstract readonly words: AltarWords;
  private readonly places = [
    this.place0,
    this.place1,
    this.place2,
    this.place3,
    this.place4,
    this.place5,
    this.place6,
    this.place7,
  ];

  protected abstract get choice(): { clearAllResolve(): void; isResolveChoice(id: number): boolean };
  /** Its cell in the list, if that is in sight. */
  protected abstract cellOf(thing: Thing): Component | undefined;
  protected abstract put(thing: Thing, place: ResolvePlace, from: Point): void;
  /** Marks the list anew, and asks what would come back. */
  protected abstract choiceChanged(): void;

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { thing, act, help } = this.words;
    this.rewardHint.text = `点选下方${thing}，此处显示${act}所得`;
    this.btn2.label = act;
    this.noneLabel.text = `暂无可${act}的${thing}`;
    for (const { hintLabel } of this.places) hintLabel.text = `放入${thing}`;
    this.stageGroup.touchEnabled = this.stageGroup.touchChildren = false;
    this.rewardList.itemRenderer = ResolveStripRenderer;
    this.addClick(this.wenhaoBtn, () => TipsCtrl.getInstance().showStringTips({ str: help }));
    playEffect(this.fireGroup, EFFECTS.fire, { count: -1, scale: 1.7 });
    this.showCount();
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.rosterGroup.top = (height - STAGE.height) / 2 + STAGE.foot;
  }

  /** The list has been filled. */
  protected showNumber(count: number): void {
    const { thing, act, listAct = act } = this.words;
    this.itemScroll.scrollToTop();
    this.numLabel.text = `可${listAct}${thing}：${count}`;
    this.noneLabel.visible = !count;
  }

  protected showRewards(entries: readonly ResolveRewardEntry[]): void {
    this.rewardList.refresh(entries);
    this.rewardScroll.scrollH = 0;
    this.rewardHint.visible = !entries.length;
  }

  private showCount(): void {
    const count = this.places.filter(({ heldId }) => heldId !== undefined).length;
    this.choiceNumLabel.text = `已放入${this.words.thing}：${count}/${HeroConst.SET_HERO_RESOLVE_MAX_NUM}`;
  }

  // ---- The altar

  protected add(thing: Thing, order = 0): void {
    const place = this.places.find(({ heldId }) => heldId === undefined);
    if (!place) return;
    place.heldId = thing.id;
    const come = () => {
      if (place.heldId !== thing.id) return;
      this.put(thing, place, this.startOf(thing));
      this.changed();
    };
    if (order)
      tween<Node>(place)
        .wait(order * STEP)
        .call(come);
    else come();
  }

  protected remove({ id }: { id: number }): void {
    this.places.find(({ heldId }) => heldId === id)?.clear();
    this.changed();
  }

  /** Takes everything back from the altar. */
  protected beginAnew(): void {
    this.choice.clearAllResolve();
    for (const place of this.places) place.clear();
    this.changed();
  }

  private changed(): void {
    this.showCount();
    this.choiceChanged();
  }

  /** The foot of its cell, or the list's edge where the cell lies beyond it. */
  private startOf(thing: Thing): Point {
    const cell = this.cellOf(thing);
    const { width, height } = this.itemScroll;
    const edge = this.itemScroll.localToGlobal(width / 2, height);
    const foot = cell?.localToGlobal(cell.width / 2, cell.height) ?? edge;
    return { x: foot.x, y: Math.min(foot.y, edge.y) };
  }

  /** The server has taken what isn't chosen any more. */
  protected dissolve(): void {
    this.effectGroup.destroyChildren();
    const left = this.places.filter(({ heldId }) => heldId !== undefined && !this.choice.isResolveChoice(heldId));
    const [first] = left.filter(({ isFilled }) => isFilled).map((place) => this.lightOf(place));
    if (first) first.setBackFun(() => this.endDissolving());
    else this.endDissolving();
    for (const place of left) place.dissolve();
    tween<Node>(this.fireGroup)
      .wait(LIGHT.rests + LIGHT.flies)
      .call(() => playEffect(this.fireGroup, EFFECTS.meets, { scale: 1.5 }));
    this.changed();
    SoundMgr.getInstance().playSound('ui/resolve');
  }

  /** What becomes of a thing: it draws to the fire. */
  private lightOf({ x, y }: Point): AnimationNode | undefined {
    const light = playEffect(this.effectGroup, EFFECTS.dissolves, { scale: 2 });
    if (!light) return undefined;
    light.moveTo(x, y);
    const { rests, flies, scale, height } = LIGHT;
    const inFire = { x: FIRE.x, y: FIRE.y + height, scaleX: scale, scaleY: scale };
    tween<Node>(light).wait(rests).to(inFire, flies, ease.quintIn);
    return light;
  }

  /** The light has gathered: the server's gifts may be seen. */
  private endDissolving(): void {
    this.effectGroup.destroyChildren();
    BackpackCtrl.getInstance().showHeroResolveReward();
  }

  override onDestroy(): void {
    super.onDestroy();
    this.choice.clearAllResolve();
    this.endDissolving();
  }
}
