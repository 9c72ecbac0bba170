/** The lands that the squad roams between fights, in map pixels. */

/** Every map is as large as this, in cells of 32 pixels. */
export const MAP_CELLS = { width: 60, height: 72 };

export type Land = 'spring' | 'river' | 'desert' | 'snow';
export type Place = readonly [x: number, y: number];

export interface IdleMap {
  name: string;
  land: Land;
  /** Where enemies are met. */
  points: readonly Place[];
  /** Which points a road joins, by their place in the list above. */
  roads: readonly (readonly [from: number, to: number])[];
  /** Rivers and lakes, as lines of some width. */
  waters?: readonly { line: readonly Place[]; width: number }[];
  /** The fight for the city: where the squad comes from, its halt, the gate, the defenders' place, where both sides meet. */
  siege: readonly [start: Place, halt: Place, gate: Place, defenders: Place, meeting: Place];
}

const RING = [
  [0, 1],
  [1, 2],
  [2, 3],
  [3, 4],
  [4, 5],
  [5, 0],
] as const;
const CROSSED_RING = [...RING, [4, 1]] as const;

/** The camera looks at the meeting place: the squad comes into sight from the left (-1) or the right (1). */
const siegeAt = (x: number, side: 1 | -1): IdleMap['siege'] => [
  [x + side * 580, 890],
  [x, 890],
  [x, 420],
  [x, 570],
  [x, 760],
];

/** By the number that a chapter names as its scene. */
export const IDLE_MAPS: Readonly<Record<number, IdleMap>> = {
  101: {
    name: '桃园',
    land: 'spring',
    roads: CROSSED_RING,
    siege: siegeAt(960, -1),
    points: [
      [420, 1600],
      [980, 1660],
      [1500, 1580],
      [1540, 900],
      [960, 960],
      [380, 920],
    ],
  },
  102: {
    name: '长坂',
    land: 'river',
    roads: RING,
    siege: siegeAt(1180, -1),
    points: [
      [400, 1600],
      [960, 1660],
      [1520, 1620],
      [1540, 940],
      [1100, 960],
      [480, 940],
    ],
    waters: [
      {
        line: [
          [-40, 800],
          [140, 700],
          [420, 660],
          [560, 520],
          [440, 340],
          [560, 180],
          [520, -40],
        ],
        width: 150,
      },
      {
        line: [
          [790, 1330],
          [940, 1290],
          [1080, 1310],
          [1210, 1280],
        ],
        width: 200,
      },
    ],
  },
  103: {
    name: '西凉',
    land: 'desert',
    roads: RING,
    siege: siegeAt(800, 1),
    points: [
      [380, 1640],
      [880, 1600],
      [1460, 1660],
      [1550, 960],
      [900, 900],
      [380, 960],
    ],
  },
  104: {
    name: '祁山',
    land: 'snow',
    roads: CROSSED_RING,
    siege: siegeAt(960, 1),
    points: [
      [440, 1580],
      [1000, 1660],
      [1540, 1560],
      [1500, 880],
      [940, 960],
      [360, 900],
    ],
  },
};
