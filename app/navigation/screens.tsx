import { lazyPart } from 'kits/loaders/lazyPart'
import { ScreenLoader } from 'kits/loaders/loaderIndex'
import { useIsDue } from 'kits/react-tools/useIsDue'
import { useHistory } from 'kits/router/AppRouter'
import { matchPatterns } from 'kits/router/Switch'
import type { ReactNode } from 'react'
import { generatePath } from 'react-router'
import { WebParsedContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { RouteAcl } from './RouteAcl'
import { brandingPaths, routes } from './routes'

/** A path that starts with `from` is replaced by `to`, with the parameters filled in; the rest of the path goes, and its query stays. */
interface LegacyPath {
  from: string
  to: string
}
interface Screen {
  path: string | readonly string[]
  /** Longer paths don't fit. */
  exact?: boolean
  /** Who may see the screen; everybody without it. */
  acl?: RouteAcl
  children: ReactNode
  /** Fetches the code of a screen that isn't part of the frame's own. */
  fetchCode?: () => Promise<void>
}

/** Its loader answers the tap on a link, and the screen comes right behind that frame. A step back finds it as it was. */
function AnsweringScreen({ loader, children }: Record<'loader' | 'children', ReactNode>) {
  return useIsDue(useHistory().lastAction !== 'POP') ? children : loader
}

/** A screen whose code comes when it is first shown, or when the pointer rests on a link to it. */
function lazyScreen<Props extends object>(
  load: Parameters<typeof lazyPart<Props>>[0],
  props?: Props,
  loader = <ScreenLoader />,
) {
  const Part = lazyPart(load, loader)
  const children = (
    <AnsweringScreen loader={loader}>
      <Part {...(props as Props)} />
    </AnsweringScreen>
  )
  return { children, fetchCode: Part.fetchCode }
}
/** Its cards stand in the middle, and so does what is shown before them. */
const lazyCardScreen = (load: Parameters<typeof lazyPart>[0]) => lazyScreen(load, undefined, <ScreenLoader isCentred />)

/** With the code of its texts: else the first messages came without them, and grew. */
async function loadChatView() {
  const [view] = await Promise.all([import('~/_views/ChatView'), WebParsedContent.fetchCode().catch(() => {})])
  return view
}
const loadPostViews = () => import('~/_views/PostViews')
/** One screen for all of them: its lists keep their place when a notice is opened from the feed's address. */
const home = [
  ...[routes.home, routes.explicitHome, routes.homePost, routes.homePosts, routes.posts, routes.post],
  ...[routes.notifications, routes.notificationsPost],
]

/** What each path shows. The first entry that fits a path takes it. */
export const screens: (LegacyPath | Screen)[] = [
  { from: '/loops/:roomId/posts/:postId', to: routes.roomPost },
  { from: '/loops/:roomId/members', to: routes.roomMembers },
  { from: '/loops/:roomId/posts', to: routes.room },
  { from: '/folders/:id/posts', to: routes.home },
  { from: '/tickets/:roomId/posts', to: routes.room },
  { from: '/events/:roomId/posts', to: routes.room },
  { from: '/loops/:id/search', to: routes.search },
  { from: '/loops/:roomId', to: routes.room },
  { from: '/users/0/search', to: routes.search },
  { from: '/archived/:roomId', to: routes.roomArchived },
  { from: '/members/:userId/profiles', to: routes.profile },
  { from: routes.platform, to: routes.miniAppManagement },
  {
    path: [routes.profile, routes.subscribed, routes.profileNotifications],
    exact: true,
    ...lazyScreen(() => import('~/_views/ProfileView')),
  },
  { path: routes.chatRoom, exact: true, ...lazyScreen(loadChatView) },
  {
    path: routes.forms,
    exact: true,
    acl: RouteAcl.appAdmin,
    ...lazyCardScreen(() => import('~/_views/FormBuilder/FormList')),
  },
  {
    path: routes.editForm,
    exact: true,
    acl: RouteAcl.appAdmin,
    ...lazyScreen(() => import('~/_views/FormBuilder')),
  },
  { path: home, exact: true, ...lazyScreen(() => import('~/_views/HomeView')) },
  { from: '/notifications/posts', to: routes.notifications },
  { from: routes.roomCreator, to: routes.home },
  {
    path: [routes.roomArchivedPost, routes.roomArchived, routes.roomMember, routes.roomPost, routes.room],
    ...lazyScreen(() => import('~/_views/RoomViews')),
  },
  { from: '/rooms', to: routes.home },
  { path: [routes.bookmarkPost, routes.bookmarks], ...lazyScreen(loadPostViews, { type: 'bookmarks' }) },
  { path: [routes.featurePost, routes.featuredPosts], ...lazyScreen(loadPostViews, { type: 'featuredPosts' }) },
  { path: [routes.privatePost, routes.privatePosts], ...lazyScreen(loadPostViews, { type: 'privatePosts' }) },
  {
    path: [routes.search, routes.searchPost, routes.searchMember],
    exact: true,
    ...lazyScreen(() => import('~/_views/SearchView')),
  },
  { from: '/search/posts', to: routes.search },
  { path: routes.taskDashboard, exact: true, ...lazyScreen(() => import('~/_views/TaskDashboard')) },
  {
    path: routes.myTrainingDashboard,
    exact: true,
    ...lazyScreen(() => import('~/_views/TrainingDashboard/MyTraining')),
  },
  { path: routes.trainingDashboard, exact: true, ...lazyScreen(() => import('~/_views/TrainingDashboard')) },
  { path: routes.calendar, exact: true, ...lazyScreen(() => import('~/_views/CalendarView')) },
  {
    path: routes.auditlog,
    exact: true,
    acl: RouteAcl.superAdmin,
    ...lazyScreen(() => import('~/_views/AuditLogView')),
  },
  {
    path: routes.engagementAnalytics,
    exact: true,
    acl: RouteAcl.appAdmin,
    ...lazyScreen(() => import('~/_views/EngagementAnalyticsView')),
  },
  { path: routes.memberManagement, exact: true, ...lazyScreen(() => import('~/_views/MemberManagementView')) },
  { path: routes.menuEditor, exact: true, ...lazyScreen(() => import('~/_components/MenuRedesign/MenuEditor')) },
  { path: routes.collection, exact: true, ...lazyScreen(() => import('~/_views/Collection')) },
  { path: routes.support, exact: true, ...lazyScreen(() => import('~/_views/Support')) },
  {
    path: [routes.pluginManager, routes.customPlugins, routes.menuLinksPlugins],
    exact: true,
    acl: RouteAcl.appAdmin,
    ...lazyCardScreen(() => import('~/_views/PluginManager')),
  },
  {
    path: brandingPaths,
    exact: true,
    ...lazyCardScreen(() => import('~/_views/BrandingView')),
  },
  { path: routes.badges, exact: true, acl: RouteAcl.appAdmin, ...lazyCardScreen(() => import('~/_views/BadgesView')) },
  {
    path: routes.newsletter,
    exact: true,
    acl: RouteAcl.appAdmin,
    ...lazyCardScreen(() => import('~/_views/NewsletterView')),
  },
  {
    path: [routes.prerequisites, routes.prerequisitesPost],
    exact: true,
    ...lazyScreen(() => import('~/_views/Prerequisites')),
  },
  { from: `${routes.prerequisites}/posts`, to: routes.prerequisites },
  { path: routes.miniAppManagement, exact: true, ...lazyScreen(() => import('~/_views/MiniAppManagement')) },
  {
    path: [routes.scheduled, routes.scheduledPost],
    exact: true,
    ...lazyScreen(loadPostViews, { type: 'scheduledPostDrafts' }),
  },
  {
    path: routes.languages,
    exact: true,
    acl: RouteAcl.superAdmin,
    ...lazyScreen(() => import('~/_views/LanguageAdmin')),
  },
  {
    path: routes.collections,
    exact: true,
    acl: RouteAcl.appAdmin,
    ...lazyCardScreen(() => import('~/_views/Collection/CollectionsDashboard')),
  },
]

/** Fetches the code of the screen that a path leads to. */
export function fetchScreen(path: string) {
  for (const entry of screens) {
    const params =
      'from' in entry ? matchPatterns(entry.from, false, path) : matchPatterns(entry.path, !!entry.exact, path)
    if (!params) continue
    if ('from' in entry) fetchScreen(generatePath(entry.to, params))
    else entry.fetchCode?.().catch(() => {}) // tried again when the screen is shown
    return
  }
}

/** Fetches the code of those that members go to from the menu most often. */
export function fetchScreensOfMenu() {
  for (const path of [routes.room, routes.chatRoom]) fetchScreen(generatePath(path, { roomId: '0' }))
}
