import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'
import { PageFields } from './PageFields'

export const HomeScreenSettings = withUpdatePluginSettingsWrapper(() => <PageFields sessionLabel="Send session" />)
