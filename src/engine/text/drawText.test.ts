import { DOMAdapter } from 'pixi.js';
import { describe, expect, it, vi } from 'vitest';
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

  it('have their letters where they belong, also on phones that can’t space them', () => {
    const spaced = resolveTextStyle(undefined, { letterSpacing: 9, outlineWidth: 2 });
    const block = layoutText([{ text: '走麦城' }], spaced, Infinity, 'left');
    const pixels = () => {
      DrawnText.forgetAll();
      const { resource } = DrawnText.get(block, spaced, block.width, 1).texture.source;
      const { width, height } = resource as HTMLCanvasElement;
      return (resource as HTMLCanvasElement).getContext('2d')!.getImageData(0, 0, width, height).data;
    };
    const today = pixels();
    const { createCanvas } = DOMAdapter.get();
    vi.spyOn(DOMAdapter.get(), 'createCanvas').mockImplementation((width, height) => {
      const canvas = createCanvas(width, height);
      const context = canvas.getContext('2d') as unknown as Record<string | symbol, unknown>;
      const older = new Proxy(context, {
        has: (_, name) => name !== 'letterSpacing' && name in context,
        get: (_, name) => (typeof context[name] === 'function' ? context[name].bind(context) : context[name]),
        set: (_, name, value) => Reflect.set(context, name, value),
      });
      return { getContext: () => older } as never;
    });
    const changed = pixels().filter((value, i) => Math.abs(value - today[i]) > 40);
    vi.restoreAllMocks();
    expect([today.some((value) => value > 0), changed.length]).toEqual([true, 0]);
  });
});
