import { rendererOf } from '../../src/engine/app';

/** The graphics card's part, which software does here, is left out from now on. */
export function drawNothing(): void {
  const context = (rendererOf()!.canvas as HTMLCanvasElement).getContext('webgl2')!;
  const calls = ['drawElements', 'drawArrays', 'drawElementsInstanced', 'drawArraysInstanced', 'clear'] as const;
  for (const name of calls) context[name] = () => {};
}
