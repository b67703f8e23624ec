import type { ApolloCache } from '@apollo/client'
import type { Modifier } from '@apollo/client/cache'

/** What becomes of single fields, each of which gets what the cache holds of it. */
// biome-ignore lint/suspicious/noExplicitAny: each field holds something else
export type FieldChanges = Record<string, Modifier<any>>

/** Changes single fields of a room, as far as the cache holds them. */
export const changeRoom = (cache: ApolloCache, roomId: number, fields: FieldChanges) =>
  cache.modify({ id: cache.identify({ __typename: 'Room', id: roomId }), fields })
