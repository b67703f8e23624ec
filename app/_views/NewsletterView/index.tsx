import { Navigate } from 'react-router'
import { useNewsletterEnabled } from '~/graphql/hooks/settings/featureSwitches'
import { routes } from '~/navigation/routes'
import { NewsletterView } from './NewsletterView'

export { NewsletterView }

/** Where administrators look after the digests of their tenant, if it sends any. */
export default function SettingsEnabledNewsletterView() {
  return useNewsletterEnabled() ? <NewsletterView /> : <Navigate replace to={routes.home} />
}
