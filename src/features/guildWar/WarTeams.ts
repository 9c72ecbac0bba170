import { EmbattleConst } from '../../battle/formation/EmbattleConst';
import { TEAM_PICTURES } from '../../battle/formation/EmbattleCtrl';
import type { ArrangedTeam } from '../../battle/formation/TeamEditorUi';
import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Received } from '../../net/received';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { EGuildWarTeamType, GuildWarConst, LEAST_LEVEL } from './GuildWarConst';
import type { GuildWarCtrl } from './GuildWarCtrl';

const { duiwu1, duiwu2 } = EGuildWarTeamType;
const { EMBATTLE_MAX_COUNT: MOST } = EmbattleConst;

const isGrown = ({ lev }: HeroRecord) => lev >= LEAST_LEVEL;

class OwnTeam {
  places: (HeroRecord | undefined)[] = Array(MOST).fill(undefined);

  /** The line is 0 for a team that the player hasn't looked at. */
  constructor(
    readonly type: EGuildWarTeamType,
    public line = 0,
  ) {}

  has(hero: HeroRecord): boolean {
    return this.places.some((one) => one?.id === hero.id);
  }
}

const newTeams = () => [new OwnTeam(duiwu1, 1), new OwnTeam(duiwu2)];

/** The player's own teams while he arranges them: one, and where guilds of all servers meet a second. */
export class WarTeams implements ArrangedTeam {
  private teams = newTeams();
  private current = 0;
  /** The saved teams have come. Once the player has changed something, later news of them would undo it. */
  private isFilled = false;
  private isChanged = false;
  /** The second team while it can't be seen. */
  private hidden: Received<18110>['list'][number] | undefined;

  constructor(private readonly war: GuildWarCtrl) {}

  clear(): void {
    this.teams = newTeams();
    this.current = 0;
    this.isFilled = this.isChanged = false;
    this.hidden = undefined;
  }

  openWarEmbattle(): void {
    this.clear();
    ViewMgr.getInstance().showView(ViewConst.guildWarEmbattleUi, TEAM_PICTURES, () => this.send18110());
  }

  private get team(): OwnTeam {
    return this.teams[this.current];
  }

  get type(): EGuildWarTeamType {
    return this.team.type;
  }

  get line(): number {
    return this.team.line;
  }

  get places(): OwnTeam['places'] {
    return this.team.places;
  }

  /** Those of a kingdom who may go to war, 0 for all, the best first. */
  getHeroDataByRealm(realm: number): HeroRecord[] {
    const heroes = HeroCtrl.getInstance();
    return heroes.sortHeroList(heroes.getHeroDataByRealm(realm)).filter(isGrown);
  }

  /** Whoever has nobody to send can place no team. */
  get hasHeroes(): boolean {
    return HeroCtrl.getInstance().getHeroDataByRealm(0).some(isGrown);
  }

  /** He stands in one of the teams. */
  isEmbattleChoice(hero: HeroRecord): boolean {
    return this.teams.some((team) => team.has(hero));
  }

  // ---- Changes

  /** A tap on a card: to the first free place, or home again from whichever team. */
  clickEmbattleHeroItem(hero: HeroRecord): void {
    if (!this.isFilled) return;
    if (this.isEmbattleChoice(hero)) {
      this.delEmbattleById(hero);
      return;
    }
    const place = this.places.indexOf(undefined);
    const refusal =
      place < 0
        ? `最多只能上阵${MOST}个武将`
        : this.places.some((one) => one?.base_id === hero.base_id)
          ? '不能上阵2个同样的武将'
          : undefined;
    if (refusal) {
      GlobalCtrl.getInstance().showErrorMsg(refusal);
      return;
    }
    this.isChanged = true;
    this.places[place] = hero;
    this.war.sendEvent(GuildWarConst.ADD_GUILD_WAR_EMBATTLE_HERO, hero, place);
  }

  delEmbattleById(hero: HeroRecord): void {
    this.isChanged = true;
    for (const team of this.teams) team.places = team.places.map((one) => (one?.id === hero.id ? undefined : one));
    this.war.sendEvent(GuildWarConst.DEL_GUILD_WAR_EMBATTLE_HERO);
  }

  swapPlaces(one: number, other: number): void {
    const { places } = this;
    this.isChanged = true;
    [places[one], places[other]] = [places[other], places[one]];
  }

  changeLine(line: number): void {
    if (!this.isFilled) return;
    this.isChanged = true;
    this.team.line = line;
  }

  changeTeam(type: EGuildWarTeamType): void {
    if (type === duiwu2 && !this.war.isCls) {
      GlobalCtrl.getInstance().showErrorMsg('跨服军团战开启队伍二');
      return;
    }
    this.current = this.teams.findIndex((team) => team.type === type);
    this.team.line ||= 1;
    this.war.sendEvent(GuildWarConst.SET_GUILD_WAR_BATTLE);
  }

  // ---- The server's

  send18110(): void {
    NetMgr.getInstance().sendMsg(NProtoNum.S18110, {});
  }

  /** What isn't there any more, or stands in the first team already, isn't in the second. */
  scmd18110Handler({ list }: Received<18110>): void {
    if (this.isChanged) return;
    this.isFilled = true;
    this.hidden = this.war.isCls ? undefined : list.find(({ type }) => type === duiwu2);
    for (const team of this.teams) team.places.fill(undefined);
    for (const team of this.teams) {
      const saved = list.find(({ type }) => type === team.type);
      if (!saved || saved === this.hidden) continue;
      team.line = saved.line_id || 1;
      for (const { pos, id } of saved.pos_list) {
        const hero = HeroCtrl.getInstance().getHeroDataByHeroId(id);
        if (hero && pos >= 1 && pos <= MOST && !this.isEmbattleChoice(hero)) team.places[pos - 1] = hero;
      }
    }
    this.war.sendEvent(GuildWarConst.SET_GUILD_WAR_BATTLE);
  }

  send18111(): void {
    if (!this.isFilled) return;
    const [first, second] = this.teams.map(({ type, line, places }) => ({
      type,
      pos_list: places.flatMap((hero, i) => (hero ? [{ pos: i + 1, id: hero.id }] : [])),
      line_id: line,
    }));
    const { hidden } = this;
    // It goes back as it came, but for who has changed over.
    const isFree = ({ id }: { id: number }) => !first.pos_list.some((one) => one.id === id);
    const list = [first, hidden ? { ...hidden, pos_list: hidden.pos_list.filter(isFree) } : second];
    if (NetMgr.getInstance().sendOnce(NProtoNum.S18111, { list })) this.isChanged = false;
  }

  scmd18111Handler(): void {
    GlobalCtrl.getInstance().showErrorMsg('保存成功');
    this.send18110();
    this.war.lines.send18103();
    this.war.send18107();
  }
}
