import { HtmlOption } from '~/plugins/PluginSettings/HtmlOption'
import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const SearchBlurbSettings = withUpdatePluginSettingsWrapper(() => (
  <HtmlOption label="SearchBlurb HTML (use Code View <>)" />
))
