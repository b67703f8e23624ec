import { RoomEditorContextProvider } from '~/_components/Room/OpenRoom/RoomEditorContext'
import { RoomPostListContextProvider } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { SplitPane } from '~/navigation/SplitPane'
import { MobileRoomPageNavigator } from './MobileRoomPageNavigator'
import { RoomPostList } from './RoomPostList'
import { RoomPostsDetailsComponent } from './RoomPostsDetailsComponent'

/** A room: its posts and members, beside the one that is open. */
export const RoomViews = () => (
  <RoomPostListContextProvider>
    <RoomEditorContextProvider>
      <MobileRoomPageNavigator />
      <SplitPane listComponent={<RoomPostList />} detailsComponent={<RoomPostsDetailsComponent />} />
    </RoomEditorContextProvider>
  </RoomPostListContextProvider>
)
