import { contained } from '../engine/errors';
import { clientTables, type ClientTables } from './clientTables';
import type { CtrlBase } from './CtrlBase';

/** Runs a hook on every controller of a group, in its order; one that fails doesn't stop the others. */
export function eachController(group: keyof ClientTables['controllers'], hook: (ctrl: CtrlBase) => void): void {
  for (const type of clientTables().controllers[group]) contained(`${group} of ${type.name}`, () => hook(type.getInstance()));
}
