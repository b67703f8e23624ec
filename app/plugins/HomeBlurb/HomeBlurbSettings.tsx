import { HtmlOption } from '~/plugins/PluginSettings/HtmlOption'
import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const HomeBlurbSettings = withUpdatePluginSettingsWrapper(() => (
  <HtmlOption label="HomeBlurb HTML (use Code View <>)" />
))
