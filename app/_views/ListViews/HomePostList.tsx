/*
 * Puts the feed and the notifications side by side as two tabs under one header, with a refresh
 * button and a personalize button floating over them. The caller says by `selectedTab` which tab
 * is open; the address doesn't decide that, it only shapes the open tab's route and goes to the
 * header and the personalize button. Both context providers stand around the tabs and the floating
 * buttons, so all of these share one refetch context and one header visibility.
 */
import { matchPatterns } from 'kits/router/Switch'
import { parsePath, useLocation } from 'react-router'
import { MakeFloatingActionWrapper } from '~/_components/FloatingActionIndicator'
import {
  ScrollAdjustableTabHeader,
  ScrollAdjustableTabHeaderVisibilityContextProvider,
} from '~/_components/ScrollAdjustableTabHeader'
import { Translate } from '~/_translate/Translate'
import { routes } from '~/navigation/routes'
import { HomeListHeader, HomePersonalizeButton } from './ListHeader'
import { HomeList } from './ListTypes/HomeList'
import { Notifications } from './ListTypes/Notifications'
import { PostListRefetchButtonContextProvider } from './ListTypes/PostList/PostListRefetchButtonContext'
import { RefreshListButton } from './ListTypes/PostList/RefreshListButton'

/**
 * The order counts, as `selectedTab` is an index into this list. The elements are made once, when
 * the module loads.
 */
const tabs = [
  { id: 'home', label: <Translate id="home" />, component: <HomeList />, route: '/posts' },
  {
    id: 'notifications',
    label: <Translate id="notifications" />,
    component: <Notifications />,
    route: '/notifications/?type=priority',
  },
]

interface HomePostListProps {
  selectedTab?: 0 | 1
}

/** The list pane of the home screen: the feed, and what has happened to the member. */
export function HomePostList({ selectedTab = 0 }: HomePostListProps) {
  const { pathname, search } = useLocation()
  // On a home address the open tab keeps that very address instead of switching to its own route.
  // Elsewhere only the query of its route gives way: at "/notifications/?type=all" the open tab
  // leads to "/notifications/?type=all", not to "?type=priority".
  const isStart = !!matchPatterns([routes.home, routes.explicitHome, routes.homePosts], true, pathname)
  /** The open list is left as it is filtered. */
  const toOpenTab = (tab: (typeof tabs)[number]) => ({
    ...tab,
    route: (isStart ? pathname : parsePath(tab.route).pathname) + search,
  })
  return (
    <PostListRefetchButtonContextProvider>
      <ScrollAdjustableTabHeaderVisibilityContextProvider>
        <ScrollAdjustableTabHeader
          headerComponent={<HomeListHeader pathname={pathname} />}
          defaultSelected={selectedTab}
          floatingTopActionComponent={<RefreshListButton />}
          tabs={tabs.map((tab, place) => (place === selectedTab ? toOpenTab(tab) : tab))}
        />
        <MakeFloatingActionWrapper>
          <HomePersonalizeButton noText pathname={pathname} />
        </MakeFloatingActionWrapper>
      </ScrollAdjustableTabHeaderVisibilityContextProvider>
    </PostListRefetchButtonContextProvider>
  )
}
