import { Navigate } from 'react-router'
import { useBadgesSettings } from '~/graphql/hooks/settings/featureSwitches'
import { routes } from '~/navigation/routes'
import { BadgesView } from './BadgesView'

/** Where administrators keep the badges of their tenant, if it has any. */
export default function SettingsEnabledBadgesView() {
  const { enabled } = useBadgesSettings()
  return enabled ? <BadgesView /> : <Navigate replace to={routes.home} />
}
