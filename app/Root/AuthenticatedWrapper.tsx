import { Loader, PageLoader } from 'kits/loaders/loaderIndex'
import { keepWantedPath } from 'kits/session-native/wantedPath'
import { ErrorScreen } from 'kits/settings-theme/ErrorScreen'
import { type ReactNode, useEffect, useState } from 'react'
import { CONFIG } from '~/config/config'
import { GET_PLUGINS } from '~/graphql/gql/src/plugins/query/getPlugins'
import { GET_USER } from '~/graphql/gql/src/users/query/getUser'
import { useMenu } from '~/graphql/hooks/menu'
import { usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { useShowHideSettings } from '~/graphql/hooks/settings/query/useShowHideSetting'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { TermsAndConditions } from '~/plugins/TermsAndConditions/TermsAndConditions'
import { BackAtWork } from './BackAtWork'
import { StyledBlurOverlay } from './biometrics/StyledBlurOverlay'
import { useBiometricsAuth } from './biometrics/useBiometricsAuth'
import { NotifyUserSubscribe } from './NotifyUserSubscribe'
import { takeReturnAddress } from './takeReturnAddress'
import { useAskHomeAhead } from './useAskHomeAhead'
import { useFurtherTries } from './useFurtherTries'

const memberMissing = {
  id: 'member_not_loaded',
  defaultText: `Loading of user settings has failed. Please contact ${CONFIG.supportEmail} if error persists.`,
  extraProps: { email: CONFIG.supportEmail },
}

/** How long the frame waits for what else it shows once the member is known, in ms. */
const MAX_WAIT = 300

/** Whether all that the frame shows at first has come: it would be drawn anew for each answer that comes after it. */
function useIsFrameDue(isMemberKnown: boolean, isLoading: boolean) {
  const [isDue, setDue] = useState(false)
  if (isMemberKnown && !isLoading && !isDue) setDue(true)
  useEffect(() => {
    if (!isMemberKnown) return
    const timer = setTimeout(() => setDue(true), MAX_WAIT)
    return () => clearTimeout(timer)
  }, [isMemberKnown])
  return isDue
}

/** Draws its children once the member is known, out of reach until the phone has recognised a member who wants that. */
export function AuthenticatedWrapper({ children }: { children: ReactNode }) {
  const [returnAddress, setReturnAddress] = useState('')
  const { loading, error, data: user } = useUser()
  const hasFailed = useFurtherTries(GET_USER, !loading && !user)
  const { authorized, retry } = useBiometricsAuth({ user })
  // On their way beside the member, since the frame waits for them.
  const rules = useShowHideSettings()
  const menu = useMenu()
  const plugins = usePlugins({})
  useFurtherTries(GET_PLUGINS, Boolean(plugins.error)) // the tenant's terms are one
  const isAskingForHome = useAskHomeAhead()
  const isFrameDue = useIsFrameDue(!!user, rules.loading || menu.loading || plugins.loading || isAskingForHome)

  useEffect(() => {
    const address = takeReturnAddress()
    if (!address) return
    keepWantedPath('/') // the server names another
    setReturnAddress(address)
    window.location.replace(address)
  }, [])

  if (returnAddress) return <Loader text="Redirecting..." size={60} />
  if (hasFailed) return <ErrorScreen showIcon showReloadButton stack={error?.stack} message={memberMissing} />
  if (!user || !isFrameDue) return <PageLoader />
  return (
    <BackAtWork key={user.id} memberId={user.id} memberName={user.displayName}>
      {children}
      {/* Only the member may accept them. */}
      {authorized && <TermsAndConditions />}
      {!authorized && !retry && <StyledBlurOverlay />}
      <NotifyUserSubscribe />
    </BackAtWork>
  )
}
