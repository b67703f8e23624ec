import { Spoken } from 'kits/settings-theme/Spoken'
import { useTranslate } from '~/_translate/useTranslate'
import type { Plugin } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { RouteDelayedRedirect } from '../RouteLeavingGuard'
import { RouteNotFoundToastMessage } from '../RouteNotFoundToastMessage'
import { ExternalPage } from './ExternalPage'
import { ModalPage } from './ModalPage'
import { usePluginLink } from './usePluginLink'
import { WidePage } from './WidePage'

/** The screen of a menu link: an outside page within the client, over it or in a window of its own. */
export function PluginView({ plugin }: { plugin: Plugin }) {
  const link = usePluginLink(plugin)
  const leadsNowhere = useTranslate({ id: 'plugin_invalid_route' })
  if (!link.address && link.profileFieldName === undefined)
    return <RouteNotFoundToastMessage errorMessage={leadsNowhere} />
  return (
    <>
      {link.screenType !== 'modal' && link.title && <Spoken as="h1">{link.title}</Spoken>}
      {link.screenType === 'wide' ? (
        // A frame that is led on, or filled by a form once more, would need one "back" for each time.
        <WidePage key={link.isSSOLink ? link.opening : link.address} link={link} />
      ) : link.screenType === 'modal' ? (
        <ModalPage link={link} />
      ) : (
        <ExternalPage link={link} />
      )}
      <RouteDelayedRedirect />
    </>
  )
}
