import { ModelBase } from '../../core/ModelBase';
import type { int64 } from '../../net/int64';
import type { Received } from '../../net/received';
import type { Payload } from '../../net/schema';
import { FriendConst, friendGift, friendRelationType, friendType } from './FriendConst';
import type { applicantSchema, friendSchema } from './friendMessages';

export type FriendEntry = Payload<typeof friendSchema>;
export type Applicant = Payload<typeof applicantSchema>;

/** Somebody who could become a friend. */
export type Candidate = Received<11808> & {
  /** He has been asked. */
  ysq?: boolean;
};

const { friend } = friendRelationType;

/** Who means something to the player, who wants to, and the gifts of today. */
export class FriendModel extends ModelBase {
  /** Friends and blacklisted players together. */
  private friend_list: FriendEntry[] = [];
  private apply_friend_list: Applicant[] = [];
  /** Those whom the player looks at. */
  private m_tuijian_list: Candidate[] = [];
  private m_energy_accept_count = 0;

  clear(): void {
    this.friend_list = [];
    this.apply_friend_list = [];
    this.m_tuijian_list = [];
    this.m_energy_accept_count = 0;
  }

  // ---- Relations

  /** Those who are here come first, then those who left last. */
  setRelations({ list, energy_accept_count }: Received<11801>): void {
    const here = list.filter(({ online }) => online === 1);
    const away = list.filter(({ online }) => online !== 1).sort((a, b) => b.online_time - a.online_time);
    this.friend_list = [...here, ...away];
    this.m_energy_accept_count = energy_accept_count;
    this.sendEvent(FriendConst.UPDATE_FRIEND_LIST);
  }

  changeRelations({ type, attrs }: Received<11802>): void {
    const changed = (entry: FriendEntry) => attrs.find(({ id }) => id.isEqual(entry.id));
    if (type === friendType.add) this.friend_list.push(...[...attrs].reverse());
    else if (type === friendType.update) this.friend_list = this.friend_list.map((entry) => changed(entry) ?? entry);
    else this.friend_list = this.friend_list.filter((entry) => !changed(entry));
    this.sendEvent(FriendConst.UPDATE_FRIEND_LIST);
  }

  relationTo(roleId: int64): FriendEntry | undefined {
    return this.friend_list.find(({ id }) => id.isEqual(roleId));
  }

  getFriendListByType(type: friendRelationType): FriendEntry[] {
    return this.friend_list.filter((entry) => entry.type === type);
  }

  get friends(): FriendEntry[] {
    return this.getFriendListByType(friend);
  }

  // ---- Gifts

  /** How many gifts may still be taken today. */
  private get giftsLeft(): number {
    return Math.max(FriendConst.GET_VIGOR_MAX_NUM - this.m_energy_accept_count, 0);
  }

  /** Who still gets one today. */
  get giftless(): FriendEntry[] {
    return this.friends.filter(({ energy_give_status }) => !energy_give_status);
  }

  /** Those whose gifts can be taken today. */
  get givers(): FriendEntry[] {
    const waiting = this.friends.filter(({ energy_accept_status }) => energy_accept_status === friendGift.waiting);
    return waiting.slice(0, this.giftsLeft);
  }

  given({ ids }: Received<11812>): void {
    for (const { id } of ids) Object.assign(this.relationTo(id) ?? {}, { energy_give_status: 1 });
    this.sendEvent(FriendConst.UPDATE_FRIEND_LIST);
  }

  taken({ ids, energy_accept_count }: Received<11813>): void {
    this.m_energy_accept_count = energy_accept_count;
    for (const { id } of ids) this.setGift(id, friendGift.taken);
    this.sendEvent(FriendConst.UPDATE_FRIEND_LIST);
  }

  /** A friend has given something; what can't be taken today isn't told. */
  received({ id }: Received<11814>): void {
    this.setGift(id, friendGift.waiting);
    if (this.giftsLeft) this.sendEvent(FriendConst.UPDATE_FRIEND_LIST);
  }

  private setGift(roleId: int64, gift: friendGift): void {
    const giver = this.relationTo(roleId);
    if (giver) giver.energy_accept_status = gift;
  }

  // ---- Applications

  get applicants(): readonly Applicant[] {
    return this.apply_friend_list;
  }

  setApplicants(applicants: Applicant[]): void {
    this.apply_friend_list = applicants;
    this.sendEvent(FriendConst.UPDATE_APPLY_LIST_DATA);
  }

  // ---- Those who could become friends

  offer(players: Candidate[]): void {
    this.m_tuijian_list = players;
    this.sendEvent(FriendConst.SCMD_11810_HANDLER, players);
  }

  found(player: Candidate): void {
    this.m_tuijian_list = [player];
    this.sendEvent(FriendConst.SCMD_11808_HANDLER, player);
  }

  asked(roleId: int64): void {
    this.offer(this.m_tuijian_list.map((player) => (player.id.isEqual(roleId) ? { ...player, ysq: true } : player)));
  }
}
