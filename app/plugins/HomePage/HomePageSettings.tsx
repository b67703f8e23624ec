import { lazyPart } from 'kits/loaders/lazyPart'
import { FormLoader } from 'kits/loaders/loaderIndex'
import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

const HomePageEditor = lazyPart(() => import('./editor/HomePageEditor'), <FormLoader />)

export const HomePageSettings = withUpdatePluginSettingsWrapper(HomePageEditor)
