/*
 * Composes the framed pictures of heroes as SVG: a coloured ground, ragged washes, a bust and the
 * surname in large letters, all clipped to the frame's cut corners. The bust comes in two halves,
 * the trunk and what lies over it, so that the surname can be painted between them. Both halves go
 * through the same seating step, which computes one place and size from look and frame, and so
 * they line up. The picture for an unknown hero takes the same path but reduces the bust to a
 * silhouette.
 */
import { surnameOf } from '../../sandbox/world/names';
import { KINGDOM, mix } from '../kit/colours';
import { randomFrom } from '../kit/random';
import { clip, define, linear, place, text } from '../kit/svg';
import { notched } from '../ui/shapes/outlines';
import { head } from './head';
import { dyesOf, type Look } from './look';
import { mannerOf } from './motion/fighting';
import { OUTFIT } from './outfits';
import { burden, cape } from './shapes/back';
import { headdress } from './shapes/hats';
import { upperArm } from './shapes/limbs';
import { area } from './shapes/strokes';
import { garb } from './shapes/torso';
import { weapon } from './shapes/weapons';

/** Trunk and weapon, the neck at 0,0. They are larger than on the puppet, so that they fill the frame. */
function trunk(look: Look): string {
  const dyes = dyesOf(look);
  const tassels = look.accent === '#f2efe6' ? '#d8402f' : look.accent;
  const held = weapon(look.weapon, tassels);
  // Tools for casting and shooting are painted last, in front of the chest; other weapons go
  // before the torso and stick out behind it.
  const isTool = mannerOf(look.weapon) === 'cast' || mannerOf(look.weapon) === 'shoot';
  // The torso is drawn around the hips, so it moves down by 104: the head joint at -84 in the rig
  // lands at 104 - 84 × 1.2 = 3.2, close to the neck at 0,0.
  return (
    place(-16, 30, burden(look.back, dyes), { scale: 1.15 }) +
    place(-14, 6, cape(look.cape, dyes), { scale: 1.25 }) +
    (isTool ? '' : place(-30, 70, held, { rotate: -24, scale: 1.05 })) +
    place(0, 104, garb(look.garb).torso(dyes, look.cut, look.chest), { scale: 1.26, scaleY: 1.2 }) +
    (isTool ? place(48, 84, held, { rotate: 14, scale: 0.95 }) : '')
  );
}

/** What lies over the trunk, and over the name beside the face. */
const front = (look: Look) =>
  place(2, 6, head(look)) + place(-34, 26, upperArm(look.garb, dyesOf(look)), { rotate: 12, scale: 1.25 });

/** A ragged disc of wet colour. */
function wash(x: number, y: number, radius: number, seed: number): string {
  const random = randomFrom(seed);
  const points = Array.from({ length: 22 }, (_, i) => {
    const angle = (i / 22) * Math.PI * 2;
    // With random numbers from 0 to 1 the reach lies between 0.84 and 1.1 of the radius, so a
    // radius of 80 gives 67.2 to 88.
    const reach = radius * (0.84 + random() * 0.26);
    return [x + Math.cos(angle) * reach, y + Math.sin(angle) * reach * 0.96];
  });
  // The index wraps round, so the last middle lies between the last point and the first.
  const middles = points.map(([px, py], i) => {
    const [nx, ny] = points[(i + 1) % points.length];
    return `${((px + nx) / 2).toFixed(1)},${((py + ny) / 2).toFixed(1)}`;
  });
  // Each point only bends its curve, which runs from one middle to the next. Neighbouring curves
  // share a tangent there, so the edge is uneven but has no corners.
  return `M${middles.at(-1)}${points.map(([px, py], i) => `Q${px.toFixed(1)},${py.toFixed(1)} ${middles[i]}`).join('')}Z`;
}

export interface Frame {
  width: number;
  height: number;
  /** How much of the foot stays free for name and stars. */
  foot?: number;
  /** Cut corners, as the frames over it have them. */
  corner: number;
  /**
   * Left free on all four sides: a width of 100 with an inset of 4 leaves a picture 92 wide.
   */
  inset: number;
}

const ground = (width: number, height: number, stops: string[]) =>
  `<rect width="${width}" height="${height}" fill="${linear(stops)}"/>`;

/**
 * The washes are translucent and overlap, so the colour deepens towards the middle. Separate seeds
 * keep their edges from running parallel.
 */
const washes = (width: number, height: number, seed: number, base: string, deep: string) =>
  area(wash(width * 0.5, height * 0.44, width * 0.5, seed), base, 0.34) +
  area(wash(width * 0.47, height * 0.42, width * 0.41, seed + 5), base, 0.42) +
  area(wash(width * 0.52, height * 0.46, width * 0.3, seed + 9), deep, 0.28);

const cut = ({ width, height, corner, inset }: Frame, drawing: string) =>
  `<g clip-path="${clip(notched(width - inset * 2, height - inset * 2, corner, inset, inset))}">${drawing}</g>`;

/** Draws parts of a bust as large, and as low, as it fits with its hat. */
function seat(look: Look, { width, height, foot = 0, inset }: Frame, ...parts: ((look: Look) => string)[]): string {
  // A card of 224 with a foot of 26 puts the neck at 198 × 0.735 = 145.5, a head of 100 without a
  // foot at 79.
  const neck = (height - foot) * (foot ? 0.735 : 0.79);
  // The tighter limit wins. On a card 160 wide the width allows 0.92, but a hat of height 170
  // allows only 137.5 / 170 = 0.81, so a tall hat shrinks the whole bust.
  const scale = Math.min(width / 174, (neck - inset - 4) / headdress(look.hat).height);
  return place(width * 0.4, neck, parts.map((part) => part(look)).join(''), { scale });
}

export function portrait(look: Look, name: string, frame: Frame): string {
  const { width, height, foot = 0 } = frame;
  const { base, light, deep } = KINGDOM[look.kingdom];
  const high = height - foot;
  // Spreading splits by whole characters, so one made of two code units stays a single letter.
  const letters = [...surnameOf(name)];
  const isDouble = letters.length > 1;
  // Two letters stand at 0.5 and 0.665 of the free height; a single one is larger and stands at
  // 0.58.
  const surname = letters
    .map((letter, i) =>
      text(width * 0.825, high * (isDouble ? 0.5 + i * 0.165 : 0.58), letter, {
        face: 'brush',
        size: width * (isDouble ? 0.24 : 0.29),
        anchor: 'middle',
        colour: '#fff8e4',
        outline: mix(deep, base, 0.35),
        outlineWidth: width * 0.028,
      }),
    )
    .join('');
  // The order is the stacking: head and upper arm may cover the surname, the trunk may not. The
  // ground fills the foot too, while washes and letters keep to the height above it. The seed
  // comes from the first and last character, so the name must not be empty.
  return cut(
    frame,
    ground(width, height, ['#f8ecd0', mix('#f0dcb0', light, 0.35), mix(base, '#e8cf98', 0.35)]) +
      washes(width, high, name.charCodeAt(0) + name.charCodeAt(name.length - 1), base, deep) +
      seat(look, frame, trunk) +
      surname +
      seat(look, frame, front),
  );
}

/**
 * The kingdom only completes the type, since the silhouette's single colour replaces its dyes.
 */
const SOMEBODY: Look = { ...OUTFIT.general, kingdom: 'qun', sex: 'm', weapon: 'none', cape: 'none' };

/** The picture for a hero who is yet to be chosen: a shadow and a question. */
export function anyone(frame: Frame): string {
  // Trunk and front go into one group here, so filter and opacity act on the joined shape and
  // overlaps do not show.
  const { width, height, foot = 0 } = frame;
  return cut(
    frame,
    ground(width, height, ['#f8ecd0', '#ecd6a4', '#c9a15a']) +
      washes(width, height - foot, 7, '#b98a4a', '#6b4326') +
      `<g filter="${shadowOf('#4a2a18')}" opacity=".8">${seat(SOMEBODY, frame, trunk, front)}</g>` +
      text(width * 0.5, height * 0.56, '？', {
        face: 'brush',
        size: width * 0.56,
        anchor: 'middle',
        colour: '#fff3d0',
        outline: '#4a1f0a',
        outlineWidth: width * 0.04,
      }),
  );
}

/** Leaves nothing of a drawing but its outline, filled with one colour. */
const shadowOf = (colour: string) =>
  define(
    'outline',
    [colour],
    (id) =>
      `<filter id="${id}" x="-10%" y="-10%" width="120%" height="120%"><feFlood flood-color="${colour}"/>` +
      '<feComposite in2="SourceAlpha" operator="in"/></filter>',
  );
