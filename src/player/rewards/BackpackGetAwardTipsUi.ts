import { closeHint, guideClose } from '../../core/kit/closeHint';
import { goldButton, group, image, jadeButton, label, panel, scroller } from '../../core/kit/elements';
import { EResHttpItemType } from '../../core/resources/NResMgrConst';
import { SoundMgr } from '../../core/SoundMgr';
import { ETurn } from '../../core/views/Turns';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { Touch, type TouchEvent } from '../../engine/events/TouchEvent';
import type { Node } from '../../engine/display/Node';
import { tween } from '../../engine/time/Tween';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { type AwardPopupRequest, BackpackConst, getAwardTipsType } from '../bag/BackpackConst';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import { PropsCtrl } from '../items/PropsCtrl';
import { doors, openDoor } from '../main/doors';
import { LimitedTimeGiftCtrl } from '../payments/LimitedTimeGiftCtrl';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { AwardGrid, COLUMNS } from './AwardGrid';
import { ARRIVAL_EFFECT } from './BackpackGetArwardItem';

const OPENING = 200;
/** Where the middles of the goods stand. */
const GRID = { left: 73.5, top: 79, width: 121, height: 168 };
/** How much wider the place to the right of the goods is than that to their left. */
const SPARE = 47.5;
/** What comes alone, as a first great hero does, is shown larger. */
const ALONE = 1.5;
/** The paper grows with the goods, up to four rows; of what lies above them one sees how it ends. */
const MOST_HEIGHT = 4 * GRID.height + 30;
/** Around the goods; the two buttons take more room below them. */
const FRAME = { top: 126, bottom: 16, buttons: 96 };
/** From the popup's lower edge to the middle of the words that say how it closes: there the tutorial points. */
const HINT = 36;
/** From its upper edge to the middle of the rays. They lie beside it: where they turn a tap means the same as before. */
const RAYS = 90;
const TURN = 0.5;
/** What calling heroes once more takes. */
const SUMMON_TOKEN = 1_000_120;
/** Heroes of so many stars bring an offer. */
const GREAT_STARS = 5;

const BackpackGetAwardTipsUiSkin = group({}, [
  image({
    id: 'lightImage',
    source: 'rays',
    width: 1300,
    height: 1300,
    horizontalCenter: 0,
    centred: true,
    alpha: 0.6,
    visible: false,
  }),
  group({ id: 'group', width: 640, height: 340, horizontalCenter: 0, verticalCenter: 0, centred: true, touchEnabled: true }, [
    panel({ left: 0, right: 0, top: 40, bottom: 0 }),
    image({ id: 'img1', source: 'ribbon_title', horizontalCenter: 0, top: -12, visible: false }),
    label({ id: 'img2', styleName: 'title', size: 50, text: '恭喜获得', horizontalCenter: 0, top: 0, visible: false }),
    image({ id: 'img3', source: 'line_paper', left: 40, right: 40, top: 108, visible: false }),
    scroller({ id: 'itemScroll', horizontalCenter: 0, top: FRAME.top, visible: false }, [group({ id: 'goodsGroup' })]),
    group(
      { id: 'btnGroup', left: 0, right: 0, height: 72, bottom: 30, layout: row({ gap: 40, justify: 'middle' }), visible: false },
      [jadeButton({ id: 'leftBtn', label: '确定' }), goldButton({ id: 'rightBtn', label: '再来一次' })],
    ),
    closeHint({ id: 'tipsImg', visible: false }),
  ]),
  group({ id: 'uiGroup', left: 0, right: 0, top: 0, bottom: 0 }, [guideClose({ id: 'guideClose' })]),
]);

/** Shows what the player has just received, one thing after the other. A tap beside the goods closes it. */
export class BackpackGetAwardTipsUi extends skinned(ViewUiBase, BackpackGetAwardTipsUiSkin) {
  override readonly holdsUp = ETurn.guide;
  private hasGreatHero = false;
  private type = getAwardTipsType.normal;
  private readonly awards = new AwardGrid(this.itemScroll, {
    most: MOST_HEIGHT,
    places: GRID,
    onShown: () => SoundMgr.getInstance().playSound('ui/gainsound2'),
    onEnd: () => (this.btnGroup.visible = this.type === getAwardTipsType.general),
  });

  constructor() {
    super();
    this.follow(BackpackCtrl.getInstance());
    this.isMainDown = false;
    this.showMask(true);
    this.setMaskClickFunc(this.closeGetAwardUi);
    GlobalCtrl.getInstance().preLoadAniRes(ARRIVAL_EFFECT, EResHttpItemType.uiEft, false);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addObjEvtListener(this.group, Touch.tap, this.clickBody, this);
    this.addClick(this.leftBtn, this.closeGetAwardUi);
    this.addClick(this.rightBtn, () => openDoor(doors.summonAgain));
    this.rightBtn.refusedWhen = () => PropsCtrl.getInstance().findGoodsNum(SUMMON_TOKEN) === 0;
    this.addDataEventListener(BackpackConst.SHOW_ARWARD_GOODS_UI, this.showArwardItem, this);
    this.every(0, this.lightCircleTick);
    this.addObjEvtListener(this.guideClose, Touch.tap, this.closeGetAwardUi, this);
    this.m_isShowTweenning = true;
    this.group.scaleY = 0;
    tween<Node>(this.group).to({ scaleY: 1 }, OPENING).call(this.initCallFunc, this);
  }

  private initCallFunc(): void {
    this.m_isShowTweenning = false;
    for (const part of [this.lightImage, this.img1, this.img2, this.img3, this.itemScroll]) part.visible = true;
    SoundMgr.getInstance().playSound('ui/gainsound1');
    this.sendViewEvent(BackpackConst.GET_AWARD_UI_OPENED);
  }

  private lightCircleTick(): void {
    this.lightImage.rotation += TURN;
  }

  // ---- The goods

  showArwardItem({ goodsList, type }: AwardPopupRequest): void {
    this.hasGreatHero = goodsList.some(
      ({ base_id, is_hero }) => is_hero && GlobalCtrl.getInstance().getCurlModel().getHeroBaseData(base_id)?.star === GREAT_STARS,
    );
    this.type = type;
    this.btnGroup.visible = false;
    this.tipsImg.visible = type === getAwardTipsType.normal;
    const height = this.awards.show(goodsList, this.m_isShowTweenning ? OPENING : 0);
    const scale = goodsList.length === 1 ? ALONE : 1;
    this.goodsGroup.scale = scale;
    this.goodsGroup.width = Math.min(goodsList.length, COLUMNS) * GRID.width + GRID.left;
    this.itemScroll.setSize((this.goodsGroup.width - SPARE) * scale, height * scale);
    const buttons = type === getAwardTipsType.general ? FRAME.buttons : 0;
    this.group.height = FRAME.top + this.itemScroll.height + FRAME.bottom + buttons;
    this.guideClose.verticalCenter = this.group.height / 2 + HINT;
    this.lightImage.verticalCenter = RAYS - this.group.height / 2;
  }

  // ---- Closing

  /** A tap on goods opens their tip. */
  private clickBody({ target }: TouchEvent): void {
    if (!this.goodsGroup.contains(target) && !this.btnGroup.contains(target)) this.closeGetAwardUi();
  }

  private closeGetAwardUi(): void {
    // A guide waits until it has opened.
    if (this.isUnseen) return;
    BackpackCtrl.getInstance().closeGetAwardUi();
  }

  /** Also where one of the goods has led the player on. */
  override onDestroy(): void {
    super.onDestroy();
    if (this.hasGreatHero) LimitedTimeGiftCtrl.getInstance().showLimitedTimeGiftAlert();
  }
}
