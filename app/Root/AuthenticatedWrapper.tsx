import { Loader, PageLoader } from 'kits/loaders/loaderIndex'
import { ErrorScreen } from 'kits/settings-theme/ErrorScreen'
import { type ReactNode, useEffect, useState } from 'react'
import { CONFIG } from '~/config/config'
import { useMenu } from '~/graphql/hooks/menu'
import { usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { useShowHideSettings } from '~/graphql/hooks/settings/query/useShowHideSetting'
import { TermsAndConditions } from '~/plugins/TermsAndConditions/TermsAndConditions'
import { StyledBlurOverlay } from './biometrics/StyledBlurOverlay'
import { useBiometricsAuth } from './biometrics/useBiometricsAuth'
import { NotifyUserSubscribe } from './NotifyUserSubscribe'
import { takeReturnAddress } from './takeReturnAddress'
import { useMember } from './useMember'

/** Draws its children once the member is known, out of reach until the phone has recognised a member who wants that. */
export function AuthenticatedWrapper({ children }: { children: ReactNode }) {
  const [returnAddress, setReturnAddress] = useState('')
  const { user, hasFailed, error } = useMember()
  const { authorized, retry } = useBiometricsAuth({ user })
  // On their way beside the member, since the frame waits for them.
  useShowHideSettings()
  useMenu()
  usePlugins({})

  useEffect(() => {
    const address = takeReturnAddress()
    if (!address) return
    setReturnAddress(address)
    window.location.replace(address)
  }, [])

  if (returnAddress) return <Loader text="Redirecting..." size={60} />
  if (hasFailed)
    return (
      <ErrorScreen
        showIcon
        showReloadButton
        stack={error?.stack}
        message={`Loading of user settings has failed. Please contact ${CONFIG.supportEmail} if error persists.`}
      />
    )
  if (!user) return <PageLoader />
  return (
    <>
      {children}
      {/* Only the member may accept them. */}
      {authorized && <TermsAndConditions />}
      {!authorized && !retry && <StyledBlurOverlay />}
      <NotifyUserSubscribe />
    </>
  )
}
