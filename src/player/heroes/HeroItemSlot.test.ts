/*
 * Checks what a hero card looks like and what a tap on it leads to, with a table that knows a
 * single hero, 5. The first test fills cards with different star counts and reads frame, stars and
 * emblem; the second reuses one slot for four taps and compares the messages, choices and tips
 * they leave behind.
 */
import { expect, it } from 'vitest';
import { useGame } from '../../../test/game';
import { tap } from '../../../test/views';
import { addDoors } from '../main/doors';
import { EWayType } from '../tips/TipsConst';
import { HeroCard } from './heroCard';
import { HeroItemSlot } from './HeroItemSlot';

/**
 * The empty heroQuality leaves hero 5 without a row there; name and realm come from heroBase.
 */
const log = useGame({ hero_data: { heroBase: { 5: { name: 'somebody', realm: 2 } }, heroQuality: {} } });

// Seven stars show as 2 red ones on frame 6, ten as the emblem with no single stars on frame 7.
// Base id 0 has no row, so its name stays hidden.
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

it('a tap asks for the hero, or does what its window says; the fallen and the locked are refused', () => {
  const chosen: number[] = [];
  addDoors({ cards: { [EWayType.resolve]: { isRefusedWhenLocked: true, open: ({ id }) => chosen.push(id!) } } });
  const card = new HeroCard();
  const slot = new HeroItemSlot(card);
  // wayType is set before updateData, which reads it to decide whether the lock counts.
  const tapOn = (way: EWayType, hero: object = {}) => {
    slot.wayType = way;
    slot.updateData({ id: 7, base_id: 5, star: 5, ...hero });
    tap(card.upGroup);
  };
  tapOn(EWayType.normal);
  tapOn(EWayType.resolve);
  // Line-up and lock both speak against this hero, yet one tip appears, the one about the line-up.
  tapOn(EWayType.resolve, { field_list: [6], lock_status: 1 });
  // The mark outlives the updateData in the next tapOn, so that tap is refused although the hero
  // is filled in anew.
  slot.setDie(true);
  tapOn(EWayType.normal);
  expect([log.sent, chosen]).toEqual([[[20001, { id: 7 }]], [7]]);
  expect(log.tips).toEqual(['武将处于擂台上阵中', '该武将已阵亡']);
});
