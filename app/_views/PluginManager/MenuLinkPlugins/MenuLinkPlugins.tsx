import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { memo } from 'react'
import { withSearchPlugin } from '../withSearchPlugin'
import { MenuLinkPluginCard } from './MenuLinkPluginCard'

/** The links that administrators add to the menu. */
export const MenuLinkPlugins = memo(
  withSearchPlugin(({ plugins }) =>
    plugins.map((plugin) => (
      <ErrorBoundary key={plugin.id}>
        <MenuLinkPluginCard plugin={plugin} />
      </ErrorBoundary>
    )),
  ),
)
