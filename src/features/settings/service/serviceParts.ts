import { button, element, group, label } from '../../../core/kit/elements';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { CommonUtils } from '../../../core/utils/CommonUtils';
import { Touch } from '../../../engine/events/TouchEvent';
import { Group } from '../../../engine/ui/Group';
import { skinned } from '../../../engine/ui/skin';
import { PlatformMgr } from '../../../platform/PlatformMgr';
import type { ServiceRow } from '../../../player/looks/lookTables';
import { SettingCtrl } from '../../../player/looks/SettingCtrl';

/** The window, in whose middle every page lies. */
export const SERVICE_PAGE = { width: 720, height: 860, horizontalCenter: 0, verticalCenter: 0 } as const;

/** How the player's channel is reached; nothing where it has no service or its contacts aren't told. */
export function contactsOfChannel(): ServiceRow | null {
  const settings = SettingCtrl.getInstance();
  return settings.isAllKf ? settings.getCurlModel().getServiceConfigBychannel(PlatformMgr.getInstance().channelId) : null;
}

export function copy(text: string): void {
  PlatformMgr.getInstance().submitOtherInfo('clipText', text);
  ViewMgr.getInstance().showTips('已复制');
}

const COPY = { up: 'btn_paper_small', down: 'btn_paper_small_down', labelStyle: 'body', labelY: -2 };

const CopyLineSkin = group({ width: 580, height: 56 }, [
  label({ id: 'textLab', wraps: false, fits: true, width: 450, height: 30, verticalCenter: 0 }),
  button({ id: 'copyBtn', look: COPY, label: '复制', width: 100, height: 52, right: 0, y: 2, touchMargin: 10 }),
]);

/** A line that the player may want elsewhere: `line.show('公众号：', id)`. */
class CopyLine extends skinned(Group, CopyLineSkin) {
  private content = '';

  protected override childrenCreated(): void {
    super.childrenCreated();
    CommonUtils.regUiClickEffect(this.copyBtn);
    this.copyBtn.addEventListener(Touch.tap, () => copy(this.content));
  }

  /** Without a content there is no line. */
  show(caption: string, content: string | undefined): void {
    this.visible = this.includeInLayout = Boolean(content);
    this.content = content ?? '';
    this.textLab.text = caption + this.content;
  }
}

export const copyLine = element(CopyLine);
