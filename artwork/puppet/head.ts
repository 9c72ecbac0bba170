import { place } from '../kit/svg';
import { dyesOf, type Look } from './look';
import { BEARD, SWINGING_BEARDS } from './shapes/beards';
import { face } from './shapes/faces';
import { nape } from './shapes/hair';
import { headdress } from './shapes/hats';

/** Where a long beard hangs from. */
export const CHIN = { x: 26, y: -34 };

/** Face and hair; a beard that swings by itself is a part of its own. */
export function skull(look: Look): string {
  const dyes = dyesOf(look);
  return (
    nape(dyes.hair) +
    face(look.face, look.mark, dyes) +
    (SWINGING_BEARDS.includes(look.beard) ? '' : BEARD[look.beard](dyes.hair))
  );
}

/** A swinging beard, drawn around the chin. */
export function beard(look: Look): string {
  return SWINGING_BEARDS.includes(look.beard) ? place(-CHIN.x, -CHIN.y, BEARD[look.beard](dyesOf(look).hair)) : '';
}

/** The whole head at rest, the neck joint at 0,0. */
export function head(look: Look): string {
  const { crown, tail } = headdress(look.hat);
  const dyes = dyesOf(look);
  return skull(look) + place(CHIN.x, CHIN.y, beard(look)) + (tail ? place(tail.x, tail.y, tail.art(dyes)) : '') + crown(dyes);
}
