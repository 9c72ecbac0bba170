import { expect, it, vi } from 'vitest';
import { heard, messageWith, receive, useGame } from '../../../test/game';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { AttrNameConst } from '../../common/global/AttrNameConst';
import { RoleCtrl } from '../role/RoleCtrl';
import { roleMessages } from '../role/roleMessages';
import { ChangePowerConst } from './ChangePowerConst';
import { ChangePowerCtrl } from './ChangePowerCtrl';
import { PowerCount } from './PowerCount';

const log = useGame({}, RoleCtrl.getInstance(), ChangePowerCtrl.getInstance());

function shown(last_power: number, cur_power: number): number[] {
  const count = new PowerCount({ cur_power, last_power });
  const powers: number[] = [];
  for (;;) {
    const { power, isLast } = count.next();
    powers.push(power);
    if (isLast) return powers;
  }
}

it.each([
  ['a rise of one', 100, 101, 3, 101],
  ['a small rise', 100, 149, 51, 101],
  ['a rise in steps of three', 100, 220, 42, 103],
  ['a small fall', 100, 70, 31, 99],
  ['a fall of fifty', 100, 50, 51, 99],
  ['a fall in steps of two', 300, 180, 61, 298],
])('%s ends on the new power', (_, from, to, frames, second) => {
  const powers = shown(from, to);
  expect([powers.length, powers[0], powers[1], powers.at(-1)]).toEqual([frames, from, second, to]);
});

it('every change of the power is shown, but not the first power of all; what comes while the popup is open is added up', () => {
  const shown = heard(ChangePowerCtrl.getInstance(), ChangePowerConst.SHOW_CHANGE_POWER_VIEW);
  const open = new Set<string>();
  vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockImplementation((view) => open.has(view));
  const change = (key: number, val: number) => receive(12001, { attrs: [{ key, val }] });
  receive(12011, messageWith(roleMessages.recv[12011], {}));
  for (const power of [100, 200, 200]) change(AttrNameConst.Player_Fc, power);
  change(AttrNameConst.Player_Gold, 7);
  open.add(ViewConst.changePowerUi);
  for (const power of [150, 4000]) change(AttrNameConst.Player_Fc, power);
  expect(shown.map(([, data]) => data)).toEqual([
    { cur_power: 200, last_power: 100 },
    { cur_power: 150, last_power: 100 },
    { cur_power: 4000, last_power: 100 },
  ]);
  // Back where it began there is nothing to tell, nor beside a window that says it.
  change(AttrNameConst.Player_Fc, 100);
  expect(log.closed).toEqual([ViewConst.changePowerUi]);
  open.clear();
  open.add(ViewConst.heroAttributeResultUi);
  change(AttrNameConst.Player_Fc, 300);
  expect(shown).toHaveLength(3);
});
