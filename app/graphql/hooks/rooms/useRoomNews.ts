import { useApolloClient } from '@apollo/client/react'
import { useEffect, useRef } from 'react'
import { useEntryNews } from '~/graphql/hooks/menu/useEntryNews'
import { useListReloads } from '~/graphql/hooks/posts/useListReloads'
import { useUserListSubscription } from '~/graphql/hooks/user/subscriptions/useUserListSubscription'
import { useIsGivenUp } from './giveUpRoom'
import { readMeAgain } from './readAgain'

const pass = () => {}

/**
 * Has the open room or chat read again when others may have changed it, or who belongs to it. Then the member, too: who has
 * become an owner, or is none any more, knows it only by their own record.
 *
 * While the member gives the room up themselves, news of it pass; it is read once the server has refused that. Returns
 * whether they do: what other reads find out meanwhile is not to be told, either.
 */
export function useRoomNews(roomId: number, readRoom: () => void) {
  const client = useApolloClient()
  const isGivenUp = useIsGivenUp(roomId)
  const wasGivenUp = useRef(false)
  useEffect(() => {
    if (wasGivenUp.current && !isGivenUp) readRoom()
    wasGivenUp.current = isGivenUp
  }, [isGivenUp, readRoom])

  const readOnNews = isGivenUp ? pass : readRoom
  useEntryNews(readOnNews)
  const { reloads } = useUserListSubscription({ roomId })
  const readMe = () => void readMeAgain(client)
  useListReloads({ reloads, onReturn: readMe }, () => {
    readOnNews()
    readMe()
  })
  return isGivenUp
}
