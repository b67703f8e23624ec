/*
 * Decides between a loader and the member's frame by one flag of the settings,
 * `isAuthenticatedVersion`. While it is false, an effect finds out why: with a login cookie the
 * settings are asked for again, and an answer with the flag set lets the frame through; without
 * one, the stored answers are dropped and the root context is told that nobody is signed in.
 * Inside the frame, the wrappers provide the member and the contexts, and the components beside
 * the screens work for as long as they are mounted.
 */
import { useApolloClient } from '@apollo/client/react'
import { PageLoader } from 'kits/loaders/loaderIndex'
import { cookiesLoggedIn } from 'kits/session-native/keyStore'
import { useSettings } from 'kits/settings-theme/settingsIndex'
import { useEffect } from 'react'
import { UnreadNotificationsContextProvider } from '~/graphql/hooks/notifications/UnreadNotificationsContext'
import { setLogoutUrl } from '~/graphql/hooks/session/mutations/signOutProgress'
import { useAppSettingsChangedSubscription } from '~/graphql/hooks/settings/subscriptions/useAppSettingsChangedSubscription'
import { useUnsentFilmEnds } from '~/graphql/hooks/tracking/mutations/useUnsentFilmEnds'
import { OnlinePresenceContextProvider } from '~/graphql/hooks/user/OnlinePresenceContext'
import { Navigator } from '~/navigation/Navigator'
import { AppContainer } from './AppContainer'
import { AppNotifications } from './AppNotifications'
import { AuthenticatedWrapper } from './AuthenticatedWrapper'
import { ChatUploadsGuard } from './ChatUploadsGuard'
import { ChatWordsGuard } from './ChatWordsGuard'
import { FailedChatMessages } from './FailedChatMessages'
import { LeftChatFiles } from './LeftChatFiles'
import { LeftForms } from './LeftForms'
import { useRootContext } from './RootContext'
import { SessionEndToast } from './SessionEndToast'
import { TypedPhrasesGuard } from './TypedPhrasesGuard'
import { UnlessTooLate } from './UnlessTooLate'
import { useCompletedPage } from './useCompletedPage'
import { VideoCallNotificationContextProvider } from './VideoCallNotification/VideoCallNotificationContext'

export { fetchFrame } from '~/navigation/Navigator'

/**
 * Kept outside `App`, so that the provider gets the same object at each drawing and a comparison
 * by identity finds no change.
 */
const onlinePresenceOptions = { removeIdle: true }

/** Always the same element: no change of the settings draws the whole frame anew. */
const screens = (
  <AppContainer>
    <Navigator />
  </AppContainer>
)

/**
 * The hook sits in a component of its own, not in `App`, so that it starts when
 * `AuthenticatedWrapper` draws its children, which is after the member is known.
 */
function UnsentReports() {
  useUnsentFilmEnds()
  return null
}

/** What a signed-in member sees on every path but the sign-out. */
export default function App() {
  const { settings, refetch } = useSettings()
  const { isAuthenticatedVersion } = settings
  useAppSettingsChangedSubscription()
  useCompletedPage()
  const client = useApolloClient()
  const { setLoggedIn } = useRootContext()
  useEffect(() => {
    if (isAuthenticatedVersion) return
    // The settings loaded before the sign-in are those of a visitor.
    if (cookiesLoggedIn()) void refetch()
    // The member has signed out in another tab, or goes back from a sign-out that still asks something. Whoever signs in
    // next finds nothing of theirs.
    else {
      setLogoutUrl(null)
      // `finally` waits for the clearing, so the old answers are dropped before the context
      // changes. It also runs if the clearing fails, or the context would go on saying that
      // somebody is signed in.
      void client.clearStore().finally(() => setLoggedIn(false))
    }
  }, [isAuthenticatedVersion, refetch, setLoggedIn, client])

  // Stands below all the hooks, since React needs the same ones at each drawing. So the
  // subscription and the effect above run behind the loader too.
  if (!isAuthenticatedVersion) return <PageLoader />
  return (
    <UnlessTooLate>
      <AuthenticatedWrapper>
        <OnlinePresenceContextProvider options={onlinePresenceOptions}>
          <UnreadNotificationsContextProvider>
            <VideoCallNotificationContextProvider>{screens}</VideoCallNotificationContextProvider>
          </UnreadNotificationsContextProvider>
        </OnlinePresenceContextProvider>
        <AppNotifications />
        <ChatUploadsGuard />
        <ChatWordsGuard />
        <TypedPhrasesGuard />
        <UnsentReports />
        <SessionEndToast />
        <LeftForms />
        <LeftChatFiles />
        <FailedChatMessages />
      </AuthenticatedWrapper>
    </UnlessTooLate>
  )
}
