import { PageLoader } from 'kits/loaders/loaderIndex'
import { ErrorScreen } from 'kits/settings-theme/ErrorScreen'
import type { ReactNode } from 'react'
import { CONFIG } from '~/config/config'
import { useShowHideSettings } from '~/graphql/hooks/settings/query/useShowHideSetting'
import { useUser } from '~/graphql/hooks/user/query/useUser'

/** Draws its children once the member is known. */
export function AuthenticatedWrapper({ children }: { children: ReactNode }) {
  const { loading, error, data: user } = useUser()
  useShowHideSettings() // on its way beside the member, since much of the frame waits for it
  if (loading) return <PageLoader />
  if (error)
    return (
      <ErrorScreen
        showIcon
        showReloadButton
        stack={error.stack}
        message={`${error.message} user settings. Please contact ${CONFIG.supportEmail}.`}
      />
    )
  return user ? children : null
}
