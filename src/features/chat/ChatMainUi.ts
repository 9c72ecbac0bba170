import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { button, goldButton, group, input, jadeButton, list, scroller } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import type { TabData } from '../../core/views/TabData';
import { UiTabRenderer13 } from '../../core/views/UiTabRenderers';
import { ViewMgr } from '../../core/views/ViewMgr';
import { Touch, type TouchEvent } from '../../engine/events/TouchEvent';
import { Collection } from '../../engine/ui/Collection';
import { skinned } from '../../engine/ui/skin';
import { FULL } from '../../engine/ui/TextInput';
import type { ChatData } from '../../player/chat/ChatData';
import { ChatChannel, ChatShowType, MsgEumn } from '../../player/chat/MsgEumn';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { emptyHint } from '../../player/widgets/EmptyHint';
import { FriendCtrl } from '../friends/FriendCtrl';
import {
  CHANNEL_LEVELS,
  CHANNEL_NAMES,
  CHANNELS,
  MOST_FACES,
  MOST_LETTERS,
  ROW_WIDTH,
  unreadWords,
  WORLD_LEVEL,
} from './ChatConst';
import { ChatCtrl } from './ChatCtrl';
import { ChatItemRenderer } from './ChatItemRenderer';
import { type ChatRow, countFaces, faceCode, rowAfter } from './chatLines';
import { chatPicker } from './ChatPicker';
import { ChatPrivatePersonItemRenderer } from './ChatPrivatePersonItemRenderer';
import { ChatSystemItemRenderer } from './ChatSystemItemRenderer';

const { Private, System, World, Guild } = ChatChannel;

/** Free above and below the window. */
const EDGE = 94;
const SIDE = 26;
const MESSAGES = { top: 166, belowPartners: 262, bottom: 108 };
/** Whoever is so near to the end reads what comes. */
const NEAR = 80;

// Why a page is empty.
const NOBODY = '还没有私聊的好友，去找人说说话吧！';
const SILENCE = '这里静悄悄的，主公先说两句？';
const NO_NEWS = '暂时没有系统消息';

const ChatMainSkin = group({}, [
  group({ id: 'group', left: 6, right: 6, top: EDGE, bottom: EDGE, centred: true }, [
    ...dialogFrame('聊天'),
    list({ id: 'tabList', x: 18, y: 84, virtual: false, itemRenderer: UiTabRenderer13, layout: { direction: 'across' } }),
    scroller({ id: 'itemScroll', left: SIDE, right: SIDE, top: 168, height: 86, horizontal: true, vertical: false }, [
      list({ id: 'itemList', itemRenderer: ChatPrivatePersonItemRenderer, layout: { direction: 'across', gap: 6 } }),
    ]),
    scroller({ id: 'messageScroll', left: SIDE, right: SIDE, top: MESSAGES.top, bottom: MESSAGES.bottom }, [
      list({ id: 'messageList', width: ROW_WIDTH, layout: { unequal: true, gap: 4, padding: 4 } }),
    ]),
    group({ left: 0, right: 0, verticalCenter: 0, height: 400, touchEnabled: false }, [
      emptyHint({ id: 'noPersonHint', horizontalCenter: 0, y: 0 }),
      goldButton({ id: 'addFriendBtn', label: '去找好友', horizontalCenter: 0, y: 306 }),
    ]),
    chatPicker({ id: 'faceGroup', left: 0, right: 0, bottom: 98 }),
    group({ id: 'inputGroup', left: SIDE, right: SIDE, bottom: 22, height: 72 }, [
      button({ id: 'openFaceGroup', look: { up: 'chat_face' }, x: 0, y: 6, width: 60, height: 60, touchMargin: 6 }),
      input({ id: 'chatText', left: 70, right: 176, y: 4, height: 64, maxChars: MOST_LETTERS, prompt: '说点什么吧…' }),
      jadeButton({ id: 'sendBtn', label: '发送', right: 0, width: 166 }),
    ]),
  ]),
]);

/** The chat: six channels, one line that is being written, and what it can hold beside words. */
export class ChatMainUi extends skinned(dialog(ChatCtrl, { isMainDown: false }), ChatMainSkin) {
  private readonly chat = ChatCtrl.getInstance();
  private readonly model = this.chat.getCurlModel();
  private readonly tabs = new Collection<TabData>();
  /** Goods that the line shows: what stands for them while it is written, and what is sent. */
  private shown: { placeholder: string; token: string } | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tabList.dataProvider = this.tabs;
    CHANNELS.forEach((channel, i) =>
      this.tabs.addItem({
        tabName: CHANNEL_NAMES[channel],
        isSelect: false,
        isVisible: true,
        isRedVisible: false,
        clickCb: () => this.tabClick(i),
      }),
    );
    this.messageList.itemRendererFunction = (row) =>
      ((row as ChatRow).line.showType === ChatShowType.System ? ChatSystemItemRenderer : ChatItemRenderer) as never;
    this.addClick(this.addFriendBtn, this.findFriends);
    this.addClick(this.openFaceGroup, () => this.faceGroup.toggle());
    this.addClick(this.sendBtn, this.sendBtnClick);
    this.chatText.addEventListener(FULL, () => ViewMgr.getInstance().showTips(`一句话最多${MOST_LETTERS}个字`));
    this.addObjEvtListener(this, Touch.tap, this.closePicker, this);
    this.addDataEventListener(MsgEumn.SHOW_MESSAGE, this.showMsg, this);
    this.addDataEventListener(MsgEumn.REFRESH_PRIVATE_PERSON_LIST, this.partnerGone, this);
    this.addDataEventListener(MsgEumn.CHAT_SELECT_PRIVATE_PERSON, this.showTalk, this);
    this.addDataEventListener(MsgEumn.CHAT_PRIVATE_RED_UPDATE, () => this.itemList.refresh(), this);
    this.addDataEventListener(MsgEumn.UPDATE_CHAT_INF0_NUM, this.updateNumHandler, this);
    this.addDataEventListener(MsgEumn.CLICK_FACE_ITEM, this.sendFaceHandler, this);
    this.hear(GlobalCtrl.getInstance(), MsgEumn.CHAT_SEND_ITEM, this.sendShowGoodsHandle);
    this.every(0, this.showWait);
    this.updateNumHandler();
  }

  override onShow(): void {
    super.onShow();
    // It is shown anew after a lost connection, too: whoever reads stays where he is.
    if (this.model.viewIsOpen) return;
    this.model.viewIsOpen = true;
    this.tabClick(this.model.channelSelect);
  }

  override onDestroy(): void {
    this.model.viewIsOpen = false;
    this.model.channelSelect = 0;
    this.model.curPrivatePerson = undefined;
    super.onDestroy();
  }

  // ---- Tabs

  private refusalOf(channel: number): string | undefined {
    if (channel === Guild && !this.model.hasGuild) return '您暂时没有加入军团';
    const level = CHANNEL_LEVELS[channel as keyof typeof CHANNEL_LEVELS] ?? 0;
    return RoleCtrl.getInstance().level < level ? `${level}级开启${CHANNEL_NAMES[channel]}聊天` : undefined;
  }

  private tabClick(position: number): void {
    const channel = CHANNELS[position];
    const refusal = this.refusalOf(channel);
    if (refusal) {
      ViewMgr.getInstance().showTips(refusal);
      return;
    }
    this.tabs.source.forEach((tab, i) => (tab.isSelect = i === position));
    this.tabs.refresh();
    this.model.channelSelect = position;
    this.model.curChannel = channel;
    this.model.setChatNum(0, channel);
    this.showTalk();
  }

  private updateNumHandler(): void {
    this.tabs.source.forEach((tab, i) => {
      const num = this.model.chat_num_dic.get(CHANNELS[i]) ?? 0;
      Object.assign(tab, { isRedVisible: num > 0, isShowNum: num > 0, num: unreadWords(num) });
    });
    this.tabs.refresh();
  }

  // ---- Lines

  /** All that was said on the channel, or with the partner. */
  private showTalk(): void {
    const { model } = this;
    const channel = model.curChannel;
    const isPrivate = channel === Private;
    const partners = isPrivate ? model.getPrivateChatList() : [];
    const partner = isPrivate ? model.curPrivatePerson : undefined;
    this.itemScroll.visible = partners.length > 0;
    this.itemList.refresh(partners);
    this.inputGroup.visible = channel !== System && (!isPrivate || partner !== undefined);
    this.messageScroll.top = partner ? MESSAGES.belowPartners : MESSAGES.top;
    this.messageScroll.bottom = this.inputGroup.visible ? MESSAGES.bottom : SIDE;
    const lines = partner ? model.GetPrivateMsgList(partner.id) : model.GetHistoryMsg(channel);
    this.messageList.refresh(lines.map((line, i) => rowAfter(line, lines[i - 1])));
    this.messageScroll.scrollToEnd();
    this.addFriendBtn.visible = isPrivate && !partner;
    this.noPersonHint.text = this.addFriendBtn.visible ? NOBODY : channel === System ? NO_NEWS : SILENCE;
    this.noPersonHint.showWhen(!lines.length);
  }

  /** Whoever reads another talk stays where he is. */
  private partnerGone(): void {
    if (this.model.curChannel !== Private) return;
    if (this.model.curPrivatePerson) this.itemList.refresh(this.model.getPrivateChatList());
    else this.showTalk();
  }

  private belongsHere(line: ChatData): boolean {
    const { curChannel, curPrivatePerson: partner } = this.model;
    if (line.channel !== curChannel) return false;
    return curChannel !== Private || partner?.id.isEqual(this.model.partnerOf(line)) === true;
  }

  /** Whoever reads further up stays there. */
  private showMsg(line: ChatData): void {
    if (this.model.curChannel === Private && !this.model.curPrivatePerson) this.showTalk();
    else if (this.belongsHere(line)) {
      const { messageScroll: scroll, messageList: lines } = this;
      const isAtEnd = scroll.scrollV >= scroll.maxScrollV - NEAR;
      const before = lines.shown.at(-1) as ChatRow | undefined;
      this.noPersonHint.showWhen(false);
      lines.dataProvider?.addItem(rowAfter(line, before?.line));
      if (isAtEnd) scroll.scrollToEnd();
    } else if (line.channel === Private) this.itemList.refresh(this.model.getPrivateChatList());
  }

  // ---- Writing

  /** On some channels one speaks now and then only. */
  private showWait(): void {
    const left = this.chat.waitFor(this.model.curChannel);
    this.sendBtn.label = `发送${left || ''}`;
    this.sendBtn.enabled = !left;
  }

  private hasFewFacesOrSaysSo(text: string): boolean {
    const hasFew = countFaces(text) <= MOST_FACES;
    if (!hasFew) ViewMgr.getInstance().showTips(`发言中不能超过${MOST_FACES}个表情`);
    return hasFew;
  }

  private sendFaceHandler(id: number): void {
    const text = this.chatText.text + faceCode(id);
    if (this.hasFewFacesOrSaysSo(text)) this.chatText.offer(text);
  }

  /** Goods stand in the line by their number and name; the next ones take their place. */
  private sendShowGoodsHandle(group: number, goods: unknown): void {
    const { id = 0, base_id } = goods as { id?: number; base_id: number };
    const name = PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id)?.name ?? '';
    const tag = group === PropsConst.ITEM_GROUP_3 ? 'equip_show' : 'item_show';
    const placeholder = `[${this.model.goods_index + 1}.${name}]`;
    const { text } = this.chatText;
    const before = this.shown?.placeholder;
    if (!this.chatText.offer(before && text.includes(before) ? text.replace(before, () => placeholder) : text + placeholder))
      return;
    this.model.goods_index++;
    this.shown = { placeholder, token: `{${tag},${id},${base_id}}` };
  }

  private get written(): string {
    const { text } = this.chatText;
    if (!this.shown) return text;
    const { placeholder, token } = this.shown;
    return text.includes(placeholder) ? text.replace(placeholder, () => token) : text + token;
  }

  private sendBtnClick(): void {
    const { curChannel, curPrivatePerson: partner } = this.model;
    if (curChannel === World && RoleCtrl.getInstance().level < WORLD_LEVEL) {
      ViewMgr.getInstance().showTips(`${WORLD_LEVEL}级开启世界聊天`);
      return;
    }
    const text = this.written;
    if (!this.hasFewFacesOrSaysSo(text)) return;
    this.shown = undefined;
    this.chatText.text = '';
    // Whoever speaks wants to see it.
    this.messageScroll.scrollToEnd();
    if (curChannel !== Private) this.chat.Send10400(curChannel, text);
    else if (partner) this.chat.Send10402(partner, text);
  }

  private closePicker({ target }: TouchEvent): void {
    const isInside = [this.faceGroup, this.openFaceGroup].some((part) => part === target || part.contains(target));
    if (!isInside) this.faceGroup.visible = false;
  }

  private findFriends(): void {
    this.chat.closeChatMainUi();
    FriendCtrl.getInstance().openFriendFunc();
  }
}
