/*
 * Drives the settings and the looks with server messages through `receive`, then compares what was
 * sent, which sounds are on, what the model holds and which red dots show. The controller, its
 * model and the speed control are fetched once and shared by the cases, so each case counts on
 * starting with no settings or looks left from the one before. The two small tables given to
 * `useGame` serve the cases about borders and cities.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { heard, receive, useGame } from '../../../test/game';
import { GameConfig } from '../../core/GameConfig';
import { RedCtrl } from '../../core/RedCtrl';
import { SoundMgr } from '../../core/SoundMgr';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { RoleInfo } from '../../common/global/RoleInfo';
import { RoleCtrl } from '../role/RoleCtrl';
import { lookType, SettingConst } from './SettingConst';
import { SettingCtrl } from './SettingCtrl';

const { head, headBorder, title, bubble } = lookType;
const settings = SettingCtrl.getInstance();
const model = settings.getCurlModel();
const speeds = GlobalCtrl.getInstance();
/**
 * The `cid` values run against the row keys (101 has 9, 103 has 3), so a list sorted by `cid` can
 * be told from one left in table order.
 */
const log = useGame(
  {
    image_frame_data: { 1: { 3: { id: 3, show: 100 }, 1: { id: 1, show: 0 }, 2: { id: 2, show: 6 } } },
    city_data: {
      1: {
        101: { pid: 1, province: 'a', cid: 9, city: 'a1' },
        102: { pid: 2, province: 'b', cid: 5, city: 'b1' },
        103: { pid: 1, province: 'a', cid: 3, city: 'a2' },
      },
    },
  },
  RoleCtrl.getInstance(),
  settings,
);

describe('the settings', () => {
  // `undefined` means that neither resume nor quiet has been called since the case began.
  let audible: Record<'music' | 'sound', boolean | undefined>;
  beforeEach(() => {
    audible = { music: undefined, sound: undefined };
    const sounds = SoundMgr.getInstance();
    vi.spyOn(sounds, 'resumeMusic').mockImplementation(() => void (audible.music = true));
    vi.spyOn(sounds, 'quietMusic').mockImplementation(() => void (audible.music = false));
    vi.spyOn(sounds, 'resumeSound').mockImplementation(() => void (audible.sound = true));
    vi.spyOn(sounds, 'quietSound').mockImplementation(() => void (audible.sound = false));
    vi.spyOn(GameConfig.getInstance(), 'getDynamicValue').mockReturnValue(1.5);
    speeds.initSpeedStatus(5);
  });
  // Parses the content of everything sent, so a message without a JSON `content` would make the
  // case fail too.
  const stored = () => log.sent.map(([, data]) => JSON.parse((data as { content: string }).content));

  // Each missing choice is filled in and stored by itself: first the music alone, then both.
  it.each(['{}', ''])('of a player who never chose (%j) let everything be heard, and are stored', (content) => {
    receive(11101, { content });
    expect([audible, stored()]).toEqual([{ music: true, sound: true }, [{ music: true }, { music: true, sound: true }]]);
  });

  // A complete text is applied without sending anything back. The key `other` must survive each
  // store, and the second store still carries the music changed by the first.
  it('hold at the login, and one change stores them all', () => {
    receive(11101, { content: '{"other":7,"rfScale":2,"music":false,"sound":true}' });
    expect([audible, speeds.curSpeedIndex, log.sent]).toEqual([{ music: false, sound: true }, 2, []]);
    settings.changeMusic(true);
    speeds.curSpeedIndex = 3;
    speeds.saveCurSpeedIndex();
    expect(stored()).toEqual([
      { other: 7, rfScale: 2, music: true, sound: true },
      { other: 7, rfScale: 3, music: true, sound: true },
    ]);
  });

  // Neither text holds usable settings: one can't be parsed, the other is a list. Sound is on all
  // the same, but the change that follows must not be sent, as it would overwrite what the server
  // keeps.
  it('are not stored before they have come, nor for the next player', () => {
    for (const content of ['nonsense', '[]']) receive(11101, { content });
    expect(audible).toEqual({ music: true, sound: true });
    settings.changeSound(false);
    receive(11101, { content: '{"music":true,"sound":true}' });
    settings.clearCtrlState();
    speeds.initSpeedStatus(5);
    expect([log.sent, settings.getSysSetValue(SettingConst.SET_MUSIC)]).toEqual([[], null]);
    // He may have switched it off.
    expect(audible).toEqual({ music: false, sound: false });
  });
});

describe('what the player may wear', () => {
  // Marks the worn look with `!`; `undefined` means that the list has not been told.
  const worn = (kind: lookType) => model.getLooks(kind)?.map(({ id, isWorn }) => (isWorn ? `${id}!` : `${id}`));
  const isRed = (kind: lookType) => RedCtrl.getInstance().getRedDotIsShow(SettingConst.SETTING_RED_ + kind);
  const ok = (id: number) => ({ res: 1, msg: '', id });

  // Title 4 takes over from 9, and the refused head 8 leaves 7 worn and shows its message. The
  // bubble's list never came, so wearing 1 changes nothing and sends no event: four events in all,
  // three of them for titles.
  it('changes with the answers, one of a kind is worn', () => {
    const changes = heard(settings, SettingConst.UPDATE_LOOKS);
    receive(12211, { arr: [9, 4].map((id) => ({ id, time: 0, state: id === 9 ? 1 : 0 })) });
    receive(12231, { cur_id: 7, arr: [7, 8].map((id) => ({ id, cond1: 1, cond2: 1 })) });
    receive(12213, ok(4));
    receive(12232, { res: 0, msg: 'not yours', id: 8 });
    expect([worn(title), worn(head), log.tips]).toEqual([['4!', '9'], ['7!', '8'], ['not yours']]);
    receive(12212, ok(4));
    receive(12253, ok(1));
    expect([worn(title), worn(bubble)]).toEqual([['4', '9'], undefined]);
    expect(changes.map(([, kind]) => kind)).toEqual([title, head, title, title]);
  });

  // `gain` lights the dot before it looks for a list, so title 4 gets one though no title list is
  // known. Bubble 2 goes from 60 to 90 and stays worn.
  it('grows by what is new, which has a red dot whether the list is known or not', () => {
    receive(12214, { id: 4, time: 50 });
    receive(12251, { wear_id: 2, arr: [{ id: 2, time: 60 }] });
    receive(12252, { id: 1, time: 0 });
    receive(12252, { id: 2, time: 90 });
    expect([worn(title), worn(bubble), model.getLook(bubble, 2)?.time]).toEqual([undefined, ['1', '2!'], 90]);
    expect([isRed(title), isRed(bubble), isRed(headBorder)]).toEqual([true, true, false]);
    // The shared dot stays on, because the bubble's own is still lit.
    model.setNew(title, false);
    expect(RedCtrl.getInstance().getRedDotIsShow(SettingConst.SETTING_RED)).toBe(true);
    settings.clearCtrlState();
    expect(RedCtrl.getInstance().getRedDotIsShow(SettingConst.SETTING_RED)).toBe(false);
  });

  // The limit counts as reached: with 6 recharged, the borders from 0 and 6 are listed, the one
  // from 100 is not.
  it('borders are listed from a sum on', () => {
    RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { money: 6 });
    expect(model.getHeadBorderList().map(({ id }) => id)).toEqual([1, 2]);
  });
});

// Province 1 is represented by a1, its first row, though a2 has the lower `cid`. The provinces are
// then sorted by the `cid` of those rows, 5 before 9.
it('a province is listed once, wherever its cities stand', () => {
  expect(model.getProviceList().map(({ city }) => city)).toEqual(['b1', 'a1']);
  expect(model.getArenaListById(1).map(({ city }) => city)).toEqual(['a2', 'a1']);
  expect([model.getCityConfigByName('b1')?.pid, model.getCityConfigByName('c')]).toEqual([2, undefined]);
});
