import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'
import { SplitPane } from '~/navigation/SplitPane'

interface HomeViewProps {
  /** 0: the feed; 1: the notifications. */
  selectedTab?: 0 | 1
}

export const HomeView = ({ selectedTab = 0 }: HomeViewProps) => (
  <SplitPane
    listComponent={
      selectedTab === 1 ? (
        <ScreenTitle id="notifications" defaultText="Notifications" />
      ) : (
        <ScreenTitle id="home" defaultText="Home" />
      )
    }
    detailsComponent={<ScreenTitle id="post" defaultText="Post" />}
  />
)
