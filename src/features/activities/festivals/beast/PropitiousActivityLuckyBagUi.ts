/*
 * Shows the lucky bag, either closed with a countdown to the next opening or open with the time
 * that remains. Showing the window asks for the bag's state, and SCMD_19063 makes refresh read it
 * from the model. Button, picture, effect and countdown are all set from that one state, so they
 * change together when the event comes.
 */
import { playEffect } from '../../../../common/global/playEffect';
import { closeButton, countdown, goldButton, group, image, label } from '../../../../core/kit/elements';
import { loadedPicture } from '../../../../core/kit/loadedPicture';
import { CommonUtils } from '../../../../core/utils/CommonUtils';
import { dialog } from '../../../../core/views/DialogUi';
import { skinned } from '../../../../engine/ui/skin';
import { NetMgr } from '../../../../net/NetMgr';
import { PropitiousActivityConst } from '../PropitiousActivityConst';
import { PropitiousActivityCtrl } from '../PropitiousActivityCtrl';
import { EBag } from '../PropitiousActivityModel';

const DANCE = { id: 1_000_219, scale: 2 };
/**
 * The centre of the bag on the 640 wide dialog. The picture is 216 by 240, hence the offsets of
 * 108 and 120 in the skin, which put it at 292 less 80, that is 212, and 280. The effect's group
 * sits on the point itself, so bag and effect take the same spot.
 */
const BAG = { x: 320, y: 400 };

const LuckyBagSkin = group({}, [
  group({ id: 'group', width: 640, height: 760, horizontalCenter: 0, verticalCenter: 0 }, [
    image({ id: 'bgImg', width: 640, height: 760 }),
    label({ styleName: 'title', size: 52, text: '祥瑞福袋', horizontalCenter: 0, y: 70 }),
    closeButton({ id: 'closeBtn', right: 24, top: 30 }),
    image({ id: 'bagImg', source: 'lucky_bag', x: BAG.x - 108, y: BAG.y - 120, width: 216, height: 240 }),
    group({ id: 'modelGroup', ...BAG, touchEnabled: false, touchChildren: false }),
    countdown({ id: 'timeLab', styleName: 'nameOnPicture', align: 'center', x: 0, y: 556, width: 640 }),
    goldButton({ id: 'lootBtn', label: '抢福袋', horizontalCenter: 0, y: 606, width: 240, height: 80 }),
  ]),
]);

/** The lucky beast's bag: twice a day it hangs out for everybody. */
export class PropitiousActivityLuckyBagUi extends skinned(dialog(PropitiousActivityCtrl), LuckyBagSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bgImg.source = loadedPicture('propitiousActivity/xr_bg_xrsc.png');
    // Stays disabled until a state has come that says the bag is open.
    this.lootBtn.enabled = false;
    this.addClick(this.lootBtn, () => PropitiousActivityCtrl.getInstance().send19064());
    this.addDataEventListener(PropitiousActivityConst.SCMD_19063, this.refresh, this);
  }

  override onShow(): void {
    super.onShow();
    PropitiousActivityCtrl.getInstance().send19063();
  }

  private refresh(): void {
    const { bag } = PropitiousActivityCtrl.getInstance().getCurlModel();
    if (!bag) return;
    const isOpen = bag.gift_status === EBag.open;
    this.lootBtn.enabled = isOpen;
    this.bagImg.visible = !isOpen;
    // The effect takes the picture's place while the bag is open. The check for children keeps a
    // repeated event from laying a second effect over the first.
    if (!isOpen) this.modelGroup.destroyChildren();
    else if (!this.modelGroup.children.length) playEffect(this.modelGroup, DANCE.id, { count: -1, scale: DANCE.scale });
    this.countDown(isOpen ? bag.gift_end_time : bag.gift_next_time, isOpen);
  }

  /** To its end, or to the next one. */
  private countDown(time: number, isOpen: boolean): void {
    // The old countdown is stopped and its text cleared first, so that the early return below
    // leaves an empty label.
    this.timeLab.halt();
    this.timeLab.text = '';
    // The time is a moment on the server's clock: 1000 with the clock at 940 gives a run of 60
    // seconds. Zero or a moment already past starts none.
    const seconds = time - NetMgr.getInstance().getTime();
    if (!time || seconds <= 0) return;
    this.timeLab.words = (left) => `${isOpen ? '剩余时间' : '抢福袋倒计时'}  ${CommonUtils.getTimeFormat(left)}`;
    // At its end only the countdown to the next bag clears its text. The button does not change
    // here; that waits for the next SCMD_19063.
    this.timeLab.run(seconds, () => !isOpen && (this.timeLab.text = ''));
  }
}
