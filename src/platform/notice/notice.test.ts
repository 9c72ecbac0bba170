/*
 * Checks the tabs and texts of the notice window while the request to the service is stubbed, so
 * that an answer comes just when a test calls `arrive`. The spied `isCurState` compares with the
 * variable `state`, which a test may change while the window is open.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { useGame } from '../../../test/game';
import { useViews } from '../../../test/views';
import { EStateGroup } from '../../core/state/EStateGroup';
import { StateMgr } from '../../core/state/StateMgr';
import type { TabData } from '../../core/views/TabData';
import { ViewConst } from '../../core/views/ViewConst';
import type { Node } from '../../engine/display/Node';
import { Label } from '../../engine/ui/Label';
import { ENoticeType } from '../LoginConst';
import { LoginCtrl } from '../LoginCtrl';
import { NoticeSystemUi } from './NoticeSystemUi';

const login = LoginCtrl.getInstance();
const log = useGame({});
const { show } = useViews();
let state: EStateGroup;

beforeEach(() => {
  state = EStateGroup.login;
  vi.spyOn(login, 'requestNotice').mockImplementation(() => {});
  vi.spyOn(StateMgr.getInstance(), 'isCurState').mockImplementation((asked) => asked === state);
});

/** The notices' service answers. */
function arrive(notices: Partial<Record<ENoticeType, string>>): void {
  // Kinds left out get an empty text, so nothing of an earlier answer remains; the event follows
  // once all three are set.
  const { update, newServer, version } = ENoticeType;
  for (const type of [update, newServer, version]) login.setNoticeContent(type, notices[type] ?? '');
  login.sendNoticeUpdateEvt();
}
const tabsOf = (view: NoticeSystemUi) => (view.tabList.dataProvider!.source as TabData[]).map(({ tabName }) => tabName);
/**
 * Skips an invisible node with everything below it.
 */
const textsIn = (node: Node): string[] =>
  node.visible ? [...(node instanceof Label ? [node.text] : []), ...node.children.flatMap(textsIn)] : [];

it('shows a tab for each notice of the moment, and builds them anew when others arrive', () => {
  const view = show(NoticeSystemUi, ViewConst.noticeSystemUi);
  // The version text has no tab before the login, and the tabs keep the window's order, not that
  // of the answer.
  arrive({ [ENoticeType.newServer]: '<b>new</b> server', [ENoticeType.update]: 'update', [ENoticeType.version]: 'version' });
  expect(tabsOf(view)).toEqual(['更新公告', '新服通知']);
  expect(textsIn(view)).toContain('update');
  arrive({ [ENoticeType.newServer]: '<b>new</b> server' });
  expect(tabsOf(view)).toEqual(['新服通知']);
  expect(textsIn(view)).toContain('new server');
  expect(textsIn(view)).not.toContain('update');
  state = EStateGroup.main;
  arrive({ [ENoticeType.version]: 'version' });
  expect([tabsOf(view), log.closed]).toEqual([['最新公告'], []]);
});

it('shows what is known before the answer comes, and new texts in the tab that is being read', () => {
  arrive({ [ENoticeType.newServer]: 'new server', [ENoticeType.update]: 'update' });
  const view = show(NoticeSystemUi, ViewConst.noticeSystemUi);
  view.selectTab(1);
  // The names stay the same, so the tabs are not rebuilt and the second stays selected; its page
  // takes the new text through its own listener.
  arrive({ [ENoticeType.newServer]: 'newer server', [ENoticeType.update]: 'update' });
  expect(textsIn(view)).toContain('newer server');
  expect(textsIn(view)).not.toContain('update');
});

it('closes when there is nothing to read', () => {
  show(NoticeSystemUi, ViewConst.noticeSystemUi);
  state = EStateGroup.main;
  // In the game just the version notice counts, so this text leaves the window with nothing to
  // show.
  arrive({ [ENoticeType.update]: 'update' });
  expect([log.closed, log.tips]).toEqual([[ViewConst.noticeSystemUi], ['暂无公告！']]);
});
