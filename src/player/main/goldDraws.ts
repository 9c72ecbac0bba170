/** From where the dialog that buys draws with gold is opened. */
export enum EShowType {
  recruit = 0,
  heroRecruit = 1,
  kit = 2,
  godAnimal = 3,
  godAnimalShootUp = 4,
  heroRecruitNew = 5,
}

/** Draws that gold buys: the dialog's words for them, and what follows when the player agrees. */
export interface GoldDraw {
  /** What the gold buys by name: "武将经验". */
  goods: string;
  /** The draws that come along, behind their number: "次招募". */
  gift: string;
  /** The share of the usual price that is asked right now; absent where it never changes. */
  discount?(): number;
  draw(times: number): void;
}
