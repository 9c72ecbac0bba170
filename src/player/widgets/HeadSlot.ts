import type { AnimationNode } from '../../core/anim/AnimationNode';
import { EResHttpItemType } from '../../core/resources/NResMgrConst';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { ViewMgr } from '../../core/views/ViewMgr';
import { Touch } from '../../engine/events/TouchEvent';
import type { int64 } from '../../net/int64';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { lookOf } from '../looks/playerLooks';
import { lookType } from '../looks/SettingConst';
import { SettingCtrl } from '../looks/SettingCtrl';
import { RoleCtrl } from '../role/RoleCtrl';
import type { LookEntry } from '../../common/global/RoleInfo';
import { EHeadWayType } from '../tips/TipsConst';
import type { HeadCell } from './headCell';

/** What a head's cell reads of a player, whatever else a feature knows of them. */
export interface HeadRecord {
  role_id?: int64;
  id?: int64;
  lev?: number;
  /** Wins over `lev`. */
  level?: number;
  /** The hero whose picture is shown unless the player has chosen a head. */
  icon?: number;
  looks?: readonly LookEntry[];
}

/** Shows a player's head in a cell of its owner's skin; a tap opens the player's profile. It goes with the cell. */
export class HeadSlot {
  /** Where the head is: decides what a tap does. */
  wayType: EHeadWayType = EHeadWayType.normal;
  getStatus = false;
  private m_itemView: HeadCell | undefined;
  private m_headData: HeadRecord | undefined;
  private m_useClick = true;
  private m_Effect: AnimationNode | undefined;

  constructor(view: HeadCell, ignoresTaps = false) {
    this.m_itemView = view;
    view.filledBy = this;
    if (ignoresTaps) return;
    view.headGroup.addEventListener(Touch.tap, this.itemClick, this);
    CommonUtils.regUiClickEffect(view.headGroup, CommonUtils.scaleValue);
  }

  /** Without a record the cell is emptied; a tap works only on a record that is kept. */
  updateData(record?: HeadRecord, keep = true): void {
    const view = this.m_itemView;
    if (!view) return;
    this.resetView();
    if (!record) return;
    if (keep) this.m_headData = record;
    view.visible = true;
    const { lev, level, icon, looks } = record;
    const shownLevel = level || lev;
    if (shownLevel) this.updateLev(shownLevel);
    const tables = SettingCtrl.getInstance().getCurlModel();
    const head = tables.getHeadConfigById(lookOf(looks, lookType.head))?.icon ?? icon;
    if (head) view.iconImg.icon = `hero/${head}.png`;
    const border = tables.getHeadBorderConfigById(lookOf(looks, lookType.headBorder));
    if (border) this.playEff(border.id);
  }

  resetView(): void {
    const view = this.m_itemView;
    if (!view) return;
    view.iconImg.icon = '';
    this.removeEff();
    view.visible = this.wayType === EHeadWayType.warlordsFirst;
    view.levTxt.text = '';
    this.m_headData = undefined;
  }

  private show(part: 'levTxt' | 'usingGroup' | 'usingGroup2' | 'selectGroup' | 'vipFontBmp' | 'vipLevBmp', on: boolean): void {
    if (this.m_itemView) this.m_itemView[part].visible = on;
  }

  updateLev(level: number): void {
    if (this.m_itemView) this.m_itemView.levTxt.text = level;
  }

  setLevVisible(on: boolean): void {
    this.show('levTxt', on);
  }

  updateVip(level: number): void {
    this.show('vipFontBmp', level > 0);
    this.show('vipLevBmp', level > 0);
    if (this.m_itemView) this.m_itemView.vipLevBmp.text = level;
  }

  setUseStatus(on: boolean): void {
    this.show('usingGroup', on);
  }

  setUseStatus2(on: boolean): void {
    this.show('usingGroup2', on);
  }

  setSelectStatus(on: boolean): void {
    if (!this.m_itemView) return;
    this.getStatus = on;
    this.show('selectGroup', on);
  }

  /** The border around the head. */
  playEff(id: number): void {
    if (!this.m_itemView) return;
    if (!this.m_Effect) {
      const effect = GlobalCtrl.getInstance().getAnimation(id, EResHttpItemType.uiEft);
      if (!effect) return;
      this.m_Effect = this.m_itemView.borderGroup.addChild(effect);
    }
    this.m_Effect.playAni(-1);
  }

  removeEff(): void {
    this.m_Effect?.destroy();
    this.m_Effect = undefined;
  }

  /** True shows the head in colour, false in grey. */
  setGray(inColour: boolean): void {
    CommonUtils.setComponentGray(this.m_itemView, inColour);
  }

  setVisible(on: boolean): void {
    if (this.m_itemView) this.m_itemView.visible = on;
  }

  /** False: a tap opens nothing. */
  set isUseClick(on: boolean) {
    this.m_useClick = on;
  }

  private itemClick(): void {
    const { m_headData: record, wayType } = this;
    if (!record || !this.m_useClick) return;
    const playerId = record.role_id ?? record.id;
    if (wayType === EHeadWayType.setting) SettingCtrl.getInstance().showChangeLookView();
    else if (wayType === EHeadWayType.mainUpUi) SettingCtrl.getInstance().openSettingUi();
    else if (wayType === EHeadWayType.chat_province) ViewMgr.getInstance().showTips('同省频道中无法查看');
    else if (playerId) RoleCtrl.getInstance().Send12064(playerId);
  }

  destroy(): void {
    const view = this.m_itemView;
    if (!view) return;
    this.resetView();
    view.headGroup.removeEventListener(Touch.tap, this.itemClick, this);
    CommonUtils.unRegUiClickEffect(view.headGroup);
    this.m_itemView = undefined;
  }
}
