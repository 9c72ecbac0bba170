/** Where the houses of the camp stand, by the middle of their ground line, and how much room a finger has. */
export const HOUSES = {
  hall: { x: 360, y: 396, width: 320, height: 190, name: '军团大厅' },
  fete: { x: 134, y: 520, width: 200, height: 150, name: '祭祀' },
  activity: { x: 588, y: 520, width: 190, height: 180, name: '活跃' },
  skills: { x: 360, y: 664, width: 240, height: 140, name: '技能' },
  shop: { x: 126, y: 748, width: 200, height: 140, name: '商店' },
  help: { x: 594, y: 748, width: 200, height: 140, name: '援助' },
  dungeon: { x: 168, y: 964, width: 230, height: 150, name: '军团副本' },
  war: { x: 538, y: 964, width: 260, height: 160, name: '军团战' },
} as const;

export type HouseName = keyof typeof HOUSES;

/** The size of a house's name plate, by its letters. */
export const plateOf = (house: HouseName) => ({ width: HOUSES[house].name.length * 27 + 56, height: 52 });
