import { lazyPart } from 'kits/loaders/lazyPart'
import { PageLoader } from 'kits/loaders/loaderIndex'
import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'

const TermsAndConditionsContent = lazyPart(() => import('./TermsAndConditionsContent'), <PageLoader />)

/** The terms of a tenant that wants them accepted. */
export function TermsAndConditions() {
  const { data } = usePlugins({ type: PluginType.TermsAndConditions })
  return data[0] ? <TermsAndConditionsContent htmlString={data[0].typeSpecificProps?.html ?? ''} /> : null
}
