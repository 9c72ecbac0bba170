import { randomFrom } from '../../../../artwork/kit/random';
import { EFunOpenLevel } from '../../../../src/common/global/GlobalConst';
import { EJoinType, Positions } from '../../../../src/features/guild/GuildConst';
import { GUILD_BOARDS, GUILD_NAMES, guildTable, HIGHEST_LEVEL } from '../../../world/guild';
import { SERVER_LIST } from '../../../world/servers';
import { dayOf } from '../../Clock';
import { levelOf, peopleOn } from '../../people';
import { partOfWorld, type World } from '../../World';

const { '4': LEVELS } = guildTable();
const { Member, Elder, ScoutLeader, Leader } = Positions;

const LEVEL = { least: 3, most: 12 };
const SIZE = { least: 9, most: 18 };
const CHAPTER = { least: 8, most: 16 };
/** Of the first guilds so many are full, and one wants more than most players have. */
const FULL = 2;
const PROUD = { number: 3, level: 80 };
const CLOSED = 4;
const JOIN_LEVELS = [1, 10, 20, 30];
const FLAGS = 4;

const isGrown = (id: number) => levelOf(id) >= EFunOpenLevel.guild;

/** A guild of a server. */
export class Guild {
  /** Their posts, in the order in which they came. */
  readonly members = new Map<number, Positions>();
  readonly applicants = new Set<number>();
  lev = 1;
  exp = 0;
  board = '';
  flag = 1;
  joinType = EJoinType.atOnce;
  joinLevel = 1;
  /** It says no to whoever applies. */
  isClosed = false;
  /** The chapter of its dungeon that it fights for; old guilds have come further than players remember. */
  chapter = 1;
  isOld = false;
  /** What the members' fetes have brought today, and how often it was said today that the guild looks for members. */
  fete = 0;
  recruits = 0;
  /** The day that these two belong to; nothing while no player is there: nobody counts then. */
  day: number | undefined;

  constructor(
    readonly id: number,
    readonly zone: number,
    public name: string,
    public banner = name.slice(0, 2),
  ) {}

  get places(): number {
    return LEVELS[this.lev].member_num;
  }

  get isFull(): boolean {
    return this.members.size >= this.places;
  }

  get leader(): number {
    return [...this.members].find(([, post]) => post === Leader)![0];
  }

  gainExp(gained: number): void {
    this.exp += gained;
    while (this.lev < HIGHEST_LEVEL && this.exp >= LEVELS[this.lev].exp) this.exp -= LEVELS[this.lev++].exp;
  }
}

/** All guilds of the world. Nobody is in two. */
class Guilds {
  readonly list: Guild[] = [];
  private readonly homes = new Map<number, Guild>();

  constructor() {
    for (const { zone_id } of SERVER_LIST.message.server_list) this.populate(zone_id);
  }

  private populate(zone: number): void {
    const random = randomFrom(zone * GUILD_NAMES.length);
    const number = ({ least, most }: typeof LEVEL) => least + Math.floor(random() * (most - least + 1));
    const people = peopleOn(zone)
      .filter(isGrown)
      .map((id) => ({ id, at: random() }))
      .sort((a, b) => a.at - b.at)
      .map(({ id }) => id);
    GUILD_NAMES.forEach((name, i) => {
      const guild = this.found(zone, name);
      guild.lev = number(LEVEL);
      guild.exp = Math.floor(random() * LEVELS[guild.lev].exp);
      guild.board = GUILD_BOARDS[i % GUILD_BOARDS.length];
      guild.flag = (i % FLAGS) + 1;
      guild.joinType = i % 2 ? EJoinType.atOnce : EJoinType.byApproval;
      guild.joinLevel = i === PROUD.number ? PROUD.level : JOIN_LEVELS[i % JOIN_LEVELS.length];
      guild.isClosed = i === CLOSED;
      guild.isOld = true;
      guild.chapter = CHAPTER.least + ((i * 5 + zone) % (CHAPTER.most - CHAPTER.least + 1));
      const members = people.splice(0, i < FULL ? guild.places : number(SIZE)).sort((a, b) => levelOf(b) - levelOf(a));
      members.forEach((id, place) =>
        this.join(guild, id, place === 0 ? Leader : place === 1 ? ScoutLeader : place < 4 ? Elder : Member),
      );
    });
  }

  found(zone: number, name: string, banner?: string): Guild {
    const guild = new Guild((this.list.at(-1)?.id ?? 0) + 1, zone, name, banner);
    this.list.push(guild);
    return guild;
  }

  find(id: number): Guild | undefined {
    return this.list.find((guild) => guild.id === id);
  }

  on(zone: number): Guild[] {
    return this.list.filter((guild) => guild.zone === zone);
  }

  homeOf(id: number): Guild | undefined {
    return this.homes.get(id);
  }

  /** The caller has made sure that there is room, and that he is in no other. */
  join(guild: Guild, id: number, post = Member): void {
    for (const other of this.list) other.applicants.delete(id);
    guild.members.set(id, post);
    this.homes.set(id, guild);
  }

  leave(guild: Guild, id: number): void {
    guild.members.delete(id);
    this.homes.delete(id);
    if (guild.members.size) return;
    // Nobody is left to decide about them.
    guild.applicants.clear();
    this.list.splice(this.list.indexOf(guild), 1);
  }
}

export const guildsOf = partOfWorld(() => new Guilds());

/** What is counted by days begins anew with each. */
export function guildOf(id: number, world: World): Guild | undefined {
  const guild = guildsOf(world).homeOf(id);
  const today = dayOf(world.now());
  if (guild?.day !== undefined && guild.day !== today) Object.assign(guild, { day: today, fete: 0, recruits: 0 });
  return guild;
}

/** Those of a server who could join one. */
export const strangersOn = (zone: number, world: World): number[] =>
  peopleOn(zone).filter((id) => isGrown(id) && !guildOf(id, world));
