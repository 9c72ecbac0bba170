import { openFont } from '../kit/openFont';
import { clip, define, place, softShadow } from '../kit/svg';

const brush = () => openFont('Brush 400');

/** Whether the brush typeface has all these letters: rare ones are missing. */
export async function brushKnows(): Promise<(words: string) => boolean> {
  const font = await brush();
  return (words) => [...words].every((letter) => font.charToGlyphIndex(letter) > 0);
}

/**
 * The game's name in brush. The typeface has no 國, so it is put together: the outer strokes of 国 around a narrowed 或.
 * Contours of a letter in a box of 1000, the baseline at 0.
 */
async function strokes(letter: string): Promise<string[]> {
  const data = (await brush()).getPath(letter, 0, 0, 1000).toPathData(1);
  return data.split(/(?=M)/).filter(Boolean);
}

/** Which contours of 国 are its frame. */
const FRAME = [3, 4];

const LEFT = { x: 0, y: 0, scale: 0.32 };
const RIGHT = { x: 274, y: -5, scale: 0.345 };
const INNER = { x: 236, y: -160, scale: 0.48, scaleY: 0.55 };

export const LOGO = { width: 580, height: 344 };
/** Where the baseline of the first letter starts in the picture. */
const ORIGIN = { x: 4, y: 302 };

/** Leaves dry streaks along the stroke, as a brush does when the ink runs out. */
const dryBrush = (frequency: string, seed: number) =>
  define(
    'dry',
    [frequency, seed],
    (id) =>
      `<filter id="${id}" x="-5%" y="-5%" width="110%" height="110%"><feTurbulence type="fractalNoise" baseFrequency="${frequency}" ` +
      `numOctaves="2" seed="${seed}" result="n"/>` +
      '<feColorMatrix in="n" type="matrix" values="0 0 0 0 0  0 0 0 0 0  0 0 0 0 0  0 0 0 -9 6.95" result="m"/>' +
      '<feComposite in="SourceGraphic" in2="m" operator="in"/></filter>',
  );

/** 三國 with its gold edge, as elements of a picture of the size of `LOGO`. */
export async function logo(): Promise<string> {
  const three = (await strokes('三')).join('');
  const frame = (await strokes('国')).filter((_, i) => FRAME.includes(i)).join('');
  const inner = (await strokes('或')).join('');

  const left = (look: string) => place(LEFT.x, LEFT.y, `<path d="${three}" ${look}/>`, LEFT);
  const right = (drawing: string) => place(RIGHT.x, RIGHT.y, drawing, RIGHT);
  const outer = (look: string) => right(`<path d="${frame}" ${look}/>`);
  const core = (look: string) => right(place(INNER.x, INNER.y, `<path d="${inner}" ${look}/>`, INNER));
  const whole = (look: string) => left(look) + outer(look) + core(look);

  const round = 'stroke-linejoin="round"';
  const ink = `fill="#1c0f0b" stroke="#1c0f0b" stroke-width="12" ${round}`;
  // The upper bar of the frame is painted full, the posts below it run dry.
  const upper = clip('M200,-400H700V-219H200Z'),
    lower = clip('M200,-219.5H700V100H200Z');
  return place(
    ORIGIN.x,
    ORIGIN.y,
    `<g filter="${softShadow()}">${whole(`fill="#fff3d0" stroke="#fff3d0" stroke-width="52" ${round}`)}</g>` +
      whole(`fill="none" stroke="#b9741f" stroke-width="36" ${round}`) +
      whole(`fill="#e8b04a" stroke="#e8b04a" stroke-width="12" ${round}`) +
      `<g filter="${dryBrush('0.005 0.13', 8)}">${left(ink)}</g>` +
      `<g clip-path="${upper}">${outer(ink)}</g>` +
      `<g clip-path="${lower}"><g filter="${dryBrush('0.11 0.005', 21)}">${outer(ink)}</g></g>` +
      core(ink),
  );
}
