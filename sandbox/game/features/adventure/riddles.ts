import { HEROES, type HeroSheet } from '../../../world/heroes';

export interface Riddle {
  text: string;
  /** Heroes to choose from. */
  options: readonly number[];
  answer: number;
}

const OPTIONS = 4;
const partnerOf = ({ skills: { combo } }: HeroSheet) => HEROES.find(({ id }) => id === combo?.partner);

/** Three kinds of questions; no text, if this hero would be no riddle. */
const QUESTIONS: readonly ((hero: HeroSheet) => string | undefined)[] = [
  ({ intro, name }) => ([...name].some((letter) => intro.includes(letter)) ? undefined : `“${intro}”\n说的是哪位武将？`),
  ({ skills: { anger } }) => `“${anger.name}”是哪位武将的绝技？`,
  (hero) => {
    const partner = partnerOf(hero);
    return partner && `谁能与${partner.name}一同施展“${hero.skills.combo!.name}”？`;
  },
];

/** The others are no partners of the answer: who is named in the question can't be one. */
const likeHim = (hero: HeroSheet) =>
  HEROES.filter((one) => one !== hero && one.sex === hero.sex && one.star === hero.star && one !== partnerOf(hero));

function riddle(kind: number, chance: () => number): Riddle {
  const ask = QUESTIONS[kind];
  const heroes = HEROES.filter((hero) => ask(hero) && likeHim(hero).length >= OPTIONS - 1);
  const hero = heroes[Math.floor(chance() * heroes.length)];
  const others = likeHim(hero);
  const options = Array.from({ length: OPTIONS - 1 }, () => others.splice(Math.floor(chance() * others.length), 1)[0].id);
  const at = Math.floor(chance() * OPTIONS);
  return { text: ask(hero)!, options: options.toSpliced(at, 0, hero.id), answer: at + 1 };
}

/** One question of each kind. */
export class Quiz {
  /** The question that waits, from 1 on. */
  count = 1;
  right = 0;
  riddle: Riddle;
  private readonly first: number;

  constructor(private readonly chance: () => number) {
    this.first = Math.floor(chance() * QUESTIONS.length);
    this.riddle = riddle(this.first, chance);
  }

  /** Tells whether it was the last question. */
  answer(choice: number): boolean {
    if (choice === this.riddle.answer) this.right++;
    if (this.count === QUESTIONS.length) return true;
    this.riddle = riddle((this.first + this.count++) % QUESTIONS.length, this.chance);
    return false;
  }
}
