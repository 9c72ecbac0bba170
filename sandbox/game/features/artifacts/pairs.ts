/*
 * Follows which kinds of artifact a player has had and turns them into pairs he can activate. A
 * status isn't stored but worked out from the two sets in the book whenever it is needed: remember
 * fills kinds, activate fills pairs.
 */
import { partOf, type Player } from '../../Player';
import { TABLES } from './owned';

/** The kinds that a player has had, and the pairs that he has activated. */
const book = partOf(() => ({ kinds: new Set<number>(), pairs: new Set<number>() }));

enum EStatus {
  incomplete = 0,
  ready = 1,
  active = 2,
}

const pairsOf = (player: Player) => {
  const { kinds, pairs } = book(player);
  return Object.entries(TABLES['2']).map(([key, row]) => {
    const id = Number(key);
    // Kinds stay in the book once entered, so both halves needn't be owned at the same time.
    const isComplete = kinds.has(row.god_animal_id1) && kinds.has(row.god_animal_id2);
    return { id, row, status: pairs.has(id) ? EStatus.active : isComplete ? EStatus.ready : EStatus.incomplete };
  });
};

export function tellPairs(player: Player): void {
  const { kinds } = book(player);
  // A kind not yet had is sent as 0.
  const had = (kind: number) => (kinds.has(kind) ? kind : 0);
  const handbook_list = pairsOf(player).map(({ id, status, row: { god_animal_id1: one, god_animal_id2: other } }) => ({
    handbood_id: id,
    status,
    god_animal_1: had(one),
    god_animal_2: had(other),
  }));
  player.send(31302, { handbook_list });
}

/** The client doesn't ask when a pair has become complete. */
export function remember(player: Player, kind: number): void {
  const { kinds } = book(player);
  if (kinds.has(kind)) return;
  const ready = () => pairsOf(player).filter(({ status }) => status === EStatus.ready).length;
  // Counted before and after adding: if ready pairs go from 1 to 2, the client is told; otherwise
  // nothing is sent.
  const before = ready();
  kinds.add(kind);
  if (ready() > before) tellPairs(player);
}

/** Whether the pair could be activated. */
export function activate(player: Player, id: number): boolean {
  // An active pair is no longer ready, so a second attempt returns false.
  const isReady = pairsOf(player).some((pair) => pair.id === id && pair.status === EStatus.ready);
  if (isReady) book(player).pairs.add(id);
  return isReady;
}

export const activePairs = (player: Player) =>
  pairsOf(player).flatMap(({ row, status }) => (status === EStatus.active ? [row] : []));
