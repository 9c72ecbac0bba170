import { attrs } from '../awards';
import { sealId } from '../seals';
import { GROUP, type Goods, REALM_DYES, REALM_NAMES, REALM_SIGNS } from './goods';

/** By colour, from green to red: what the treasure and the drum are made of, and their share of attributes. */
const GRADES: { treasure: string; drum: string; share: number }[] = [
  { treasure: '铜印', drum: '皮鼓', share: 1 },
  { treasure: '银印', drum: '铜鼓', share: 2 },
  { treasure: '金印', drum: '震天鼓', share: 3.5 },
  { treasure: '玉玺', drum: '惊雷鼓', share: 6 },
  { treasure: '传国玺', drum: '夔牛鼓', share: 10 },
];

const LIFE = 1600;
const ATTACK = 240;

/** Two lines for each kingdom: its treasure and its war drum. */
export const SEALS: Goods[] = GRADES.flatMap(({ treasure, drum, share }, i) =>
  [1, 2, 3, 4].flatMap((realm): Goods[] => {
    const color = i + 1;
    const common = { group: GROUP.seal, color, realm };
    const look = { tier: color + 1, dye: REALM_DYES[realm], sign: REALM_SIGNS[realm] };
    return [
      {
        ...common,
        id: sealId(color, realm * 2 - 1),
        name: `${REALM_NAMES[realm]}${treasure}`,
        type: 1,
        attr: attrs({ life: LIFE * share }),
        desc: `${REALM_NAMES[realm]}武将可佩戴。印在，人在，气势在。`,
        look: { motif: 'seal', ...look },
      },
      {
        ...common,
        id: sealId(color, realm * 2),
        name: `${REALM_NAMES[realm]}${drum}`,
        type: 2,
        attr: attrs({ attack: ATTACK * share }),
        desc: `${REALM_NAMES[realm]}武将可佩戴。一鼓作气，再而不衰。`,
        look: { motif: 'drum', ...look },
      },
    ];
  }),
);
