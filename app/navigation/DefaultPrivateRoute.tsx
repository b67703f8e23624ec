/*
 * Builds exact routes at run time from the tenant's menu-link plugins and picks an answer for
 * every other path. The routes depend on the plugin list, so a loader stands in until it has come.
 * After that the order in the Switch decides: plugins first, then the plugin login, the login
 * paths, and last the route without a path. PluginRoute then judges by the plugin's own properties
 * whether its page is drawn or a toast takes its place.
 */
import { lazyPart } from 'kits/loaders/lazyPart'
import { Loader } from 'kits/loaders/loaderIndex'
import { Route, Switch } from 'kits/router/Switch'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { styled } from 'kits/settings-theme/themeIndex'
import { Navigate } from 'react-router'
import { useTranslate } from '~/_translate/useTranslate'
import { loginRoutesValues } from '~/_views/LoginView/loginRoutes'
import { type Plugin, PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { PluginView } from './PluginView'
import { PrivateRoute } from './PrivateRoute'
import { RouteNotFoundToastMessage } from './RouteNotFoundToastMessage'
import { routes } from './routes'

const PluginLoginRedirect = lazyPart(() => import('~/plugins/PluginLoginRedirect'))

/**
 * Position together with a zIndex of 0 makes a stacking context, so a high z-index within a
 * plugin's page cannot lift it over the frame around it.
 */
const StyledContainer = styled('div')({
  position: 'relative',
  zIndex: 0,
  maxWidth: '100%',
  height: '100%',
  overflow: 'hidden',
})

function PluginRoute({ plugin }: { plugin: Plugin }) {
  // Read without a check for null, as the filter below lets through only plugins that have a
  // routeAlias in these props.
  const { desktopOnly, isExternalLink } = plugin.typeSpecificProps
  // Both texts are looked up before the first return, because hooks must run in the same order on
  // each render.
  const notHere = useTranslate({ id: 'mobile_route_error' })
  const noPage = useTranslate({ id: 'plugin_invalid_route' })
  if (desktopOnly && isNativeShell()) return <RouteNotFoundToastMessage errorMessage={notHere} />
  // Only an explicit false is turned away; a plugin that leaves the property out still gets its
  // page.
  if (isExternalLink === false) return <RouteNotFoundToastMessage errorMessage={noPage} />
  return <PluginView plugin={plugin} />
}

/** For the paths that no screen of the client takes: those of the tenant's plugins, else the way home. */
export function DefaultPrivateRoute() {
  const { loading, error, data: plugins } = usePlugins({ type: PluginType.MenuLink })
  // A list that only could not be fetched anew still holds.
  if (error && !plugins.length) return <RouteNotFoundToastMessage />
  return (
    <PrivateRoute>
      <StyledContainer>
        {loading ? (
          <Loader size={100} />
        ) : (
          <Switch>
            {plugins
              .filter(({ typeSpecificProps }) => typeSpecificProps?.routeAlias)
              .map((plugin) => (
                <Route key={plugin.id} path={plugin.typeSpecificProps.routeAlias} exact>
                  <PluginRoute plugin={plugin} />
                </Route>
              ))}
            <Route path={routes.pluginLoginRedirect} exact>
              <PluginLoginRedirect />
            </Route>
            {/* a bookmark of somebody who is signed in already */}
            <Route path={loginRoutesValues} exact>
              <Navigate replace to={routes.home} />
            </Route>
            <Route>
              <RouteNotFoundToastMessage />
            </Route>
          </Switch>
        )}
      </StyledContainer>
    </PrivateRoute>
  )
}
