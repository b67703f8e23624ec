/*
 * Builds the three tabs of a room's list pane from the room's context and hands them to the tabbed
 * header. Each tab has its own route under the room's path, and the tab to start with is the
 * context's `selectedTab`. The provider around them is shared by the floating refresh button and
 * the lists in the tabs.
 */
import { Loader } from 'kits/loaders/loaderIndex'
import { useLocation } from 'react-router'
import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'
import { ScrollAdjustableTabHeader } from '~/_components/ScrollAdjustableTabHeader'
import { Translate } from '~/_translate/Translate'
import { useRoomPostListContext } from './Context/RoomPostListContext'
import { RoomListHeader } from './ListHeader'
import { PostListRefetchButtonContextProvider } from './ListTypes/PostList/PostListRefetchButtonContext'
import { RefreshListButton } from './ListTypes/PostList/RefreshListButton'
import { RoomList } from './ListTypes/RoomList/RoomList'
import { UserList } from './ListTypes/UserList'

/** The list pane of a room: its posts, members and settings. The filters of the address go along. */
export function RoomPostList() {
  const { room, roomId, selectedTab, renderComponent } = useRoomPostListContext()
  // Holds the leading question mark, or is empty, so it can be appended to a path as it is:
  // `/rooms/5/members?folder=3`.
  const { search } = useLocation()
  const path = `/rooms/${roomId}`
  // The posts wait for `renderComponent` and show a loader until then, as they depend on the
  // room's state. The members query by `roomId` themselves and needn't wait. The last tab holds
  // just a screen title here.
  const tabs = [
    {
      id: 'posts',
      label: <Translate id="posts" />,
      component: renderComponent ? (
        <RoomList roomId={roomId} />
      ) : (
        <Loader size={40} isRelative text={<Translate id="loading_posts" />} />
      ),
      route: `${path}${search}`,
    },
    {
      id: 'members',
      label: <Translate id="members" />,
      component: <UserList roomId={roomId} />,
      route: `${path}/members${search}`,
    },
    {
      id: 'room-details',
      label: <Translate id="settings" />,
      component: <ScreenTitle id="settings" />,
      route: `${path}/details${search}`,
    },
  ]
  // The key mounts header and tabs anew for another room, so a selected tab or a typed filter
  // isn't carried over from the one before.
  return (
    <PostListRefetchButtonContextProvider>
      <ScrollAdjustableTabHeader
        key={roomId}
        headerComponent={<RoomListHeader room={room} loading={!renderComponent} />}
        defaultSelected={selectedTab}
        floatingTopActionComponent={<RefreshListButton />}
        tabs={tabs}
      />
    </PostListRefetchButtonContextProvider>
  )
}
