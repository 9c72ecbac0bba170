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
  river?: readonly Place[];
  /** From the camp to the city, for the fight for the city: start, halt, gate, defenders, where both sides meet. */
  siege: readonly [start: Place, halt: Place, gate: Place, defenders: Place, meeting: Place];
}

const RING = [[0, 1], [1, 2], [2, 3], [3, 4], [4, 5], [5, 0], [4, 1]] as const;

const siegeAt = (x: number): IdleMap['siege'] => [[x, 1060], [x, 780], [x, 420], [x, 520], [x, 650]];

/** By the number that a chapter names as its scene. */
export const IDLE_MAPS: Readonly<Record<number, IdleMap>> = {
  101: {
    name: '桃园', land: 'spring', roads: RING, siege: siegeAt(960),
    points: [[420, 1600], [980, 1660], [1500, 1520], [1540, 960], [960, 1080], [380, 980]],
  },
  102: {
    name: '长坂', land: 'river', roads: RING, siege: siegeAt(1180),
    points: [[400, 1580], [960, 1660], [1520, 1600], [1540, 1020], [1140, 1080], [520, 1060]],
    river: [[-40, 1240], [140, 1120], [220, 920], [420, 760], [700, 740], [800, 560], [640, 380], [680, 180], [600, -40]],
  },
  103: {
    name: '西凉', land: 'desert', roads: RING, siege: siegeAt(800),
    points: [[380, 1640], [860, 1560], [1440, 1660], [1560, 1100], [900, 1040], [380, 1080]],
  },
  104: {
    name: '祁山', land: 'snow', roads: RING, siege: siegeAt(960),
    points: [[440, 1540], [1020, 1660], [1540, 1480], [1500, 900], [920, 1060], [380, 940]],
  },
};
