import { ScreenLoader } from 'kits/loaders/loaderIndex'
import { useIsScreenDue } from 'kits/router/useIsScreenDue'
import { RoomEditorContextProvider } from '~/_components/Room/OpenRoom/RoomEditorContext'
import { RoomPostListContextProvider } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { SplitPane } from '~/navigation/SplitPane'
import { AskForPosts } from './AskForPosts'
import { MobileRoomPageNavigator } from './MobileRoomPageNavigator'
import { RoomPostList } from './RoomPostList'
import { RoomPostsDetailsComponent } from './RoomPostsDetailsComponent'

/** A room: its posts and members, beside the one that is open. A tap is answered by a placeholder. */
export function RoomViews() {
  const isDue = useIsScreenDue()
  return (
    <RoomPostListContextProvider>
      {isDue ? (
        <RoomEditorContextProvider>
          <MobileRoomPageNavigator />
          <SplitPane listComponent={<RoomPostList />} detailsComponent={<RoomPostsDetailsComponent />} />
        </RoomEditorContextProvider>
      ) : (
        <>
          <AskForPosts />
          <ScreenLoader />
        </>
      )}
    </RoomPostListContextProvider>
  )
}
