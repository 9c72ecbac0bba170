/** How far a bar is filled whose segments have these widths: each one ends where a stage is reached. */
export function stageWidth(value: number, stages: readonly number[], widths: readonly number[], gap = 0): number {
  const reached = stages.filter((stage) => value >= stage).length;
  const full = widths.slice(0, reached).reduce((sum, width) => sum + width + gap, 0);
  if (reached === stages.length) return full;
  const from = reached ? stages[reached - 1] : 0;
  return full + Math.floor((widths[reached] * (value - from)) / (stages[reached] - from));
}
