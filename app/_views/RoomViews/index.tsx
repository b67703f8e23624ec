import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'
import { SplitPane } from '~/navigation/SplitPane'

export default function RoomViews() {
  return (
    <SplitPane
      listComponent={<ScreenTitle id="room" defaultText="Room" />}
      detailsComponent={<ScreenTitle id="post" defaultText="Post" />}
    />
  )
}
