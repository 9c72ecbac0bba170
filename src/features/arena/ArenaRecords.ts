import { FightCtrl } from '../../battle/FightCtrl';
import { CommonUtils } from '../../core/utils/CommonUtils';
import { ViewConst } from '../../core/views/ViewConst';
import { clock } from '../../engine/time/clock';
import type { int64 } from '../../net/int64';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { ArenaConst, type ArenaRecordRow, EFightResultType, ERecordStatus } from './ArenaConst';
import type { ArenaCtrl } from './ArenaCtrl';
import type { ArenaLogEntry } from './arenaMessages';

/** The fight as the player sees it: he stands on the left, whoever has attacked. */
export function recordRow(fight: ArenaLogEntry): ArenaRecordRow {
  const { result: type, record_id: recordId, s_point_change, t_point_change } = fight;
  const row = { recordId, time: CommonUtils.timeLayout(fight.time), type };
  const attacker = { name: fight.s_name, id: fight.s_role_id, lev: Number(fight.s_lev), looks: fight.s_looks };
  const defender = { name: fight.t_name, id: fight.t_role_id, lev: fight.t_lev, looks: fight.t_looks };
  const { atkSuccess, atkFail, defSuccess, defFail } = EFightResultType;
  if (![atkSuccess, atkFail, defSuccess, defFail].includes(type)) return row;
  const hasAttacked = type === atkSuccess || type === atkFail;
  const [own, enemy] = hasAttacked ? [attacker, defender] : [defender, attacker];
  // Only victories of attackers move points.
  const isChange = type === atkSuccess || type === defFail;
  const differPoint = hasAttacked ? s_point_change : t_point_change;
  return {
    ...row,
    selfName: own.name,
    selfId: own.id,
    selfLev: own.lev,
    selfLooks: own.looks,
    enemyName: enemy.name,
    enemyId: enemy.id,
    enemyLev: enemy.lev,
    enemyLooks: enemy.looks,
    isWin: type === atkSuccess || type === defSuccess,
    isChange,
    ...(isChange && { differPoint, isUp: differPoint > 0 }),
  };
}

/** The player's last fights in the arena, and whether he has seen them all. */
export class ArenaRecords {
  list: readonly ArenaLogEntry[] | undefined;
  /** A fight of the list is seen again. */
  isWatching = false;
  private status = ERecordStatus.none;
  private seenAt = -Infinity;

  /** `changed` hears that there is something new, or that it has been seen. */
  constructor(
    private readonly arena: ArenaCtrl,
    private readonly changed: () => void,
  ) {}

  clear(): void {
    this.list = undefined;
    this.isWatching = false;
    this.status = ERecordStatus.none;
  }

  get hasNews(): boolean {
    return this.status === ERecordStatus.wait;
  }

  /** An answer to what was asked before the player has looked doesn't know that he has. */
  setStatus(status: ERecordStatus): void {
    this.status = NetMgr.getInstance().askedAt < this.seenAt ? ERecordStatus.see : status;
    this.showRed();
    this.changed();
  }

  showRed(): void {
    this.arena.sendEvent(ArenaConst.UPDATE_RECORD_RED_EVT, this.hasNews);
  }

  open(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S14208, {});
    this.seenAt = clock();
    this.setStatus(ERecordStatus.see);
    if (this.list) this.arena.openWith(ViewConst.arenaRecordUi, ArenaConst.UPDATE_RECORD_EVT, this.list.map(recordRow));
  }

  showFightRecord(id: int64): void {
    FightCtrl.getInstance().send14009(id);
    this.isWatching = true;
  }
}
