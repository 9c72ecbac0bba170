import { beforeEach, describe, expect, it, vi } from 'vitest';
import { catalogue, heard, messageWith, receive, useGame } from '../../../test/game';
import { tap, useViews } from '../../../test/views';
import { AttrNameConst } from '../../common/global/AttrNameConst';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { ViewUiBase } from '../../core/views/ViewUiBase';
import { LinkEvent } from '../../engine/ui/Label';
import { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { MessageParser } from '../../player/chat/MessageParser';
import { ChatChannel, MsgEumn, NoticeType } from '../../player/chat/MsgEumn';
import { doors } from '../../player/main/doors';
import { MainConst } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { roleMessages } from '../../player/role/roleMessages';
import { contentOf } from '../../../sandbox/world/tables';
import { friendType } from '../friends/FriendConst';
import { FriendCtrl } from '../friends/FriendCtrl';
import { friendSchema } from '../friends/friendMessages';
import type { ChatItemRenderer } from './ChatItemRenderer';
import { ChatCtrl } from './ChatCtrl';
import { ChatUi } from './ChatUi';
import { ChatMainUi } from './ChatMainUi';
import { lineSchema, privateLineSchema } from './chatMessages';

const { World, Guild, Private, System, MixWorld, Province, Bubble, Scene } = ChatChannel;

const chat = ChatCtrl.getInstance();
const model = chat.getCurlModel();
const log = useGame(
  {
    notice_data: contentOf('notice_data'),
    face_data: contentOf('face_data'),
    item_data: catalogue({ 7: { name: '虎符' }, 8: { name: '铁剑', group: 3 } }),
  },
  RoleCtrl.getInstance(),
  FriendCtrl.getInstance(),
  chat,
);
const views = useViews();

const [OWN, FRIEND, STRANGER] = [1, 2, 3].map((id) => int64.from(id));
const enterAt = (lev: number, guild = 0) =>
  receive(12011, messageWith(roleMessages.recv[12011], { rid: OWN, lev, guild_id: int64.from(guild) }));
const said = (channel: number, msg = 'a', rid = STRANGER) => receive(10400, messageWith(lineSchema, { channel, msg, rid }));
const whispered = (from: int64, to: int64, msg = 'a') =>
  receive(10402, messageWith(privateLineSchema, { rid: from, t_id: to, msg }));
const befriend = (...ids: int64[]) =>
  receive(11802, { type: friendType.add, attrs: ids.map((id) => messageWith(friendSchema, { id, name: id.dataStr })) });
const count = (channel: number) => model.chat_num_dic.get(channel) ?? 0;
const textsOn = (channel: number) => model.GetHistoryMsg(channel).map(({ msgData }) => msgData.sourceString);

beforeEach(() => enterAt(80));

describe('what has been said', () => {
  it('keeps the last twenty lines of a channel and counts what nobody has read', () => {
    for (let i = 0; i < 21; i++) said(World, `${i}`);
    said(World, 'own', OWN);
    for (const channel of [Guild, Bubble, Private, ChatChannel.Danmaku]) said(channel);
    expect([textsOn(World)[0], textsOn(World).length, count(World)]).toEqual(['2', 20, 21]);
    expect([count(Guild), count(Scene), textsOn(Private)]).toEqual([0, 1, []]);
    // He leaves his guild, or has lost it with the connection.
    for (const leave of [() => RoleCtrl.getInstance().SetRoleAttribute('guild_id', new int64()), () => enterAt(80)]) {
      enterAt(80, 5);
      said(Guild);
      const unread = count(Guild);
      leave();
      expect([unread, count(Guild), textsOn(Guild)]).toEqual([1, 0, []]);
    }
  });

  const line = (sendtime: number, msg = `${sendtime}`) => ({
    ...messageWith(lineSchema, { channel: World, msg, rid: STRANGER }),
    sendtime,
  });

  it('an answer of the same second stands below its question after a login, too', () => {
    receive(10413, { arr1: [line(5, 'question'), line(5, 'answer'), line(4)], arr2: [] });
    expect(textsOn(World)).toEqual(['4', 'question', 'answer']);
  });

  it('of a longer history the oldest lines stay, in their order', () => {
    receive(10413, { arr1: Array.from({ length: 25 }, (_, i) => line(((i * 7) % 25) + 1)), arr2: [] });
    expect(textsOn(World)).toEqual(Array.from({ length: 20 }, (_, i) => `${i + 1}`));
  });

  it('a player who is removed takes his lines and his talk along', () => {
    befriend(FRIEND);
    for (const rid of [FRIEND, STRANGER]) said(World, rid.dataStr, rid);
    whispered(FRIEND, OWN);
    receive(10412, { rid: FRIEND });
    expect([textsOn(World), model.getPrivateChatList()]).toEqual([['3'], []]);
  });

  it.each<[NoticeType, channel: number | undefined, runsOverTheScreen?: boolean]>([
    [NoticeType.Float, undefined],
    [NoticeType.FloatAndSystem, undefined],
    [NoticeType.ChuanwenI, System],
    [NoticeType.ChuanwenII, System, true],
    [NoticeType.RollNotice, System, true],
    [NoticeType.ChuanwenWorld, World],
    [NoticeType.Coin, ChatChannel.Personage],
    [NoticeType.GuildNotice, Guild],
    [99 as NoticeType, undefined],
  ])('a notice of type %i goes to channel %s', (type, channel, runs = false) => {
    const strip = heard(MainCtrl.getInstance(), MainConst.CHAT_SHOW_NOTICE_SCROLL);
    const lines = heard(chat, MsgEumn.SHOW_MESSAGE);
    receive(10410, { type, msg: 'a', limit: [] });
    expect([lines.map(([, line]) => (line as { channel: number }).channel), strip.length > 0]).toEqual([
      channel === undefined ? [] : [channel],
      runs,
    ]);
  });
});

it('what was shared is confirmed once it is back, and not when it was refused', () => {
  chat.shareSpar(World, '云', '布');
  const token = '{qiecuo_share,0,云,布}';
  expect(log.sent).toEqual([[10400, { channel: World, msg: token }]]);
  said(World, token);
  receive(10499, { code: 0 });
  said(World, token, OWN);
  expect(log.tips).not.toContain('分享成功');
  chat.shareSpar(World, '云', '布');
  said(World, token, OWN);
  expect(log.tips).toContain('分享成功');
});

it('a fight is shared whatever letters the names have', () => {
  chat.shareSpar(World, '云,}', '{布');
  const [[, { msg }]] = log.sent as [number, { msg: string }][];
  expect(MessageParser.OneMethod(msg, true).showString).toContain('[云，｝ VS ｛布]');
});

it('the button comes at level 8, and stays away as long as anything hides it', () => {
  const shown = vi.spyOn(ViewMgr.getInstance(), 'showTopView').mockReturnValue(undefined);
  const button = { visible: true };
  vi.spyOn(ViewMgr.getInstance(), 'openViews', 'get').mockReturnValue(new Map([[ViewConst.chatUi, button as ViewUiBase]]));
  enterAt(7);
  chat.showChatUi();
  expect(shown).not.toHaveBeenCalled();
  receive(12001, { attrs: [{ key: AttrNameConst.Player_Level, val: 8 }] });
  expect(shown).toHaveBeenCalledTimes(1);
  chat.displayChatView(false);
  chat.displayChatView(false, 'guide');
  chat.displayChatView(true);
  expect(button.visible).toBe(false);
  chat.displayChatView(true, 'guide');
  expect(button.visible).toBe(true);
});

it('the button stays at the bottom of a window that grows, until it is dragged', () => {
  const view = views.show(ChatUi, ViewConst.chatUi);
  const { contentGroup, chatGroup } = view;
  const above = (height: number) => {
    view.resize(720, height);
    return contentGroup.height - chatGroup.y;
  };
  const rest = above(1280);
  expect(above(1560)).toBe(rest);
  view.touchMoved(300, 500);
  const { y } = chatGroup;
  above(1280);
  expect(chatGroup.y).toBe(y);
});

describe('the window', () => {
  const open = (channel = World) => {
    chat.openChatMainUi(channel);
    const window = views.show(ChatMainUi, ViewConst.chatMainUi);
    window.onShow();
    window.stage!.validateNow();
    return window;
  };
  const choose = (window: ChatMainUi, channel: number) => {
    const tabs = [Province, MixWorld, World, Guild, Private, System];
    const { tabBtn } = window.tabList.getRenderer(tabs.indexOf(channel)) as unknown as { tabBtn: ChatMainUi['sendBtn'] };
    tap(tabBtn);
    window.stage!.validateNow();
  };
  const shownBy = (window: ChatMainUi) =>
    window.messageList.renderers.map((row) => (row as unknown as ChatItemRenderer).contentLabel.text);

  it.each([
    [30, Province, '35级开启同省聊天'],
    [40, MixWorld, '50级开启跨服聊天'],
    [80, Guild, '您暂时没有加入军团'],
  ])('at level %i a tab may be refused', (lev, channel, why) => {
    enterAt(lev);
    const window = open();
    choose(window, channel);
    expect([log.tips, model.curChannel]).toEqual([[why], World]);
  });

  it('reads what it shows, and counts all else', () => {
    said(World);
    const window = open();
    said(World);
    said(System);
    befriend(FRIEND);
    whispered(FRIEND, OWN);
    expect([count(World), count(Private), window.messageList.shown.length]).toEqual([0, 1, 2]);
  });

  it('says when a talk goes on after five minutes', () => {
    const window = open();
    let now = 1000;
    NetMgr.getInstance().setTime(now);
    for (const pause of [0, 299, 300]) {
      NetMgr.getInstance().setTime((now += pause));
      said(World);
    }
    expect(window.messageList.shown.map((row) => (row as { isLater: boolean }).isLater)).toEqual([false, false, true]);
  });

  it('one talks to each friend alone', () => {
    befriend(FRIEND, STRANGER);
    whispered(STRANGER, OWN, 'from 3');
    chat.talkTo(FriendCtrl.getInstance().getFriendDataByRoleId(FRIEND)!);
    const window = open(Private);
    whispered(OWN, FRIEND, 'to 2');
    whispered(STRANGER, OWN, 'from 3 again');
    window.stage!.validateNow();
    expect(shownBy(window)).toEqual(['to 2']);
    const [, other] = model.getPrivateChatList();
    expect([other.name, other.isRed]).toEqual(['3', true]);
    model.deletePrivatePerson(FRIEND);
    window.stage!.validateNow();
    expect([shownBy(window), window.noPersonHint.visible]).toEqual([['from 3', 'from 3 again'], false]);
    model.deletePrivatePerson(STRANGER);
    expect([window.inputGroup.visible, window.addFriendBtn.visible]).toEqual([false, true]);
  });

  describe('a line that is written', () => {
    const pick = (group: number, base_id: number) =>
      GlobalCtrl.getInstance().sendEvent(MsgEumn.CHAT_SEND_ITEM, group, { id: 50, base_id });
    const sentBy = (window: ChatMainUi) => {
      tap(window.sendBtn);
      return log.sent.filter(([id]) => id === 10400).map(([, data]) => (data as { msg: string }).msg);
    };

    it('shows one piece of goods, the last that was picked, where it stands', () => {
      const window = open();
      window.chatText.text = '看';
      pick(1, 7);
      window.chatText.text += '！';
      pick(3, 8);
      expect(window.chatText.text).toBe('看[2.铁剑]！');
      expect([sentBy(window), window.chatText.text]).toEqual([['看{equip_show,50,8}！'], '']);
      window.onDestroy();
      window.destroy();
      const next = open();
      pick(1, 7);
      expect(next.chatText.text).toBe('[3.虎符]');
    });

    it('goes where the player sees it: to the friend he talks to, or to all', () => {
      befriend(FRIEND);
      chat.talkTo(FriendCtrl.getInstance().getFriendDataByRoleId(FRIEND)!);
      const window = open(Private);
      for (const channel of [Private, World]) {
        choose(window, channel);
        window.chatText.text = 'a';
        tap(window.sendBtn);
      }
      expect(log.sent).toMatchObject([
        [10402, { id: FRIEND, msg: 'a' }],
        [10400, { channel: World, msg: 'a' }],
      ]);
    });

    it('has five faces at most, typed ones too', () => {
      const window = open();
      window.chatText.text = '[#1][#2][#3][#4]';
      for (const id of [5, 6]) model.sendEvent(MsgEumn.CLICK_FACE_ITEM, id);
      expect(window.chatText.text).toBe('[#1][#2][#3][#4][#5]');
      window.chatText.text += '[#6]';
      expect([sentBy(window), log.tips]).toEqual([[], Array(2).fill('发言中不能超过5个表情')]);
    });

    it('takes no half of a face or a piece of goods', () => {
      const window = open();
      const words = '一'.repeat(57);
      window.chatText.text = words;
      model.sendEvent(MsgEumn.CLICK_FACE_ITEM, 5);
      pick(1, 7);
      expect([window.chatText.text, log.tips]).toEqual([words, Array(2).fill('一句话最多60个字')]);
      expect(sentBy(window)).toEqual([words]);
    });

    it('goes to the world from level 20 on, once in ten seconds', () => {
      enterAt(19);
      NetMgr.getInstance().setTime(5000);
      const window = open();
      window.chatText.text = 'a';
      expect([sentBy(window), window.chatText.text, log.tips]).toEqual([[], 'a', ['20级开启世界聊天']]);
      enterAt(20);
      expect([sentBy(window), chat.waitFor(World), chat.waitFor(Guild)]).toEqual([['a'], 10, 0]);
    });
  });

  it('faces stand in the gaps of wrapped lines', () => {
    const window = open();
    said(World, `${'一'.repeat(18)}[#1]${'二'.repeat(16)}[#17][#999]`);
    window.stage!.validateNow();
    const line = window.messageList.renderers[0] as unknown as ChatItemRenderer;
    const { contentLabel: words, faceGroup } = line;
    const places = faceGroup.children.map(({ x, y }) => [x, y]);
    expect(words.gaps).toHaveLength(3);
    expect(places).toEqual(words.gaps.slice(0, 2).map(({ x, y }) => [words.x + x, words.y + y]));
    expect(places[1][1]).toBeGreaterThan(places[0][1]);
  });

  it('faces follow letters that get other places in the same bubble, as when their font comes late', () => {
    const window = open();
    said(World, '一[#1]二二二');
    window.stage!.validateNow();
    const { contentLabel: words, faceGroup } = window.messageList.renderers[0] as unknown as ChatItemRenderer;
    const { width } = words;
    words.runs = [...words.runs].reverse();
    window.stage!.validateNow();
    expect([words.width, faceGroup.children[0].x]).toEqual([width, words.x + words.gaps[0].x]);
  });

  it.each([
    ['open_1,3', World, 'opened 3'],
    ['handle_1,1,900', World, 'joined 900'],
    ['hero_share,77,p,2', World, 12091],
    ['hero_share,77,p,2', System, undefined],
    ['constructor', World, undefined],
    ['open_1,6', World, undefined],
  ])('the link %s on channel %i leads on', (link, channel, target) => {
    let reached: unknown;
    doors.links[3] = () => (reached = 'opened 3');
    doors.handles[1] = (guild) => (reached = `joined ${guild}`);
    const window = open(channel);
    if (channel === System) receive(10410, { type: NoticeType.ChuanwenI, msg: 'a', limit: [] });
    else said(channel);
    window.stage!.validateNow();
    (window.messageList.renderers[0] as unknown as ChatItemRenderer).contentLabel.dispatchEvent(new LinkEvent(link));
    expect([reached ?? log.sent.at(-1)?.[0], log.tips]).toEqual([target, []]);
    delete doors.links[3];
    delete doors.handles[1];
  });
});
