import { group, label } from '../../core/kit/elements';
import { Touch, type TouchEvent } from '../../engine/events/TouchEvent';
import { skinned } from '../../engine/ui/skin';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import { FLOOR } from './ground';
import { MatchPage } from './MatchPage';
import { type ContestSideData, EBattleStatus, WarlordsConst } from './WarlordsConst';

const WarlordsMyContestSkin = group({}, [
  label({
    id: 'dragLab',
    styleName: 'nameOnPicture',
    size: 20,
    text: '拖动武将可调整站位',
    horizontalCenter: 0,
    bottom: FLOOR + 14,
    visible: false,
  }),
  group({ id: 'drawGroup', width: 0, height: 0, alpha: 0.5 }),
]);

/** The player's own match. Between the games he moves his heroes with a finger. */
export class WarlordsMyContestUi extends skinned(MatchPage, WarlordsMyContestSkin) {
  private readonly heads = [new HeadSlot(this.item1), new HeadSlot(this.item2)];
  /** The place whose hero the finger holds. */
  private dragged: number | undefined;

  private get isFighting(): boolean {
    return this.model.isRunning && this.model.status!.battle_status === EBattleStatus.fighting;
  }

  protected override childrenCreated(): void {
    this.addDataEventListener(WarlordsConst.UPDATE_MATCH_EVT, this.showMatch, this);
    this.addDataEventListener(WarlordsConst.PLAY_MY_CONTEST_RECORD, this.play, this);
    super.childrenCreated();
    this.modelGroup.places.forEach((place, i) => {
      place.touchEnabled = true;
      place.touchChildren = false;
      this.addObjEvtListener(place, Touch.begin, (event) => this.take(i, event as TouchEvent));
    });
  }

  protected ask(): void {
    this.ctrl.askMatch();
  }

  override onHide(): void {
    this.dropDragged();
    super.onHide();
  }

  override onDestroy(): void {
    this.dropDragged();
    super.onDestroy();
  }

  protected override updateStatus(): void {
    super.updateStatus();
    this.updateButtons();
  }

  private updateButtons(): void {
    const hasMatch = this.sides.length > 0;
    this.lookGroup.visible = hasMatch && this.isFighting;
    this.dragLab.visible = hasMatch && this.model.isRunning && !this.isFighting && !this.waitLab.visible;
  }

  private showMatch(found: readonly ContestSideData[]): void {
    this.dropDragged();
    this.record = this.model.match?.record_id;
    const own = RoleCtrl.getInstance().getRoleInfo()?.rid;
    const isOwn = ({ role_id }: ContestSideData) => own !== undefined && role_id.isEqual(own);
    const sides = [...found].sort((a, b) => Number(isOwn(b)) - Number(isOwn(a)));
    this.infoGroup.visible = sides.length > 0;
    this.failLab.text = this.reason;
    this.failLab.showWhen(!sides.length);
    this.showSides(sides);
    sides.forEach(({ role_id: id, lev, looks }, i) => this.heads[i].updateData({ id, lev, looks }));
    this.updateButtons();
  }

  protected get reason(): string {
    const { isRunning, isOver, match } = this.model;
    if (!isRunning) return isOver ? '本届比赛已经结束' : '比赛尚未开始';
    return match?.is_join ? '已被淘汰' : this.ctrl.contest.notQualified;
  }

  // ---- Dragging

  private take(at: number, { stageX, stageY }: TouchEvent): void {
    if (!this.stage || this.isFighting || !this.model.isRunning || !this.sides[0]?.heroes[at]) return;
    this.dropDragged();
    this.dragged = at;
    this.modelGroup.places[at].leaveFor(this.drawGroup);
    this.drag(stageX, stageY);
    this.stage.touch.takeOver({
      touchMoved: (x, y) => this.drag(x, y),
      touchReleased: (x, y) => this.release(x, y),
      touchLost: () => this.dropDragged(),
    });
  }

  private drag(stageX: number, stageY: number): void {
    if (this.dragged === undefined) return;
    const { x, y } = this.globalToLocal(stageX, stageY);
    this.drawGroup.moveTo(x, y + 50);
    const target = this.placeAt(stageX, stageY);
    this.modelGroup.places.forEach((place, i) => place.setLigthImgStatus(i === target));
  }

  private placeAt(stageX: number, stageY: number): number {
    return this.modelGroup.places.findIndex((place) => {
      const { x, y } = place.globalToLocal(stageX, stageY);
      return x >= 0 && y >= 0 && x < place.width && y < place.height;
    });
  }

  private release(stageX: number, stageY: number): void {
    const from = this.dragged;
    this.dropDragged();
    const to = this.placeAt(stageX, stageY);
    if (from === undefined || to < 0 || this.isFighting) return;
    const [own, ...rival] = this.sides;
    const heroes = [...own.heroes];
    [heroes[from], heroes[to]] = [heroes[to], heroes[from]];
    const { places } = this.modelGroup;
    if (from !== to) places[from].swapWith(places[to]);
    this.showSides([{ ...own, heroes }, ...rival]);
    this.ctrl.order(heroes.flatMap((hero, i) => (hero ? [{ pos: i + 1, id: hero.id }] : [])));
  }

  /** What the finger held is at its place again. */
  private dropDragged(): void {
    if (this.dragged === undefined) return;
    const { places } = this.modelGroup;
    places[this.dragged].stand();
    this.dragged = undefined;
    for (const place of places) place.setLigthImgStatus(false);
  }
}
