import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { ResMgr } from '../../core/resources/ResMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { type RewardVo, rewardsIn } from '../../player/items/RewardVo';
import { GuildConst, GuildRed } from './GuildConst';
import type { GuildCtrl } from './GuildCtrl';
import { guildFeteData } from './guildTables';

/** The daily fete: each member offers once, and all together fill the boxes. */
export class GuildFete {
  constructor(private readonly guild: GuildCtrl) {}

  private get table() {
    return ResMgr.getInstance().getTable(guildFeteData);
  }

  /** From the humblest to the greatest. */
  get kinds() {
    return Object.values(this.table?.['1'] ?? {});
  }

  get boxes() {
    return Object.values(this.table?.['2'] ?? {});
  }

  rewardsOf(box: number): readonly RewardVo[] {
    return rewardsIn(this.boxes[box - 1]?.award);
  }

  send18035Msg(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S18035, {});
  }

  /** Offers, once a day; kinds count from 1. */
  send18036Msg(type: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S18036, { type });
  }

  /** Opens the box that is reached at so much. */
  send18037Msg(num: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S18037, { num });
  }

  scmd18035Handler(fete: Received<18035>): void {
    const { fate_type, fate_num, raward_list } = fete;
    // Boxes lie in rising order: it doesn't matter which ones are open.
    const next = this.boxes[raward_list.length];
    const isBoxFull = next !== undefined && fate_num >= next.count;
    this.guild.getCurlModel().setWaiting(GuildRed.fete, fate_type === 0 || isBoxFull);
    this.guild.sendEvent(GuildConst.SCMD_18035, fete);
  }

  scmd18037Handler({ msg }: Received<18037>): void {
    GlobalCtrl.getInstance().showErrorMsg(msg);
    this.send18035Msg();
  }
}
