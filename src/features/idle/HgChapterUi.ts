import { McActNameGroup, McAni } from '../../core/anim/McAni';
import { backButton, group, image, label, list, scroller } from '../../core/kit/elements';
import { loadedPicture } from '../../core/kit/loadedPicture';
import { EResHttpItemType } from '../../core/resources/NResMgrConst';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Node } from '../../engine/display/Node';
import { tween } from '../../engine/time/Tween';
import { Collection } from '../../engine/ui/Collection';
import { skinned } from '../../engine/ui/skin';
import { HangupConst } from './HangupConst';
import { HangupCtrl } from './HangupCtrl';
import { CARD, HgChapterItemRender, STAMP_LANDS } from './HgChapterItemRender';
import type { HgChapterEntry } from './hangupRecords';

const WALKER = { x: 522, y: 212, files: 'assets/model/hangup/front/105020', clip: 'move', scale: 1.5, speed: 0.3 };
const RUN = McActNameGroup.action;

const HgChapterUiSkin = group({}, [
  image({ id: 'bgImage', left: 0, right: 0, top: 0, bottom: 0 }),
  image({ id: 'titleImage', source: 'plaque_title', horizontalCenter: 0, y: 126, width: 320 }),
  label({ styleName: 'title', size: 38, text: '征战天下', horizontalCenter: 0, y: 140 }),
  backButton({ id: 'retBtn', x: 16, y: 134 }),
  scroller({ id: 'scroll', left: 0, right: 0, top: 216, bottom: 164, footRoom: 16 }, [
    list({ id: 'chapterList', itemRenderer: HgChapterItemRender }),
  ]),
]);

/** All chapters with their lands. After one is done a walker goes on to the next. */
export class HgChapterUi extends skinned(ViewUiBase, HgChapterUiSkin) {
  private readonly cards = new Collection<HgChapterEntry>();
  private m_moveActor: McAni | undefined;

  constructor() {
    super();
    this.follow(HangupCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bgImage.source = loadedPicture('hangup/chapterbg.jpg');
    this.chapterList.dataProvider = this.cards;
    this.addClick(this.retBtn, () => HangupCtrl.getInstance().chapters.closeChapterView());
    this.addDataEventListener(HangupConst.INIT_CHAPTER_EVT, this.show, this);
    this.addDataEventListener(HangupConst.ENTER_CHAPTER_MOVE_EVT, this.walk, this);
    this.addDataEventListener(HangupConst.CHANGE_ENTER_STATUS_EVT, this.arrive, this);
  }

  private indexOf(chapter: number): number {
    return this.cards.source.findIndex(({ num }) => num === chapter);
  }

  /** The card that counts stands at the top. Once the stamp has landed on it, the walker sets out, wherever the player looks. */
  private show(chapters: readonly HgChapterEntry[], current: number, isEntering: boolean): void {
    this.cards.source = [...chapters];
    this.scroll.scrollV = CARD.height * Math.max(this.indexOf(current), 0);
    if (isEntering) this.after(STAMP_LANDS, () => HangupCtrl.getInstance().chapters.showEnterActorMove());
  }

  private walk(from: number): void {
    const start = WALKER.y + CARD.height * this.indexOf(from);
    const arrive = () => {
      if (this.m_moveActor) this.m_moveActor.visible = false;
      HangupCtrl.getInstance().chapters.executeEnterChapterShow();
    };
    const walker = (this.m_moveActor = this.chapterList.addChild(
      new McAni(`${WALKER.files}.json`, `${WALKER.files}.png`, WALKER.clip, EResHttpItemType.uiEft),
    ));
    walker.scale = WALKER.scale;
    walker.playAct(RUN);
    walker.moveTo(WALKER.x, start);
    // One that can't be had is there at once.
    walker.loadCallback = (isThere) => {
      walker.loadCallback = undefined;
      tween<Node>(walker)
        .to({ y: start + CARD.height }, isThere ? CARD.height / WALKER.speed : 0)
        .call(arrive);
    };
  }

  private arrive(chapter: number): void {
    const card = this.cards.source[this.indexOf(chapter)];
    if (card) card.isWaitEnter = false;
    this.cards.refresh();
  }
}
