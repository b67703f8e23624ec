import { ScreenLoader } from 'kits/loaders/loaderIndex'
import { useIsSeen } from 'kits/react-tools/useIsSeen'
import { useLocation } from 'react-router'
import { HomePostList } from '~/_views/ListViews/HomePostList'
import { GenericPostList } from '~/_views/ListViews/ListTypes/GenericPostList'
import { PostDetailsComponent } from '~/_views/PostViews/PostDetails/PostDetailsComponent'
import { usePostRouting } from '~/_views/PostViews/usePostRouting'
import { useUserClientSettings } from '~/graphql/hooks/user'
import { SplitPane } from '~/navigation/SplitPane'
import { MainPane } from '~/plugins/MainPane/MainPane'
import { useMainPanePlugin } from '~/plugins/MainPane/useMainPanePlugin'
import { DefaultHomeView } from './DefaultHomeView'

/** The list pane, with the tab that the address names; at the client's own one the member's choice counts. */
function HomeLists() {
  const { pathname } = useLocation()
  const { data: settings, loading } = useUserClientSettings()
  if (pathname === '/' && loading) return <ScreenLoader />
  const prefersNotifications = pathname === '/' && settings.homefeedList === 'notificationList'
  return <HomePostList selectedTab={prefersNotifications || pathname.startsWith('/notifications') ? 1 : 0} />
}

/** What a member sees first: feed and notifications, beside the open post or the tenant's home page. */
export function HomeView() {
  const { pathname } = useLocation()
  const { isValidPostId, isDraftList } = usePostRouting()
  const { isMainPainActive, loading } = useMainPanePlugin()
  const isHomePageDue = useIsSeen() // after the rows of the feed
  const needsLists = pathname.startsWith('/notifications/') || pathname.startsWith('/posts')

  if (loading) return <ScreenLoader />
  if (isMainPainActive && !needsLists) return <MainPane />
  return (
    <SplitPane
      listComponent={isDraftList ? <GenericPostList type="drafts" /> : <HomeLists />}
      detailsComponent={isValidPostId ? <PostDetailsComponent /> : !isDraftList && isHomePageDue && <DefaultHomeView />}
    />
  )
}
