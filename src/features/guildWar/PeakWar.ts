import { ARENA } from '../../core/kit/scenery';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { EActivityId } from '../../player/main/NCityConst';
import { CityCtrl } from '../mainscreen/city/CityCtrl';
import { EWorship, GuildWarConst } from './GuildWarConst';
import type { GuildWarCtrl } from './GuildWarCtrl';

const SHEETS = ['guildWar.json', 'guildWar2.json'];
/** On which the champion's leader stands. */
export const STAGE = 'arena/lt_bg_xx.png';

/** The week's war of the eight strongest guilds, and its champion. */
export class PeakWar {
  worship = EWorship.none;

  constructor(private readonly war: GuildWarCtrl) {}

  clear(): void {
    this.worship = EWorship.none;
  }

  send18106(): void {
    this.war.askToShow(NProtoNum.S18106, {});
  }

  /** The bracket is renewed where it lies open. */
  scmd18106Handler(peak: Received<18106>): void {
    const isBracketOpen = ViewMgr.getInstance().viewIsVisible(ViewConst.guildWarPreQualifyingUi);
    if (isBracketOpen) this.war.sendEvent(GuildWarConst.SET_PRE_QUALIFYING_UI_DATA, peak);
    else if (peak.champion_guild_id.dataNum > 0) this.openEndWinUi(peak);
    else this.openPreQualifyingUi(peak);
  }

  private openEndWinUi(peak: Received<18106>): void {
    ViewMgr.getInstance().showView(ViewConst.guildWarEndWinUi, [...SHEETS, STAGE], () => {
      this.send18120();
      this.war.sendEvent(GuildWarConst.SET_END_WIN_UI_DATA, peak);
    });
  }

  openPreQualifyingUi(peak: Received<18106>): void {
    const tell = () => this.war.sendEvent(GuildWarConst.SET_PRE_QUALIFYING_UI_DATA, peak);
    ViewMgr.getInstance().showView(ViewConst.guildWarPreQualifyingUi, [...SHEETS, ...ARENA], tell);
  }

  /** Worships the champion, once a day. */
  send18119(): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S18119, {});
  }

  send18120(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S18120, {});
  }

  scmd18120Handler(worship: Received<18120>): void {
    this.worship = worship.worship_status;
    this.war.sendEvent(GuildWarConst.UPDATE_WORSHIP_STATUS_DATA, worship);
    // The champion's fame ends with the next war.
    if (this.worship) CityCtrl.getInstance().addAcivityBtn(EActivityId.wangzhe);
    else CityCtrl.getInstance().delAcivityBtn(EActivityId.wangzhe);
    this.war.updateRed();
  }
}
