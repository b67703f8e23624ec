import { useApolloClient } from '@apollo/client/react'
import { matchPatterns } from 'kits/router/Switch'
import { useEffect } from 'react'
import { useLocation } from 'react-router'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { askAhead } from '~/graphql/client/askAhead'
import { GET_POST_LIST } from '~/graphql/gql/src/posts/query/getPostList'
import { postListInput } from '~/graphql/hooks/posts/query/usePostList'
import { routes } from '~/navigation/routes'

/**
 * Beside the placeholder of a room's posts: asks for them while the room itself is on its way. Most rooms begin with all of
 * their posts; one that begins with a folder, and an address with filters, ask once the room has come.
 */
export function AskForPosts() {
  const { roomId, defaultFolder } = useRoomPostListContext()
  const { pathname, search } = useLocation()
  const isPlain = !search && defaultFolder === 'all' && !!matchPatterns([routes.roomPost, routes.room], true, pathname)
  const client = useApolloClient()
  useEffect(() => {
    const wanted = { type: 'rooms', id: roomId, showUnread: false, folderValue: 'all' } as const
    if (isPlain) askAhead(client, GET_POST_LIST, { input: postListInput(wanted) }, { isTriedAgain: true })
  }, [client, roomId, isPlain])
  return null
}
