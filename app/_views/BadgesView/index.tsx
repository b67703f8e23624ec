import { OptionalScreen } from '~/_components/OptionalScreen/OptionalScreen'
import { useBadgesSettings } from '~/graphql/hooks/settings/featureSwitches'
import { BadgesView } from './BadgesView'

/** Where administrators keep the badges of their tenant, if it has any. */
export default function SettingsEnabledBadgesView() {
  const { enabled } = useBadgesSettings()
  return (
    <OptionalScreen isEnabled={!!enabled}>
      <BadgesView />
    </OptionalScreen>
  )
}
