import { Translate } from '~/_translate/Translate'
import { OptionInput } from '~/plugins/PluginSettings/OptionInput'
import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'
import { TargetSettings } from '~/plugins/PostTargeting/TargetSettings'

export const PostPrinterSettings = withUpdatePluginSettingsWrapper(() => (
  <>
    <OptionInput name="buttonLabel" label={<Translate id="print_button_label" />} />
    <TargetSettings />
  </>
))
