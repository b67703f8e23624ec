import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'
import { RoomPostListContextProvider } from '~/_views/ListViews/Context/RoomPostListContext'
import { useRoomIdFromParams } from '~/_views/ListViews/Context/useRoomIdFromParams'
import { RoomPostList } from '~/_views/ListViews/RoomPostList'
import { RoomEditorContextProvider } from '~/_views/RoomEditor/Context/RoomEditorContext'
import { SplitPane } from '~/navigation/SplitPane'
import { MobileRoomPageNavigator } from './MobileRoomPageNavigator'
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
