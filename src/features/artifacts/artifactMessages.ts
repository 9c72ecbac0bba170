import { messages, type RecvOf, type SendOf } from '../../net/schema';

const answer = { res: 'uint8', msg: 'string' } as const;
const searches = { left_free_times: 'uint8', next_free_time: 'uint32', left_buy_times: 'uint8' } as const;

/** Artifacts in their places, how they grow and are given up, pairs, and the search for them. */
export const artifactMessages = messages({
  ask: { 31301: {}, 31302: {}, 31401: {} },
  do: {
    31303: { id: 'int32' },
    31304: { id: 'int32' },
    31305: { list: [{ id: 'int32' }] },
    31306: { id: 'int32' },
    31307: { id: 'int32', pos: 'int32' },
    31308: { id: 'int32' },
    31309: { id: 'int32' },
    31402: { type: 'uint8', times: 'uint8' },
  },
  recv: {
    31301: { list: [{ id: 'int32', pos: 'int32' }] },
    31302: { handbook_list: [{ handbood_id: 'int32', status: 'uint8', god_animal_1: 'int32', god_animal_2: 'int32' }] },
    31303: { ...answer, id: 'int32' },
    31304: { ...answer, id: 'int32', lev: 'int32' },
    31305: answer,
    31306: answer,
    31307: answer,
    31308: answer,
    31309: answer,
    31401: { ...searches, active: 'uint8' },
    31402: { ...answer, ...searches, item_list: [{ base_id: 'int32', num: 'int32' }] },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof artifactMessages> {}
  interface RecvSchemas extends RecvOf<typeof artifactMessages> {}
}
