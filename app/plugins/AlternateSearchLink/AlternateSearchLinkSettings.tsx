import { DebouncedInput } from 'kits/form-controls/formControlsIndex'
import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'
import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

function LinkOption({ name, label }: { name: 'linkText' | 'linkUrl'; label: string }) {
  const { options, setOption } = usePluginSettings()!
  return (
    <DebouncedInput
      padded={false}
      label={label}
      value={options?.[name]}
      onChange={(value) => setOption({ name, value })}
    />
  )
}

export const AlternateSearchLinkSettings = withUpdatePluginSettingsWrapper(() => (
  <>
    <LinkOption name="linkText" label="Link Text" />
    <LinkOption name="linkUrl" label="Link Url" />
  </>
))
