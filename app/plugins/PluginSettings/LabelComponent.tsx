import { DebouncedInput } from 'kits/form-controls/formControlsIndex'
import { Translate } from '~/_translate/Translate'
import { usePluginSettings } from './PluginSettingsContext'

/** What administrators call the plugin. */
export function LabelComponent() {
  const { label, setLabel } = usePluginSettings()!
  return <DebouncedInput label={<Translate id="custom_label" />} value={label} onChange={setLabel} />
}
