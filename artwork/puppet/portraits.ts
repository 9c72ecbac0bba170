import { HEROES } from '../../sandbox/world/heroes';
import type { Files, Job, Jobs } from '../job';
import { draw, encodeFlat } from '../kit/render';
import { anyone, portrait, type Frame } from './portrait';
import { lookOf } from './wardrobe';

/** Square heads for slots and tall pictures for hero cards, both to lie under their frames. */
const HEAD: Frame = { width: 100, height: 100, corner: 10, inset: 4 };
const CARD: Frame = { width: 160, height: 224, foot: 26, corner: 11, inset: 4 };
/** Sharp on a phone; who shows a picture gives it its size. */
const PIXELS = 1.5;

export const jobs: Jobs = () => [
  {
    name: 'portrait of anyone',
    make: async () =>
      new Map([
        ['assets/icon/herocard/randomcard.png', await encodeFlat(await draw(anyone(CARD), CARD.width, CARD.height, PIXELS))],
      ]),
  },
  ...HEROES.map((hero): Job => {
    const { id, name } = hero;
    const look = lookOf(hero);
    const picture = async (frame: Frame) =>
      encodeFlat(await draw(portrait(look, name, frame), frame.width, frame.height, PIXELS));
    return {
      name: `portrait ${id} ${name}`,
      input: look,
      make: async (): Promise<Files> =>
        new Map([
          [`assets/icon/hero/${id}.png`, await picture(HEAD)],
          [`assets/icon/herocard/${id}.png`, await picture(CARD)],
        ]),
    };
  }),
];
