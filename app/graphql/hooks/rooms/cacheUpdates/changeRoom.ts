import type { ApolloCache } from '@apollo/client'
import type { Modifier } from '@apollo/client/cache'

/** Changes single fields of a room, as far as the cache holds them. */
export const changeRoom = (
  cache: ApolloCache,
  roomId: number,
  // biome-ignore lint/suspicious/noExplicitAny: each field holds something else
  fields: Record<string, Modifier<any>>,
) => cache.modify({ id: cache.identify({ __typename: 'Room', id: roomId }), fields })
