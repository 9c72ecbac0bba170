import { addOnce, type Feature } from '../../core/features';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { int64 } from '../../net/int64';
import type { EAchieveType } from '../goals/EAchieveType';
import type { HeroInfoData, HeroRecord } from '../heroes/HeroRecord';
import type { CardHero } from '../heroes/heroTaps';
import type { EWayType } from '../tips/TipsConst';
import type { EShowType, GoldDraw } from './goldDraws';
import type { funcGroup } from './MainConst';
import type { EActivityId, EActType, EFuncType } from './NCityConst';

type Door = () => void;

interface MainFunc {
  /**
   * The windows that are the function's screen, where they load first: once one is open its controller closes the
   * others and confirms the switch. Functions without them are there at once.
   */
  windows?: readonly string[];
  /** The campaign's screen runs `then` once it stands: what opens over it waits for that. */
  open(then?: () => void): void;
}

/** What a tap on a hero's card does. */
interface HeroTap {
  /** A hero that is locked can't be chosen here. */
  isRefusedWhenLocked?: boolean;
  open(hero: CardHero): void;
}

/** What a mode asks of the team that shall fight for it. */
export interface TeamDemand {
  text: string;
  isMet(baseIds: readonly number[]): boolean;
}

/** Where somebody else's hero stands in a team, and whose he is. */
export interface Helper {
  role_id: int64;
  pos: number;
}

/** What a mode brings to the screen where its team is arranged. */
interface TeamRules {
  /** Who doesn't meet it can't save the team. */
  demand?(): TeamDemand | undefined;
  /** Heroes whom others lend: one of them may stand in the team. */
  helpers?(): readonly HeroRecord[];
  /** The team has been saved; the helper is no part of what the server was told. */
  saved?(helper: Helper | undefined): void;
}

interface SparShare {
  /** What the button says. */
  label(): string;
  /** Nobody would hear of it. */
  isRefused?: () => boolean;
  /** With the names of both sides. */
  share(one: string, other: string): void;
}

/** Where taps lead: each feature brings the ways to itself. */
export interface Doors {
  /** What the bottom bar opens. */
  mainFuncs?: Partial<Record<funcGroup, MainFunc>>;
  /** The town's buildings, side buttons and icons, and its questionnaire. */
  funcs?: Partial<Record<EFuncType, Door>>;
  acts?: Partial<Record<EActType, Door>>;
  icons?: Partial<Record<EActivityId, Door>>;
  survey?: Door;
  /** Places where goods are obtained, by their `value` in the table. */
  ways?: Record<number, Door>;
  /** What words in the chat and other windows lead to, by their open id. */
  links?: Record<number, Door>;
  /** Where goals of a kind are advanced that no place for goods leads to. */
  goals?: Partial<Record<EAchieveType, Door>>;
  /** The "+" beside a currency, by its base id. */
  money?: Record<number, Door>;
  /** By the team's type. */
  teams?: Record<number, TeamRules>;
  /** What follows when a team of so many heroes has been saved, by where the player came from. */
  savedTeams?: Record<number, (heroes: number) => void>;
  /** What follows a fight that has been shown, by the fight's type. */
  fightEnds?: Record<number, (isSkipped: boolean) => void>;
  /** Whether the player has begun a fight that is still to be shown. */
  isFightComing?(): boolean;
  /** Whether another fight of the same run follows, by its type: the team stays where it stands. */
  fightsGoOn?: Record<number, () => boolean>;
  /** Cards of heroes, by the window in which they stand. */
  cards?: Partial<Record<EWayType, HeroTap>>;
  /** What a tap on goods does in place of showing their tip, by the window where they lie. */
  goods?: Partial<Record<EWayType, (goods: { base_id: number; id?: number }) => void>>;
  /** What words in a chat line do, by their handle id; they may say to whom or what. */
  handles?: Record<number, (argument: string) => void>;
  /** Where the player can tell others of a spar: a button each. */
  sparShares?: Partial<Record<'world' | 'guild', SparShare>>;
  /** Draws that gold buys; `showTips` of `RecruitCtrl` asks the player. */
  goldDraws?: Partial<Record<EShowType, GoldDraw>>;
  /** Shows a hero that nobody owns yet. */
  heroPopup?(hero: HeroInfoData): void;
  /** Shows an artifact: the player's own by its id, else its kind. */
  artifactPopup?(artifact: { base_id: number; id?: number | undefined }): void;
  /** Whether the player's artifact stands where it fights. */
  isArtifactPlaced?(id: number): boolean;
  /** The guild's skills, and the level of all those of a career together. */
  guildSkills?: Door;
  guildSkillLevel?(career: number): number;
  /** Once more what has brought the rewards that are shown. */
  summonAgain?: Door;
  /** One of the player's heroes shall go into the tomb, or stay at home after all. */
  pickForTomb?(heroId: number): void;
}

/** A feature of the game itself: it can be reached from the others. */
export interface GameFeature extends Feature {
  doors?: Doors;
}

/** Those that lead to one place only; all others are tables, to which several features add. */
type SingleDoor =
  | 'survey'
  | 'heroPopup'
  | 'artifactPopup'
  | 'isArtifactPlaced'
  | 'isFightComing'
  | 'guildSkills'
  | 'guildSkillLevel'
  | 'summonAgain'
  | 'pickForTomb';

export const doors: Required<Omit<Doors, SingleDoor>> & Pick<Doors, SingleDoor> = {
  mainFuncs: {},
  funcs: {},
  acts: {},
  icons: {},
  ways: {},
  links: {},
  goals: {},
  money: {},
  teams: {},
  savedTeams: {},
  fightEnds: {},
  fightsGoOn: {},
  cards: {},
  goods: {},
  handles: {},
  sparShares: {},
  goldDraws: {},
};

export function addDoors(added: Doors): void {
  for (const [name, door] of Object.entries(added)) {
    if (typeof door === 'function') addOnce(doors as Record<string, unknown>, { [name]: door });
    else addOnce(doors[name as keyof Doors] as Record<string, unknown>, door);
  }
}

const NOT_OPEN = '暂未开放';

/** Whoever goes through sees where it leads; what no feature leads to says so. */
export function openDoor(door: Door | undefined): void {
  if (door) ViewMgr.getInstance().followWay(door);
  else ViewMgr.getInstance().showTips(NOT_OPEN);
}
