import type { RecvSchemas, SendSchemas } from './schema';

type MessageIds = { readonly [Id in keyof SendSchemas as `S${Id}`]: Id } & { readonly [Id in keyof RecvSchemas as `R${Id}`]: Id };

/** Every message of the features' sets by direction and id: `S10000` is sent, `R10000` received. */
export const NProtoNum = new Proxy({} as MessageIds, { get: (_, name) => Number(String(name).slice(1)) });
