/*
 * Lets players guess the champion, the first and the last server of the Saturday contest, and
 * mails prizes for right guesses. Only the ballots of real players are kept, one set for each
 * world and week; the votes of the crowd are worked out anew whenever somebody looks. Settling
 * reads the ballots by the current time, so it has to happen before the week turns on Sunday.
 */
import { randomFrom } from '../../../../artwork/kit/random';
import { PropsConst } from '../../../../src/player/items/PropsConst';
import type { Refusal } from '../../answers';
import { sendMail } from '../../mail';
import { type Profile, profileOf } from '../../people';
import type { Player } from '../../Player';
import { partOfWorld, type World } from '../../World';
import type { Evening } from './Evening';
import { entrantsOf, scoresOf, startOf, takesPart, votesOpen, ZONES } from './saturday';

/** What everybody guesses: the champion, the first server, and the last one. */
export type Question = 'champion' | 'first' | 'last';

const QUESTIONS: Readonly<Record<Question, { prize: number; words: string }>> = {
  champion: { prize: 500, words: '本次竞技冠军' },
  first: { prize: 300, words: '第一服务器' },
  last: { prize: 300, words: '垫底服务器' },
};
const HOUR = 3600;
/** Other people's votes within an hour for the strongest; power counts as often as this power says. */
const CROWD = { hourly: 9, taste: 6, whim: 0.6 };

/**
 * A question without an answer is missing here. `vote` takes 0 for missing too, so no candidate
 * may have that id.
 */
type Ballot = Partial<Record<Question, number>>;

/** The votes of a week. */
const poll = partOfWorld(() => ({ start: 0, ballots: new Map<number, Ballot>() }));

function pollOf(world: World) {
  const known = poll(world);
  const start = startOf(world.now());
  // The first access in a new week drops the old ballots. The object itself stays, so callers can
  // write into its map.
  if (known.start !== start) Object.assign(known, { start, ballots: new Map() });
  return known;
}

/**
 * For the champion `id` is a person and `team` holds him alone; for the other questions it is a
 * zone with all its entrants.
 */
interface Candidate {
  id: number;
  fc: number;
  team: readonly Profile[];
}

/** Nobody before it is known who comes. */
function candidatesFor(world: World, question: Question): Candidate[] {
  const now = world.now();
  if (now < votesOpen(now)) return [];
  const people = entrantsOf(world).map((id) => profileOf(id, world)!);
  const all =
    question === 'champion'
      ? people.map((one) => ({ id: one.rid.dataNum, fc: one.fc, team: [one] }))
      : ZONES.map((id) => {
          const team = people.filter(({ zone_id }) => zone_id === id);
          return { id, fc: team.reduce((sum, { fc }) => sum + fc, 0), team };
        });
  // The favourite has to be first, since `votes` measures all others against `candidates[0]`. For
  // the last server that is the weakest.
  return all.sort((a, b) => (question === 'last' ? a.fc - b.fc : b.fc - a.fc));
}

/** Others vote for the strong, or against the weak, with a whim of their own; more from hour to hour until it begins. */
function crowdFor({ id, fc }: Candidate, favourite: Candidate, question: Question, now: number): number {
  // Grows from 0 on Thursday at 22 to 47 on Saturday at 21, and then stands still.
  const hours = (Math.min(now, startOf(now)) - votesOpen(now)) / HOUR;
  const share = question === 'last' ? favourite.fc / fc : fc / favourite.fc;
  // Between 0.4 and 1, and seeded, so that a candidate's count doesn't jump each time somebody
  // looks.
  const whim = 1 - CROWD.whim * randomFrom(id * 7 + question.length)();
  // With a whim of 1 the favourite has 47 * 9 = 423 votes at the end. Somebody with half his power
  // gets a 64th of that, 6.
  return Math.floor(hours * CROWD.hourly * whim * share ** CROWD.taste);
}

/** Who can be chosen, with the votes of all. */
export function votes(player: Player, question: Question) {
  const { world } = player;
  const { ballots } = pollOf(world);
  const candidates = takesPart(player.role.zone_id) ? candidatesFor(world, question) : [];
  const own = ballots.get(player.id)?.[question];
  const all = [...ballots.values()].map((ballot) => ballot[question]);
  return {
    has_vote: own ? 1 : 0,
    list: candidates.map((one) => ({
      ...one,
      vote: crowdFor(one, candidates[0], question, world.now()) + all.filter((id) => id === one.id).length,
      is_vote: own === one.id ? 1 : 0,
    })),
  };
}

export function vote(player: Player, question: Question, id: number): Refusal {
  const { world } = player;
  // `startOf` moves on only with the new week, so voting stays closed for the rest of Saturday.
  if (!takesPart(player.role.zone_id) || world.now() >= startOf(world.now())) return '竞猜已经截止';
  const { ballots } = pollOf(world);
  const ballot = ballots.get(player.id) ?? {};
  if (ballot[question]) return '已经投过票了，无法更改';
  // Before the votes open the list is empty, so this refuses every id.
  if (!candidatesFor(world, question).some((one) => one.id === id)) return '不在候选名单中';
  ballots.set(player.id, { ...ballot, [question]: id });
  return undefined;
}

/** Each right guess brings its prize. */
export function settleVotes(evening: Evening): void {
  const { world, tournament } = evening;
  const { ballots } = pollOf(world);
  // Without ballots nobody needs the results, and fights that nobody has asked for stay unfought.
  if (!ballots.size) return;
  const scores = scoresOf(evening);
  const right: Ballot = { champion: tournament.ranks[0].id, first: scores[0].zone_id, last: scores.at(-1)!.zone_id };
  for (const [id, ballot] of ballots) {
    const player = world.findById(id)!;
    for (const question of Object.keys(QUESTIONS) as Question[]) {
      // An unanswered question is undefined and equals no right answer.
      if (ballot[question] !== right[question]) continue;
      const { prize, words } = QUESTIONS[question];
      const goods = [{ base_id: PropsConst.BASE_ID_ZL_SCORE, num: prize }];
      sendMail(player, '排名竞猜奖励', `主公猜中了跨服逐鹿的“${words}”，奖励请查收。`, goods);
    }
  }
}
