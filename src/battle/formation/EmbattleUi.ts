import {
  backButton,
  goldButton,
  group,
  image,
  jadeButton,
  label,
  list,
  panel,
  remoteIcon,
  scroller,
} from '../../core/kit/elements';
import { fitScenery, scenery, showScenery } from '../../core/kit/scenery';
import { getTarget, type GuideStep } from '../../core/views/GuideStep';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Node } from '../../engine/display/Node';
import { Touch, type TouchEvent } from '../../engine/events/TouchEvent';
import { skinned } from '../../engine/ui/skin';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { inRows } from '../../player/heroes/heroRow';
import { kingdomFilter } from '../../player/widgets/KingdomFilter';
import { EmbattleConst, embattleSecType, embattleType } from './EmbattleConst';
import { EmbattleCtrl } from './EmbattleCtrl';
import { ABREAST, EmbattleItemRemderer, EmbattleItemRemderer2 } from './EmbattleItemRemderer';
import { type EmbattleModelItem, PLACE, spreadPlaces, teamPlaces } from './EmbattleModelItem';

/** The front rank stands on the right, the back rank half a step lower: as both will stand in the fight. */
const FRONT = { x: 436, y: 178 };
const BACK = { x: 128, y: 214 };
const STEP = 130;
const PAPER = { bottom: 100, height: 562 };
const LIST = { left: 18, top: 92, bottom: 154 };
const BUTTONS = 76;
/** A finger that moves this far takes a hero along. */
const GRIP = 10;
/** Text styles of what a mode asks of the team. */
const MET = 'newfontStyle45';
const MISSED = 'newfontStyle41';
/** Teams that are kept; all others fight as soon as they are saved. */
const KEPT: readonly number[] = [embattleType.base, embattleType.arena, embattleType.warlords];

const EmbattleUiSkin = group({}, [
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
  group({ id: 'downGroup', left: 0, right: 0, bottom: PAPER.bottom, height: PAPER.height }, [
    kingdomFilter({ id: 'typeGroup', x: 22, y: 6 }),
    scroller({ id: 'itemScroll', left: LIST.left, right: LIST.left, top: LIST.top, bottom: LIST.bottom }, [
      list({ id: 'goodsList', itemRenderer: EmbattleItemRemderer }),
    ]),
    jadeButton({ id: 'shangzhenBtn', label: '一键上阵', horizontalCenter: -130, bottom: BUTTONS }),
    goldButton({ id: 'saveBtn', label: '保存', horizontalCenter: 130, bottom: BUTTONS }),
    goldButton({ id: 'chanllageBtn', label: '挑战', horizontalCenter: 130, bottom: BUTTONS }),
    label({
      id: 'fairylandLab',
      size: 24,
      align: 'center',
      horizontalCenter: -150,
      bottom: BUTTONS + 20,
      width: 330,
      visible: false,
    }),
    group({ id: 'hitImg', left: 12, right: 12, top: 8, bottom: 8, visible: false }, [
      image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0, alpha: 0.94 }),
      label({ styleName: 'heading', size: 30, text: '拖到此处下阵', horizontalCenter: 0, verticalCenter: 0 }),
    ]),
  ]),
  group({ id: 'drawGroup', width: 0, height: 0, alpha: 0.75 }),
]);

/** Arranges a team: taps on cards send heroes to it and home again, a finger moves those who stand there. */
export class EmbattleUi extends skinned(ViewUiBase, EmbattleUiSkin) {
  private readonly modelItemList: readonly EmbattleModelItem[] = [
    this.item1,
    this.item2,
    this.item3,
    this.item4,
    this.item5,
    this.item6,
  ];
  private readonly team = EmbattleCtrl.getInstance();
  /** The place whose hero the finger holds. */
  private dragged: number | undefined;

  constructor() {
    super();
    this.follow(this.team);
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
    this.addClick(this.zhenFaBtn, () => this.team.showMatrixUiFromEmbattle(this.baseIds));
    this.addClick(this.shangzhenBtn, () => this.team.autoEmbattle());
    this.addClick(this.saveBtn, () => this.team.saveEmbattle());
    this.addClick(this.chanllageBtn, () => this.team.saveEmbattle());
    this.addDataEventListener(EmbattleConst.SET_HERO_EMBATTLE_DATA, this.showTeam, this);
    this.addDataEventListener(EmbattleConst.ADD_EMBATTLE_HERO_DATA, this.fly, this);
    this.addDataEventListener(EmbattleConst.DEL_EMBATTLE_HERO_DATA, this.showTeam, this);
    if (this.team.hasWounds) this.goodsList.itemRenderer = EmbattleItemRemderer2;
    this.showButtons();
    this.typeGroup.whenChosen((realm) => this.goodsList.show(inRows(this.team.getHeroDataByRealm(realm), ABREAST)));
    this.showTeam();
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    const rest = fitScenery(this);
    this.fieldGroup.top = rest / 2;
    spreadPlaces(this.modelItemList, STEP + rest / 2);
  }

  /** Cards of the first row, or one of the screen's own buttons. */
  override guideTarget(step: GuideStep): Node | undefined {
    return step.targetPath.startsWith('itemGroup_')
      ? getTarget(step, this.goodsList.getRenderer(0))
      : getTarget(step, this, true);
  }

  private showButtons(): void {
    const isKept = KEPT.includes(this.team.type);
    const isFight = !isKept || this.team.sign === embattleSecType.hangup;
    this.shangzhenBtn.visible = isKept;
    this.saveBtn.visible = !isFight;
    this.chanllageBtn.visible = isFight;
    this.fairylandLab.visible = this.team.demand !== undefined;
    this.chanllageBtn.horizontalCenter = isKept || this.fairylandLab.visible ? 130 : 0;
  }

  private get baseIds(): number[] {
    return this.team.heroes.map(({ base_id }) => base_id);
  }

  // ---- The team

  private showTeam(): void {
    this.dropDragged();
    this.modelItemList.forEach((item, i) => item.setModel(this.team.places[i]?.base_id));
    this.powerLabel.text = String(this.team.power);
    const { demand } = this.team;
    if (demand) {
      this.fairylandLab.text = demand.text;
      this.fairylandLab.styleName = demand.isMet ? MET : MISSED;
    }
    const halo = this.team.getMatrixHaloType(this.baseIds);
    this.zhenFaImg.icon = halo ? `matrix/halo${halo}.png` : '';
    this.zhenFaNameLabel.text = this.team.getCurlModel().getMatrixDataById(halo)?.name ?? '暂无阵法';
    this.goodsList.refresh();
  }

  /** From its card to its place. */
  private fly(hero: HeroRecord, at: number): void {
    this.showTeam();
    const rows = this.goodsList.renderers as (EmbattleItemRemderer | EmbattleItemRemderer2)[];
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
