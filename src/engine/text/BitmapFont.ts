import type { Texture } from '../display/Texture';

/** Drawn letters by character. */
export class BitmapFont {
  constructor(
    private readonly letters: ReadonlyMap<string, Texture>,
    readonly lineHeight: number,
    readonly letterSpacing: number,
  ) {}

  get(letter: string): Texture | undefined {
    return this.letters.get(letter);
  }

  get characters(): string[] {
    return [...this.letters.keys()];
  }
}
