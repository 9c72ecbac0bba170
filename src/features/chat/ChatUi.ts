import { button, group, image, input, jadeButton, label } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Stage } from '../../engine/display/Stage';
import type { TouchOwner } from '../../engine/display/TouchInput';
import { Touch, type TouchEvent } from '../../engine/events/TouchEvent';
import { skinned } from '../../engine/ui/skin';
import { PlatformMgr } from '../../platform/PlatformMgr';
import { MsgEumn } from '../../player/chat/MsgEumn';
import { MainCtrl } from '../../player/main/MainCtrl';
import { unreadWords } from './ChatConst';
import { ChatCtrl } from './ChatCtrl';

/** A finger that has moved this far drags; fingers tremble. */
const DRAG = 10;
const SIZE = { width: 66, height: 55 };

const ChatUiSkin = group({ touchEnabled: false }, [
  // Between the top bar and the bottom bar.
  group({ id: 'contentGroup', left: 4, right: 4, top: 112, bottom: 118, touchEnabled: false }, [
    group({ id: 'chatGroup', name: 'chatGroup', ...SIZE, centred: true, touchEnabled: true }, [
      button({ id: 'chatBtn1', look: { up: 'main_btn_chat' }, ...SIZE, touchMargin: 9 }),
      group({ id: 'numGroup', x: 40, y: -8, width: 36, height: 36, touchEnabled: false, visible: false }, [
        image({ source: 'red_dot', width: 36, height: 36 }),
        label({
          id: 'numLab',
          styleName: 'newfontStyle87',
          align: 'center',
          verticalAlign: 'middle',
          fits: true,
          wraps: false,
          x: 4,
          width: 28,
          height: 36,
        }),
      ]),
    ]),
  ]),
  // Below the chat's window.
  group({ id: 'mainDownGroup', left: 6, right: 6, bottom: 2, height: 88, visible: false }, [
    image({ source: 'panel_lacquer', left: 0, right: 0, top: 0, bottom: 0, touchEnabled: true }),
    input({ id: 'chatText', left: 16, right: 184, height: 60, y: 14, prompt: '指令' }),
    jadeButton({ id: 'sendBtn', label: '执行', right: 14, width: 160, y: 8 }),
  ]),
]);

/** The way into the chat, over all windows: it says how much hasn't been read, and is dragged where it isn't in the way. */
export class ChatUi extends skinned(ViewUiBase, ChatUiSkin) implements TouchOwner {
  /** The stage whose touches are watched until the finger drags or lifts. */
  private watched: Stage | undefined;
  private start = { x: 0, y: 0 };
  private isDragged = false;

  constructor() {
    super();
    this.follow(ChatCtrl.getInstance());
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.chatBtn1, this.open);
    this.addClick(this.sendBtn, this.sendWord);
    this.addObjEvtListener(this.chatGroup, Touch.begin, this.touched, this);
    this.addDataEventListener(MsgEumn.UPDATE_CHAT_INF0_NUM, this.showCount, this);
    this.addDataEventListener(MsgEumn.CHAT_VIEW_OPEN, this.makeRoom, this);
    this.showCount();
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.validateNow();
    const { x, y } = this.chatGroup;
    // Until it is dragged it stands where notices begin to run: nothing else is there.
    this.putAt(this.isDragged ? x : 0, this.isDragged ? y : height);
  }

  /** With its middle there, and the whole button inside. */
  private putAt(x: number, y: number): void {
    const inside = (place: number, size: number, room: number) => Math.min(Math.max(place, size / 2), room - size / 2);
    const { width, height } = this.contentGroup;
    this.chatGroup.moveTo(inside(x, SIZE.width, width), inside(y, SIZE.height, height));
  }

  private showCount(): void {
    const counts = ChatCtrl.getInstance().getCurlModel().chat_num_dic.values();
    const count = [...counts].reduce((sum, one) => sum + one, 0);
    this.numGroup.visible = count > 0;
    this.numLab.text = unreadWords(count);
  }

  // ---- Opening

  private open(): void {
    ChatCtrl.getInstance().openChatMainUi();
  }

  /** The chat's window has its own buttons where this one may be; in-house builds take an operator's word below it. */
  private makeRoom(isOpen: boolean): void {
    this.contentGroup.visible = !isOpen;
    this.mainDownGroup.visible = isOpen && !PlatformMgr.getInstance().isNeedWss;
  }

  private sendWord(): void {
    const { text } = this.chatText;
    this.chatText.text = '';
    MainCtrl.getInstance().sendTalkChat(text);
  }

  // ---- Dragging

  private touched({ stageX: x, stageY: y }: TouchEvent): void {
    this.start = { x, y };
    this.unwatch();
    this.watched = this.stage;
    this.watched?.addEventListener(Touch.move, this.watch, this);
    for (const type of [Touch.end, Touch.cancel]) this.watched?.addEventListener(type, this.unwatch, this);
  }

  private watch({ stageX, stageY }: TouchEvent): void {
    const from = this.globalToLocal(this.start.x, this.start.y);
    const to = this.globalToLocal(stageX, stageY);
    if (Math.hypot(to.x - from.x, to.y - from.y) < DRAG) return;
    this.unwatch();
    this.stage?.touch.takeOver(this);
    this.touchMoved(stageX, stageY);
  }

  private unwatch(): void {
    this.watched?.removeEventListener(Touch.move, this.watch, this);
    for (const type of [Touch.end, Touch.cancel]) this.watched?.removeEventListener(type, this.unwatch, this);
    this.watched = undefined;
  }

  touchMoved(stageX: number, stageY: number): void {
    this.isDragged = true;
    const { x, y } = this.contentGroup.globalToLocal(stageX, stageY);
    this.putAt(x, y);
  }

  touchReleased(): void {}
  touchLost(): void {}

  override onDestroy(): void {
    this.unwatch();
    super.onDestroy();
  }
}
