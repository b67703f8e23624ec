import { goOnWaiting } from 'kits/loaders/appearLate'
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { useFetchWhenIdle } from 'kits/loaders/useFetchWhenIdle'
import { useIsDue } from 'kits/react-tools/useIsDue'
import { matchPatterns } from 'kits/router/Switch'
import { useLocation } from 'react-router'
import { MakeFloatingActionWrapper } from '~/_components/FloatingActionIndicator'
import { ListPlaceholder } from '~/_components/ListItems/Placeholder/PostPlaceholder'
import { useRoomEditorContext, ViewTypes } from '~/_components/Room/OpenRoom/RoomEditorContext'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import {
  ScrollAdjustableTabHeader,
  ScrollAdjustableTabHeaderVisibilityContextProvider,
} from '~/_components/ScrollAdjustableTabHeader'
import { Translate } from '~/_translate/Translate'
import { RoomListHeader, RoomListTopRightButtons } from '~/_views/ListViews/ListHeader'
import { Filters, ListContent } from '~/_views/ListViews/ListTypes/ListContent'
import { PostListRefetchButtonContextProvider } from '~/_views/ListViews/ListTypes/PostList/PostListRefetchButtonContext'
import { RefreshListButton } from '~/_views/ListViews/ListTypes/PostList/RefreshListButton'
import { RoomList } from '~/_views/ListViews/ListTypes/RoomList/RoomList'
import { useUnreadNotificationCounts } from '~/graphql/hooks/notifications/UnreadNotificationsContext'
import { routes } from '~/navigation/routes'
import { AskForPosts } from './AskForPosts'
import { RoomInfo, RoomSections } from './RoomInfo'
import { UserList } from './UserList'

/** What stands there before the room does. */
function PostsPlace({ roomId }: { roomId: string }) {
  const { unreadCount } = useUnreadNotificationCounts(`l${roomId}`)
  return (
    <ListContent>
      <AskForPosts />
      <Filters ref={goOnWaiting} aria-hidden>
        <ContentLoader width="100%" height="2.5rem" />
        <ContentLoader width="100%" height="2.5rem" />
        {unreadCount !== 0 && <ContentLoader width="100%" height="2.5rem" />}
      </Filters>
      <ListPlaceholder text={<Translate id="loading_posts" />} />
    </ListContent>
  )
}

/** Drawn by themselves, right behind the room that they belong to: together they would take too long. */
function Posts({ roomId, isRoomThere }: { roomId: string; isRoomThere: boolean }) {
  const isDue = useIsDue()
  return isRoomThere && isDue ? <RoomList roomId={roomId} /> : <PostsPlace roomId={roomId} />
}

/** The list pane of a room: its posts, members and settings. The filters of the address go along. */
export function RoomPostList() {
  const { room, roomId, selectedTab, renderComponent } = useRoomPostListContext()
  const { currentView } = useRoomEditorContext()
  const { pathname, search } = useLocation()
  useFetchWhenIdle(RoomSections)
  const path = pathname.split('/', 3).join('/') // with the name that it may tell
  const isAtPosts = !!matchPatterns(`${routes.room}/posts`, true, pathname) // as after the deletion of an open one
  const tabs = [
    {
      id: 'posts',
      label: <Translate id="posts" />,
      disabled: currentView !== ViewTypes.view,
      component: <Posts key={`${renderComponent}`} roomId={roomId} isRoomThere={renderComponent} />,
      route: `${isAtPosts ? pathname : path}${search}`,
    },
    {
      id: 'members',
      label: <Translate id="members" />,
      disabled: currentView === ViewTypes.editSettings,
      component: <UserList roomId={roomId} />,
      route: `${path}/members${search}`,
    },
    {
      id: 'room-details',
      label: <Translate id="settings" />,
      disabled: currentView === ViewTypes.editMembers,
      component: <RoomInfo />,
      route: `${path}/details${search}`,
    },
  ]
  // what is being edited stays where it is while a step back is undone
  const edited = currentView !== ViewTypes.view && tabs.findIndex(({ disabled }) => !disabled)
  return (
    <PostListRefetchButtonContextProvider>
      <ScrollAdjustableTabHeaderVisibilityContextProvider key={roomId}>
        <ScrollAdjustableTabHeader
          headerComponent={<RoomListHeader room={room} loading={!renderComponent} />}
          defaultSelected={edited || selectedTab}
          floatingTopActionComponent={<RefreshListButton />}
          tabs={tabs}
        />
        <MakeFloatingActionWrapper>
          <RoomListTopRightButtons room={room} noText />
        </MakeFloatingActionWrapper>
      </ScrollAdjustableTabHeaderVisibilityContextProvider>
    </PostListRefetchButtonContextProvider>
  )
}
