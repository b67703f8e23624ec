import { HtmlOption } from '~/plugins/PluginSettings/HtmlOption'
import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const TermsAndConditionsSettings = withUpdatePluginSettingsWrapper(() => (
  <HtmlOption label="Terms and Conditions HTML (use Code View <>)" />
))
