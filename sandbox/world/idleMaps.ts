/** The lands that the squad roams between fights, in map pixels. */

/** Every map is as large as this, in cells of 32 pixels. */
export const MAP_CELLS = { width: 60, height: 60 };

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
    points: [[420, 1560], [980, 1640], [1500, 1480], [1560, 960], [960, 1120], [380, 1000]],
  },
  102: {
    name: '长坂', land: 'river', roads: RING, siege: siegeAt(1180),
    points: [[380, 1460], [940, 1560], [1520, 1600], [1600, 1040], [1160, 1080], [420, 900]],
    river: [[-40, 1180], [300, 1220], [640, 1320], [820, 1280], [900, 1060], [760, 820], [640, 560], [700, 300], [640, -40]],
  },
  103: {
    name: '西凉', land: 'desert', roads: RING, siege: siegeAt(800),
    points: [[340, 1600], [860, 1500], [1440, 1620], [1580, 1120], [900, 1060], [360, 1100]],
  },
  104: {
    name: '祁山', land: 'snow', roads: RING, siege: siegeAt(960),
    points: [[460, 1500], [1020, 1600], [1560, 1420], [1480, 900], [920, 1100], [340, 960]],
  },
};
