import { LateLoader } from 'kits/loaders/loaderIndex'
import { Spoken } from 'kits/settings-theme/Spoken'
import { useLocation, useNavigate } from 'react-router'
import { CardColumn } from '~/_components/FormElements/CardColumn'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { ScrollAdjustableTabHeader } from '~/_components/ScrollAdjustableTabHeader'
import { Translate } from '~/_translate/Translate'
import { PluginType } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { routes } from '~/navigation/routes'
import { MenuLinkPlugins } from './MenuLinkPlugins/MenuLinkPlugins'
import { RedesignPlugins } from './RedesignPlugins/RedesignPlugins'
import { usePluginLists } from './usePluginLists'

/** In the order shown. */
const PluginManagerTab = {
  'menu-links': { label: 'menu_link_plugins', route: routes.menuLinksPlugins },
  custom: { label: 'custom_plugins', route: routes.customPlugins },
}
type PluginManagerTab = keyof typeof PluginManagerTab
const tabIds = Object.keys(PluginManagerTab) as PluginManagerTab[]

/** Where administrators shape their tenant: its menu links, and what else plugins switch on. */
export default function PluginManager() {
  const { hasCome, error, menuLinkPlugins, redesignPlugins, read } = usePluginLists()
  const { pathname } = useLocation()
  const navigate = useNavigate()

  const handelOnTabChange = (id: PluginManagerTab) => void navigate(PluginManagerTab[id].route)
  const contents = {
    'menu-links': <MenuLinkPlugins plugins={menuLinkPlugins} type={PluginType.MenuLink} />,
    custom: <RedesignPlugins plugins={redesignPlugins} />,
  }
  const missing = (
    <CardColumn>
      {error ? (
        <ReadFailure error={error} onRetry={read} />
      ) : (
        <LateLoader size={32} isRelative text={<Translate id="loading_all_plugins" />} />
      )}
    </CardColumn>
  )
  return (
    <ScrollAdjustableTabHeader
      headerComponent={
        <Spoken as="h1">
          <Translate id="plugins" />
        </Spoken>
      }
      tabs={tabIds.map((id) => ({
        id,
        label: <Translate id={PluginManagerTab[id].label} />,
        component: hasCome ? contents[id] : missing,
        onClick() {
          handelOnTabChange(id)
          return false // its route selects it, unless the member stays with what isn't saved
        },
      }))}
      defaultSelected={Math.max(0, tabIds.indexOf(pathname.split('/').at(-1) as PluginManagerTab))}
    />
  )
}
