import { RoomEditorContextProvider } from '~/_components/Room/OpenRoom/RoomEditorContext'
import { RoomPostListContextProvider } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { useRoomIdFromParams } from '~/_components/Room/OpenRoom/useRoomIdFromParams'
import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'
import { SplitPane } from '~/navigation/SplitPane'
import { MobileRoomPageNavigator } from './MobileRoomPageNavigator'
import { RoomPostList } from './RoomPostList'
import { RoomPostsDetailsComponent } from './RoomPostsDetailsComponent'

/** A room: its posts and members, beside the one that is open. */
export function RoomViews() {
  // "/rooms/new", where "/rooms" leads to
  if (useRoomIdFromParams() === 'new') return <ScreenTitle id="room" defaultText="Room" />
  return (
    <RoomPostListContextProvider>
      <RoomEditorContextProvider>
        <MobileRoomPageNavigator />
        <SplitPane listComponent={<RoomPostList />} detailsComponent={<RoomPostsDetailsComponent />} />
      </RoomEditorContextProvider>
    </RoomPostListContextProvider>
  )
}
