import { Translate } from '~/_translate/Translate'
import { PageFields } from '~/plugins/HomeScreen/PageFields'
import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const MainPaneSettings = withUpdatePluginSettingsWrapper(() => (
  <PageFields sessionLabel={<Translate id="send_session" />} />
))
