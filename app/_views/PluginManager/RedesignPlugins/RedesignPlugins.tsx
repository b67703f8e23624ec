import { memo } from 'react'
import { withSearchPlugin } from '../withSearchPlugin'
import { RedesignPluginCard } from './RedesignPluginCard'

/** What plugins switch on beside the menu links. */
export const RedesignPlugins = memo(
  withSearchPlugin(({ plugins }) => plugins.map((plugin) => <RedesignPluginCard key={plugin.id} plugin={plugin} />)),
)
