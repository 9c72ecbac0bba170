import { randomFrom } from '../../../../artwork/kit/random';
import { ENoticeKind } from '../../../../src/player/bag/BackpackConst';
import { dayOf, weekOf } from '../../Clock';
import { give } from '../../wealth';
import { partOfWorld, type World } from '../../World';

/** Fragments that somebody has asked for. */
export interface Request {
  pos: number;
  baseId: number;
  /** How often others have given some, and how much of it he has taken. */
  aids: number;
  taken: number;
}

/** What somebody has done for guilds today. */
const newDay = (day: number) => ({
  day,
  value: 0,
  /** The kind of fete, 0 for none, and the boxes that were opened, by their counts. */
  fete: 0,
  boxes: [] as number[],
  aids: { free: 0, paid: 0 },
  requests: [] as Request[],
  hasLastBox: false,
  /** Blows in the dungeon; those of players are counted with what they have bought. */
  strikes: 0,
  /** How often each kind of deed has counted, and what all of them were worth. */
  deeds: new Map<number, number>(),
  activity: 0,
});

/** What somebody is to guilds. It stays with him when he goes to another one. */
export interface Standing {
  value: number;
  activity: { lev: number; exp: number; week: number; weekly: number };
  today: ReturnType<typeof newDay>;
}

const PAST = { value: 12_000, activity: 12 };

const standings = partOfWorld(() => new Map<number, Standing>());

export function standingOf(id: number, world: World): Standing {
  const known = standings(world);
  const now = world.now();
  const player = world.findById(id);
  let standing = known.get(id);
  if (!standing) {
    const random = player ? () => 0 : randomFrom(id);
    const lev = Math.floor(random() * PAST.activity);
    const activity = { lev, exp: 0, week: weekOf(now), weekly: 0 };
    known.set(id, (standing = { value: Math.floor(random() * PAST.value), activity, today: newDay(dayOf(now)) }));
  }
  if (standing.activity.week !== weekOf(now)) Object.assign(standing.activity, { week: weekOf(now), weekly: 0 });
  if (standing.today.day !== dayOf(now)) {
    const { requests } = standing.today;
    standing.today = newDay(dayOf(now));
    // What others gave yesterday isn't lost.
    const left = requests.filter(({ aids, taken }) => aids > taken);
    if (player && left.length) {
      give(
        player,
        left.map(({ baseId, aids, taken }) => ({ base_id: baseId, num: aids - taken })),
        ENoticeKind.drops,
      );
    }
  }
  return standing;
}
