import type { ApolloClient } from '@apollo/client'
import { ApolloProvider } from '@apollo/client/react'
import { withCompatibleBrowserCheck } from 'kits/browser-check/withCompatibleBrowserCheck'
import { ModalProvider } from 'kits/editor/modals/modalIndex'
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { withFormControlsTheme } from 'kits/form-controls/formControlsIndex'
import { lazyPart } from 'kits/loaders/lazyPart'
import { PageLoader } from 'kits/loaders/loaderIndex'
import { useFetchWhenIdle } from 'kits/loaders/useFetchWhenIdle'
import { MessageBusContextProvider } from 'kits/message-bus/MessageBus'
import { useFocusOnPress } from 'kits/react-tools/useFocusOnPress'
import { AppRouter, createAppRouter } from 'kits/router/AppRouter'
import type { GetUserConfirmation } from 'kits/router/LeaveGate'
import { Route, Switch } from 'kits/router/Switch'
import { isMobile } from 'kits/session-native/device'
import { cookiesLoggedIn } from 'kits/session-native/keyStore'
import { NativeContextProvider } from 'kits/session-native/NativeContext/NativeContextProvider'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { takeStartPath } from 'kits/session-native/reload'
import { ErrorScreen } from 'kits/settings-theme/ErrorScreen'
import { useSettings, withSettingsProvider } from 'kits/settings-theme/settingsIndex'
import { GlobalStyle, useTheme, withDarkMode, withTheme } from 'kits/settings-theme/themeIndex'
import { ToastProvider } from 'kits/toasts/toastIndex'
import { type ComponentType, type ReactNode, useEffect } from 'react'
import { useLocation } from 'react-router'
import { type ExtendedModalMap, ModalBodies } from '~/_components/Modals/ModalBodies'
import { withTranslateContextProvider } from '~/_translate/TranslationContext'
import { MAX_WAIT } from '~/graphql/client/askAhead'
import { withFailureTextProvider } from '~/graphql/client/FailureTextProvider'
import { PersistorProvider } from '~/graphql/client/PersistorContext'
import { NativeUpdateContextProvider } from '~/mobile/NativeUpdateContext'
import { UserConfirmation } from '~/navigation/RouteLeavingGuard/UserConfirmation'
import { Fonts } from './Fonts'
import { RefreshAppToast } from './RefreshAppToast'
import { withResubscribeContext } from './ResubscribeContext'
import { useRootContext, withRootContextProvider } from './RootContext'
import { useClient } from './useClient'

/** Nobody needs them to sign in, so they come with the first part that opens one. */
const modalBodies: Partial<ExtendedModalMap> = {}
const withModalBodies =
  <Part,>(load: () => Promise<Part>) =>
  async () => {
    const [part, { extendedModalMap }] = await Promise.all([load(), import('~/_components/Modals/extendedModalMap')])
    Object.assign(modalBodies, extendedModalMap)
    return part
  }

const LoginView = lazyPart(() => import('~/_views/LoginView'), <PageLoader />)
const Logout = lazyPart(() => import('~/navigation/Logout/Logout'), <PageLoader />)
const App = lazyPart(
  withModalBodies(async () => {
    const module = await import('./App')
    module.fetchFrame(history.location.pathname).catch(() => {}) // tried again when it is drawn
    return module
  }),
  <PageLoader />,
)
const DownloadOverlay = lazyPart(
  withModalBodies(() => import('./DownloadOverlay/DownloadOverlay')),
  undefined,
  { isOptional: true, isLast: true },
)
const Workbench = __WORKBENCH__
  ? lazyPart(
      withModalBodies(() => import('~/_views/Workbench')),
      <PageLoader />,
    )
  : undefined

// One router for the page. In the phone shell the page's address never changes, so the history lives in memory.
const { router, history } = createAppRouter({ inMemory: isNativeShell(), start: takeStartPath() })
const firstLocation = history.location

/** A small file: it is there before the code of `App`, which waits for the answers. */
const loadQuestions = () => import('./askFirst')

/** Sends a member's first questions before anything is drawn. Who needs an answer that doesn't come asks again. */
function askFirst(client: ApolloClient) {
  // Where the page has taken so long until now, its screens would come too late for the answers.
  if (performance.now() > MAX_WAIT) return
  loadQuestions().then(
    (questions) => questions.askFirst(client, history.location),
    () => {},
  )
}

function Screens() {
  const { isLoggedIn } = useRootContext()
  useFetchWhenIdle(App) // whoever signs in need not wait for it
  if (!isLoggedIn) return <LoginView />
  return (
    <Switch>
      <Route path="/logout" exact>
        <Logout />
      </Route>
      {Workbench && (
        <Route path="/workbench/:section?">
          <Workbench />
        </Route>
      )}
      <Route>
        <App />
      </Route>
    </Switch>
  )
}

/** No dialog of a member outlasts the session, or stands over the sign-out, which may take long. */
function Dialogs({ children }: { children: ReactNode }) {
  const { isLoggedIn } = useRootContext()
  const isLeaving = useLocation().pathname === '/logout'
  const isMembers = isLoggedIn && !isLeaving
  return (
    <ModalProvider key={`${isLoggedIn} ${isMembers}`} history={history}>
      {children}
    </ModalProvider>
  )
}

function Client() {
  const { settings } = useSettings()
  const theme = useTheme()
  const { isLoggedIn } = useRootContext()
  const { client, persistor, error } = useClient((first) => {
    if (isLoggedIn && settings.isAuthenticatedVersion) askFirst(first)
  })
  if (!client) return error ? <ErrorScreen showIcon showReloadButton stack={error.stack} /> : <PageLoader />

  const getUserConfirmation: GetUserConfirmation = (message, answer) =>
    UserConfirmation(message, answer, theme, settings, history)
  return (
    <ErrorBoundary showReloadButton showIcon>
      <ApolloProvider client={client}>
        <PersistorProvider persistor={persistor}>
          <AppRouter router={router} history={history} getUserConfirmation={getUserConfirmation}>
            <MessageBusContextProvider>
              <ToastProvider>
                <NativeContextProvider>
                  <NativeUpdateContextProvider>
                    <ModalBodies value={modalBodies}>
                      <Dialogs>
                        {isMobile() && <DownloadOverlay firstLocation={firstLocation} />}
                        <Screens />
                      </Dialogs>
                    </ModalBodies>
                    <RefreshAppToast />
                  </NativeUpdateContextProvider>
                </NativeContextProvider>
              </ToastProvider>
            </MessageBusContextProvider>
          </AppRouter>
        </PersistorProvider>
      </ApolloProvider>
    </ErrorBoundary>
  )
}

/** The page's name, font and styles stand from the start: the client may come late or fail. */
function InnerRoot() {
  const { settings } = useSettings()
  useFocusOnPress()
  return (
    <>
      <GlobalStyle />
      <title>{settings.app.app_name}</title>
      <Fonts />
      <Client />
    </>
  )
}

/** The first wrapper is the outermost: the theme reads the dark mode, and so on. */
const WrappedRoot = [
  withSettingsProvider,
  withTranslateContextProvider,
  withFailureTextProvider,
  withDarkMode,
  withTheme,
  withFormControlsTheme,
  withRootContextProvider,
  withCompatibleBrowserCheck,
  withResubscribeContext,
].reduceRight<ComponentType>((Inner, wrap) => wrap(Inner), InnerRoot)

/** Everything that the client draws. */
export default function Root() {
  // Nothing is drawn before the tenant's settings have come: the code of the first screen comes beside them.
  useEffect(() => {
    const codeOfFirst = cookiesLoggedIn() ? [loadQuestions(), App.fetchCode()] : [LoginView.fetchCode()]
    Promise.all(codeOfFirst).catch(() => {}) // tried again when it is drawn
  }, [])
  return <WrappedRoot />
}
