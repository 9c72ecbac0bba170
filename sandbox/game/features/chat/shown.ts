import { Kept } from '../../Kept';
import type { Profile } from '../../people';
import { partOfWorld, type World } from '../../World';
import { storedFights } from '../fights/stored';

type ShownHero = Profile['hero_list'][number];

/** Heroes that were shown around, as they were then. */
export const shownHeroes = partOfWorld(() => new Kept<ShownHero>());

/** All that clients write into their lines. */
const TOKEN = /\{(?:item_show|equip_show|hero_share|qiecuo_share|share_running),[^{}]*\}/g;

/** Where what a token shows is kept, and which field names it. */
const PLACES: Readonly<Record<string, [of: (world: World) => Pick<Kept<unknown>, 'hold' | 'drop'>, field: number]>> = {
  hero_share: [shownHeroes, 1],
  qiecuo_share: [storedFights, 1],
  share_running: [storedFights, 3],
};

/** What a line shows stays until nobody can see the line any more: call what this gives then. */
export function holdShown(world: World, msg: string): () => void {
  const shown = (msg.match(TOKEN) ?? []).flatMap((token) => {
    const fields = token.slice(1, -1).split(',');
    const place = PLACES[fields[0]];
    return place ? { kept: place[0](world), id: Number(fields[place[1]]) } : [];
  });
  for (const { kept, id } of shown) kept.hold(id);
  return () => shown.forEach(({ kept, id }) => kept.drop(id));
}

/** Players write no tokens but those of their clients: all other braces are letters. */
export function harmless(msg: string): string {
  const tokens = msg.match(TOKEN) ?? [];
  const words = msg.split(TOKEN).map((part) => part.replaceAll('{', '｛').replaceAll('}', '｝'));
  return words.map((part, i) => part + (tokens[i] ?? '')).join('');
}
