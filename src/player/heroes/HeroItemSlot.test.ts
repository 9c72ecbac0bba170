import { expect, it } from 'vitest';
import { useGame } from '../../../test/game';
import { HeroCard } from './heroCard';
import { HeroItemSlot } from './HeroItemSlot';

useGame({ hero_data: { heroBase: { 5: { name: 'somebody', realm: 2 } }, heroQuality: {} } });

it.each([
  ['plain stars', { base_id: 5, star: 5 }, ['sys_bg_wujiang5', 5, 'sys_icon_star1', false]],
  ['red stars', { base_id: 5, star: 7 }, ['sys_bg_wujiang6', 2, 'sys_icon_star2', false]],
  ['an emblem', { base_id: 5, star: 10 }, ['sys_bg_wujiang7', 0, undefined, true]],
  ['an empty place', { base_id: 0, star: -1 }, ['sz_bg_kkp', 0, undefined, false]],
])('a card with %s', (_, hero, expected) => {
  const card = new HeroCard();
  new HeroItemSlot(card).updateData(hero);
  const stars = card.starGroup.children as readonly { source?: string }[];
  expect([card.bgImg.source, stars.length, stars[0]?.source, card.tenStar.visible]).toEqual(expected);
  expect(card.nameLabel.visible).toBe(hero.base_id === 5);
});
