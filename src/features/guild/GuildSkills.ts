import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { AwardList } from '../../common/tables/playerTables';
import { ResMgr } from '../../core/resources/ResMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { GuildConst, GuildRed } from './GuildConst';
import type { GuildCtrl } from './GuildCtrl';
import { CAREERS, nextSkill, skillRow, SKILLS_EACH, sumOf } from './guildRules';
import { guildSkillData } from './guildTables';

/** How much of a currency a table's list speaks of. */
const amountIn = (list: AwardList, label: 'coin' | 'contribution'): number =>
  Object.values(list).reduce((sum, entry) => (entry.label === label ? sum + (entry.num ?? 0) : sum), 0);

/** The player's own skills, six for each career: they strengthen all heroes of that career. */
export class GuildSkills {
  private state: Received<18030> | undefined;
  /** Careers that the player has looked at since he last gained contribution: they have no red dot. */
  private readonly seen = new Set<number>();

  constructor(private readonly guild: GuildCtrl) {}

  clear(): void {
    this.seen.clear();
  }

  private get table() {
    return ResMgr.getInstance().getTable(guildSkillData);
  }

  // ---- Levels

  get resetCount(): number {
    return this.state?.reset_count ?? 0;
  }

  /** One for each position; nothing before the server has told them. */
  levelsOf(career: number): readonly number[] | undefined {
    if (!this.state) return undefined;
    const known = this.state.list.find((entry) => entry.career === career)?.pos_lev_list ?? [];
    return Array.from({ length: SKILLS_EACH }, (_, i) => known.find(({ pos }) => pos === i + 1)?.lev ?? 0);
  }

  /** All of a career's levels together. */
  getTotalLevByCareer(career: number): number | undefined {
    const levels = this.levelsOf(career);
    return levels && sumOf(levels);
  }

  /** Which attribute a skill raises, and by how much each level does, in hundredths of a percent. */
  attributeOf(career: number, position: number): { key: number; value: number } {
    const [[key, value] = ['0', '0']] = Object.entries(this.table?.['1'][(career - 1) * SKILLS_EACH + position]?.base_attr ?? {});
    return { key: Number(key), value: Number(value) };
  }

  /** Nothing above the highest level. */
  costOf(position: number, level: number): { coin: number; contribution: number } | undefined {
    const row = this.table?.['2'][skillRow(position, level)];
    if (row?.pos !== position || row.lev !== level) return undefined;
    return { coin: amountIn(row.loss, 'coin'), contribution: amountIn(row.loss, 'contribution') };
  }

  refundOf(level: number): { coin: number; contribution: number } {
    const returned = this.table?.['3'][level]?.return ?? {};
    return { coin: amountIn(returned, 'coin'), contribution: amountIn(returned, 'contribution') };
  }

  // ---- Red dots

  private isAffordable(position: number, level: number): boolean {
    const cost = this.costOf(position, level);
    const props = PropsCtrl.getInstance();
    return (
      cost !== undefined &&
      props.ownedNum(PropsConst.BASE_ID_ICON) >= cost.coin &&
      props.ownedNum(PropsConst.BASE_ID_CONTRIBUTION) >= cost.contribution
    );
  }

  /** The next skill of a career can be raised, and the player hasn't seen it yet. */
  isRed(career: number): boolean {
    const levels = this.levelsOf(career);
    if (!levels || this.seen.has(career)) return false;
    const next = nextSkill(levels);
    return this.isAffordable(next, levels[next - 1] + 1);
  }

  see(career: number): void {
    if (this.seen.has(career)) return;
    this.seen.add(career);
    this.setGuildSkillRed();
  }

  /** The player has gained contribution: he may want to look again. */
  forgetSeen(): void {
    this.seen.clear();
    this.setGuildSkillRed();
  }

  private setGuildSkillRed(): void {
    if (this.state) this.scmd18030Handler(this.state);
  }

  // ---- Messages

  send18030Msg(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S18030, {});
  }

  /** Raises the career's next skill. */
  send18031Msg(career: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S18031, { career });
  }

  /** Resets all skills of the career. Tells whether the request went out. */
  send18032Msg(career: number): boolean {
    return NetMgr.getInstance().sendOnce(NProtoNum.S18032, { career });
  }

  scmd18030Handler(state: Received<18030>): void {
    this.state = state;
    const canRaise = CAREERS.some(
      (career) => !this.seen.has(career) && this.levelsOf(career)!.some((level, i) => this.isAffordable(i + 1, level + 1)),
    );
    this.guild.getCurlModel().setWaiting(GuildRed.skills, canRaise);
    this.guild.sendEvent(GuildConst.SCMD_18030);
  }

  scmd18032Handler({ msg }: Received<18032>): void {
    GlobalCtrl.getInstance().showErrorMsg(msg);
    this.send18030Msg();
  }
}
