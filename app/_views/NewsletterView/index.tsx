import { OptionalScreen } from '~/_components/OptionalScreen/OptionalScreen'
import { useNewsletterEnabled } from '~/graphql/hooks/settings/featureSwitches'
import { NewsletterView } from './NewsletterView'

export { NewsletterView }

/** Where administrators look after the digests of their tenant, if it sends any. */
export default function SettingsEnabledNewsletterView() {
  return (
    <OptionalScreen isEnabled={useNewsletterEnabled()}>
      <NewsletterView />
    </OptionalScreen>
  )
}
