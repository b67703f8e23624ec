import { useApolloClient } from '@apollo/client/react'
import { useEntryNews } from '~/graphql/hooks/menu/useEntryNews'
import { useListReloads } from '~/graphql/hooks/posts/useListReloads'
import { useUserListSubscription } from '~/graphql/hooks/user/subscriptions/useUserListSubscription'
import { readMeAgain } from './readAgain'

/**
 * Has the open room or chat read again when others may have changed it, or who belongs to it. Then the member, too: who has
 * become an owner, or is none any more, knows it only by their own record.
 */
export function useRoomNews(roomId: number, readRoom: () => void) {
  const client = useApolloClient()
  useEntryNews(readRoom)
  const { reloads } = useUserListSubscription({ roomId })
  const readMe = () => void readMeAgain(client)
  useListReloads({ reloads, onReturn: readMe }, () => {
    readRoom()
    readMe()
  })
}
