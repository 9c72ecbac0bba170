import type { Payload, RecvSchemas } from '../../../../src/net/schema';
import { ChatChannel } from '../../../../src/player/chat/MsgEumn';
import { CITIES } from '../../../world/cities';
import { SERVER_LIST } from '../../../world/servers';
import { isHere, peopleOn, profileOf } from '../../people';
import type { World } from '../../World';
import { guildOf } from '../guild/guilds';

/** Who speaks, as lines tell it, and where he lives. */
export type Speaker = Omit<Payload<RecvSchemas[10400]>, 'channel' | 'msg'> & { province: string };

const ZONES = SERVER_LIST.message.server_list.map(({ zone_id }) => zone_id);
/** Neighbours by number live far apart. */
const SCATTER = 37;

const homeOf = (id: number) => CITIES[(id * SCATTER) % CITIES.length];

export function speakerOf(id: number, world: World): Speaker {
  const player = world.findById(id);
  if (player) {
    const { rid, reg_pf: platform, zone_id, name, sex, lev, guild_name, vip_lev, looks, city, province } = player.role;
    return { rid, platform, zone_id, name, sex, classes: 0, lev, guild_name, vip_lev, looks: [...looks], city, province };
  }
  const { rid, platform, zone_id, name, sex, classes, lev, guild_name, vip, looks } = profileOf(id, world)!;
  const { city, province } = homeOf(id);
  return { rid, platform, zone_id, name, sex, classes, lev, guild_name, vip_lev: vip, looks, city, province };
}

const ASKED = 30;
const everybody = ZONES.flatMap(peopleOn);

/** Who could speak where `listener` hears it. */
const circles: Partial<Record<ChatChannel, (listener: Speaker, world: World) => (id: number) => boolean>> = {
  [ChatChannel.World]: ({ zone_id }) => {
    const people = new Set(peopleOn(zone_id));
    return (id) => people.has(id);
  },
  // From everywhere else.
  [ChatChannel.MixWorld]: ({ zone_id }) => {
    const people = new Set(peopleOn(zone_id));
    return (id) => !people.has(id);
  },
  [ChatChannel.Province]:
    ({ province }) =>
    (id) =>
      homeOf(id).province === province,
  [ChatChannel.Guild]: ({ rid }, world) => {
    const guild = guildOf(rid.dataNum, world);
    return (id) => guild?.members.has(id) ?? false;
  },
};

/** Somebody who is here, and whom that channel reaches; `chance` gives numbers from 0 up to 1. */
export function somebodyOn(channel: ChatChannel, listener: Speaker, world: World, chance: () => number): number | undefined {
  const isIn = circles[channel]?.(listener, world);
  if (!isIn) return undefined;
  const people = everybody.filter(isIn);
  const anybody = () => people[Math.floor(chance() * people.length)];
  // Whether somebody is here takes long to find out: most times one of a few is.
  for (let i = 0; i < ASKED; i++) {
    const id = anybody();
    if (id && isHere(id, world)) return id;
  }
  return anybody();
}
