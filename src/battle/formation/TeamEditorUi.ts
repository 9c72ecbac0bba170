import { backButton, group, image, label, list, panel, remoteIcon, scroller } from '../../core/kit/elements';
import { fitScenery, scenery, showScenery } from '../../core/kit/scenery';
import { ETurn } from '../../core/views/Turns';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Node } from '../../engine/display/Node';
import { Touch, type TouchEvent } from '../../engine/events/TouchEvent';
import type { Group } from '../../engine/ui/Group';
import type { Component } from '../../engine/ui/Component';
import { skinned } from '../../engine/ui/skin';
import type { HeroCard } from '../../player/heroes/heroCard';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { kingdomFilter } from '../../player/widgets/KingdomFilter';
import { EmbattleCtrl } from './EmbattleCtrl';
import { type EmbattleModelItem, PLACE, spreadPlaces, teamPlaces } from './EmbattleModelItem';

/** The front rank stands on the right, the back rank half a step lower: as both will stand in the fight. */
const FRONT = { x: 436, y: 170 };
const BACK = { x: 128, y: 206 };
const STEP = 130;
const PAPER = { bottom: 100, height: 562 };
const LIST = { left: 18, right: 18, top: 92, bottom: 154 };
export const BUTTONS = 76;
/** A finger that moves this far takes a hero along. */
const GRIP = 10;

const TeamEditorSkin = group({}, [
  ...scenery,
  group({ id: 'fieldGroup', horizontalCenter: 0, width: 720, top: 0, height: 700 }, teamPlaces(FRONT, BACK, STEP)),
  backButton({ id: 'closeBtn', x: 16, y: 134 }),
  group({ horizontalCenter: -40, y: 136, height: 54 }, [
    image({ source: 'panel_dark', width: 270, height: 54, horizontalCenter: 0 }),
    image({ source: 'icon_power', x: -112, y: 8 }),
    label({ id: 'powerLabel', styleName: 'number', size: 30, horizontalCenter: 18, y: 8 }),
  ]),
  group({ id: 'zhenFaBtn', right: 14, y: 132, width: 110, height: 124, centred: true, touchEnabled: true }, [
    image({ source: 'nonematrix', horizontalCenter: 0, y: 0 }),
    remoteIcon({ id: 'zhenFaImg', horizontalCenter: 0, y: 0, width: 90, height: 90 }),
    label({ id: 'zhenFaNameLabel', styleName: 'nameOnPicture', size: 20, horizontalCenter: 0, y: 92 }),
  ]),
  panel({ left: 4, right: 4, ...PAPER }),
  group({ id: 'downGroup', left: 0, right: 0, ...PAPER }, [
    kingdomFilter({ id: 'typeGroup', x: 22, y: 6 }),
    scroller({ id: 'itemScroll', ...LIST }, [list({ id: 'goodsList' })]),
    group({ id: 'hitImg', left: 12, right: 12, top: 8, bottom: 8, visible: false }, [
      image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0, alpha: 0.94 }),
      label({ styleName: 'heading', size: 30, text: '拖到此处下阵', horizontalCenter: 0, verticalCenter: 0 }),
    ]),
  ]),
  group({ id: 'drawGroup', width: 0, height: 0, alpha: 0.75 }),
]);

/** A team that is arranged; places count from 0. */
export interface ArrangedTeam {
  readonly places: readonly (HeroRecord | undefined)[];
  swapPlaces(one: number, other: number): void;
  /** He goes home. */
  delEmbattleById(hero: HeroRecord): void;
}

interface CardRow extends Node {
  cardOf(isIt: (hero: HeroRecord) => boolean): Pick<HeroCard, 'localToGlobal' | 'width' | 'height'> | undefined;
}

/**
 * Arranges a team: heroes fly from their cards to it, and a finger moves those who stand there. Parts that a skin puts into it
 * lie on the paper, where `BUTTONS` is their height over its foot.
 */
export abstract class TeamEditorUi extends skinned(ViewUiBase, TeamEditorSkin) {
  /** Whoever prepares a fight isn't disturbed. */
  override readonly holdsUp = ETurn.offer;
  protected abstract readonly team: ArrangedTeam;
  /** The place whose hero the finger holds. */
  private dragged: number | undefined;
  private readonly modelItemList: readonly EmbattleModelItem[] = [
    ...[this.item1, this.item2, this.item3],
    ...[this.item4, this.item5, this.item6],
  ];
  /** Absent while its own parts come. */
  private readonly paper: Group | undefined = this.downGroup;

  /** Whoever taps twice on his way here means no hero and no button yet. */
  override findTouched(x: number, y: number): Node | true | undefined {
    const met = super.findTouched(x, y);
    return met && this.isUnseen ? this : met;
  }

  override addPart(part: Component): void {
    if (this.paper) this.paper.addChildAt(part, this.paper.getChildIndex(this.hitImg));
    else super.addPart(part);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    showScenery(this, 'hero/wj_pic_bzdi.jpg', 'hero/wj_pic_bzdi_shang.png', 'hero/wj_pic_bzdi_xia.png');
    this.modelItemList.forEach((item, i) => {
      item.setIndex(i + 1);
      item.touchEnabled = true;
      item.touchChildren = false;
      this.addObjEvtListener(item, Touch.begin, (event) => this.take(i, event as TouchEvent));
    });
    this.addClick(this.closeBtn, this.onHide);
    this.addClick(this.zhenFaBtn, () => EmbattleCtrl.getInstance().showMatrixUiFromEmbattle(this.baseIds));
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    const rest = fitScenery(this);
    this.fieldGroup.top = rest / 2;
    spreadPlaces(this.modelItemList, STEP + rest / 2);
  }

  private get heroes(): HeroRecord[] {
    return this.team.places.filter((hero) => hero !== undefined);
  }

  private get baseIds(): number[] {
    return this.heroes.map(({ base_id }) => base_id);
  }

  // ---- The team

  protected showTeam(): void {
    this.dropDragged();
    this.modelItemList.forEach((item, i) => item.setModel(this.team.places[i]?.base_id));
    this.powerLabel.text = String(this.heroes.reduce((sum, { fc }) => sum + fc, 0));
    const formations = EmbattleCtrl.getInstance();
    const halo = formations.getMatrixHaloType(this.baseIds);
    this.zhenFaImg.icon = halo ? `matrix/halo${halo}.png` : '';
    this.zhenFaNameLabel.text = formations.getCurlModel().getMatrixDataById(halo)?.name ?? '暂无阵法';
    this.goodsList.refresh();
  }

  /** From its card to its place. */
  protected fly(hero: HeroRecord, at: number): void {
    this.showTeam();
    const rows = this.goodsList.renderers as Node[] as CardRow[];
    const shown = rows.flatMap((row) => row.cardOf((one) => one === hero) ?? [])[0];
    // Who isn't in sight comes from below.
    const card =
      shown?.localToGlobal(shown.width / 2, shown.height) ??
      this.downGroup.localToGlobal(this.downGroup.width / 2, this.downGroup.height);
    this.modelItemList[at].comeFrom(card.x, card.y);
  }

  // ---- Dragging

  private take(at: number, { stageX, stageY }: TouchEvent): void {
    const hero = this.team.places[at];
    if (!hero || !this.stage) return;
    this.dragged = at;
    this.modelItemList[at].leaveFor(this.drawGroup);
    this.drag(stageX, stageY);
    this.stage.touch.takeOver({
      touchMoved: (x, y) => {
        this.hitImg.visible ||= Math.hypot(x - stageX, y - stageY) > GRIP;
        this.drag(x, y);
      },
      touchReleased: (x, y) => this.release(x, y),
      touchLost: () => this.showTeam(),
    });
  }

  private drag(stageX: number, stageY: number): void {
    const { x, y } = this.globalToLocal(stageX, stageY);
    this.drawGroup.moveTo(x, y + PLACE.height / 3);
    const target = this.placeAt(stageX, stageY);
    this.modelItemList.forEach((item, i) => item.setLigthImgStatus(i === target));
  }

  private placeAt(stageX: number, stageY: number): number {
    return this.modelItemList.findIndex((item) => {
      const { x, y } = item.globalToLocal(stageX, stageY);
      return x >= 0 && y >= 0 && x < PLACE.width && y < PLACE.height;
    });
  }

  private release(stageX: number, stageY: number): void {
    const { dragged } = this;
    const hero = dragged === undefined ? undefined : this.team.places[dragged];
    const target = this.placeAt(stageX, stageY);
    const { y } = this.hitImg.globalToLocal(stageX, stageY);
    if (hero && target >= 0) this.team.swapPlaces(dragged!, target);
    else if (hero && y >= 0 && y < this.hitImg.height) this.team.delEmbattleById(hero);
    this.showTeam();
  }

  /** What the finger held is at its place again. */
  private dropDragged(): void {
    const { dragged } = this;
    if (dragged === undefined) return;
    this.dragged = undefined;
    this.hitImg.visible = false;
    this.modelItemList[dragged].stand();
    for (const one of this.modelItemList) one.setLigthImgStatus(false);
  }
}
