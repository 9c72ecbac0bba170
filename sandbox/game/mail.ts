/*
 * Keeps letters in a mailbox for each player and turns them into what the client receives.
 * sendMail numbers a letter, stores it and pushes it at once; lettersOf drops the expired ones
 * whenever it is called, so no timer is needed here.
 */
import { EmailConst } from '../../src/features/email/EmailConst';
import type { mailSchema } from '../../src/features/email/emailMessages';
import { int64 } from '../../src/net/int64';
import type { Payload } from '../../src/net/schema';
import { ITEMS } from '../world/items';
import { GROUP } from '../world/items/goods';
import type { Reward } from './goodsRules';
import { partOf, type Player } from './Player';

interface Letter {
  id: number;
  subject: string;
  /** May hold markup. */
  text: string;
  from: string;
  sentAt: number;
  goods: readonly Reward[];
  isRead: boolean;
  isEmptied: boolean;
}

const mailboxOf = partOf(() => ({ letters: [] as Letter[], lastId: 0 }));

/** Letters don't stay for ever. */
export function lettersOf(player: Player): Letter[] {
  const mailbox = mailboxOf(player);
  const now = player.world.now();
  // The shorter list replaces the stored one, so an array taken earlier no longer is the mailbox.
  // A letter goes in the very second its time is up.
  return (mailbox.letters = mailbox.letters.filter(({ sentAt }) => sentAt + EmailConst.LASTS > now));
}

/**
 * Decides which of the two lists in mailOf a reward goes to. The base id must be in ITEMS, or this
 * throws.
 */
const isMoney = ({ base_id }: Reward) => ITEMS[base_id].group === GROUP.currency;

export const mailOf = ({ id, subject, text, from, sentAt, goods, isRead, isEmptied }: Letter): Payload<typeof mailSchema> => ({
  id: int64.from(id),
  status: isRead ? 1 : 0,
  attach_status: isEmptied ? 1 : 0,
  assets: goods.filter(isMoney).map(({ base_id, num }) => ({ type: base_id, val: num })),
  items: goods.filter((one) => !isMoney(one)).map(({ base_id, num }) => ({ base_id, bind: 1, quantity: num, exattr: [] })),
  subject,
  content: text,
  send_time: sentAt,
  from_name: from,
});

/** Puts a letter into the player's mailbox; `about` says what differs from a new one of the server's. */
export function sendMail(
  player: Player,
  subject: string,
  text: string,
  goods: readonly Reward[],
  about: Partial<Pick<Letter, 'from' | 'sentAt' | 'isRead' | 'isEmptied'>> = {},
): void {
  const mailbox = mailboxOf(player);
  // Counts on even after letters expire, so an id is not used twice in a mailbox.
  const id = ++mailbox.lastId;
  const news = { from: '系统', sentAt: player.world.now(), isRead: false, isEmptied: false };
  // The order matters: what `about` names overrides the defaults spread before it.
  const letter = { id, subject, text, goods, ...news, ...about };
  mailbox.letters.push(letter);
  player.send(16000, { sign: 1, mails: [mailOf(letter)] }, id);
}
