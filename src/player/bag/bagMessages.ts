import { messages, type RecvOf, type SendOf } from '../../net/schema';
import { itemSchema } from '../../net/sharedSchemas';

const storage = { storagetype: 'int8', items: [itemSchema] } as const;

/**
 * What the player has, and what he does with it. What a deed changes comes as 17001 and 17002 before its answer, and what it
 * gives as 17021.
 */
export const bagMessages = messages({
  ask: {
    /** All that lies in a storage, as in `storageTypeGroup`: the client asks for the bag (2) and for the artifacts (4). */
    17000: { storagetype: 'int8' },
  },
  do: {
    /** Uses goods of the bag, by their own id. Nothing answers but what it changes, or 17099. */
    17008: { id: 'int32', quantity: 'int32' },
  },
  take: {
    /** Sells goods of the bag; `type` is always 2. */
    17017: { type: 'int8', list: [{ id: 'int32', quantity: 'int32' }] },
    /** Opens `num` gifts and takes the same of each: `select_id` is its kind. */
    17037: { id: 'int32', select_id: 'int32', num: 'int16' },
    /** Makes `num` heroes of their fragments; `id` is the fragments' kind. */
    17051: { id: 'int32', num: 'int16' },
    /** Makes `num` artifacts of theirs. */
    17055: { pieces_bid: 'int32', num: 'int16' },
  },
  recv: {
    17000: storage,
    /** Goods that are new in a storage or have changed, each as it is now. */
    17001: storage,
    /** Goods that are gone. */
    17002: { storagetype: 'int8', items: [{ id: 'int32' }] },
    /** Sold. A refusal is a 17099. */
    17017: { type: 'int8' },
    /**
     * What the player has just been given, for him to see. `notice_type` is an `ENoticeKind`, which is shown at once, or
     * an `ERewardKind`, which waits for the end of a fight or a draw.
     */
    17021: { notice_type: 'int8', list: [{ base_id: 'int32', num: 'int32' }] },
    17037: { res: 'uint8', code: 'int32' },
    /** An entry for each hero that was made. */
    17051: { res: 'uint8', err_code: 'int32', ids: [{ base_id: 'int32' }] },
    17055: { res: 'uint8', msg: 'string' },
    /** Something with goods was refused: `code` is the reason's, in the table of errors. */
    17099: { code: 'int32' },
  },
});

declare module '../../net/schema' {
  interface SendSchemas extends SendOf<typeof bagMessages> {}
  interface RecvSchemas extends RecvOf<typeof bagMessages> {}
}
