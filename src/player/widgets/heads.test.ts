import { describe, expect, it, vi } from 'vitest';
import { useGame } from '../../../test/game';
import { ViewConst } from '../../core/views/ViewConst';
import { Touch, TouchEvent } from '../../engine/events/TouchEvent';
import type { Picture } from '../../engine/ui/Picture';
import { int64 } from '../../net/int64';
import { NProtoNum } from '../../net/NProtoNum';
import { lookType } from '../looks/SettingConst';
import { doors } from '../main/doors';
import { RoleCtrl } from '../role/RoleCtrl';
import { EHeadWayType } from '../tips/TipsConst';
import { ComHeroHeadSlot, itemType } from './ComHeroHeadSlot';
import { HeadCell } from './headCell';
import { HeadSlot } from './HeadSlot';
import { HeroHeadCell } from './heroHeadCell';

const log = useGame(
  {
    image_data: { 1: { 9: { id: 9, icon: 105020 } } },
    image_frame_data: { 1: { 3: { id: 3 } } },
    effect_data: { aniData: { 3: { res_path: 'border/border-3' } } },
  },
  RoleCtrl.getInstance(),
);

const looks = (head: number, border: number) =>
  [
    [lookType.headBorder, border],
    [lookType.head, head],
  ].map(([key, val]) => ({ key, val, str: '' }));

describe("a player's head", () => {
  it.each([
    ['the default picture', { icon: 105010 }, 'hero/105010.png', 0],
    ['the chosen one, and a border', { icon: 105010, looks: looks(9, 3) }, 'hero/105020.png', 1],
    ['the default where the choice is not known', { icon: 105010, looks: looks(77, 77) }, 'hero/105010.png', 0],
  ])('shows %s', (_, record, icon, borders) => {
    const cell = new HeadCell();
    const slot = new HeadSlot(cell);
    slot.updateData({ ...record, lev: 10, level: 12 });
    expect([cell.iconImg.icon, cell.borderGroup.numChildren, cell.levTxt.text]).toEqual([icon, borders, '12']);
    slot.updateData();
    expect([cell.iconImg.icon, cell.borderGroup.numChildren, cell.visible]).toEqual(['', 0, false]);
  });

  it.each([
    [EHeadWayType.normal, [NProtoNum.S12064], [], []],
    [EHeadWayType.chat_mixWorld, [NProtoNum.S12064], [], []],
    [EHeadWayType.chat_province, [], ['同省频道中无法查看'], []],
    [EHeadWayType.mainUpUi, [], [], [ViewConst.settingUi]],
    [EHeadWayType.setting, [], [], [ViewConst.changeLookUi]],
  ])('where its way is %i a tap asks for the profile, says why not, or opens the own settings', (wayType, sent, tips, opened) => {
    const cell = new HeadCell();
    const slot = new HeadSlot(cell);
    slot.wayType = wayType;
    slot.updateData({ id: int64.from(5) });
    cell.headGroup.dispatchEvent(new TouchEvent(Touch.tap, 0, 0));
    expect([log.sent.map(([id]) => id), log.tips, log.opened]).toEqual([sent, tips, opened]);
  });
});

describe("a hero's head", () => {
  it.each([
    [0, 'sys_icon_djbg7', []],
    [1, 'sys_icon_djbg2', ['1']],
    [2, 'sys_icon_djbg2', ['1', '1']],
    [5, 'sys_icon_djbg5', ['1', '1', '1', '1', '1']],
    [7, 'sys_icon_djbg6', ['2', '2']],
    [10, 'sys_icon_djbg6', []],
  ])('with %i stars', (star, frame, stars) => {
    const cell = new HeroHeadCell();
    new ComHeroHeadSlot(cell).updateData({ base_id: 105010, star });
    expect(cell.borderImg.source).toBe(frame);
    expect(cell.starGroup.children.map((one) => (one as Picture).source)).toEqual(stars.map((kind) => `sys_icon_star${kind}`));
    expect(cell.tenStar.visible).toBe(star >= 10);
  });

  it('leaves nothing to tap where nobody stands any more', () => {
    const picked = (doors.pickForTomb = vi.fn());
    const cell = new HeroHeadCell();
    const slot = new ComHeroHeadSlot(cell, false);
    slot.setType(itemType.adventureHero);
    for (const hero of [{ id: 7, base_id: 105010 }, undefined]) {
      slot.updateData(hero);
      cell.headGroup.dispatchEvent(new TouchEvent(Touch.tap, 0, 0));
    }
    expect(picked.mock.calls).toEqual([[7]]);
  });
});
