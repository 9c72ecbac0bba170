import { ERoundFightType } from '../../../../src/battle/FightConst';
import { type TrialBuff, TRIAL_BUFFS } from '../../../world/buffs';
import { LAST_STAGE as LAST_CITY } from '../../../world/campaign';
import { sceneFor } from '../../../world/fightScenes';
import { powerOfStage, STAGES_FOR_A_BUFF } from '../../../world/trial';
import type { Profile } from '../../people';
import { cityProfile } from '../campaign/cities';
import { aftermath, type FightStart, fullLivesOf, type Lives, seedFrom } from '../fights/records';
import { strengthenedTeam } from '../fights/teams';

/** So many buffs are offered at once. */
const OFFERS = 3;
const CHAPTERS_IN_TURN = 7;

/** Stage after stage another chapter's garrison stands there: no team meets only those whom it beats. */
function guardsOf(stage: number): Profile {
  const city = Math.min(stage, LAST_CITY) - 10 * (stage % CHAPTERS_IN_TURN);
  return cityProfile(Math.max(city, 1), powerOfStage(stage));
}

/** One team against stage after stage, with the wounds that it has, until all have fallen. */
export class Run {
  private lives: Lives = new Map();
  /** By lot; they stay until one of them is chosen. */
  offers: readonly TrialBuff[];
  isOver = false;
  /** The fights of the last pick, by their stages: they are watched one after the other. */
  readonly fights = new Map<number, FightStart>();

  /** `stage` comes next. The heroes are as they were when the run began. */
  constructor(
    readonly team: Profile,
    public stage: number,
    private readonly chance: () => number,
  ) {
    this.offers = this.draw();
  }

  private draw(): TrialBuff[] {
    const drawn = TRIAL_BUFFS.map((buff) => ({ buff, at: this.chance() })).sort((a, b) => a.at - b.at);
    return drawn.slice(0, OFFERS).map(({ buff }) => buff);
  }

  /** All the life that a hero has, with the team's halo. */
  fullLifeOf(heroId: number): number {
    return fullLivesOf(this.team).get(heroId)!;
  }

  /** The share of it that is left. */
  lifeOf(heroId: number): number {
    return this.lives.get(heroId) ?? 1;
  }

  /** Up to five stages with this buff: those that were fought, a lost one last. */
  fight(buff: TrialBuff, now: number): number[] {
    const team = strengthenedTeam(this.team, buff);
    if (buff.heals) {
      const healed = ({ id }: { id: number }) => (this.lifeOf(id) ? Math.min(this.lifeOf(id) + buff.heals!, 1) : 0);
      this.lives = new Map(team.hero_list.map((hero) => [hero.id, healed(hero)]));
    }
    this.fights.clear();
    for (let left = STAGES_FOR_A_BUFF; left && !this.isOver; left--) {
      const start: FightStart = {
        type: ERoundFightType.endlessTrial,
        scene: sceneFor(Math.floor(this.stage / STAGES_FOR_A_BUFF)),
        attacker: team,
        defender: guardsOf(this.stage),
        seed: seedFrom(this.chance()),
        startTime: now,
        lives: { attacker: this.lives },
      };
      const { isWon, attacker } = aftermath(start);
      this.fights.set(this.stage, start);
      this.lives = attacker;
      if (isWon) this.stage++;
      else this.isOver = true;
    }
    this.offers = this.draw();
    return [...this.fights.keys()];
  }
}
