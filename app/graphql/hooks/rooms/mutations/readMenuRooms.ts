import type { ApolloClient } from '@apollo/client'
import { sortBy } from 'es-toolkit'
import { GET_MY_MENU } from '~/graphql/gql/src/menu/query/getMyMenu'
import { emptyMenu } from '~/graphql/hooks/menu'
import { readMenu } from '~/graphql/hooks/menu/query/readMenu'
import type { ReadPolicy } from '~/graphql/polyfill/useCreateOnce'
import { newestAnswer } from '~/graphql/polyfill/useLazyQuery'

export interface MenuRoom {
  id: number
  name?: string
  /** With whom a conversation is. */
  partnerId?: number
}

/** The member's rooms and chats by their entries in the menu, the newest last. */
export async function readMenuRooms(client: ApolloClient, _: unknown, policy: ReadPolicy): Promise<MenuRoom[]> {
  const { data } = await client.query({
    query: GET_MY_MENU,
    fetchPolicy: policy === 'cache-first' ? policy : 'no-cache', // newer ones have their own way into the cache
    context: newestAnswer,
  })
  const { menuItems } = readMenu(data?.getMyMenu ?? emptyMenu)
  const rooms = Object.values(menuItems).flatMap(({ id, value: name, config }) =>
    /^l\d+$/.test(id) ? { id: Number(id.slice(1)), name, partnerId: config?.user?.id } : [],
  )
  return sortBy(rooms, ['id'])
}
