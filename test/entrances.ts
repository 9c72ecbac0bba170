import { ViewConst } from '../src/core/views/ViewConst';
import { doors } from '../src/player/main/doors';
import type { funcGroup } from '../src/player/main/MainConst';
import { MainCtrl } from '../src/player/main/MainCtrl';
import './doors';

/** Where the town's houses, icons and buttons lead, and the bottom bar. */
export const ENTRANCES: readonly [name: string, enter: () => void][] = [
  ...(['icons', 'funcs', 'acts'] as const).flatMap((kind) =>
    Object.entries(doors[kind]).map(([id, door]): [string, () => void] => [`${kind} ${id}`, door]),
  ),
  ...Object.keys(doors.mainFuncs).map((id): [string, () => void] => [
    `bar ${id}`,
    () => MainCtrl.getInstance().selectMainFunc(Number(id) as funcGroup),
  ]),
];

/** They stay when everything else is left. */
export const FRAME = new Set<string>([ViewConst.mainUpUi, ViewConst.cityMainUi, ViewConst.chatUi]);
