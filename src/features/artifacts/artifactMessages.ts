import { messages, type RecvOf, type SendOf } from '../../net/schema';

const answer = { res: 'uint8', msg: 'string' } as const;
const searches = {
  /** Left today. */
  left_free_times: 'uint8',
  /** When there are free ones again, in Unix seconds. */
  next_free_time: 'uint32',
  /** Left today for gold. */
  left_buy_times: 'uint8',
} as const;

/** Artifacts in their places, how they grow and are given up, pairs, and the search for them. Their ids are those of the bag. */
export const artifactMessages = messages({
  ask: {
    /** Which artifact stands where. */
    31301: {},
    /** Pairs of artifacts. */
    31302: {},
    /** What is left of today's searches. */
    31401: {},
  },
  do: {
    /** Raises its level. A held button asks five times a second, without waiting for the answers. */
    31303: { id: 'int32' },
    /** Melts artifacts down. */
    31305: { list: [{ id: 'int32' }] },
    /** Takes back all that it has grown, and returns what was spent on it. */
    31306: { id: 'int32' },
    /** Searches once or ten times (`times`) for the target `type`, 1 to 4: first for free, then for compasses, then for gold. */
    31402: { type: 'uint8', times: 'uint8' },
  },
  take: {
    /** Gives an artifact another star. */
    31304: { id: 'int32' },
    /** Puts an artifact into a place, from 1 to 6; whatever stood there goes back to the bag. */
    31307: { id: 'int32', pos: 'int32' },
    /** Activates a pair that is complete, by its row in `god_animal_data`. */
    31308: { id: 'int32' },
    /** Takes an artifact out of its place. */
    31309: { id: 'int32' },
  },
  recv: {
    /** Only places in which something stands. */
    31301: { list: [{ id: 'int32', pos: 'int32' }] },
    /** Also comes when a pair has become complete. */
    31302: {
      handbook_list: [
        {
          handbood_id: 'int32',
          /** 0 incomplete, 1 can be activated, 2 active. */
          status: 'uint8',
          /** The kinds of the pair that the player has had; 0 for one that he hasn't. */
          god_animal_1: 'int32',
          god_animal_2: 'int32',
        },
      ],
    },
    31303: { ...answer, id: 'int32' },
    /** `lev` is the number of its stars by now. */
    31304: { ...answer, id: 'int32', lev: 'int32' },
    31305: answer,
    31306: answer,
    31307: answer,
    31308: answer,
    31309: answer,
    /** Also comes on a new day. `active` is 1 for who has the privilege that makes gold searches cheaper. */
    31401: { ...searches, active: 'uint8' },
    31402: { ...answer, ...searches, item_list: [{ base_id: 'int32', num: 'int32' }] },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof artifactMessages> {}
  interface RecvSchemas extends RecvOf<typeof artifactMessages> {}
}
