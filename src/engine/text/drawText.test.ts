import { describe, expect, it } from 'vitest';
import { DrawnText } from './drawText';
import { layoutText } from './layoutText';
import { resolveTextStyle } from './TextStyle';

const style = resolveTextStyle(undefined, undefined);
const draw = (text: string) => {
  const block = layoutText([{ text }], style, Infinity, 'left');
  return DrawnText.get(block, style, block.width, 1);
};

describe('drawn texts', () => {
  it('are shared, and stay while anybody shows them', () => {
    const [first, second] = [draw('虎牢关'), draw('虎牢关')];
    expect([first === second, first === draw('虎牢')]).toEqual([true, false]);
    first.giveBack();
    expect(second.texture.destroyed).toBe(false);
    second.giveBack();
    expect(draw('虎牢关')).toBe(first);
  });

  it('are drawn again once their font has come', () => {
    const [shown, spare] = [draw('赤壁'), draw('官渡')];
    spare.giveBack();
    DrawnText.forgetAll();
    const again = draw('赤壁');
    expect([again === shown, shown.texture.destroyed, spare.texture.destroyed]).toEqual([false, false, true]);
    shown.giveBack();
    expect([shown.texture.destroyed, again.texture.destroyed]).toEqual([true, false]);
  });

  it('that nobody shows go when there are too many, and their canvases with them', () => {
    const oldest = draw('长坂坡');
    const canvas = oldest.texture.source.resource as HTMLCanvasElement;
    oldest.giveBack();
    for (let i = 0; i < 120; i++) draw(`${i}${'长'.repeat(200)}`).giveBack();
    // Safari keeps the memory of canvases that it only forgets.
    expect([oldest.texture.destroyed, canvas.width * canvas.height]).toEqual([true, 0]);
  });
});
