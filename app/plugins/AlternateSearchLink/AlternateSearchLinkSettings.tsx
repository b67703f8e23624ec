import { OptionInput } from '~/plugins/PluginSettings/OptionInput'
import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

export const AlternateSearchLinkSettings = withUpdatePluginSettingsWrapper(() => (
  <>
    <OptionInput name="linkText" label="Link Text" />
    <OptionInput name="linkUrl" label="Link Url" />
  </>
))
