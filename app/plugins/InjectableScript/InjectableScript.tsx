import { lazyPart } from 'kits/loaders/lazyPart'
import { PageLoader } from 'kits/loaders/loaderIndex'
import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'

const InjectableScriptContent = lazyPart(() => import('./InjectableScriptContent'), <PageLoader />, {
  Missing: () => null, // nobody misses a script by somebody else
})

/** The scripts by others that administrators have added for the member. */
export function InjectableScript() {
  const { data: plugins } = usePlugins({ type: PluginType.InjectableScript })
  return plugins.length > 0 && <InjectableScriptContent plugins={plugins} />
}
