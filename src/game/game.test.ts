import { expect, it } from 'vitest';
import { messageWith, receive, useGame } from '../../test/game';
import { setClientTables } from '../core/clientTables';
import { EStateGroup } from '../core/state/EStateGroup';
import { roleMessages } from '../player/role/roleMessages';
import { RoleCtrl } from '../player/role/RoleCtrl';
import { gameTables } from './game';

const log = useGame({}, RoleCtrl.getInstance());

it('the first questions go out once the game stands and the role is known, whatever comes first', () => {
  setClientTables(gameTables);
  const tellRole = () => receive(12011, messageWith(roleMessages.recv[12011], { lev: 60 }));
  const { enter, leave } = gameTables.states[EStateGroup.main]!;
  const ARENA = 14201;
  const asks = (...steps: (() => void)[]) =>
    steps.map((step) => {
      log.sent.length = 0;
      step();
      return log.sent.filter(([id]) => id === ARENA).length;
    });
  expect(asks(enter, tellRole, tellRole, leave)).toEqual([0, 1, 0, 0]);
  expect(asks(tellRole, enter, leave)).toEqual([0, 1, 0]);
});
