/** Plain seals by colour, as the rows of refining write them: "{1,2},{2,1}". */
export const sealNeeds = (text: string): { color: number; num: number }[] =>
  [...text.matchAll(/\{(\d+),(\d+)\}/g)].map(([, color, num]) => ({ color: Number(color), num: Number(num) }));
