import { ScreenLoader } from 'kits/loaders/loaderIndex'
import { useIsDue } from 'kits/react-tools/useIsDue'
import { RoomEditorContextProvider } from '~/_components/Room/OpenRoom/RoomEditorContext'
import { RoomPostListContextProvider } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { SplitPane } from '~/navigation/SplitPane'
import { AskForPosts } from './AskForPosts'
import { MobileRoomPageNavigator } from './MobileRoomPageNavigator'
import { RoomPostList } from './RoomPostList'
import { RoomPostsDetailsComponent } from './RoomPostsDetailsComponent'

/** A room: its posts and members, beside the one that is open. A tap is answered by a placeholder. */
export function RoomViews() {
  const isDue = useIsDue()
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
