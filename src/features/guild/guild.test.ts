import { beforeEach, describe, expect, it, vi } from 'vitest';
import '../../../test/doors';
import { messageWith, receive, useGame } from '../../../test/game';
import { doubleTap, press, tap, useViews } from '../../../test/views';
import { contentOf } from '../../../sandbox/world/tables';
import { GlobalConst } from '../../common/global/GlobalConst';
import { RoleInfo } from '../../common/global/RoleInfo';
import { RedCtrl } from '../../core/RedCtrl';
import type { TabData } from '../../core/views/TabData';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { Button } from '../../engine/ui/Button';
import { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { assembleMessages } from '../../net/schema';
import { funcGroup, MainConst } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { GuildActiveUi } from './GuildActiveUi';
import { GuildAPpproveUi, type GuildApproveItemUi } from './GuildAPpproveUi';
import { GuildConst, GuildRed, Positions } from './GuildConst';
import { GuildCreateUi } from './GuildCreateUi';
import { GuildCtrl } from './GuildCtrl';
import { GuildFeteUi } from './GuildFeteUi';
import type { GuildHelpItemUi } from './GuildHelpItemUi';
import { GuildHelpSelectUi } from './GuildHelpSelectUi';
import { GuildHelpUi } from './GuildHelpUi';
import { GuildInfoUi } from './GuildInfoUi';
import type { GuildListUi } from './GuildListUi';
import { GuildManagerSettingUi } from './GuildManagerSettingUi';
import { applicantSchema, guildMessages, listedGuildSchema, memberSchema } from './guildMessages';
import { operationsOn } from './guildRules';
import { GuildSkillResetUi } from './GuildSkillResetUi';
import { GuildSkillUi } from './GuildSkillUi';
import { GuildUi } from './GuildUi';

const guild = GuildCtrl.getInstance();
const TABLES = ['guild_data', 'guild_fete_data', 'guild_skill_data', 'guild_active_data'];
const log = useGame(Object.fromEntries(TABLES.map((name) => [name, contentOf(name)])), guild);
const views = useViews();

const { Member, Elder, ScoutLeader, Leader } = Positions;
const { recv } = guildMessages;

beforeEach(() => {
  const own = { lev: 80, coin: 1_000_000, contribution: 5000, money: 30, guild_id: int64.from(7) };
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), own);
  return () => (RoleCtrl.getInstance().roleData = undefined);
});

const isRed = (house: string) => RedCtrl.getInstance().getRedDotIsShow(house);
const asked = (id: number) => log.sent.filter(([sent]) => sent === id).map(([, data]) => data);
const own = (values: Partial<Parameters<typeof receive<18000>>[1]> = {}) => receive(18000, messageWith(recv[18000], values));
const member = (id: number, post = Member) => messageWith(memberSchema, { role_id: int64.from(id), name: `member ${id}`, post });
const fete = (fate_type: number, fate_num: number, ...boxes: number[]) =>
  receive(18035, { fate_type, fate_num, raward_list: boxes.map((num) => ({ num })) });

it.each([
  ['none made yet', [0, 0], true],
  ['made, and no box is full', [2, 999], false],
  ['a box is full', [2, 1500], true],
  ['the second box was opened before the first', [2, 2500, 2000], true],
  ['everything is taken', [1, 3000, 3000, 1000, 2000], false],
])('the fete has a red dot: %s', (_, [made, progress, ...boxes], red) => {
  fete(made, progress, ...boxes);
  expect([isRed(GuildRed.fete), isRed(MainConst.FUNC_RED_ + funcGroup.guild)]).toEqual([red, red]);
});

it('nothing waits for who is in no guild, also right after he has left', () => {
  fete(0, 0);
  RoleCtrl.getInstance().SetRoleAttribute('guild_id', new int64());
  expect(isRed(MainConst.FUNC_RED_ + funcGroup.guild)).toBe(false);
  fete(0, 0);
  expect(isRed(GuildRed.fete)).toBe(false);
});

it('who has left is led to the list, also while his role still has the guild', () => {
  receive(18005, { res: 1, msg: '已退出军团' });
  expect([log.opened, log.tips]).toEqual([[ViewConst.guildUi], ['已退出军团']]);
});

it.each([
  ['founded', 7, ViewConst.guildUi, true],
  ['left', 0, ViewConst.guildMainUi, true],
  ['as it was', 7, ViewConst.guildMainUi, false],
])('after an outage the player sees the guild that he has now: %s', (_, id, open, moves) => {
  const chosen = vi.spyOn(MainCtrl.getInstance(), 'selectMainFunc').mockReturnValue();
  vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockImplementation((view) => view === open);
  RoleCtrl.getInstance().getRoleInfo()!.guild_id = int64.from(id);
  RoleCtrl.getInstance().getCurlModel().sendEvent(GlobalConst.update_role_data);
  expect(chosen.mock.calls).toEqual(moves ? [[funcGroup.guild]] : []);
  vi.restoreAllMocks();
});

it('news of members replace, add and remove them where they stand', () => {
  const lists: number[][] = [];
  guild.addEventListener(GuildConst.SCMD_18001, (members) => lists.push(members.map(({ role_id }) => role_id.dataNum)));
  receive(18010, { flag: 1, members: [member(9)] });
  receive(18001, { members: [member(1), member(2)] });
  receive(18010, { flag: 1, members: [member(1, Elder), member(3)] });
  receive(18010, { flag: 2, members: [member(2), member(8)] });
  expect(lists).toEqual([
    [1, 2],
    [1, 2, 3],
    [1, 3],
  ]);
});

it('each post decides over those below it', () => {
  const posts = [Leader, ScoutLeader, Elder, Member];
  expect(posts.map((officer) => posts.map((other) => operationsOn(officer, other).join('')))).toEqual([
    ['', '126', '136', '1456'],
    ['', '', '36', '56'],
    ['', '', '', '6'],
    ['', '', '', ''],
  ]);
});

it('the hall shows what the player may do there, and follows his post', () => {
  const hall = views.show(GuildInfoUi, ViewConst.guildInfoUi);
  const shown = () => {
    hall.memberList.validateNow();
    const manage = hall.memberList.renderers.map((row) => (row as unknown as { manageBtn: Button }).manageBtn.visible);
    return [hall.changeNameBtn.visible, hall.changeNoticeBtn.visible, hall.exitBtn.label, manage.join()];
  };
  receive(18001, { members: [member(1, Leader), member(2, Elder), member(3)] });
  own({ post: Member });
  expect(shown()).toEqual([false, false, '退出', 'false,false,false']);
  tap(hall.recruitBtn);
  expect(log.opened).toEqual([]);
  own({ post: ScoutLeader });
  expect(shown()).toEqual([false, true, '退出', 'false,true,true']);
  own({ post: Leader });
  expect(shown()).toEqual([true, true, '解散', 'false,true,true']);
  tap(hall.recruitBtn);
  expect(log.opened).toEqual([ViewConst.guildRecruitUi]);
});

it('only officers see that somebody wants to join, and each of those is answered', () => {
  assembleMessages([guildMessages]);
  const applicants = [1, 2, 3].map((id) => messageWith(applicantSchema, { role_id: int64.from(id) }));
  const seen = [Leader, Member, Elder].map((post, i) => {
    own({ post });
    if (!i) receive(18014, { list: applicants });
    return isRed(GuildRed.hall);
  });
  expect(seen).toEqual([true, false, true]);
  for (const { role_id } of [...applicants, applicants[0]]) guild.send18015Msg(role_id, true);
  expect(asked(18015)).toEqual(applicants.map(({ role_id }) => ({ role_id, type: 1 })));
});

it('a double tap answers one applicant, not also the next, who moves up', () => {
  const { approveList } = views.show(GuildAPpproveUi, ViewConst.guildApproveListUi);
  const wait = (...ids: number[]) =>
    receive(18014, { list: ids.map((id) => messageWith(applicantSchema, { role_id: int64.from(id) })) });
  wait(1, 2, 3);
  approveList.validateNow();
  doubleTap((approveList.renderers[0] as GuildApproveItemUi).noBtn, () => {
    receive(18015, { res: 1, msg: '' });
    wait(2, 3);
  });
  expect(asked(18015)).toEqual([{ role_id: int64.from(1), type: 0 }]);
});

it('who was sent away while he read the hall is led to the list', () => {
  const hall = views.show(GuildInfoUi, ViewConst.guildInfoUi);
  const chosen = vi.spyOn(MainCtrl.getInstance(), 'selectMainFunc').mockReturnValue();
  own({ post: Leader });
  RoleCtrl.getInstance().getRoleInfo()!.guild_id = new int64();
  for (const button of [hall.joinSettingBtn, hall.recruitBtn, hall.approveBtn]) tap(button);
  expect([chosen.mock.calls, log.opened]).toEqual([Array(3).fill([funcGroup.guild]), []]);
});

it('a new officer learns at once who waits to join', () => {
  own({ post: Member });
  log.sent.length = 0;
  own({ post: Member });
  own({ post: Elder });
  own({ post: Leader });
  expect(asked(18014)).toEqual([{}]);
});

it('what can be done with a member follows the post that he has by now', () => {
  const window = views.show(GuildManagerSettingUi, ViewConst.guildManagerSettingUi);
  const offered = () => [window.setBtn3.visible, window.setBtn5.visible];
  own({ post: Leader });
  guild.sendEvent(GuildConst.INITIATE_MANAGER, member(2));
  expect(offered()).toEqual([false, true]);
  receive(18001, { members: [member(1, Leader), member(2, Elder)] });
  expect(offered()).toEqual([true, false]);
  // News of what the player does himself come before its answer: a second tap would meet another button.
  tap(window.setBtn3);
  receive(18010, { flag: 1, members: [member(2)] });
  expect(offered()).toEqual([true, false]);
  receive(18008, { res: 0, msg: '' });
  receive(18001, { members: [member(1, Leader)] });
  expect(log.closed).toEqual([ViewConst.guildManagerSettingUi]);
});

it('a member gets the post that the button says, or has to leave', () => {
  assembleMessages([guildMessages]);
  const window = views.show(GuildManagerSettingUi, ViewConst.guildManagerSettingUi);
  own({ post: Leader });
  guild.sendEvent(GuildConst.INITIATE_MANAGER, member(2));
  const given = [window.setBtn4, window.setBtn5].map((button) => {
    tap(button);
    return [button.label, (asked(18008).at(-1) as { post: number }).post];
  });
  expect(given).toEqual([
    ['任命副团长', ScoutLeader],
    ['任命长老', Elder],
  ]);
  tap(window.setBtn6);
  expect(asked(18009)).toEqual([{ role_id: int64.from(2) }]);
});

describe('without a guild', () => {
  it.each([
    [{ in_apply: 1, join_lev: 90 }, '(已申请)'],
    [{ join_lev: 90 }, '(条件不足)'],
    [{ mem_num: 20 }, '(已满员)'],
    [{ join_type: 1 }, '直接加入'],
    [{ join_type: 2 }, '申请加入'],
  ])('a guild %o says "%s"', (values, text) => {
    const page = views.show(GuildUi, ViewConst.guildUi).getChildByName('GuildListUi') as GuildListUi;
    receive(18006, { guild_list: [messageWith(listedGuildSchema, { guild_id: int64.from(7), max_mem_num: 20, ...values })] });
    page.guildList.validateNow();
    const { applyBtn } = page.guildList.renderers[0] as unknown as { applyBtn: Button };
    const { label, enabled } = applyBtn;
    expect(enabled ? label : `(${label})`).toBe(text);
    press(applyBtn);
    expect(asked(18004)).toEqual(enabled ? [{ id: int64.from(7) }] : []);
  });

  it('the payment that founding asks for is asked no more once it is made', () => {
    const role = RoleCtrl.getInstance();
    role.getRoleInfo()!.money = 0;
    const { conditionLab } = views.show(GuildCreateUi, '');
    const before = conditionLab.text;
    role.SetRoleAttribute('money', 30);
    expect([before, conditionLab.text]).toEqual(['充值30元可创建军团', '']);
  });

  it('a guild is founded with a name, the usual manifesto and the levels between the arrows', () => {
    const page = views.show(GuildCreateUi, '');
    tap(page.createBtn);
    expect([log.tips, asked(18003)]).toEqual([['请输入2-6个汉字'], []]);
    const { levLeftBtn: lower, levRightBtn: higher, typeRightBtn, levLab } = page.rules;
    const levels = [lower, higher, higher, lower, lower, higher, higher, higher, higher, higher, higher, higher].map((arrow) => {
      tap(arrow);
      return parseInt(levLab.text, 10);
    });
    expect(levels).toEqual([1, 10, 20, 10, 1, 10, 20, 30, 40, 50, 60, 60]);
    tap(typeRightBtn);
    page.nameInput.text = '桃园';
    page.boardInput.text = '';
    tap(page.createBtn);
    expect(asked(18003)).toMatchObject([{ name: '桃园', banner: '桃园', join_type: 2, need_lev: 60, flag_id: 1 }]);
    expect(asked(18003)).not.toMatchObject([{ board: '' }]);
  });
});

it('the next level of activity can be claimed once its bar is full', () => {
  const { getBtn, memberProgress } = views.show(GuildActiveUi, ViewConst.guildActiveUi);
  const canClaim = (exp: number) => {
    receive(18025, messageWith(recv[18025], { lev: 1, exp }));
    return getBtn.enabled;
  };
  canClaim(0);
  const { maximum } = memberProgress;
  expect([maximum - 1, maximum].map(canClaim)).toEqual([false, true]);
});

it('a fete is made as it was chosen, its box opens when it is full, and shows what is inside before and after', () => {
  const window = views.show(GuildFeteUi, ViewConst.guildFeteUi);
  fete(0, 0);
  tap(window.feteGroup2.expend);
  expect(asked(18036)).toEqual([{ type: 2 }]);
  fete(1, 2100, 1000);
  for (const box of [window.boxGroup1, window.boxGroup2, window.boxGroup3]) tap(box);
  expect([asked(18037), log.opened]).toEqual([[{ num: 2000 }], [ViewConst.guildFeteAwardUi, ViewConst.guildFeteAwardUi]]);
});

describe('skills', () => {
  const { skills } = guild;
  const levels = (career: number, ...list: number[]) =>
    receive(18030, { list: [{ career, pos_lev_list: list.map((lev, i) => ({ pos: i + 1, lev })) }], reset_count: 0 });

  it('are told as far as they have risen, and cost more from place to place', () => {
    levels(2, 3, 3);
    expect([skills.levelsOf(2), skills.levelsOf(1), skills.getTotalLevByCareer(2)]).toEqual([
      [3, 3, 0, 0, 0, 0],
      [0, 0, 0, 0, 0, 0],
      6,
    ]);
    expect([skills.costOf(1, 1), skills.costOf(6, 40), skills.costOf(1, 41), skills.costOf(6, 41), skills.refundOf(10)]).toEqual([
      { coin: 6000, contribution: 10 },
      { coin: 2_460_000, contribution: 4100 },
      undefined,
      undefined,
      { coin: 73_800, contribution: 246 },
    ]);
  });

  it('rise in the career that is shown, for what the next one costs', () => {
    const window = views.show(GuildSkillUi, ViewConst.guildSkillUi);
    levels(2, 3, 3);
    (window.tabList.shown as TabData[])[1].clickCb!();
    tap(window.lightBtn);
    const { coin, contribution } = skills.costOf(3, 1)!;
    expect([window.awardLab1.text, window.awardLab2.text]).toEqual([`5000/${contribution}`, `100万/${coin}`]);
    expect(asked(18031)).toEqual([{ career: 2 }]);
  });

  it('lose their red dot once the player has looked, until he gains contribution', () => {
    levels(1);
    for (const career of [1, 2, 3, 4]) {
      expect([skills.isRed(career), isRed(GuildRed.skills)]).toEqual([true, true]);
      skills.see(career);
    }
    const role = RoleCtrl.getInstance();
    role.SetRoleAttribute('contribution', 4000);
    expect(isRed(GuildRed.skills)).toBe(false);
    role.SetRoleAttribute('contribution', 4001);
    expect([skills.isRed(1), isRed(GuildRed.skills)]).toEqual([true, true]);
  });
});

it('a reset costs what the player has read, also when a skill has risen since', () => {
  const window = views.show(GuildSkillResetUi, ViewConst.guildSkillResetUi);
  const levels = (...list: number[]) =>
    receive(18030, { list: [{ career: 1, pos_lev_list: list.map((lev, i) => ({ pos: i + 1, lev })) }], reset_count: 1 });
  levels(40);
  guild.sendEvent(GuildConst.INIT_GUILD_SKILL_RESET_INFO, { career: 1, level: 40 });
  levels(40, 1);
  const seen = [1, 2].map(() => {
    tap(window.okBtn);
    return [asked(18032).length, /\d+元宝/.exec(window.descLab.text)?.[0]];
  });
  expect(seen).toEqual([
    [0, '615元宝'],
    [1, '615元宝'],
  ]);
});

describe('help', () => {
  const { help } = guild;
  const request = (id: number, be_count: number) => ({
    id: int64.from(id),
    pos: 1,
    base_id: 1,
    name: '',
    be_count,
    max_count: 5,
  });
  const state = (values: Partial<Parameters<typeof receive<18040>>[1]>) =>
    receive(18040, messageWith(recv[18040], { max_count: 7, max_vip_count: 10, ...values }));
  const mine = (pos: number, be_count: number, reward_count: number) => ({
    pos,
    base_id: pos,
    be_count,
    max_count: 5,
    reward_count,
  });

  it('what was asked for in a place is collected there', () => {
    const dialog = views.show(GuildHelpSelectUi, ViewConst.guildHelpSelect);
    help.guild_help_index = 0;
    const { place2 } = views.show(GuildHelpUi, ViewConst.guildHelpUi);
    state({});
    for (const part of [place2.headGroup, dialog.itemGroup1, dialog.okBtn]) tap(part);
    state({ my_list: [mine(2, 3, 2)] });
    tap(place2.helpBtn);
    expect([asked(18041), asked(18043)]).toEqual([[{ pos: 2, base_id: help.goods[0] }], [{ pos: 2 }]]);
  });

  it('an aid counts as a free one first, and a full request leaves the list', () => {
    state({ count: 6, list: [request(1, 4), request(2, 0)] });
    for (const [id, be_count] of [
      [1, 5],
      [2, 1],
    ])
      receive(18042, { res: 1, msg: '', id: int64.from(id), pos: 1, be_count });
    expect(help.state).toMatchObject({ count: 7, vip_count: 1, list: [{ be_count: 1 }] });
    receive(18042, { res: 0, msg: 'refused', id: new int64(), pos: 1, be_count: 0 });
    expect([log.tips, asked(18040)]).toEqual([['refused'], [{}]]);
  });

  it('aids go out one after the other; the first that costs gold waits until its price shows', () => {
    const aid = (...members: number[]) => members.forEach((id) => help.send18042Msg(int64.from(id), 1));
    const aided = () => asked(18042).length;
    state({ count: 5, list: [1, 2, 3, 4].map((id) => request(id, 0)) });
    aid(1, 1, 2, 3);
    const seen = [aided()];
    for (const id of [1, 2]) {
      receive(18042, { res: 1, msg: '', id: int64.from(id), pos: 1, be_count: 1 });
      aid(3, 4);
      seen.push(aided());
    }
    expect([seen, help.state?.count]).toEqual([[2, 2, 4], 7]);
  });

  it('a double tap on the last free aid pays for no other', () => {
    const window = views.show(GuildHelpUi, ViewConst.guildHelpUi);
    help.guild_help_index = 1;
    state({ count: 6, list: [request(1, 0)] });
    window.guildList0.validateNow();
    const { helpBtn, payBtn } = window.guildList0.renderers[0] as GuildHelpItemUi;
    doubleTap(helpBtn, () => receive(18042, { res: 1, msg: '', id: int64.from(1), pos: 1, be_count: 1 }));
    expect([payBtn.visible, asked(18042).length]).toEqual([true, 1]);
  });

  it.each([
    ['a place is free', [mine(1, 5, 5)], 0, true, false],
    ['something can be collected', [mine(1, 5, 5), mine(2, 3, 2)], 0, true, false],
    ['nothing has come', [mine(1, 5, 5), mine(2, 3, 3)], 0, false, false],
    ['the last box waits', [mine(1, 5, 5), mine(2, 5, 5)], 0, true, true],
    ['all is done', [mine(1, 5, 5), mine(2, 5, 5)], 1, false, false],
  ])('%s', (_, my_list, is_final_reward, red, canOpen) => {
    state({ my_list, is_final_reward });
    expect([isRed(GuildRed.help), help.canOpenBox]).toEqual([red, canOpen]);
  });
});

it('who is accepted is led into the camp with all that belongs to it; who is sent away asks only whether his war is over', () => {
  const role = RoleCtrl.getInstance();
  log.sent.length = 0;
  role.SetRoleAttribute('guild_id', int64.from(8));
  expect(log.sent.map(([id]) => id)).toEqual([18101, 18000, 18025, 18030, 18035, 18040, 18050, 18052]);
  log.sent.length = 0;
  role.SetRoleAttribute('guild_id', new int64());
  expect(log.sent).toEqual([[18101, {}]]);
  NetMgr.getInstance().forgetRequests();
});
