import { beforeEach, describe, expect, it } from 'vitest';
import { receive, useGame } from '../../../test/game';
import { tap, useViews } from '../../../test/views';
import { GlobalConst } from '../../common/global/GlobalConst';
import { RoleInfo } from '../../common/global/RoleInfo';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { lookType, SettingConst } from '../../player/looks/SettingConst';
import { SettingCtrl } from '../../player/looks/SettingCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { ChangeLookUi } from './ChangeLookUi';
import { ChangeNameUi } from './ChangeNameUi';
import { CommitBugUi } from './CommitBugUi';
import type { HeadBorderPage } from './looks/HeadBorderPage';
import type { TitlePage } from './looks/TitlePage';
import type { PlacePicker } from './PlacePicker';
import { SettingUi } from './SettingUi';

const border = (id: number) => ({ id, name: `border ${id}`, desc: '', show: 0, time: 0, attr: '' });
const title = (id: number) => ({ id, name: `title ${id}`, desc: '', attr_txt: '', time: 0 });
const city = (cid: number, pid: number) => ({ cid, city: `city ${cid}`, pid, province: `province ${pid}` });
const byId = <Row>(...rows: Row[]) => ({ 1: Object.fromEntries(rows.map((row, i) => [i, row])) });

const settings = SettingCtrl.getInstance();
const log = useGame(
  {
    image_frame_data: byId(border(1), border(2)),
    designation_data: { 1: { 4: title(4), 5: title(5) } },
    city_data: byId(city(11, 1), city(12, 1), city(21, 2), city(22, 2)),
  },
  RoleCtrl.getInstance(),
  settings,
);
const views = useViews();
const role = () => RoleCtrl.getInstance().getRoleInfo()!;
beforeEach(() => {
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), {
    attr_role_city: 'city 22',
    attr_role_province: 'province 2',
  });
});

function showLooks<Page>(tab: number, name: string): Page {
  const window = views.show(ChangeLookUi, ViewConst.changeLookUi);
  window.selectTab(tab);
  log.sent.length = 0;
  return window.getChildByName(name) as Page;
}

function choose({ lookList }: Pick<TitlePage, 'lookList'>, index: number): void {
  lookList.validateNow();
  tap(lookList.getRenderer(index)!);
}

describe('looks', () => {
  it('are worn when they are his; a border that is not leads to the recharge', () => {
    const page = showLooks<HeadBorderPage>(1, 'HeadBorderPage');
    receive(12221, { arr: [{ id: 1, time: 0, state: 0 }] });
    tap(page.useBtn);
    choose(page, 1);
    tap(page.useBtn);
    expect([page.useBtn.label, log.sent, log.tips]).toEqual(['前往充值', [], ['请选择要更换的头像框', '暂未开放']]);
    receive(12224, { id: 2, time: 0 });
    tap(page.useBtn);
    expect([page.useBtn.label, log.sent]).toEqual(['使用', [[12223, { id: 2 }]]]);
    receive(12223, { res: 1, msg: '', id: 2 });
    expect(page.useBtn.label).toBe('使用中');
  });

  it('are asked for once, however often their page is seen', () => {
    const window = views.show(ChangeLookUi, ViewConst.changeLookUi);
    for (const tab of [1, 3, 1, 3]) window.selectTab(tab);
    expect(log.sent.map(([id]) => id)).toEqual([12231, 12221, 12211]);
  });

  it('are asked for again when the worn one is over', () => {
    Object.assign(role(), { looks: [{ key: lookType.title, val: 4, str: '' }] });
    showLooks<TitlePage>(3, 'TitlePage');
    const titleIs = (val: number) => receive(12201, { list: [{ key: lookType.title, val, str: '' }] });
    titleIs(5);
    expect(log.sent).toEqual([]);
    titleIs(0);
    expect(log.sent).toEqual([[12211, {}]]);
  });

  it('that are new have a red dot until their page is seen', () => {
    receive(12214, { id: 5, time: 0 });
    const isRed = () => RedCtrl.getInstance().getRedDotIsShow(SettingConst.SETTING_RED_ + lookType.title);
    expect(isRed()).toBe(true);
    const page = showLooks<TitlePage>(3, 'TitlePage');
    expect([isRed(), page.noTitleLab.visible]).toEqual([false, false]);
    receive(12211, { arr: [] });
    expect(page.noTitleLab.visible).toBe(true);
  });
});

it('a province stands for its first city; of the cities, those of the own province are offered', () => {
  const card = views.show(SettingUi, ViewConst.settingUi);
  const offered = ({ placeList }: PlacePicker) =>
    (placeList.shown as { name: string; cid: number; isChosen: boolean }[]).map(({ name, cid, isChosen }) => [
      name,
      cid,
      isChosen,
    ]);
  tap(card.selectProviceBtn);
  expect(offered(card.proviceGroup)).toEqual([
    ['province 1', 11, false],
    ['province 2', 21, true],
  ]);
  tap(card.selectAreaBtn);
  expect([card.proviceGroup.visible, offered(card.arenaGroup)]).toEqual([
    false,
    [
      ['city 21', 21, false],
      ['city 22', 22, true],
    ],
  ]);
  tap(card.nameLab);
  expect(card.arenaGroup.visible).toBe(false);
  tap(card.selectAreaBtn);
  receive(12076, { res: 1, msg: '' });
  expect(card.arenaGroup.visible).toBe(false);
});

it.each([
  [0, 0, undefined],
  [1, 0, undefined],
  [2, 200, '200'],
  [2, 199, '200, too much'],
])('after %i changes of the name, with %i gold, the next costs %s', (changes, gold, cost) => {
  role().gold = gold;
  const { priceLab } = views.show(ChangeNameUi, ViewConst.changNameUi);
  // The last change may be answered only now.
  RoleCtrl.getInstance().SetRoleAttribute('rename_cnt', changes);
  const told = priceLab.text + (priceLab.isShort ? ', too much' : '');
  expect(priceLab.visible ? told : undefined).toBe(cost);
});

it('a new name that holds needs no dialog, even if nobody heard the answer', () => {
  const dialog = views.show(ChangeNameUi, ViewConst.changNameUi);
  dialog.textDisplay.text = 'Zilong';
  const roleComes = () => RoleCtrl.getInstance().getCurlModel()!.sendEvent(GlobalConst.update_role_data);
  roleComes();
  expect(log.closed).toEqual([]);
  role().name = 'Zilong';
  roleComes();
  expect(log.closed).toEqual([ViewConst.changNameUi]);
});

it('a report needs a title and a content, and says what kind it is', () => {
  const dialog = views.show(CommitBugUi, ViewConst.commitBugUi);
  tap(dialog.commitBtn);
  dialog.titleInput.text = 'bridge';
  tap(dialog.commitBtn);
  dialog.contentInput.text = 'it fell';
  tap(dialog.itemGroup2);
  tap(dialog.commitBtn);
  expect(log.tips).toEqual(['请输入标题', '请输入内容']);
  expect(log.sent).toMatchObject([[11130, { type: 3, title: 'bridge', content: expect.stringMatching(/^it fell/) as string }]]);
});
