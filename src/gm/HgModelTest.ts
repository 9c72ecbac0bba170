import type { AnimationNode } from '../core/anim/AnimationNode';
import { dialogFrame } from '../core/kit/dialogFrame';
import { goldButton, group, jadeButton } from '../core/kit/elements';
import { GameConfig } from '../core/GameConfig';
import { EResHttpItemType } from '../core/resources/NResMgrConst';
import { CommonUtils } from '../core/utils/CommonUtils';
import { PosData, TwVector } from '../core/utils/geometry';
import { ViewUiBase } from '../core/views/ViewUiBase';
import { removeTweens, tween } from '../engine/time/Tween';
import { skinned } from '../engine/ui/skin';
import { EBlendType } from '../common/global/GlobalConst';
import { GlobalCtrl } from '../common/global/GlobalCtrl';
import { GmCtrl } from './GmCtrl';
import { HgFigure } from './HgFigure';

const HgModelTestSkin = group({}, [
  group({ width: 680, height: 760, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('模型'),
    jadeButton({ id: 'origBtn', label: '起点', horizontalCenter: -130, bottom: 36 }),
    goldButton({ id: 'skillBtn', label: '攻击', horizontalCenter: 130, bottom: 36 }),
  ]),
]);

/** What the command says the model does. */
const ARGUMENTS = 4;
const LEFT = '0';
const DOWN = 2;
const HEAD = 1;
const MIDDLE = 2;
const ROTATE = 3;
/** Effects fly so far, in both directions, and so far in each step of the game. */
const RANGE = 200;
const SPEED = 10;

interface PlacedEffect {
  node: AnimationNode;
  target: PosData;
}

/** Shows testers a hero's figure of the idle map, its blow, and where its effects begin and fly. */
export class HgModelTest extends skinned(ViewUiBase, HgModelTestSkin) {
  private figure: HgFigure | undefined;
  private isDown = true;
  private skillId = 0;
  private standing: AnimationNode[] = [];
  private flying: AnimationNode[] = [];

  constructor() {
    super();
    this.follow(GmCtrl.getInstance());
    this.isMainDown = false;
    this.showMask();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.closeBtn, this.onHide);
    this.addClick(this.skillBtn, () => this.figure?.playSkill());
    this.addClick(this.origBtn, this.origBtnClick);
  }

  /** Hero id, where it faces (0 left), 1 up or 2 down, and the skill's id, joined by ";". */
  setData(text: string): void {
    const parts = text.split(';');
    if (parts.length !== ARGUMENTS) return;
    const [heroId, facing, direction, skillId] = parts;
    const models = GlobalCtrl.getInstance().getHangupModelInfos(Number(heroId));
    if (!models) return;
    this.figure?.destroy();
    this.isDown = Number(direction) === DOWN;
    this.skillId = Number(skillId);
    const [front, back] = models;
    this.figure = this.addChild(new HgFigure(this.isDown ? front : back, facing !== LEFT, () => this.playSkillEffect()));
    this.figure.moveTo(this.width / 2, this.height / 2);
    for (const id of this.effectIds) GlobalCtrl.getInstance().isEffectExist(id, true);
  }

  private get effectIds(): number[] {
    return GlobalCtrl.getInstance().getHgSkillFlyEffect(this.skillId) ?? [];
  }

  /** Effects that are still loading come with the next tap. */
  private placeEffects(): PlacedEffect[] {
    const { figure } = this;
    return figure ? this.effectIds.flatMap((id) => this.placeEffect(figure, id) ?? []) : [];
  }

  private placeEffect(figure: HgFigure, id: number): PlacedEffect | undefined {
    const global = GlobalCtrl.getInstance();
    const row = global.getCurlModel().getEffectData(id);
    const node = row && global.isEffectExist(id, true) ? global.getAnimation(row.ani_id, EResHttpItemType.uiEft) : null;
    if (!row || !node) return undefined;
    node.rotation = row.angle;
    node.playAni(-1, row.delay);
    if (row.blend_type === EBlendType.add) CommonUtils.setAddBlendModel(node);
    node.scaleX = row.scaleX;
    node.scaleY = row.scaleY;

    const side = figure.isRight ? 1 : -1;
    const offset = this.isDown
      ? (global.getHgSkillDownDifferPos(this.skillId) ?? new PosData())
      : new PosData(row.offsetX, row.offsetY);
    const { y: top, height } = figure.bodyBounds;
    const rise = row.node_type === HEAD ? top : row.node_type === MIDDLE ? top + height / 2 : 0;
    this.addChild(node).moveTo(figure.x + offset.x * side, figure.y + offset.y + rise);
    const target = new PosData(node.x + RANGE * side, node.y + RANGE * (this.isDown ? 1 : -1));
    for (const [type, , , angle] of row.tween.split(';').map((entry) => entry.split('#').map(Number))) {
      if (type === ROTATE) node.rotation = angle || (node.getRotateByPos(target.x, target.y) ?? 0);
    }
    return { node, target };
  }

  private origBtnClick(): void {
    this.removeStanding();
    this.standing = this.placeEffects().map(({ node }) => node);
  }

  private removeStanding(): void {
    for (const node of this.standing.splice(0)) node.destroy();
  }

  private playSkillEffect(): void {
    this.removeStanding();
    for (const { node, target } of this.placeEffects()) {
      const distance = TwVector.getLength(TwVector.subtract(target, new PosData(node.x, node.y)));
      this.flying.push(node);
      tween(node)
        .to({ x: target.x, y: target.y }, Math.ceil((distance / SPEED) * GameConfig.frameTime))
        .call(() => this.finishFlyEffect(node));
    }
  }

  private finishFlyEffect(node: AnimationNode): void {
    this.flying = this.flying.filter((one) => one !== node);
    node.destroy();
  }

  override onDestroy(): void {
    for (const node of this.flying) removeTweens(node);
    super.onDestroy();
  }
}
