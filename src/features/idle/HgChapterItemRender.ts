import { goldButton, group, image, label, scroller } from '../../core/kit/elements';
import { EResHttpItemType, EResHttpType } from '../../core/resources/NResMgrConst';
import { ResMgr } from '../../core/resources/ResMgr';
import { CommonUtils } from '../../core/utils/CommonUtils';
import type { Texture } from '../../engine/display/Texture';
import { Touch } from '../../engine/events/TouchEvent';
import { ease } from '../../engine/time/ease';
import { removeTweens, tween } from '../../engine/time/Tween';
import type { Component } from '../../engine/ui/Component';
import { ItemRenderer } from '../../engine/ui/ItemRenderer';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { rewardStrip } from '../../player/widgets/RewardStrip';
import { HangupCtrl } from './HangupCtrl';
import type { HgChapterEntry } from './hangupRecords';

export const CARD = { width: 720, height: 326 };
const PICTURE = { width: 684, height: 312 };
const SLOT_SCALE = 0.6;
/** A stamp falls from above; milliseconds. */
const STAMP = { from: 3, wait: 550, time: 400 };
export const STAMP_LANDS = STAMP.wait + STAMP.time;

const income = <const Id extends string>(source: string, id: Id) =>
  group({ height: 34, layout: row({ gap: 6, align: 'middle' }) }, [
    image({ source, width: 30, height: 30 }),
    label({ id, styleName: 'nameOnPicture', size: 20 }),
  ]);

const HgChapterItemSkin = group(CARD, [
  group({ x: 18, ...PICTURE }, [
    image({ id: 'bgImage', ...PICTURE }),
    label({ id: 'roundName', styleName: 'nameOnPicture', size: 30, x: 28, y: 22 }),
    group({ x: 28, y: 76, layout: row({ gap: 22 }) }, [
      income('sys_attr_icon_levmax', 'curreny1'),
      income('tubiao_13', 'curreny2'),
      income('tubiao_4', 'curreny3'),
      income('tubiao_14', 'curreny4'),
    ]),
    scroller({ id: 'itemScroll', x: 28, y: 220, width: 400, height: 72, horizontal: true, vertical: false }, [
      rewardStrip({ id: 'itemGroup', scale: SLOT_SCALE, layout: row({ gap: 11 }) }),
    ]),
    label({ id: 'hgText', styleName: 'nameOnPicture', size: 22, colour: '#ffe08e', right: 30, y: 244 }),
    label({ id: 'lockText', styleName: 'nameOnPicture', size: 22, right: 30, y: 244 }),
    image({ id: 'passImage', source: 'hg_stamp_pass', x: 500, y: 140, centred: true }),
    goldButton({ id: 'goBtn', label: '进入', width: 170, x: 484, y: 220 }),
  ]),
]);

const fall = (part: Component, wait = 0): void => {
  removeTweens(part);
  part.scale = STAMP.from;
  part.visible = wait === 0;
  tween(part)
    .wait(wait)
    .call(() => (part.visible = true))
    .to({ scaleX: 1, scaleY: 1 }, STAMP.time, ease.quintOut);
};

/** One chapter: its land, what a minute is worth there, and how far it is. */
export class HgChapterItemRender extends skinned(ItemRenderer<HgChapterEntry>, HgChapterItemSkin) {
  private m_curBgName = '';

  constructor() {
    super();
    this.goBtn.addEventListener(Touch.tap, () => HangupCtrl.getInstance().chapters.closeChapterViewByShow());
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    this.roundName.text = `第${data.num}回   ${data.chapterName}`;
    this.showLand(`assets/unpack/ui/hangup/zz_bg_bj${data.bgIndex}.png`);
    const { roleExp = 0, heroExp = 0, coinCount = 0, intelligence = 0 } = data.awardsInfo ?? {};
    this.curreny1.text = `${roleExp}/m`;
    this.curreny2.text = `${heroExp}/m`;
    this.curreny3.text = `${coinCount}/m`;
    this.curreny4.text = `${intelligence}/m`;
    this.itemGroup.show(data.itemData);
    this.showState(data);
  }

  private showLand(path: string): void {
    if (path === this.m_curBgName) return;
    this.giveBack();
    this.m_curBgName = path;
    ResMgr.getInstance().loadGameRemoteRes(path, EResHttpType.map, EResHttpItemType.mini, this, (land) => {
      this.bgImage.source = land as Texture | undefined;
    });
  }

  private giveBack(): void {
    if (this.m_curBgName) ResMgr.getInstance().removeGameRemoteRes(this.m_curBgName, this);
    this.m_curBgName = '';
    this.bgImage.source = undefined;
  }

  private showState(data: HgChapterEntry): void {
    const { hgText, lockText, goBtn, passImage } = this;
    for (const part of [passImage, goBtn]) {
      removeTweens(part);
      part.scale = 1;
    }
    const { isPass, isShowPassAct, hgContent = '', limitLv = 0, isLock, isWaitEnter } = data;
    passImage.visible = isPass;
    hgText.text = hgContent;
    const isLocked = limitLv > 0 || isLock === true;
    lockText.text = limitLv > 0 ? `解锁条件：达到${limitLv}级` : isLocked ? '上一回通关后解锁' : '';
    CommonUtils.setComponentGray(this.bgImage, !isLocked);
    goBtn.visible = !isLocked && isLock === false && !isWaitEnter;
    if (isShowPassAct) {
      data.isShowPassAct = false;
      data.isPass = true;
      fall(passImage, STAMP.wait);
    } else if (!isLocked && isWaitEnter === false) fall(goBtn);
  }

  override destroy(): void {
    this.giveBack();
    super.destroy();
  }
}
