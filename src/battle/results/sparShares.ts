import { jadeButton } from '../../core/kit/elements';
import type { Button } from '../../engine/ui/Button';
import { doors } from '../../player/main/doors';
import type { FightRoleEntry } from '../fightMessages';

/** Below the result of a fight stand up to four buttons. */
const resultButton = <const Id extends string>(id: Id, label = '') => jadeButton({ id, label, width: 150 });

export const resultButtons = [
  resultButton('countBtn', '统计'),
  resultButton('replayBtn', '回放'),
  resultButton('wordBtn'),
  resultButton('guideBtn'),
] as const;

interface ShareButtons {
  readonly wordBtn: Button;
  readonly guideBtn: Button;
}

/** Only spars are shown around. */
export function offerShares({ wordBtn, guideBtn }: ShareButtons, isSpar: boolean): void {
  const { world, guild } = doors.sparShares;
  for (const [button, way] of [
    [wordBtn, world],
    [guideBtn, guild],
  ] as const) {
    button.visible = button.includeInLayout = isSpar && way !== undefined;
    button.label = way?.label() ?? '';
    button.refusedWhen = way?.isRefused;
  }
}

export function shareSpar(where: 'world' | 'guild', sides: readonly FightRoleEntry[]): void {
  const [one, other] = sides;
  if (one && other) doors.sparShares[where]?.share(one.name, other.name);
}
